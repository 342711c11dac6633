/*
 * These tables check how shop and OEM catalogue addresses are told apart, read and rewritten. Most
 * rows are near misses: the right path on the wrong host, or the right text in the wrong part of
 * the URL. The expected values hold only while the settings name the two hosts used here, as the
 * functions compare against the configured shop URL.
 */
import { composeVostrinaUrl } from './composeVostrinaUrl';
import {
  decodeFragment,
  isShopPage,
  isOemRedirect,
  parseOemSelection,
  decodePartNumber,
  type OemSelection,
} from './shopPages';

const SHOP = 'https://tarvel.example';
const OEM = 'https://oem.tarvel.example';

// In the last two rows the shop's address stands only in the query or the path, so a plain text
// search would wrongly accept them; the host decides.
test.each([
  [`${SHOP}/`, true],
  [`${SHOP}/catalog/part-p-7/`, true],
  [`${SHOP}/pages/static/return-policy/`, false],
  [`${OEM}/maruti_suzuki/swift/?back=${SHOP}/`, false],
  [`https://elsewhere.example/${SHOP}/`, false],
])('%s opens in the app: %s', (address, expected) => {
  expect(isShopPage(new URL(address))).toBe(expected);
});

test.each([
  [`${OEM}/redirect?item_id=7`, true],
  [`${OEM}/maruti_suzuki/?next=/redirect`, false],
  [`${SHOP}/redirect`, false],
])('%s leads back to the shop: %s', (address, expected) => {
  expect(isOemRedirect(new URL(address))).toBe(expected);
});

const number = (keyword: string, brand?: string) =>
  ({ kind: 'part number', keyword, brand }) as const;

// Paths are split at slashes: "/search/TAR500/21-brakora/" yields the keyword "TAR500" and the
// brand "21-brakora". In "/partnumber/TAR500/" the piece after the keyword is empty, so the brand
// comes from the filter. Keywords stay encoded here. A query on the home page is enough to make it
// undefined.
test.each<[string, OemSelection | undefined]>([
  ['/catalog/part-p-500001/', { kind: 'part' }],
  ['/catalog/part-vostrina-500001', { kind: 'part' }],
  ['/catalog/part-', undefined],
  ['/search/TAR%20500/', number('TAR%20500')],
  ['/search/TAR500/21-brakora/', number('TAR500', '21-brakora')],
  ['/partnumber/TAR500/?filter[brand]=21', number('TAR500', '21')],
  ['/partnumber/TAR500?filter[brand]=', number('TAR500')],
  ['/search/', undefined],
  ['/', { kind: 'nothing chosen' }],
  ['/?from=mail', undefined],
  ['/checkout/cart/', undefined],
])('the path %s is parsed as %j', (path, expected) => {
  expect(parseOemSelection(new URL(SHOP + path))).toEqual(expected);
});

test('a part’s number is searched for without its blanks', () => {
  expect(decodePartNumber('04465%2F0K 240%20A')).toBe('04465/0K240A');
});

// Decoding needs a "%23" and no real "#"; the last two rows each miss one condition and stay as
// they are.
test.each([
  ['/engine/%23part%3A7%20b', '/engine/#part:7 b'],
  ['/engine/?q=%23#part', '/engine/?q=%23#part'],
  ['/engine/?q=a%20b', '/engine/?q=a%20b'],
])('the address %s becomes %s', (path, expected) => {
  expect(decodeFragment(OEM + path)).toBe(OEM + expected);
});

// The parameters go before the fragment and are added even where `utm_source` exists. The shop's
// address gets none, only the slash of a parsed URL.
test.each([
  [
    'https://in.oem.tarvel.example/a/#b',
    'https://in.oem.tarvel.example/a/?utm_source=app_android&utm_medium=iframe#b',
  ],
  [`${OEM}/?utm_source=mail`, `${OEM}/?utm_source=mail&utm_source=app_android&utm_medium=iframe`],
  [SHOP, `${SHOP}/`],
])('%s opens as %s', (address, expected) => {
  expect(composeVostrinaUrl(address)).toBe(expected);
});
