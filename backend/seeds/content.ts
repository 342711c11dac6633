/** The home page's advertisements. Their links are paths on the shop's site. */
export const SLIDES = [
  { id: 3, sort: 3, image: '/banner/damaged.svg', url: '/damaged_parts/' },
  { id: 1, sort: 1, image: '/banner/brakes.svg', url: '/best_offers/' },
  { id: 2, sort: 2, image: '/banner/service.svg', url: '/brands/21-clenair/' },
];

/**
 * In seconds, the unit of publish_date.
 */
const DAY = 24 * 60 * 60;
/**
 * Date.UTC counts months from 0, so 7 is August. It returns milliseconds, and the division turns
 * them into seconds so that multiples of DAY can be added.
 */
const FIRST_PUBLISHED = Date.UTC(2026, 7, 3) / 1000;

/**
 * Must stay in order from the oldest to the newest, because the index sets both the id and the
 * date. Articles appear 9 days apart: the first has id 41, the fifth has id 45 and comes 4 * 9 =
 * 36 days later. Add new ones at the end, or the existing articles change their ids and dates.
 */
const ARTICLES = [
  {
    slug: 'when-to-change-brake-pads',
    title: 'When to change brake pads',
    image: '/article/brakePad-1.svg',
    short_desc: 'Listen, look and feel: three signs that your pads are near their end.',
    featured: true,
  },
  {
    slug: 'which-engine-oil',
    title: 'Which engine oil does your car need?',
    image: '/article/oilCan-3.svg',
    short_desc: 'What the numbers on the can mean, and why the thickest isn’t the best.',
    featured: true,
  },
  {
    slug: 'how-to-read-a-part-number',
    title: 'How to read a part number',
    image: '/article/gear-5.svg',
    short_desc: 'Where to find it on the part, and what its letters tell.',
    featured: false,
  },
  {
    slug: 'air-filter-in-ten-minutes',
    title: 'A new air filter in ten minutes',
    image: '/article/filter-2.svg',
    short_desc:
      'All you need is a screwdriver. We show where the filter sits in the ten most popular cars, how to open its box without breaking the clips, and how often it is due.',
    featured: true,
  },
  {
    slug: 'monsoon-check',
    title: 'Ready for the monsoon',
    image: '/article/wiper-0.svg',
    short_desc: 'Wipers, lights and tyres: what to look at before the first rain.',
    featured: true,
  },
].map((article, index) => ({
  ...article,
  id: 41 + index,
  publish_date: FIRST_PUBLISHED + 9 * index * DAY,
}));

/** The site's articles, the newest first. */
export const articles = ARTICLES.toReversed();
