import { auth } from '@/platform/auth';
import type { AuthCredential } from '@/platform/AuthService';
import { FirebaseAuthProvider } from '../accountConstants';

/** What Google, Facebook or Apple have answered for a customer. */
export interface SocialLogin {
  provider: 'google.com' | 'facebook.com' | 'apple.com';
  /** Google's and Apple's identity token, Facebook's access token. */
  accessToken: string;
  /** The one that the token was asked for with, unhashed. */
  nonce?: string;
  /** For an account at the provider that tells of none. */
  email?: string;
  /** A number typed before, which belongs to no account: this one gets it. */
  guestPhone?: string;
}

/** The login as Firebase takes it. */
export function toCredential({ provider, accessToken, nonce }: SocialLogin): AuthCredential {
  switch (provider) {
    case FirebaseAuthProvider.GOOGLE:
      return auth.googleCredential(accessToken);
    case FirebaseAuthProvider.FACEBOOK:
      return auth.facebookCredential(accessToken, nonce);
    case FirebaseAuthProvider.APPLE:
      return auth.appleCredential(accessToken, nonce);
  }
}
