import { Platform } from 'react-native';
import {
  AccessToken,
  AppEventsLogger,
  AuthenticationToken,
  LoginManager,
  Settings,
  type UserData,
} from 'react-native-fbsdk-next';

export type FacebookParameters = Record<string, string | number>;

export interface FacebookAccessToken {
  /** On iOS this may be an identity token, which is valid only together with the nonce. */
  accessToken: string;
  userID?: string;
}

export interface FacebookLogin {
  isCancelled: boolean;
  /** Null if the login returned none. */
  token: FacebookAccessToken | null;
}

export interface Facebook {
  initialize(): void;

  logEvent(name: string, value: number | null, parameters: FacebookParameters): void;
  logPurchase(amount: number, currency: string, parameters: FacebookParameters): void;
  /** Null removes the id. */
  setUserId(id: string | null): void;
  /** Sends the fields that Facebook knows, such as `email`, and ignores the others. */
  setUserData(data: Record<string, unknown>): void;
  clearUserData(): void;

  /** Shows Facebook's dialog. Takes the nonce's SHA-256 hash, in hexadecimal. */
  logIn(hashedNonce: string): Promise<FacebookLogin>;
  logOut(): void;
}

const USER_FIELDS = [
  'email',
  'firstName',
  'lastName',
  'phone',
  'city',
  'state',
  'zip',
  'country',
] as const satisfies (keyof UserData)[];

/**
 * Apple forbids sending customer data to Facebook without permission to track, which the app doesn't
 * ask for.
 */
const mayIdentifyCustomer = () => Platform.OS !== 'ios';

async function getToken(): Promise<FacebookAccessToken | null> {
  const token = await AccessToken.getCurrentAccessToken();
  if (token) return { accessToken: token.accessToken, userID: token.userID };
  // On iOS every login is a limited one, as the app never asks for permission to track. It gives an identity
  // token instead of an access token.
  const limited = await AuthenticationToken.getAuthenticationTokenIOS();
  return limited && { accessToken: limited.authenticationToken };
}

const setUserData = (getValue: (field: string) => unknown) =>
  AppEventsLogger.setUserData(
    Object.fromEntries(
      USER_FIELDS.map((field) => [field, getValue(field)]).filter(
        ([, value]) => typeof value === 'string',
      ),
    ),
  );

export const facebook: Facebook = {
  initialize: () => Settings.initializeSDK(),

  logEvent(name, value, parameters) {
    if (value === null) AppEventsLogger.logEvent(name, parameters);
    else AppEventsLogger.logEvent(name, value, parameters);
  },
  logPurchase: (amount, currency, parameters) =>
    AppEventsLogger.logPurchase(amount, currency, parameters),
  setUserId(id) {
    if (id === null) AppEventsLogger.clearUserID();
    else if (mayIdentifyCustomer()) AppEventsLogger.setUserID(id);
  },
  setUserData(data) {
    if (mayIdentifyCustomer()) setUserData((field) => data[field]);
  },
  // The SDK keeps every field that it isn't given: empty each one.
  clearUserData: () => setUserData(() => ''),

  async logIn(hashedNonce) {
    const tracking = (await Settings.getAdvertiserTrackingEnabled()) ? 'enabled' : 'limited';
    const permissions = ['public_profile', 'email'];
    const result = await LoginManager.logInWithPermissions(permissions, tracking, hashedNonce);
    const { isCancelled } = result;
    return { isCancelled, token: isCancelled ? null : await getToken() };
  },
  logOut: () => LoginManager.logOut(),
};
