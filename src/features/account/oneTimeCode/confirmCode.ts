import { auth } from '@/platform/auth';
import type { PhoneConfirmation, PhoneVerification, UserCredential } from '@/platform/AuthService';
import { FirebaseAuthProvider } from '../accountConstants';

/** A sent code: it signs in, or it verifies a phone number for the signed-in account. */
export type SentCode = PhoneConfirmation | PhoneVerification;

/** Confirms a code. Returns no credential if the account had a phone number before, which is replaced. */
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
