import type { GeoPoint } from '@/api/records/customer';
import type { PushMessage } from './messaging';
import type { ConnectionInfo } from './network';
import type { Permission, PermissionStatus } from './permissions';
import { recorder } from './recorder.web';
import { setInFront } from './systemScreen.web';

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

export type SocialProvider = 'google' | 'facebook' | 'apple';

/** A person as the provider knows them. */
export interface SocialPerson {
  id: string;
  email?: string;
  name: string;
}

/** The buttons of the payment sheet. "Pending": paid, but the shop hears of the money later. */
export type PaymentChoice = 'Pay' | 'Cancel' | 'Fail' | 'Pending';

/** "missing" is a phone without a sensor, "failing" one that is locked after too many attempts. */
export type BiometricsResult = 'accepted' | 'refused' | 'failing' | 'missing';

/** What a speech recogniser reports. The texts are candidates, or the code of an error. */
export interface SpeechEvent {
  type: 'partialResults' | 'results' | 'speechEnd' | 'error' | 'end';
  texts?: string[];
}

/** The state in which a test starts the app: it sets `window.standInSettings`. */
export interface StandInSettings {
  connection?: keyof typeof CONNECTIONS;
  permissions?: Partial<Record<Permission, PermissionStatus>>;
  /** The link that opens the app. */
  initialUrl?: string;
  /** The link of the CleverTap campaign that opens the app. */
  initialPushUrl?: string;
  /** Any other push notification that opens the app. */
  initialPushMessage?: PushMessage;
  /** A phone with an older Android than the newest. */
  androidApiLevel?: number;
  biometrics?: BiometricsResult;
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

export const createSessionId = () => Math.random().toString(36).slice(2);

const settings: StandInSettings = globalThis.standInSettings ?? {};

/**
 * The world outside the app: the stand-ins read it, tests change it. Where a value is undefined, a dialog
 * asks the customer.
 */
export const standInState = {
  settings,
  /** Null: use the browser's own connection. */
  connection: settings.connection
    ? CONNECTIONS[settings.connection]
    : (null as ConnectionInfo | null),
  permissions: { ...settings.permissions },
  people: {} as Partial<Record<SocialProvider, SocialPerson | null>>,
  /** Null: the customer picks none. */
  photo: undefined as File | null | undefined,
  hasCamera: true,
  /** Like `photo`, for pickers that also take videos, and several files. */
  files: undefined as File[] | null | undefined,
  /** Null on a phone that can't listen. */
  speech: undefined as string | null | undefined,
  isLocationServiceOn: true,
  /** Null if the device can't find its position. */
  position: { latitude: 18.5204, longitude: 73.8567 } as GeoPoint | null,
  biometrics: settings.biometrics,
  hasAppleSignIn: false,
  payment: undefined as PaymentChoice | undefined,
  alertAnswer: undefined as string | undefined,
  day: undefined as string | null | undefined,
  hasRoomForDownloads: true,
  androidApiLevel: settings.androidApiLevel ?? 35,
  /** Stands for the cookies that the web views share. */
  webViewSession: createSessionId(),
  linkFollowed: createSignal<string>(),
  speechHeard: createSignal<SpeechEvent>(),
  connectionChanged: createSignal<ConnectionInfo>(),
  linkOpened: createSignal<string>(),
  pushMessageOpened: createSignal<PushMessage>(),
  pushTokenChanged: createSignal<string>(),
};

/** Lets tests control the stand-ins: imported by unit tests, `window.standIns` in a browser. */
export const standIns = {
  recorder,
  setConnection(connection: keyof typeof CONNECTIONS | ConnectionInfo): void {
    standInState.connection = typeof connection === 'string' ? CONNECTIONS[connection] : connection;
    standInState.connectionChanged.send(standInState.connection);
  },
  /** How the customer has answered, or will answer, the question for a permission. */
  setPermission(permission: Permission, status: PermissionStatus): void {
    standInState.permissions[permission] = status;
  },
  setInFront,
  /** Another app opens a link, which brings this one back to the front. */
  openLink(url: string): void {
    setInFront(false);
    standInState.linkOpened.send(url);
    setInFront(true);
  },
  openPushMessage: (message: PushMessage) => standInState.pushMessageOpened.send(message),
  changePushToken: (token: string) => standInState.pushTokenChanged.send(token),
  /** Who signs in at the provider's dialog; null closes it without signing in. */
  setPerson(provider: SocialProvider, person: SocialPerson | null): void {
    standInState.people[provider] = person;
  },
  /** The photo that the gallery and the camera return from now on; null cancels. */
  setPhoto(photo: File | null): void {
    standInState.photo = photo;
  },
  setHasCamera(hasCamera: boolean): void {
    standInState.hasCamera = hasCamera;
  },
  /** The photos and videos that `mediaPicker` returns from now on; null cancels. */
  setFiles(files: File[] | null): void {
    standInState.files = files;
  },
  /** What the customer says whenever the app listens: '' for silence, null on a phone that can't listen. */
  setSpeech(text: string | null): void {
    standInState.speech = text;
  },
  /** Sends one event to the speech session. Call `setSpeech('')` first, so that it sends none by itself. */
  hear: (event: SpeechEvent) => standInState.speechHeard.send(event),
  setLocationService(isOn: boolean): void {
    standInState.isLocationServiceOn = isOn;
  },
  /** Null for a device that can't find its position. */
  setPosition(position: GeoPoint | null): void {
    standInState.position = position;
  },
  setBiometrics(answer: BiometricsResult): void {
    standInState.biometrics = answer;
  },
  setAppleSignIn(isSupported: boolean): void {
    standInState.hasAppleSignIn = isSupported;
  },
  /** The button that is pressed in the payment sheets from now on. */
  setPayment(answer: PaymentChoice): void {
    standInState.payment = answer;
  },
  /** The button that is pressed in every system alert that has it. */
  setAlertAnswer(button: string): void {
    standInState.alertAnswer = button;
  },
  /** The day that is picked from now on, such as "2026-03-05"; null closes the calendar. */
  setDay(day: string | null): void {
    standInState.day = day;
  },
  setAndroidApiLevel(level: number): void {
    standInState.androidApiLevel = level;
  },
  /** Follows a link of the page that a web view shows. */
  followLink: (url: string) => standInState.linkFollowed.send(url),
  /** Without room every download fails. */
  setRoomForDownloads(hasRoom: boolean): void {
    standInState.hasRoomForDownloads = hasRoom;
  },
};

type StandIns = typeof standIns;

declare global {
  var standInSettings: StandInSettings | undefined;
  var standIns: StandIns | undefined;
}

globalThis.standIns = standIns;
