import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard } from 'react-native';
import { metricsAuthForgotPassClick, metricsAuthLoginClick } from '@/analytics/dataLayer';
import { Messages } from '@/config/Messages';
import type { UserCredential } from '@/platform/AuthService';
import { clearErrors, clearResetPasswordError } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartIsFetching, selectUserState } from '@/store/selectors';
import { EMAIL } from '@/ui/ValidationPatterns';
import { readPhoneNumber } from '../phoneNumber';
import { useLazyCheckEmailQuery } from '../userApi';
import { sendSignInEmailLink } from './passwordEmails';
import { signInEmail } from './signInEmail';
import { signInPhone } from './signInPhone';
import { signUp, signUpCheckout } from './signUp';
import { usePhoneCode } from './usePhoneCode';

/** What the form asks for: first the username, then a password or the code from an SMS. */
export type SignInStep = 'username' | 'password' | 'newPassword' | 'phoneCode';

export interface SignInValues {
  username: string;
  password?: string;
  passwordVerify?: string;
}

interface Options {
  isCheckout: boolean;
  hasPhoneSignIn: boolean;
}

/** The username for the shop and Firebase: an e-mail address, or a phone number in international form. */
const getUsername = (typed: string) =>
  EMAIL.test(typed) ? typed : (readPhoneNumber(typed)?.international ?? typed);

/** The steps of the sign-in form. An unknown e-mail address leads to a sign-up. */
export function useSignInForm({ isCheckout, hasPhoneSignIn }: Options) {
  const dispatch = useAppDispatch();
  const { isFetching, registerError } = useAppSelector(selectUserState);
  const isCartFetching = useAppSelector(selectCartIsFetching);
  const [checkEmail, { isFetching: isLookingUp }] = useLazyCheckEmailQuery();
  const phoneCode = usePhoneCode();
  const form = useForm<SignInValues>({ defaultValues: { username: '' } });
  const [step, setStep] = useState<SignInStep>('username');
  /** A typed phone number that no account has. It is saved in the profile after the sign-in or sign-up. */
  const [guestPhone, setGuestPhone] = useState<string>();

  // The address is taken, maybe by this customer's own sign-up, whose response was lost: try the password.
  if (step === 'newPassword' && registerError === Messages.emailExistsSignUp) setStep('password');

  const isSigningIn = isFetching || phoneCode.isRequested === true;
  const isBusy = isSigningIn || isLookingUp;
  // Focus the field in the next tick: it becomes editable only with the re-render.
  const askForUsername = () => {
    setStep('username');
    setTimeout(() => form.setFocus('username'));
  };

  const refusePhone = (phone: string) => {
    setGuestPhone(phone);
    form.setValue('username', '');
    const message = `${phone} is not a verified number. Please enter your email or a verified phone number and continue`;
    form.setError('username', { type: 'api', message });
    askForUsername();
  };
  const sendCode = (phone: string) => {
    setGuestPhone(undefined);
    form.setValue('username', phone);
    setStep('phoneCode');
    void phoneCode.request(phone);
  };
  const lookUp = async () => {
    if (isBusy || !(await form.trigger('username'))) return;
    const username = getUsername(form.getValues('username'));
    const { data } = await checkEmail(username);
    if (!data) return;
    if (EMAIL.test(username)) setStep(data.exists ? 'password' : 'newPassword');
    else if (data.exists) sendCode(username);
    else refusePhone(username);
  };

  const submit = form.handleSubmit(({ username, password, passwordVerify }) => {
    if (isBusy) return;
    Keyboard.dismiss();
    metricsAuthLoginClick('Form');
    if (!password) {
      void lookUp();
    } else if (passwordVerify) {
      const account = { email: username, password, guestPhone };
      if (isCheckout) void dispatch(signUpCheckout(account));
      else void dispatch(signUp(account));
    } else {
      void dispatch(signInEmail({ email: username, password }));
    }
  });

  return {
    form,
    step,
    guestPhone,
    phoneCode,
    isLookingUp,
    /** The button waits for the cart's prices, too. */
    isWaiting: isSigningIn || isCartFetching,
    lookUp: () => void lookUp(),
    submit: () => void submit(),
    isValidUsername: (typed: string) =>
      typed.includes('@') || !hasPhoneSignIn ? EMAIL.test(typed) : readPhoneNumber(typed) !== null,
    changeUsername() {
      dispatch(clearErrors());
      dispatch(clearResetPasswordError());
      form.reset({ username: getUsername(form.getValues('username')) });
      phoneCode.forget();
      askForUsername();
    },
    sendLink() {
      form.setValue('password', '');
      dispatch(clearResetPasswordError());
      metricsAuthForgotPassClick();
      void dispatch(sendSignInEmailLink(form.getValues('username')));
    },
    resendCode: () => void phoneCode.request(form.getValues('username'), true),
    confirmPhone(confirmed?: UserCredential) {
      phoneCode.forget();
      void dispatch(signInPhone(confirmed));
    },
  };
}
