import type { InboxGroups, InboxMessage } from '@/api/records/inbox';
import { refetchQuery } from '@/api/refetchQuery';
import { ENABLE_CLEVERTAP_APP_INBOX } from '@/config/constants';
import { devConsoleLog } from '@/config/devConsoleLog';
import { getLastCustomer } from '@/features/account/lastCustomer';
import { userApi } from '@/features/account/userApi';
import { cleverTap } from '@/platform/cleverTap';
import { GET_PROFILE_INFO_SUCCESS } from '@/store/actionTypes';
import type { AppThunk } from '@/store/AppThunk';
import {
  getNotificationsAttempt,
  getNotificationsError,
  getNotificationsSuccess,
  getUnreadNotificationsAttempt,
  getUnreadNotificationsError,
  getUnreadNotificationsSuccess,
  markAllUnreadMessagesAttempt,
  markAllUnreadMessagesError,
  markAllUnreadMessagesSuccess,
  setUnreadNotificationsCount,
} from '@/store/inboxActions';
import { startAppListening } from '@/store/listeners';

function groupMessages(messages: InboxMessage[]): InboxGroups {
  // A message without a body has nothing to show.
  const all = messages.filter(({ msg }) => msg);
  const withTag = (wanted: string) =>
    all.filter(({ tags, msg }) => (tags ?? msg.tags)?.[0]?.toLowerCase() === wanted);
  return { all, orders: withTag('orders'), promotions: withTag('promotions') };
}

/**
 * Reads from the inbox. CleverTap switches to the inbox of the next customer only when it gets their profile:
 * until then, the inbox is that of the previous customer. So this resolves to `empty` after a sign-out, and
 * to null while the profile isn't loaded. Also null if the request fails or the customer changes meanwhile.
 */
const readInbox =
  <Result>(read: () => Promise<Result>, empty: Result): AppThunk<Promise<Result | null>> =>
  async (_dispatch, getState) => {
    const getOwner = () => getState().user.profile?.id;
    const owner = getOwner();
    if (getLastCustomer() !== undefined) {
      if (getState().user.access_token === null) return empty;
      if (owner === undefined) return null;
    }
    const result = await read().catch(() => null);
    return getOwner() === owner ? result : null;
  };

/** Loads the customer's messages, which `onLoaded` receives before the store does. */
export const getInboxNotifications =
  (onLoaded?: (messages: InboxGroups) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!ENABLE_CLEVERTAP_APP_INBOX) return;
    dispatch(getNotificationsAttempt());
    const load = () => cleverTap.getInboxMessages().then(groupMessages);
    const groups = await dispatch(readInbox(load, groupMessages([])));
    if (!groups) {
      dispatch(getNotificationsError());
      return;
    }
    onLoaded?.(groups);
    dispatch(getNotificationsSuccess(groups));
  };

/**
 * Loads the messages for the notifications screen. If the profile has failed to load, it is refetched first:
 * the inbox belongs to a profile.
 */
export const openInbox =
  (onLoaded: (messages: InboxGroups) => void): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { access_token, profile } = getState().user;
    if (access_token && !profile) {
      await dispatch(refetchQuery(userApi.endpoints.getProfile, { isQuiet: true }));
    }
    await dispatch(getInboxNotifications(onLoaded));
  };

export const getUnreadInboxNotifications = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!ENABLE_CLEVERTAP_APP_INBOX) return;
  dispatch(getUnreadNotificationsAttempt());
  const messages = await dispatch(readInbox(cleverTap.getUnreadInboxMessages, []));
  dispatch(messages ? getUnreadNotificationsSuccess(messages) : getUnreadNotificationsError());
};

/** Updates the number on the header's bell. */
export const getUnreadMessagesCount = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!ENABLE_CLEVERTAP_APP_INBOX) return;
  const count = await dispatch(readInbox(cleverTap.getUnreadInboxMessageCount, 0));
  if (count === null) return;
  // The count is -1 or no number at all before the inbox is ready.
  dispatch(setUnreadNotificationsCount(count > -1 ? count : 0));
};

export const loadInbox = (): AppThunk => (dispatch) => {
  void dispatch(getInboxNotifications());
  void dispatch(getUnreadMessagesCount());
};

/** Starts a listener that loads the inbox once a profile is loaded: only then is it that customer's inbox. */
export const loadInboxWithProfile = () =>
  startAppListening({
    predicate: ({ type }, _state, before) =>
      type === GET_PROFILE_INFO_SUCCESS && !before.user.profile,
    effect: (_action, { dispatch }) => dispatch(loadInbox()),
  });

export const markAllUnreadMessages = (): AppThunk<Promise<void>> => async (dispatch, getState) => {
  // Other messages may have come since they were last counted.
  await dispatch(getUnreadMessagesCount());
  if (getState().notifications.unreadCount === 0) return;
  dispatch(markAllUnreadMessagesAttempt());
  try {
    await cleverTap.markAllInboxMessagesRead();
    dispatch(markAllUnreadMessagesSuccess());
  } catch (error) {
    devConsoleLog('markAllUnreadMessages error', error);
    dispatch(markAllUnreadMessagesError());
  }
};
