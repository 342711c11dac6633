import { useState } from 'react';
import { CleverTapService } from '@/analytics/CleverTapService';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import type { PhoneConfirmation } from '@/platform/AuthService';
import { paresFirebaseErrors } from './authErrorTexts';

interface PhoneCode {
  isRequested?: boolean;
  /** Confirms the code that the customer types. */
  confirmation?: PhoneConfirmation;
  /** Why no code was sent. */
  error?: string;
  canResend?: boolean;
}

/** Requests a code to sign in with a phone number. The result of an older request is ignored. */
export function usePhoneCode() {
  const [code, setCode] = useState<PhoneCode>({});

  const request = async (phone: string, isResend = false) => {
    const requested: PhoneCode = { isRequested: true };
    setCode(requested);
    const finish = (next: PhoneCode) =>
      setCode((current) => (current === requested ? next : current));
    try {
      const confirmation = await auth.signInWithPhoneNumber(phone, isResend);
      finish({ confirmation });
      if (!isResend) CleverTapService.recordEvent('otp_code_requested', { reason: 'Sign in' });
    } catch (error) {
      finish({ error: paresFirebaseErrors(getErrorCode(error)) });
    }
  };
  const forget = () => setCode({});

  return {
    ...code,
    request,
    forget,
    /** The code was refused, or is late. */
    onProblem(problem: string) {
      if (problem === 'auth/timeout') forget();
      else setCode((current) => (current.confirmation ? { ...current, canResend: true } : current));
    },
  };
}
