import { SOCIAL_LINKS } from '../socialLinks';
import { readHelpDeskLink } from './helpDeskLinks';

const HELP = 'https://help.tarvel.example';

test.each([
  [`${HELP}/my/tickets/7`, undefined],
  [`${HELP}/my/tickets?next=/web/login`, undefined],
  [`${HELP}/website/social/youtube`, undefined],
  ['https://partner.tarvel.example/pages/static/about/', undefined],
  [`${HELP}/web/login?redirect=/my/tickets`, { kind: 'sign in' }],
  [`${HELP}/website/social/linkedin`, { kind: 'social', link: SOCIAL_LINKS[2] }],
  ['https://tarvel.example/pages/static/return-policy', { kind: 'text of the shop' }],
  ['https://stage.tarvel.example/catalog/part-p-7/', { kind: 'home' }],
  ['https://tarvel.example/', { kind: 'home' }],
  ['mailto:sales@tarvel.example?subject=Order', { kind: 'mail' }],
  ['mailto:seller@elsewhere.example', { kind: 'outside' }],
  ['tel:+911140000000', { kind: 'outside' }],
])('a link of the help desk to %s is read as %j', (address, expected) => {
  expect(readHelpDeskLink(new URL(address))).toEqual(expected);
});
