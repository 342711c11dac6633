/*
 * Keeps the configuration as ordinary objects, numbers, booleans and strings, and turns it into a
 * flat record of strings on request. Each entry of `VALUES` passes through `toText`, which leaves
 * a string as it is and writes anything else as JSON. The larger values stand in constants of
 * their own and are put in by reference. The amount for free delivery comes from the constant of
 * the packages code, divided by 100, so that the promotion follows when the limit changes.
 */
import { FREE_DELIVERY_FROM } from '../customers/packages';

const UMBRELLA = 'M12 2A10 10 0 0 0 2 12h9v7a1 1 0 0 1-2 0H7a3 3 0 0 0 6 0v-7h9A10 10 0 0 0 12 2z';
const STAR = 'M12 2l3 7h7l-6 5 2 7-6-4-6 4 2-7-6-5h7z';

/**
 * The path is drawn in a box of 24 by 24 units. It goes into the attribute unescaped, so it must
 * not contain a double quote.
 */
const icon = (path: string) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24"><path d="${path}"/></svg>`;

/**
 * The entries differ in shape, and a reader has to cope with each: one has its own link, one has
 * children instead of a link, and one is there with `show` off. The `{site}` placeholder is passed
 * on as it stands.
 */
const CAMPAIGN_LINKS = [
  {
    label: 'Monsoon Offers',
    href: '{site}/pages/campaigns/monsoon-offers/',
    show: true,
    isOpenInApp: true,
    iconMobile: icon(UMBRELLA),
  },
  {
    label: 'Bargains',
    show: true,
    icon: icon(STAR),
    child: [
      { label: 'Best Offers', href: 'https://tarvel.example/best_offers/', show: true },
      { label: 'Damaged Boxes', href: 'https://tarvel.example/damaged_parts/', show: true },
    ],
  },
  { label: 'Diwali Sale', href: 'https://tarvel.example/best_offers/', show: false },
];

/**
 * A ticket's `type` can be a string or a number, and JSON keeps that difference.
 * `descriptionForUser` contains HTML. `<FB_JWT_TOKEN>` is sent out unreplaced; the help desk's
 * sign-in route reads the `token` and `redirect` parameters of that URL.
 */
const SUPPORT_FORM = {
  tickets: [
    { type: 'order_status', title: 'Where is my order', isTypeOrder: true, createTicket: true },
    {
      type: 'return',
      title: 'Return or refund',
      description: 'Please sign in to see the state of your returns.',
      descriptionForUser: 'You can follow your returns under <b>Returns</b> in the menu.',
      isTypeOrder: true,
      createTicket: true,
    },
    { type: 3, title: 'Help me find a part', createTicket: true },
    {
      type: 'payment',
      title: 'Payment methods',
      description: 'We accept cards, UPI, net banking and bank transfer.',
      createTicket: false,
    },
  ],
  links: [
    {
      id: 'my_tickets',
      label: 'My tickets',
      url: 'https://help.tarvel.example/firebase_auth/1.0?token=<FB_JWT_TOKEN>&redirect=/my/tickets',
    },
    { id: 'help', label: 'Help centre', url: 'https://help.tarvel.example/' },
  ],
};

/**
 * The counts add up to seven photos: three of the part, two of the label and two of the box.
 */
const RETURNS = {
  photo: {
    description: 'Please add clear photos, so that we can settle your return quickly.',
    types: [
      { type: 'part', title: 'Photo of the part', count: 3 },
      { type: 'label', title: 'Photo of the label with the part number', count: 2 },
      { type: 'box', title: 'Photo of the shipping box', count: 2 },
    ],
  },
  video: { description: 'A video of the unpacking speeds up your return.' },
};

/** What the marketplace's people have set in the configuration console. */
const VALUES = {
  config_app_release: { releaseDate: '2025-01-15', appVersion: '1.0.0', waitingDays: 7 },
  config_campaign_links: CAMPAIGN_LINKS,
  config_faq_link: { url: 'https://help.tarvel.example/faq', label: 'FAQs' },
  config_free_delivery_promo: {
    amount: FREE_DELIVERY_FROM / 100,
    text: 'Add {amount} more for free delivery',
  },
  config_geo_location: {
    delayPlaceInput: 300,
    disablePlaceInput: false,
    delayMapDragendGeocode: 500,
    disableMapDragendGeocode: false,
    textLinkShowLocation: 'Show address',
  },
  config_points: { hint: 'Points are added to your account when the order is delivered.' },
  config_points_earned: { valuePercent: 2, label: 'Points you earn' },
  config_returns: RETURNS,
  config_support_form: SUPPORT_FORM,
  config_tarvel_points_search: {
    403: 'Please sign in to search by part number.',
    422: 'You have used up your free searches by part number. Buy points to go on searching.',
    429: 'You have used up your free searches. Please sign in to go on searching.',
  },
  config_tier_minimal_amount: [
    { tier: 1, amount: 2_500_000 },
    { tier: 2, amount: 10_000_000 },
    { tier: 3, amount: 25_000_000 },
  ],
  flag_debug_mode: 0,
  flag_disable_replacements: false,
  flag_geo_location: false,
  flag_mvp_notification_preferences: true,
  flag_mvp_purchase_visible_PN: true,
  flag_number_plate_search: true,
  flag_phone_authorization: true,
  flag_service_kit_button: true,
  text_tarvel_points_hint:
    'With points you search by number plate and see part numbers. A look-up takes one point.',
};

/**
 * A reader has to decode a value before using it: `flag_debug_mode` arrives as "0" and a flag that
 * is off as "false", and both strings are truthy in JavaScript.
 */
export type RemoteConfig = Record<string, string>;

/** Remote configuration sends every value as a string. */
export const toText = (value: unknown) =>
  typeof value === 'string' ? value : JSON.stringify(value);

/**
 * Builds a new record on each call, so changing one doesn't touch `VALUES` or the record of
 * another caller. For example, `config_points_earned` becomes the text
 * {"valuePercent":2,"label":"Points you earn"}.
 */
export const createRemoteConfig = (): RemoteConfig =>
  Object.fromEntries(Object.entries(VALUES).map(([key, value]) => [key, toText(value)]));
