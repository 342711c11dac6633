import type { AuthUser } from '@/platform/AuthService';

/** Whether the account has this way to sign in. `providerId` is one of `FirebaseAuthProvider`. */
export const hasProvider = (user: AuthUser | null, providerId: string): boolean =>
  user?.providerData.some((provider) => provider.providerId === providerId) ?? false;
