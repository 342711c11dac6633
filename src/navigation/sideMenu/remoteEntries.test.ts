import { getCampaignEntries, getFaqEntry } from './remoteEntries';

const href = 'https://tarvel.example/best_offers/';
const link = { label: 'Sale', href, show: true };

test.each<[string, unknown]>([
  ['is switched off', { ...link, show: false }],
  ['is switched on by a text', { ...link, show: 'true' }],
  ['has no label', { ...link, label: '' }],
  ['leads nowhere', { label: 'Sale', show: true, child: [] }],
  ['has a link and a submenu', { ...link, child: [link] }],
  ['is no record', null],
])('an entry that %s is left out', (_, entry) => {
  expect(getCampaignEntries([entry, link])).toHaveLength(1);
});

test('a submenu leaves out invalid links, and its entry stays even if none is left', () => {
  const child = [
    { ...link, iconMobile: '<svg/>', icon: '<g/>', isOpenInApp: true },
    { label: 'X' },
  ];
  const entries = getCampaignEntries([
    { label: 'Bargains', show: true, icon: '<g/>', child },
    { label: 'Later', show: true, child: [{ ...link, show: false }] },
  ]);
  expect(entries).toEqual([
    {
      label: 'Bargains',
      isOpenInApp: false,
      icon: '<g/>',
      children: [{ label: 'Sale', href, isOpenInApp: true, icon: '<svg/>' }],
    },
    { label: 'Later', isOpenInApp: false, children: [] },
  ]);
});

test.each([null, {}, 'soon', 7])('a configuration of %p holds no entries', (config) => {
  expect(getCampaignEntries(config)).toEqual([]);
});

test.each([
  [null, undefined],
  ['', undefined],
  [{}, { label: 'FAQs', url: 'https://help.tarvel.example/support/solutions' }],
  [
    { url: 'https://help.tarvel.example/faq' },
    { label: 'FAQs', url: 'https://help.tarvel.example/faq' },
  ],
])('the configuration %j gives the FAQ entry %j', (config, entry) => {
  expect(getFaqEntry(config)).toEqual(entry);
});
