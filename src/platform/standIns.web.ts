import type { PushMessage } from './messaging';
import type { ConnectionInfo } from './network';
import type { Permission, PermissionStatus } from './permissions';
import { recorder } from './recorder.web';

export const CONNECTIONS = {
  online: {
    type: 'wifi',
    isConnected: true,
    isInternetReachable: true,
    isWifiEnabled: true,
    details: { isConnectionExpensive: false },
  },
  offline: { type: 'none', isConnected: false, isInternetReachable: false, details: null },
  unknown: { type: 'unknown', isConnected: null, isInternetReachable: null, details: null },
} satisfies Record<string, ConnectionInfo>;

export type SocialProvider = 'google' | 'facebook';

/** A person as Google or Facebook knows them. */
export interface SocialPerson {
  id: string;
  email?: string;
  name: string;
}

/** What a test wants to be true before the app starts, as `window.standInSettings`. */
export interface StandInSettings {
  connection?: keyof typeof CONNECTIONS;
  permissions?: Partial<Record<Permission, PermissionStatus>>;
  /** The link that opens the app. */
  initialUrl?: string;
  /** The link of the push message that opens the app. */
  initialPushUrl?: string;
}

function createSignal<Value>() {
  const listeners = new Set<(value: Value) => void>();
  return {
    send: (value: Value) => listeners.forEach((listener) => listener(value)),
    subscribe(listener: (value: Value) => void): () => void {
      listeners.add(listener);
      return () => listeners.delete(listener);
    },
  };
}

const settings: StandInSettings = globalThis.standInSettings ?? {};

/** What happens outside the app: the stand-ins read it, tests change it. */
export const outside = {
  settings,
  /** Null where the browser's own state counts. */
  connection: settings.connection
    ? CONNECTIONS[settings.connection]
    : (null as ConnectionInfo | null),
  permissions: { ...settings.permissions },
  people: {} as Partial<Record<SocialProvider, SocialPerson | null>>,
  /** Undefined where the customer is asked for a file. */
  photo: undefined as File | null | undefined,
  hasCamera: true,
  connectionChanged: createSignal<ConnectionInfo>(),
  linkOpened: createSignal<string>(),
  pushMessageOpened: createSignal<PushMessage>(),
  pushTokenChanged: createSignal<string>(),
};

/** A test's hand on the stand-ins: imported by unit tests, `window.standIns` in a browser. */
export const standIns = {
  recorder,
  setConnection(connection: keyof typeof CONNECTIONS | ConnectionInfo): void {
    outside.connection = typeof connection === 'string' ? CONNECTIONS[connection] : connection;
    outside.connectionChanged.send(outside.connection);
  },
  /** How the customer has answered, or will answer, the question for a permission. */
  setPermission(permission: Permission, status: PermissionStatus): void {
    outside.permissions[permission] = status;
  },
  /** Only in a browser: puts the app into the background, or back in front. */
  setInFront(isInFront: boolean): void {
    const value = isInFront ? 'visible' : 'hidden';
    Object.defineProperty(document, 'visibilityState', { value, configurable: true });
    document.dispatchEvent(new Event('visibilitychange'));
  },
  openLink: (url: string) => outside.linkOpened.send(url),
  openPushMessage: (message: PushMessage) => outside.pushMessageOpened.send(message),
  changePushToken: (token: string) => outside.pushTokenChanged.send(token),
  /** Who signs in at the provider's dialog; null closes it without signing in. */
  setPerson(provider: SocialProvider, person: SocialPerson | null): void {
    outside.people[provider] = person;
  },
  /** What the gallery and the camera give from now on; null cancels. */
  setPhoto(photo: File | null): void {
    outside.photo = photo;
  },
  setHasCamera(hasCamera: boolean): void {
    outside.hasCamera = hasCamera;
  },
};

type StandIns = typeof standIns;

declare global {
  var standInSettings: StandInSettings | undefined;
  var standIns: StandIns | undefined;
}

globalThis.standIns = standIns;
