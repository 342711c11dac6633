import sdk from 'clevertap-react-native';
import { Platform, TurboModuleRegistry, type TurboModule } from 'react-native';
import type { InboxMessage } from '@/api/records/inbox';
import { deviceStorage } from './deviceStorage';
import { withTimeout } from './withTimeout';

export type CleverTapProperties = Record<string, unknown>;

/** The engagement service: events, the customer's profile, the inbox and push campaigns. */
export interface CleverTap {
  /** What the SDK logs: from 0, the least, to 3, everything. */
  setDebugLevel(level: number): void;
  enableDeviceNetworkInfoReporting(enabled: boolean): void;
  getId(): Promise<string>;
  /** The link of the push notification that started the app, or null. */
  getInitialUrl(): Promise<string | null>;
  setPushToken(token: string): void;

  recordEvent(name: string, properties: CleverTapProperties): void;
  recordScreenView(name: string): void;
  /** A new `Identity` switches to that customer's profile. Otherwise this adds to the current profile. */
  setProfile(properties: CleverTapProperties): void;
  getProfileProperty(name: string): Promise<unknown>;

  /** Holds back the in-app messages of campaigns until `resumeInAppNotifications`. */
  suspendInAppNotifications(): void;
  resumeInAppNotifications(): void;

  initializeInbox(): void;
  getInboxMessages(): Promise<InboxMessage[]>;
  getUnreadInboxMessages(): Promise<InboxMessage[]>;
  getUnreadInboxMessageCount(): Promise<number>;
  markAllInboxMessagesRead(): Promise<void>;
  reportInboxMessageViewed(id: string): void;
  reportInboxMessageClicked(id: string): void;
}

interface NativeCleverTap extends TurboModule {
  setFCMPushTokenAsString(token: string): void;
}

type Callback = (error: unknown, result: unknown) => void;

function toPromise(call: (callback: Callback) => void): Promise<unknown> {
  return new Promise((resolve, reject) => {
    call((error, result) => (error ? reject(new Error(String(error))) : resolve(result)));
  });
}

/** The SDK returns the messages as an array. A JSON string is accepted, too. */
function toMessages(result: unknown): InboxMessage[] {
  const parsed: unknown = typeof result === 'string' && result ? JSON.parse(result) : result;
  const messages: InboxMessage[] = Array.isArray(parsed) ? parsed : [];
  return messages.map((message) => ({
    ...message,
    messageId: message.messageId ?? message._id ?? message.id,
  }));
}

const IDENTITY_KEY = 'clever_tap_identity';

/** How long to wait for the next customer's inbox. The SDK first sends the previous customer's events. */
const SWITCH_MS = 5000;

/**
 * The event after which the inbox is the next customer's. On iOS `CleverTapInboxDidInitialize` fires only
 * once, on Android for each customer.
 */
const INBOX_SWITCHED =
  Platform.OS === 'ios' ? sdk.CleverTapProfileDidInitialize : sdk.CleverTapInboxDidInitialize;

/** Settles once the inbox is the latest customer's, or after `SWITCH_MS`. */
let switching: Promise<void> = Promise.resolve();
let endSwitch = () => {};

/**
 * Customers who share a phone must not share a profile: it would get the messages for all of them.
 * `profileSet` adds to the current profile, `onUserLogin` switches to the customer's own.
 */
function setProfile(properties: CleverTapProperties) {
  const { Identity } = properties;
  const former = deviceStorage.getString(IDENTITY_KEY);
  if (!Identity || Identity === former) {
    sdk.profileSet(properties);
    return;
  }
  if (former) {
    const isReady = new Promise<void>((resolve) => (endSwitch = resolve));
    switching = withTimeout(isReady, SWITCH_MS, undefined);
  }
  sdk.onUserLogin(properties);
  deviceStorage.set(IDENTITY_KEY, String(Identity));
}

async function readInbox(call: (callback: Callback) => void): Promise<unknown> {
  await switching;
  return toPromise(call);
}

const getUnreadInboxMessages = async () =>
  toMessages(await readInbox((callback) => sdk.getUnreadInboxMessages(callback)));

export const cleverTap: CleverTap = {
  setDebugLevel: (level) => sdk.setDebugLevel(level),
  enableDeviceNetworkInfoReporting: (enabled) => sdk.enableDeviceNetworkInfoReporting(enabled),
  getId: async () => String(await toPromise((callback) => sdk.getCleverTapID(callback))),
  getInitialUrl: () =>
    new Promise((resolve) => {
      // If there is no link, the SDK returns an error.
      sdk.getInitialUrl((error, url) => resolve(error || !url ? null : String(url)));
    }),
  setPushToken(token) {
    // On iOS the SDK gets Apple's push token by itself, and can't send to Firebase's.
    if (Platform.OS === 'ios') return;
    // Call the native module: the package's own `setFCMPushToken` logs the token.
    const native = TurboModuleRegistry.getEnforcing<NativeCleverTap>('CleverTapReact');
    native.setFCMPushTokenAsString(token);
  },

  recordEvent: (name, properties) => sdk.recordEvent(name, properties),
  recordScreenView: (name) => sdk.recordScreenView(name),
  setProfile,
  getProfileProperty: (name) => toPromise((callback) => sdk.profileGetProperty(name, callback)),

  suspendInAppNotifications: () => sdk.suspendInAppNotifications(),
  resumeInAppNotifications: () => sdk.resumeInAppNotifications(),

  initializeInbox() {
    sdk.addListener(INBOX_SWITCHED, () => endSwitch());
    sdk.initializeInbox();
  },
  getInboxMessages: async () =>
    toMessages(await readInbox((callback) => sdk.getAllInboxMessages(callback))),
  getUnreadInboxMessages,
  getUnreadInboxMessageCount: async () =>
    Number(await readInbox((callback) => sdk.getInboxMessageUnreadCount(callback))),
  async markAllInboxMessagesRead() {
    const unread = await getUnreadInboxMessages();
    sdk.markReadInboxMessagesForIDs(unread.map(({ messageId }) => messageId));
  },
  reportInboxMessageViewed: (id) => sdk.pushInboxNotificationViewedEventForId(id),
  reportInboxMessageClicked: (id) => sdk.pushInboxNotificationClickedEventForId(id),
};
