import { auth } from '@/platform/auth';

/**
 * Remembers who is signed in. What goes on after a wait asks the result whether she still is: her
 * order, her cart and a late refusal are nobody else's.
 */
export function createSameUserCheck(): () => boolean {
  const customer = auth.currentUser?.uid;
  return () => auth.currentUser?.uid === customer;
}
