/*
 * Holds the inbox: the messages by group, the unread ones, two counts and the progress of
 * requests. Both loads run through the same three flags, so these describe whichever load reported
 * last, while marking as read has a flag of its own. Lists and counts are stored separately and
 * are not derived from each other. Logging out restores the initial state.
 */
import type { InboxMessage } from '@/api/records/inbox';
import type { clearUserInfo } from './accountActions';
import type { ActionOf } from './ActionOf';
import {
  GET_NOTIFICATIONS_ATTEMPT,
  GET_NOTIFICATIONS_ERROR,
  GET_NOTIFICATIONS_SUCCESS,
  GET_UNREAD_NOTIFICATIONS_ATTEMPT,
  GET_UNREAD_NOTIFICATIONS_ERROR,
  GET_UNREAD_NOTIFICATIONS_SUCCESS,
  LOG_OUT,
  READ_ALL_UNREAD_NOTIFICATIONS_ATTEMPT,
  READ_ALL_UNREAD_NOTIFICATIONS_ERROR,
  READ_ALL_UNREAD_NOTIFICATIONS_SUCCESS,
  SET_TOTAL_NOTIFICATIONS_COUNT,
  SET_UNREAD_NOTIFICATIONS_COUNT,
} from './actionTypes';
import type * as inboxActions from './inboxActions';

interface NotificationsState {
  messages: InboxMessage[];
  orders: InboxMessage[];
  promotions: InboxMessage[];
  unreadMessages: InboxMessage[];
  /** The number on the header's bell. */
  unreadCount: number;
  totalCount: number;
  isFetching: boolean;
  /**
   * True only after a successful load; a new attempt or an error of either load turns it off.
   */
  isFetched: boolean;
  isError: boolean;
  isMarkingRead: boolean;
}

export type NotificationsAction =
  | ActionOf<typeof inboxActions>
  | ReturnType<typeof clearUserInfo>
  | { type: typeof SET_TOTAL_NOTIFICATIONS_COUNT; totalCount: number };

export const initialState: NotificationsState = {
  messages: [],
  orders: [],
  promotions: [],
  unreadMessages: [],
  unreadCount: 0,
  totalCount: 0,
  isFetching: false,
  isFetched: false,
  isError: false,
  isMarkingRead: false,
};

/**
 * The flags that are true while a request runs. `satisfies` turns a name that is not a state field
 * into a compile error.
 */
export const busyFields = ['isFetching', 'isMarkingRead'] satisfies (keyof NotificationsState)[];

/**
 * Spread after the old state in both success cases, so that it overrides the flags set by the
 * attempt.
 */
const loaded = { isFetching: false, isFetched: true, isError: false };

export function notificationsReducer(
  state = initialState,
  action: NotificationsAction,
): NotificationsState {
  switch (action.type) {
    case GET_NOTIFICATIONS_ATTEMPT:
    case GET_UNREAD_NOTIFICATIONS_ATTEMPT:
      // Clears an earlier error but keeps the lists, so old messages remain available during a
      // reload.
      return { ...state, isFetching: true, isFetched: false, isError: false };
    case GET_NOTIFICATIONS_SUCCESS: {
      const { all, orders, promotions } = action.messages;
      // The `all` group is stored as `messages`; the three lists are replaced together.
      return { ...state, ...loaded, messages: all, orders, promotions };
    }
    case GET_UNREAD_NOTIFICATIONS_SUCCESS:
      return { ...state, ...loaded, unreadMessages: action.unreadMessages };
    case GET_NOTIFICATIONS_ERROR:
    case GET_UNREAD_NOTIFICATIONS_ERROR:
      return { ...state, isFetching: false, isFetched: false, isError: true };
    case SET_UNREAD_NOTIFICATIONS_COUNT:
      return { ...state, unreadCount: action.unreadCount };
    case SET_TOTAL_NOTIFICATIONS_COUNT:
      return { ...state, totalCount: action.totalCount };
    case READ_ALL_UNREAD_NOTIFICATIONS_ATTEMPT:
      return { ...state, isMarkingRead: true };
    case READ_ALL_UNREAD_NOTIFICATIONS_SUCCESS:
      // Only the count is reset here. The stored lists, and the isRead of their messages, stay as
      // they were until the next load.
      return { ...state, isMarkingRead: false, unreadCount: 0 };
    case READ_ALL_UNREAD_NOTIFICATIONS_ERROR:
      // The count was not touched by the attempt, so there is nothing to roll back.
      return { ...state, isMarkingRead: false };
    case LOG_OUT:
      return initialState;
    default:
      return state;
  }
}

export const selectNotificationsState = (state: { notifications: NotificationsState }) =>
  state.notifications;
