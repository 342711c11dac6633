import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';

/** Signs out of Firebase. That nobody is signed in is no failure. */
export async function safeSignOut(): Promise<void> {
  if (!auth.currentUser) return;
  try {
    await auth.signOut();
  } catch (error) {
    if (getErrorCode(error) !== 'auth/no-current-user') throw error;
  }
}
