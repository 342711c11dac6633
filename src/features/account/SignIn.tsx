/*
 * Draws one form whose fields, hint and buttons follow the step that `useSignInForm` reports. The
 * hook owns the form's values, the look-up and the phone code, and this component passes its
 * handlers to the inputs. The username comes first; its look-up leads to a password, a new
 * password or a phone code. Errors come from two places: the account's from the store, the phone
 * code's from the hook. Those in the store outlive the form, so they are cleared when it unmounts.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { clearErrors, clearResetPasswordError } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { FormInput } from '@/ui/FormInput';
import { OrSeparator } from '@/ui/OrSeparator';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';
import { OtpConfirmInput } from './OtpConfirmInput';
import { ForgottenPassword } from './signIn/ForgottenPassword';
import { SignInPasswords } from './signIn/SignInPasswords';
import { SignUpTerms } from './signIn/SignUpTerms';
import { useSignInForm, type SignInStep } from './signIn/useSignInForm';
import { SocialProvidersView } from './SocialProvidersView';

const FLAG_PHONE_AUTHORIZATION = 'flag_phone_authorization';

/**
 * The default covers the steps before an address is known to be new or registered, and the phone
 * code's step. Its text depends on the flag, so that a phone number isn't suggested when it would
 * be refused.
 */
function getHint(step: SignInStep, hasPhoneSignIn: boolean) {
  switch (step) {
    case 'newPassword':
      return 'This email is not registered with us yet. Please enter a password and continue to create a new account';
    case 'password':
      return 'This email is already registered with us. Please enter your password to log in';
    default:
      return hasPhoneSignIn
        ? 'Use either your email or a verified phone number'
        : 'Use your email to sign in';
  }
}

interface Props {
  /** Set if the form is a step of the checkout, not a screen of its own. */
  pageType?: 'checkout';
}

/** The form to sign in, or to sign up with a new e-mail address. The host unmounts the form afterwards. */
export function SignIn({ pageType }: Props) {
  const dispatch = useAppDispatch();
  const user = useAppSelector(selectUserState);
  const hasPhoneSignIn = useRemoteFlag(FLAG_PHONE_AUTHORIZATION);
  const isCheckout = pageType === 'checkout';
  // What isn't named here stays together in `signIn`: the check of the username and the handlers
  // for the fields and buttons.
  const { form, step, phoneCode, isLookingUp, isWaiting, guestPhone, ...signIn } = useSignInForm({
    isCheckout,
    hasPhoneSignIn,
  });

  // The effect does nothing on mount and returns just a clean-up. Without it, the next form to
  // open would start with the errors of this one.
  useEffect(
    () => () => {
      dispatch(clearResetPasswordError());
      dispatch(clearErrors());
    },
    [dispatch],
  );

  // The general error gives way to an error of a social sign-in, so the two aren't shown together.
  // It is also hidden during a look-up, when it would belong to an earlier attempt.
  const { authError, registerError, signInSocialError } = user;
  // If a Facebook account has no e-mail address, Facebook's button opens a sheet to enter one.
  const hasAuthError =
    authError && authError !== Messages.providerWithoutEmail && !signInSocialError && !isLookingUp;
  return (
    <View style={styles.form}>
      <PageTitle startText="Sign" endText="In" textStyle={styles.title} />
      <Text style={styles.hint}>{getHint(step, hasPhoneSignIn)}</Text>
      <FormInput
        control={form.control}
        name="username"
        placeholder={hasPhoneSignIn ? 'Enter Email or Phone number' : 'Enter Email'}
        rules={{ required: true, validate: { username: signIn.isValidUsername } }}
        flagPhoneAuthorization={hasPhoneSignIn}
        keyboardType="email-address"
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
        editable={step === 'username' && !isLookingUp}
        loading={isLookingUp}
        icon={step === 'username' ? undefined : <Text style={styles.edit}>Edit</Text>}
        onPressIcon={signIn.changeUsername}
        onChangeText={(typed) => form.setValue('username', typed.trim(), { shouldValidate: true })}
        onSubmitEditing={signIn.lookUp}
      />
      {registerError && <AlertMessage type="error" message={registerError} />}
      {step === 'phoneCode' && (
        <OtpConfirmInput
          confirm={phoneCode.confirmation}
          onConfirm={signIn.confirmPhone}
          onError={phoneCode.onProblem}
        />
      )}
      {(step === 'password' || step === 'newPassword') && (
        <SignInPasswords form={form} isNew={step === 'newPassword'} onSubmit={signIn.submit} />
      )}
      {hasAuthError && <AlertMessage type="error" message={authError} />}
      {user.sentRecoveryMessage && <AlertMessage type="success" message={Messages.resetPassword} />}
      {phoneCode.error && <AlertMessage type="error" message={phoneCode.error} />}

      {phoneCode.confirmation ? (
        <ButtonSolid
          title="RESEND OTP"
          textStyle={styles.buttonText}
          disabled={!phoneCode.canResend}
          onPress={signIn.resendCode}
        />
      ) : (
        <ButtonSolid
          title="CONTINUE"
          textStyle={styles.buttonText}
          disabled={isWaiting || isLookingUp}
          loading={isWaiting || (isCheckout && isLookingUp)}
          onPress={signIn.submit}
        />
      )}
      {step === 'newPassword' && <SignUpTerms />}
      {step === 'password' && <ForgottenPassword onPress={signIn.sendLink} />}

      <View style={styles.otherWays}>
        <OrSeparator text="OR SIGN IN WITH" />
        <SocialProvidersView guestPhone={guestPhone} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10 },
  title: { fontSize: 28 },
  hint: { fontSize: 14, lineHeight: 20, color: colors.BLOCK_TEXT },
  edit: { fontSize: 14, fontFamily: fonts.medium, color: colors.MAIN_ACTION },
  buttonText: { fontSize: 16 },
  otherWays: { gap: 20, marginTop: 15 },
});
