/*
 * Builds the actions for three inbox requests: loading the grouped messages, loading the unread
 * ones and marking everything as read. Each request starts with its attempt action and ends with
 * either success or error, which notificationsReducer needs to lower the busy flag again.
 */
import type { InboxGroups, InboxMessage } from '@/api/records/inbox';
import {
  GET_NOTIFICATIONS_ATTEMPT,
  GET_NOTIFICATIONS_ERROR,
  GET_NOTIFICATIONS_SUCCESS,
  GET_UNREAD_NOTIFICATIONS_ATTEMPT,
  GET_UNREAD_NOTIFICATIONS_ERROR,
  GET_UNREAD_NOTIFICATIONS_SUCCESS,
  READ_ALL_UNREAD_NOTIFICATIONS_ATTEMPT,
  READ_ALL_UNREAD_NOTIFICATIONS_ERROR,
  READ_ALL_UNREAD_NOTIFICATIONS_SUCCESS,
  SET_UNREAD_NOTIFICATIONS_COUNT,
} from './actionTypes';

export const getNotificationsAttempt = () => ({ type: GET_NOTIFICATIONS_ATTEMPT });
export const getNotificationsSuccess = (messages: InboxGroups) => ({
  type: GET_NOTIFICATIONS_SUCCESS,
  messages,
});
export const getNotificationsError = () => ({ type: GET_NOTIFICATIONS_ERROR });

/**
 * Shares its loading and error flags with the grouped load above, but its result goes into a
 * separate list.
 */
export const getUnreadNotificationsAttempt = () => ({ type: GET_UNREAD_NOTIFICATIONS_ATTEMPT });
export const getUnreadNotificationsSuccess = (unreadMessages: InboxMessage[]) => ({
  type: GET_UNREAD_NOTIFICATIONS_SUCCESS,
  unreadMessages,
});
export const getUnreadNotificationsError = () => ({ type: GET_UNREAD_NOTIFICATIONS_ERROR });

/**
 * Sets the count directly; loading the unread messages does not change it.
 */
export const setUnreadNotificationsCount = (unreadCount: number) => ({
  type: SET_UNREAD_NOTIFICATIONS_COUNT,
  unreadCount,
});

export const markAllUnreadMessagesAttempt = () => ({ type: READ_ALL_UNREAD_NOTIFICATIONS_ATTEMPT });
/**
 * Needs no payload, because the reducer resets the unread count to 0 by itself.
 */
export const markAllUnreadMessagesSuccess = () => ({ type: READ_ALL_UNREAD_NOTIFICATIONS_SUCCESS });
export const markAllUnreadMessagesError = () => ({ type: READ_ALL_UNREAD_NOTIFICATIONS_ERROR });
