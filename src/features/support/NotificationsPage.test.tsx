import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import type { InboxMessage } from '@/api/records/inbox';
import { logout } from '@/features/account/logout';
import { safeSignOut } from '@/features/account/safeSignOut';
import { recorder } from '@/platform/recorder.web';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { renderScreen } from '../../../test/renderScreen';
import { signIn } from '../../../test/signIn';
import { describeMessage } from './inbox/describeMessage';
import { formatTimeAgo } from './inbox/formatTimeAgo';
import { NotificationsPage } from './NotificationsPage';

const INBOX = '/engagement/inbox';

beforeEach(async () => {
  recorder.clear();
});

const reported = (operation: string) => recorder.calls('cleverTap', operation).flat();

test('if the messages fail to load, the screen offers a retry, and marks none as read', async () => {
  await backend.misbehave({ path: INBOX, status: 500, times: 1 });
  renderScreen(NotificationsPage, { name: 'Notifications' });
  const retry = await screen.findByText('TRY AGAIN');
  expect(screen.queryByText('No notifications yet')).toBeNull();
  fireEvent.press(retry);
  expect(await screen.findByText('Monsoon offers are here')).toBeOnTheScreen();
  expect(reported('reportInboxMessageViewed')).toEqual(['message-1', 'message-2']);
  await waitFor(async () => expect(await backend.requests(`${INBOX}/read`)).toHaveLength(1));
});

test('a press on a message is reported', async () => {
  renderScreen(NotificationsPage, { name: 'Notifications' });
  fireEvent.press(await screen.findByText('Monsoon offers are here'));
  expect(reported('reportInboxMessageClicked')).toEqual(['message-1']);
  expect(reported('reportInboxMessageViewed')).toEqual([]);
});

test.each([
  ['without messages', []],
  ['whose only message has no body', [{ messageId: 'message-9' }]],
])('an inbox %s says that it is empty', async (_what, body) => {
  await backend.misbehave({ path: INBOX, body });
  renderScreen(NotificationsPage, { name: 'Notifications' });
  expect(await screen.findByText('No notifications yet')).toBeOnTheScreen();
});

test('no messages are requested until the customer’s profile is loaded', async () => {
  const store = createStore();
  await signIn(store, EMAILS.business);
  await store.dispatch(logout());
  await signIn(store);
  await backend.forgetRequests();
  await backend.misbehave({ path: '/customer/profile', status: 500, times: 1 });
  renderScreen(NotificationsPage, { name: 'Notifications', store });
  const retry = await screen.findByText('TRY AGAIN');
  expect(await backend.requests(INBOX)).toEqual([]);
  fireEvent.press(retry);
  expect(await screen.findByText('Monsoon offers are here')).toBeOnTheScreen();
  await safeSignOut();
});

const link = (text: string) => ({ url: { android: { text } } });

test.each<[string, InboxMessage['msg'], object]>([
  ['on a white background', { bg: '#ffffff' }, { bg: '#FCFCFC', url: '' }],
  ['on a coloured background', { bg: '#FFF6E5' }, { bg: '#FFF6E5' }],
  ['with a link', { content: [{ action: { hasUrl: true, ...link('/a') } }] }, { url: '/a' }],
  [
    'with buttons',
    { content: [{ action: { hasLinks: true, links: [link('/b'), link('/c')] } }] },
    { url: '/b' },
  ],
  [
    'with a link for other phones only',
    { content: [{ action: { hasUrl: true, url: {} } }] },
    { url: '' },
  ],
  ['with a disabled link', { content: [{ action: link('/a') }] }, { url: '' }],
])('a message %s: %j becomes %j', (_, msg, expected) => {
  expect(describeMessage({ isRead: true, date: 0, msg })).toMatchObject(expected);
});

test.each([
  [-60, 'a few seconds'],
  [60, '1 minute'],
  [2 * 3600 - 1, '1 hour'],
  [3 * 86400, '3 days'],
  [800 * 86400, '2 years'],
])('%p seconds after it was sent a message is %s old', (age, text) => {
  expect(formatTimeAgo(1_000_000, (1_000_000 + age) * 1000)).toBe(text);
});
