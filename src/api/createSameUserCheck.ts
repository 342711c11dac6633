import { auth } from '@/platform/auth';

/**
 * Captures who is signed in. After an `await`, the returned function tells whether that is still so: if
 * not, drop the result, which belongs to another account.
 */
export function createSameUserCheck(): () => boolean {
  const customer = auth.currentUser?.uid;
  return () => auth.currentUser?.uid === customer;
}
