import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';

/** Signs out of Firebase. Does nothing if nobody is signed in. */
export async function safeSignOut(): Promise<void> {
  if (!auth.currentUser) return;
  try {
    await auth.signOut();
  } catch (error) {
    if (getErrorCode(error) !== 'auth/no-current-user') throw error;
  }
}
