import sdk from 'clevertap-react-native';
import { Platform, TurboModuleRegistry, type TurboModule } from 'react-native';
import type { InboxMessage } from '@/api/records/inbox';
import { deviceStorage } from './deviceStorage';
import { withTimeout } from './withTimeout';

export type CleverTapProperties = Record<string, unknown>;

/** The engagement service: events, the customer's profile, the inbox and push campaigns. */
export interface CleverTap {
  /** 0 is silent, 3 the most talkative. */
  setDebugLevel(level: number): void;
  enableDeviceNetworkInfoReporting(enabled: boolean): void;
  getId(): Promise<string>;
  /** The link of the push message that started the app, or null. */
  getInitialUrl(): Promise<string | null>;
  setPushToken(token: string): void;

  recordEvent(name: string, properties: CleverTapProperties): void;
  recordScreenView(name: string): void;
  /** A new `Identity` begins a profile of its own, others add to the one that is there. */
  setProfile(properties: CleverTapProperties): void;
  getProfileProperty(name: string): Promise<unknown>;

  /** Keeps the campaigns' messages back until they are resumed. */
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

type Answer = (error: unknown, result: unknown) => void;

function ask(question: (answer: Answer) => void): Promise<unknown> {
  return new Promise((resolve, reject) => {
    question((error, result) => (error ? reject(new Error(String(error))) : resolve(result)));
  });
}

/** The two systems answer with a list or with a list written as JSON. */
function toMessages(answer: unknown): InboxMessage[] {
  const messages: unknown = typeof answer === 'string' && answer ? JSON.parse(answer) : answer;
  return Array.isArray(messages) ? messages : [];
}

const IDENTITY_KEY = 'clever_tap_identity';

/** How long the SDK may take to send what is left of one customer before it turns to the next. */
const SWITCH_MS = 5000;

/** Tells that the inbox is the next customer's. iOS announces an inbox only once, Android each one. */
const INBOX_SWITCHED =
  Platform.OS === 'ios' ? sdk.CleverTapProfileDidInitialize : sdk.CleverTapInboxDidInitialize;

/** Ends when the inbox is that of the customer whom the SDK was told of last. */
let switching: Promise<void> = Promise.resolve();
let endSwitch = () => {};

/** Customers who share a phone must not share a profile: it would get the messages of them all. */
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

async function askInbox(question: (answer: Answer) => void): Promise<unknown> {
  await switching;
  return ask(question);
}

const getUnreadInboxMessages = async () =>
  toMessages(await askInbox((answer) => sdk.getUnreadInboxMessages(answer)));

export const cleverTap: CleverTap = {
  setDebugLevel: (level) => sdk.setDebugLevel(level),
  enableDeviceNetworkInfoReporting: (enabled) => sdk.enableDeviceNetworkInfoReporting(enabled),
  getId: async () => String(await ask((answer) => sdk.getCleverTapID(answer))),
  getInitialUrl: () =>
    new Promise((resolve) => {
      // Having no link counts as an error there.
      sdk.getInitialUrl((error, url) => resolve(error || !url ? null : String(url)));
    }),
  setPushToken(token) {
    // On iOS the SDK takes Apple's own token by itself, and can't reach anyone by Firebase's.
    if (Platform.OS === 'ios') return;
    // The package's own function writes the token into the device's log.
    const native = TurboModuleRegistry.getEnforcing<NativeCleverTap>('CleverTapReact');
    native.setFCMPushTokenAsString(token);
  },

  recordEvent: (name, properties) => sdk.recordEvent(name, properties),
  recordScreenView: (name) => sdk.recordScreenView(name),
  setProfile,
  getProfileProperty: (name) => ask((answer) => sdk.profileGetProperty(name, answer)),

  suspendInAppNotifications: () => sdk.suspendInAppNotifications(),
  resumeInAppNotifications: () => sdk.resumeInAppNotifications(),

  initializeInbox() {
    sdk.addListener(INBOX_SWITCHED, () => endSwitch());
    sdk.initializeInbox();
  },
  getInboxMessages: async () =>
    toMessages(await askInbox((answer) => sdk.getAllInboxMessages(answer))),
  getUnreadInboxMessages,
  getUnreadInboxMessageCount: async () =>
    Number(await askInbox((answer) => sdk.getInboxMessageUnreadCount(answer))),
  async markAllInboxMessagesRead() {
    const unread = await getUnreadInboxMessages();
    const ids = unread.map((message) => message.messageId ?? message._id ?? message.id);
    sdk.markReadInboxMessagesForIDs(ids);
  },
  reportInboxMessageViewed: (id) => sdk.pushInboxNotificationViewedEventForId(id),
  reportInboxMessageClicked: (id) => sdk.pushInboxNotificationClickedEventForId(id),
};
