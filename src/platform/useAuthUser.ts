import { useSyncExternalStore } from 'react';
import { auth } from './auth';
import type { AuthUser } from './AuthService';

/**
 * Who is signed in, for components. Reading `auth.currentUser` in a render would always return the first
 * value: React Compiler treats imported objects as constants.
 */
export const useAuthUser = (): AuthUser | null =>
  useSyncExternalStore(auth.onUserChanged, () => auth.currentUser);
