import { auth } from '@/platform/auth';
import type { AuthCredential } from '@/platform/AuthService';
import { FirebaseAuthProvider } from '../accountConstants';

/** The result of a login at Google, Facebook or Apple. */
export interface SocialLogin {
  provider: 'google.com' | 'facebook.com' | 'apple.com';
  /** Google's and Apple's identity token, Facebook's access token. */
  accessToken: string;
  /** The nonce whose hash was sent with the request for the token. */
  nonce?: string;
  /** Used if the provider's profile has no e-mail address. */
  email?: string;
  /** A phone number typed at the sign-in that no account has. It is saved in the profile afterwards. */
  guestPhone?: string;
}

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
