import { auth } from '@/platform/auth';
import type { PhoneConfirmation, PhoneVerification, UserCredential } from '@/platform/AuthService';
import { FirebaseAuthProvider } from '../accountConstants';

/** A sent code: one that signs in, or one that proves a number for the account of who is signed in. */
export type SentCode = PhoneConfirmation | PhoneVerification;

/** Uses a code. There is no credential when the account had a number before, which it replaces. */
export async function confirmCode(
  sent: SentCode,
  code: string,
): Promise<UserCredential | undefined> {
  if ('confirm' in sent) return sent.confirm(code);
  const credential = auth.phoneCredential(sent.verificationId, code);
  const providers = auth.currentUser?.providerData ?? [];
  const hasPhone = providers.some(({ providerId }) => providerId === FirebaseAuthProvider.PHONE);
  if (!hasPhone) return auth.linkWithCredential(credential);
  await auth.updatePhoneNumber(credential);
  return undefined;
}
