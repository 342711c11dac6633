import { auth } from '@/platform/auth';

/**
 * Remembers who is signed in. What goes on after a wait asks the result whether she still is: an order
 * and its payment are nobody else's.
 */
export function markSignIn(): () => boolean {
  const customer = auth.currentUser?.uid;
  return () => auth.currentUser?.uid === customer;
}
