/** A way in which a user can sign in: "password", "phone", "google.com", "facebook.com", "apple.com". */
export interface AuthProviderInfo {
  readonly providerId: string;
  readonly uid: string;
  readonly email: string | null;
  readonly phoneNumber: string | null;
  readonly displayName: string | null;
}

export interface IdTokenResult {
  readonly token: string;
  /** A date-time text. */
  readonly expirationTime: string;
  readonly signInProvider: string | null;
  /**
   * `cid` is the id of the customer the token belongs to; `asCid` is there when an administrator
   * acts for a customer, and holds that customer's id.
   */
  readonly claims: Readonly<Record<string, unknown>>;
}

export interface AuthUser {
  readonly uid: string;
  readonly email: string | null;
  /** In international form. */
  readonly phoneNumber: string | null;
  readonly displayName: string | null;
  readonly providerData: readonly AuthProviderInfo[];
  readonly metadata: { readonly creationTime?: string; readonly lastSignInTime?: string };
  /** The token is renewed when it has expired, or whenever `forceRefresh` asks for it. */
  getIdTokenResult(forceRefresh?: boolean): Promise<IdTokenResult>;
}

export interface UserCredential {
  readonly user: AuthUser;
  readonly additionalUserInfo?: {
    readonly isNewUser: boolean;
    /** What Google, Facebook or Apple know about the person, such as `email`. */
    readonly profile: Readonly<Record<string, unknown>> | null;
  };
}

/** Proof of a way to sign in, made by one of the `…Credential` functions. */
export interface AuthCredential {
  readonly providerId: string;
}

interface SentCode {
  /** Android only: Google has verified the number without an SMS. Confirm with an empty code. */
  readonly needsNoCode?: boolean;
}

/** A sent code that signs in with a phone number once the customer has typed it. */
export interface PhoneConfirmation extends SentCode {
  confirm(code: string): Promise<UserCredential>;
}

/** A sent code that verifies a phone number: see `phoneCredential`. */
export interface PhoneVerification extends SentCode {
  /** Null if no code is needed. */
  readonly verificationId: string | null;
}

export interface ActionCode {
  /** "PASSWORD_RESET", "EMAIL_SIGNIN" or another operation of an e-mailed link. */
  readonly operation: string;
  /** The account that the link is for. */
  readonly data: { readonly email?: string | null };
}

/**
 * Firebase Authentication as the app uses it. Errors have a `code`, such as "auth/wrong-password".
 * Functions that change a user change the signed-in one, and reject with "auth/no-current-user" if
 * nobody is signed in.
 */
export interface AuthService {
  /** A new object after every change of the user. */
  readonly currentUser: AuthUser | null;
  /** Settles once it is known who was signed in when the app was last used. */
  authStateReady(): Promise<void>;
  /** Tells the listener who is signed in, soon after the call and after each sign-in and sign-out. */
  onAuthStateChanged(listener: (user: AuthUser | null) => void): () => void;
  /** Calls the listener for each new `currentUser`, also after a change of the ways to sign in. */
  onUserChanged(listener: () => void): () => void;

  createUserWithEmailAndPassword(email: string, password: string): Promise<UserCredential>;
  signInWithEmailAndPassword(email: string, password: string): Promise<UserCredential>;
  signInWithEmailLink(email: string, link: string): Promise<UserCredential>;
  signInWithCustomToken(token: string): Promise<UserCredential>;
  signInWithCredential(credential: AuthCredential): Promise<UserCredential>;
  /** Sends a code by SMS and settles when it is on its way. The number is in international form. */
  signInWithPhoneNumber(phoneNumber: string, forceResend?: boolean): Promise<PhoneConfirmation>;
  signOut(): Promise<void>;

  sendSignInLinkToEmail(
    email: string,
    settings: { url: string; handleCodeInApp: boolean },
  ): Promise<void>;
  sendPasswordResetEmail(email: string): Promise<void>;
  checkActionCode(code: string): Promise<ActionCode>;
  confirmPasswordReset(code: string, newPassword: string): Promise<void>;

  /** Like `signInWithPhoneNumber`, for a number that the signed-in user wants to add. */
  verifyPhoneNumber(phoneNumber: string, forceResend?: boolean): Promise<PhoneVerification>;
  linkWithCredential(credential: AuthCredential): Promise<UserCredential>;
  reauthenticateWithCredential(credential: AuthCredential): Promise<UserCredential>;
  unlink(providerId: string): Promise<void>;
  updatePassword(newPassword: string): Promise<void>;
  updatePhoneNumber(credential: AuthCredential): Promise<void>;
  /** Reads the user again from the server. */
  reload(): Promise<void>;
  deleteUser(): Promise<void>;

  emailCredential(email: string, password: string): AuthCredential;
  phoneCredential(verificationId: string | null, code: string): AuthCredential;
  googleCredential(idToken: string): AuthCredential;
  facebookCredential(accessToken: string, nonce?: string): AuthCredential;
  appleCredential(identityToken: string, nonce?: string): AuthCredential;
}
