import { useState } from 'react';
import { CleverTapService } from '@/analytics/CleverTapService';
import { Messages } from '@/config/Messages';
import { auth } from '@/platform/auth';
import { getErrorCode } from '@/platform/AuthError';
import type { PhoneVerification } from '@/platform/AuthService';
import { setNeedReloadPhoneProvider } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { FirebaseAuthProvider } from '../accountConstants';
import type { PhoneNumber } from '../phoneNumber';
import { useLazyCheckEmailQuery, useUpdateProfileMutation } from '../userApi';

const SENDING_FAILURES = new Map([
  ['auth/too-many-requests', Messages.tooManyRequests],
  ['auth/quota-exceeded', Messages.otpQuota],
  ['auth/maximum-second-factor-count-exceeded', Messages.otpQuota],
]);

interface Verification {
  /** The number to save in the profile once the code is confirmed. */
  phone: string;
  sent: PhoneVerification;
  /** The code was refused or is late, so another one can be sent. */
  hasProblem?: boolean;
}

/** Whether the signed-in account can sign in with the number. */
function isOwn({ national }: PhoneNumber): boolean {
  const providers = auth.currentUser?.providerData ?? [];
  return providers.some(
    ({ providerId, phoneNumber }) =>
      providerId === FirebaseAuthProvider.PHONE && phoneNumber?.includes(national),
  );
}

/**
 * Saves a phone number. If the profile has one already, the customer first has to enter a code from an SMS.
 */
export function usePhoneVerification(savedPhone: string, onCodeSent: () => void) {
  const dispatch = useAppDispatch();
  const { needReloadPhoneProvider } = useAppSelector(selectUserState);
  const [checkPhone] = useLazyCheckEmailQuery();
  const [updateProfile] = useUpdateProfileMutation();
  /** The label of the running action. The button shows it until the action ends. */
  const [running, setRunning] = useState<string>();
  const [verification, setVerification] = useState<Verification>();
  /** Why the number can't be verified. */
  const [error, setError] = useState('');

  const sendCode = async (phone: string, international: string) => {
    try {
      // Unless forced, Android sends no second SMS to a number within a minute.
      const sent = await auth.verifyPhoneNumber(international, true);
      CleverTapService.recordEvent('otp_code_requested', {
        reason: 'Phone Verification',
        profile_phone_number: auth.currentUser?.phoneNumber ?? 'Empty',
        requested_phone_number: international,
      });
      setVerification({ phone, sent });
      onCodeSent();
    } catch (reason) {
      setError(SENDING_FAILURES.get(getErrorCode(reason)) ?? Messages.requestError);
    }
  };
  /** `phone` is the number as the marketplace keeps it. */
  const verify = async (phone: string, number: PhoneNumber) => {
    // The number is verified already, but saving it has failed: save it again.
    if (isOwn(number)) {
      await updateProfile({ phone });
      return;
    }
    const { data } = await checkPhone(phone);
    if (!data) return;
    if (data.exists) {
      if (needReloadPhoneProvider) dispatch(setNeedReloadPhoneProvider(false));
      const hasReloaded = await auth.reload().then(
        () => true,
        () => false,
      );
      if (!hasReloaded) setError(Messages.requestError);
      else if (!isOwn(number)) setError(Messages.validation.phone.connected);
      else if (phone !== savedPhone) await updateProfile({ phone });
    } else if (savedPhone) {
      await sendCode(phone, number.international);
    } else {
      const { data: profile } = await updateProfile({ phone });
      // The shop may add the number as a way to sign in: reload the Firebase user on the next focus.
      if (profile) dispatch(setNeedReloadPhoneProvider(true));
    }
  };

  const run = async (name: string, work: () => Promise<unknown>) => {
    setRunning(name);
    await work();
    setRunning(undefined);
  };

  const nextAction = savedPhone && !needReloadPhoneProvider ? 'VERIFY' : 'SAVE';
  const action = verification ? 'RESEND OTP' : nextAction;
  return {
    /** The button's label. */
    action: running ?? action,
    isBusy: running !== undefined,
    verification,
    error,
    verify(phone: string, number: PhoneNumber) {
      setVerification(undefined);
      setError('');
      void run(action, () => verify(phone, number));
    },
    forget: () => setVerification(undefined),
    onConfirm() {
      if (!verification) return;
      setVerification(undefined);
      void run('SAVE', () => updateProfile({ phone: verification.phone }));
    },
    onProblem(problem: string) {
      if (problem === 'auth/unknown') {
        setVerification(undefined);
        setError(Messages.requestError);
      } else {
        setVerification((current) => current && { ...current, hasProblem: true });
      }
    },
  };
}
