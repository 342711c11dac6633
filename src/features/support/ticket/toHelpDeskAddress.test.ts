/*
 * Checks the address for each kind of link, with `$&` as the token: a plain string replacement
 * would expand that to the matched placeholder.
 */
import { HELP_DESK } from '../helpDesk';
import { MY_TICKETS, toHelpDeskAddress } from './toHelpDeskAddress';

const TICKETS = `${HELP_DESK}/firebase_auth/1.0?token=<FB_JWT_TOKEN>&redirect=%2Fmy%2Ftickets`;
const LINKS = [{ id: MY_TICKETS, label: 'My tickets', url: TICKETS }];
/**
 * The token is `$&`, and the `&` after it starts the `redirect` parameter.
 */
const START = `${HELP_DESK}/firebase_auth/1.0?token=$&&redirect=%2F`;

// `$$&` in an expected value stands for a literal `$&`.
test.each([
  ['the token replaces its placeholder', TICKETS, LINKS, TICKETS.replace('<FB_JWT_TOKEN>', '$$&')],
  ['a link without the placeholder leads to the start page', `${HELP_DESK}/faq`, LINKS, START],
  ['without a tickets link, the URL is unchanged', `${HELP_DESK}/faq`, [], `${HELP_DESK}/faq`],
  [
    'another site gets no token',
    'https://help.example/?token=<FB_JWT_TOKEN>',
    LINKS,
    'https://help.example/?token=<FB_JWT_TOKEN>',
  ],
  ['an invalid URL gives null', 'help/<FB_JWT_TOKEN>', LINKS, null],
])('%s', (_, url, links, address) => {
  expect(toHelpDeskAddress(url, '$&', links)).toBe(address);
});
