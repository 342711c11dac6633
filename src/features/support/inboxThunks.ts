import type { InboxGroups, InboxMessage } from '@/api/records/inbox';
import { ENABLE_CLEVERTAP_APP_INBOX } from '@/app/constants';
import { devConsoleLog } from '@/app/devConsoleLog';
import { getLastCustomer } from '@/features/account/lastCustomer';
import { cleverTap } from '@/platform/cleverTap';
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

function groupMessages(all: InboxMessage[]): InboxGroups {
  const withTag = (wanted: string) =>
    all.filter(({ tags, msg }) => (tags ?? msg.tags)?.[0]?.toLowerCase() === wanted);
  return { all, orders: withTag('orders'), promotions: withTag('promotions') };
}

/**
 * Asks the inbox, which goes on with who signed in last: a guest who comes after her gets `none`. Null
 * when it doesn't answer.
 */
const askInbox =
  <Answer>(ask: () => Promise<Answer>, none: Answer): AppThunk<Promise<Answer | null>> =>
  async (_dispatch, getState) => {
    const isGuest = getState().user.access_token === null;
    return isGuest && getLastCustomer() !== undefined ? none : ask().catch(() => null);
  };

/** Loads the customer's messages, which `onLoaded` receives before the store does. */
export const getInboxNotifications =
  (onLoaded?: (messages: InboxGroups) => void): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!ENABLE_CLEVERTAP_APP_INBOX) return;
    dispatch(getNotificationsAttempt());
    const load = () => cleverTap.getInboxMessages().then(groupMessages);
    const groups = await dispatch(askInbox(load, groupMessages([])));
    if (!groups) {
      dispatch(getNotificationsError());
      return;
    }
    onLoaded?.(groups);
    dispatch(getNotificationsSuccess(groups));
  };

export const getUnreadInboxNotifications = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!ENABLE_CLEVERTAP_APP_INBOX) return;
  dispatch(getUnreadNotificationsAttempt());
  const messages = await dispatch(askInbox(cleverTap.getUnreadInboxMessages, []));
  dispatch(messages ? getUnreadNotificationsSuccess(messages) : getUnreadNotificationsError());
};

/** Brings the number on the header's bell up to date. */
export const getUnreadMessagesCount = (): AppThunk<Promise<void>> => async (dispatch) => {
  if (!ENABLE_CLEVERTAP_APP_INBOX) return;
  const count = await dispatch(askInbox(cleverTap.getUnreadInboxMessageCount, 0));
  if (count === null) return;
  // The count is -1 or no number at all before the inbox is ready.
  dispatch(setUnreadNotificationsCount(count > -1 ? count : 0));
};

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
