/*
 * Replays inbox actions from the initial state to check that failures lose nothing: a failed load
 * keeps the messages already received, and a failed marking keeps the unread count.
 */
import type { InboxMessage } from '@/api/records/inbox';
import * as actions from './inboxActions';
import {
  initialState,
  notificationsReducer,
  type NotificationsAction,
} from './notificationsReducer';

const inboxAfter = (...sent: NotificationsAction[]) =>
  sent.reduce(notificationsReducer, initialState);

const messages: InboxMessage[] = [{ messageId: 'a', isRead: false, date: 1_800_000_000, msg: {} }];
const received = actions.getNotificationsSuccess({
  all: messages,
  orders: messages,
  promotions: [],
});

test('a failed load keeps the messages', () => {
  const failed = inboxAfter(
    actions.getNotificationsAttempt(),
    received,
    actions.getUnreadNotificationsAttempt(),
    actions.getUnreadNotificationsError(),
  );
  // The failed unread load also turns isFetched back to false, as both loads share their flags.
  // The next success of either one clears the error.
  expect(failed).toEqual({ ...initialState, messages, orders: messages, isError: true });
  expect(notificationsReducer(failed, received)).toMatchObject({ isFetched: true, isError: false });
});

test('marking all messages as read resets the unread count', () => {
  const marking = [actions.setUnreadNotificationsCount(3), actions.markAllUnreadMessagesAttempt()];
  expect(inboxAfter(...marking, actions.markAllUnreadMessagesError()).unreadCount).toBe(3);
  // Equality with the whole initial state also shows that isMarkingRead is lowered again.
  expect(inboxAfter(...marking, actions.markAllUnreadMessagesSuccess())).toEqual(initialState);
});
