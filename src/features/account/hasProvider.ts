import type { AuthUser } from '@/platform/AuthService';

/** Whether somebody can sign in in that way: `providerId` is one of `FirebaseAuthProvider`. */
export const hasProvider = (user: AuthUser | null, providerId: string): boolean =>
  user?.providerData.some((provider) => provider.providerId === providerId) ?? false;
