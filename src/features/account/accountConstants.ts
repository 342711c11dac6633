import type { AddressType } from '@/api/records/customer';

/** The ways to sign in. The first five are the ids that Firebase Authentication gives them. */
export const FirebaseAuthProvider = {
  APPLE: 'apple.com',
  GOOGLE: 'google.com',
  FACEBOOK: 'facebook.com',
  PASSWORD: 'password',
  PHONE: 'phone',
  EMAIL_LINK: 'email_link',
  BIOMETRICS: 'biometrics',
  PASSKEY: 'passkey',
} as const;

/** What analytics call the way in which a customer signed up. */
export const AuthorizationMethod = {
  [FirebaseAuthProvider.GOOGLE]: 'google',
  [FirebaseAuthProvider.APPLE]: 'apple',
  [FirebaseAuthProvider.FACEBOOK]: 'facebook',
  [FirebaseAuthProvider.PASSWORD]: 'email',
  [FirebaseAuthProvider.PHONE]: 'phone',
} as const;

/** The forms of the sign-in screen, as its route names them. */
export const AuthorizationFormType = {
  SIGN_IN: 'SIGN IN',
  SIGN_UP: 'REGISTRATION',
  FORGOT_PASSWORD: 'PASSWORD RECOVERY',
} as const;

export type AuthorizationForm = (typeof AuthorizationFormType)[keyof typeof AuthorizationFormType];

export const ADDRESS_TYPE = {
  SHIPPING: 'shipping',
  BILLING: 'billing',
} as const satisfies Record<string, AddressType>;

/** The kinds of account that the backend knows. */
export const AccountTypes = {
  BUSINESS_GST: 'business_gst',
  BUSINESS_WITHOUT_GST: 'business_account',
  INDIVIDUAL: 'individual',
  UNDEFINED: 'undefined',
} as const;
