/*
 * Collects an address and a password typed twice, and dispatches `signUp` once the fields pass
 * their rules. Focus moves from the address to the password, then to its repetition, whose submit
 * key does the same as the REGISTER button. Progress and errors come back through the user state,
 * not through the dispatch. The social providers below the form are a separate way in that doesn't
 * use its fields.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { metricsAuthRegistrationClick } from '@/analytics/dataLayer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { OrSeparator } from '@/ui/OrSeparator';
import { PageTitle } from '@/ui/PageTitle';
import { EmailInput } from '../EmailInput';
import { PasswordInput } from '../PasswordInput';
import { newPasswordRules } from '../passwordRules';
import { SocialProvidersView } from '../SocialProvidersView';
import { signUp } from './signUp';
import { SignUpTerms } from './SignUpTerms';

interface Props {
  /** Prefills the field. */
  email?: string;
  /**
   * Called by LOG IN with the address as typed so far, whether or not it is valid.
   */
  onSignIn: (email: string) => void;
}

/** Signs a new customer up with an e-mail address and a password. */
export function Registration({ email = '', onSignIn }: Props) {
  const dispatch = useAppDispatch();
  const { isFetching, garageCarsLoading, registerError } = useAppSelector(selectUserState);
  // `passwordVerify` exists for the form's own check only and isn't passed to `signUp`.
  const { control, getValues, handleSubmit, setFocus, setValue } = useForm({
    defaultValues: { email, password: '', passwordVerify: '' },
  });

  // Loading the garage counts as busy too, so the button keeps its spinner and the form takes no
  // new submit until both flags are off.
  const isBusy = isFetching || garageCarsLoading;
  const submit = handleSubmit((account) => {
    // The last field's submit key calls this without going through the button, so the check has to
    // be here. It comes before the metric, so that a repeated press isn't counted.
    if (isBusy) return;
    metricsAuthRegistrationClick('Form');
    // The result isn't awaited: a refusal appears as `registerError`, and the typed values stay in
    // the form.
    void dispatch(signUp({ email: account.email, password: account.password }));
  });

  // With `submitBehavior="submit"` a field keeps its focus on the submit key, so the keyboard
  // doesn't close and reopen while the focus moves on. The last field lacks it, as no other field
  // follows.
  return (
    <View style={styles.form}>
      <PageTitle
        startText="Registration"
        textStyle={styles.title}
        rightText="LOG IN"
        onPressRightText={() => onSignIn(getValues('email'))}
      />
      {registerError && <AlertMessage type="error" message={registerError} />}
      <EmailInput
        control={control}
        name="email"
        submitBehavior="submit"
        onChangeText={(typed) => setValue('email', typed.trim(), { shouldValidate: true })}
        onSubmitEditing={() => setFocus('password')}
      />
      <PasswordInput
        control={control}
        name="password"
        rules={newPasswordRules.password}
        submitBehavior="submit"
        onSubmitEditing={() => setFocus('passwordVerify')}
      />
      <PasswordInput
        control={control}
        name="passwordVerify"
        placeholder="Verify password"
        rules={newPasswordRules.passwordVerify}
        onSubmitEditing={() => void submit()}
      />
      <ButtonSolid
        title="REGISTER"
        textStyle={styles.buttonText}
        loading={isBusy}
        onPress={() => void submit()}
      />
      <SignUpTerms />
      <View style={styles.otherWays}>
        <OrSeparator text="OR SIGN UP WITH" />
        <SocialProvidersView />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10 },
  title: { fontSize: 28 },
  buttonText: { fontSize: 16 },
  otherWays: { gap: 20, marginTop: 15 },
});
