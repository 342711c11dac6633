/*
 * Reports a sign-in to two analytics services; the result of the first isn't awaited.
 */
import { CleverTapService } from '@/analytics/CleverTapService';
import { FirebaseService } from '@/analytics/FirebaseService';

/** `method` is one of `FirebaseAuthProvider`. */
export function reportLogin(method: string): void {
  void FirebaseService.login(method);
  CleverTapService.recordEvent('Login', { method });
}
