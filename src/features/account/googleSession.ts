/*
 * Configures Google sign-in once per run, on first use, which may be a sign-out without an earlier
 * Google login.
 */
import { settings } from '@/config/settings';
import { googleSignIn } from '@/platform/googleSignIn';

let isConfigured = false;

/** Call this before any other function of `googleSignIn`. */
export function configureGoogleSignIn(): void {
  if (isConfigured) return;
  googleSignIn.configure({
    webClientId: settings.WEB_CLIENT_ID,
    iosClientId: settings.IOS_CLIENT_ID,
  });
  // Set last, so that a `configure` that throws is tried again.
  isConfigured = true;
}

export async function signOutGoogle(): Promise<void> {
  configureGoogleSignIn();
  await googleSignIn.signOut();
}
