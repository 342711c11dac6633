import { HELP_DESK } from '../helpDesk';
import { MY_TICKETS, toHelpDeskAddress } from './toHelpDeskAddress';

const TICKETS = `${HELP_DESK}/firebase_auth/1.0?token=<FB_JWT_TOKEN>&redirect=%2Fmy%2Ftickets`;
const LINKS = [{ id: MY_TICKETS, label: 'My tickets', url: TICKETS }];
const START = `${HELP_DESK}/firebase_auth/1.0?token=$&&redirect=%2F`;

test.each([
  ['a link with a place for the token', TICKETS, LINKS, TICKETS.replace('<FB_JWT_TOKEN>', '$$&')],
  ['another page of the help desk', `${HELP_DESK}/faq`, LINKS, START],
  ['the same where nothing tells how to sign in', `${HELP_DESK}/faq`, [], `${HELP_DESK}/faq`],
  [
    'another site, which gets no token',
    'https://help.example/?token=<FB_JWT_TOKEN>',
    LINKS,
    'https://help.example/?token=<FB_JWT_TOKEN>',
  ],
  ['what is no address', 'help/<FB_JWT_TOKEN>', LINKS, null],
])('%s', (_, url, links, address) => {
  expect(toHelpDeskAddress(url, '$&', links)).toBe(address);
});
