import { useSyncExternalStore } from 'react';
import { auth } from './auth';
import type { AuthUser } from './AuthService';

/**
 * Who is signed in, for components. Reading `auth.currentUser` while drawing would show the first
 * answer for ever: the compiler takes imported objects for constants.
 */
export const useAuthUser = (): AuthUser | null =>
  useSyncExternalStore(auth.onUserChanged, () => auth.currentUser);
