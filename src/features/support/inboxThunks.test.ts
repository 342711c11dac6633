import { waitFor } from '@testing-library/react-native';
import type { InboxMessage } from '@/api/records/inbox';
import { logout } from '@/features/account/logout';
import { userApi } from '@/features/account/userApi';
import { cleverTap } from '@/platform/cleverTap';
import { createStore } from '@/store/store';
import { EMAILS } from '../../../backend/seeds/customers';
import { backend } from '../../../test/backend';
import { signIn } from '../../../test/signIn';
import {
  getInboxNotifications,
  getUnreadInboxNotifications,
  getUnreadMessagesCount,
  loadInboxWithProfile,
  markAllUnreadMessages,
} from './inboxThunks';

loadInboxWithProfile();

const INBOX = '/engagement/inbox';

let store = createStore();
const inbox = () => store.getState().notifications;

beforeEach(async () => {
  store = createStore();
});

test('messages are grouped by their first tag', async () => {
  const message = (messageId: string, facts: Partial<InboxMessage>) => ({
    messageId,
    isRead: true,
    date: 0,
    msg: {},
    ...facts,
  });
  const [order, offer, news, untagged] = [
    message('order', { tags: ['ORDERS', 'promotions'] }),
    message('offer', { msg: { tags: ['promotions'] } }),
    message('news', { tags: ['news', 'orders'] }),
    message('untagged', { tags: [], msg: { tags: ['orders'] } }),
  ];
  const all = [order, offer, news, untagged];
  await backend.misbehave({ path: INBOX, body: all });
  const onLoaded = jest.fn();
  await store.dispatch(getInboxNotifications(onLoaded));
  expect(onLoaded).toHaveBeenCalledWith({ all, orders: [order], promotions: [offer] });
  expect(inbox()).toMatchObject({
    messages: all,
    orders: [order],
    promotions: [offer],
    isFetching: false,
    isFetched: true,
  });
});

test('unread messages are counted until all are read', async () => {
  await store.dispatch(getUnreadMessagesCount());
  expect(inbox().unreadCount).toBe(2);
  await store.dispatch(getUnreadInboxNotifications());
  expect(inbox().unreadMessages).toHaveLength(2);

  await backend.misbehave({ path: `${INBOX}/read`, status: 500, times: 1 });
  await store.dispatch(markAllUnreadMessages());
  expect(inbox()).toMatchObject({ unreadCount: 2, isMarkingRead: false });
  await store.dispatch(markAllUnreadMessages());
  await store.dispatch(getUnreadMessagesCount());
  expect(inbox()).toMatchObject({ unreadCount: 0, isMarkingRead: false });
});

test.each([-1, NaN])('the count %p of an inbox that isn’t ready shows as none', async (count) => {
  jest.spyOn(cleverTap, 'getUnreadInboxMessageCount').mockResolvedValueOnce(count);
  await store.dispatch(getUnreadMessagesCount());
  expect(inbox().unreadCount).toBe(0);
});

test.each([
  ['a server error', { status: 500 }],
  ['a malformed response', { body: [null] }],
] as const)('%s ends the loading state and keeps the messages', async (_, fault) => {
  await store.dispatch(getInboxNotifications());
  const { messages } = inbox();
  await backend.misbehave({ path: INBOX, ...fault });
  const onLoaded = jest.fn();
  await store.dispatch(getInboxNotifications(onLoaded));
  expect(onLoaded).not.toHaveBeenCalled();
  expect(inbox()).toMatchObject({ messages, isFetching: false, isError: true });
  await store.dispatch(getUnreadInboxNotifications());
  await store.dispatch(getUnreadMessagesCount());
  expect(inbox()).toMatchObject({ isFetching: false, isError: true, unreadCount: 0 });
});

// Keep this test last: the device storage remembers who has signed in.
test('a customer never sees the messages of the previous one', async () => {
  const { getProfile } = userApi.endpoints;
  await signIn(store, EMAILS.business);
  await store.dispatch(getProfile.initiate());
  await waitFor(() => expect(inbox().messages).not.toHaveLength(0));

  // A response that arrives after the sign-out is dropped, too.
  await backend.misbehave({ path: INBOX, isHeld: true });
  const loading = store.dispatch(getInboxNotifications());
  await store.dispatch(logout());
  await backend.behave();
  await loading;
  expect(inbox().messages).toEqual([]);
  await store.dispatch(getInboxNotifications());
  expect(inbox()).toMatchObject({ messages: [], isFetched: true });

  await signIn(store, EMAILS.plain);
  await backend.forgetRequests();
  await store.dispatch(getInboxNotifications());
  await store.dispatch(getUnreadMessagesCount());
  expect(inbox()).toMatchObject({ messages: [], unreadCount: 0, isError: true });
  expect(await backend.requests(INBOX)).toEqual([]);
  await store.dispatch(getProfile.initiate());
  await waitFor(() => expect(inbox().messages).not.toHaveLength(0));
});
