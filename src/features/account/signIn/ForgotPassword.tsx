/*
 * Takes an e-mail address and asks the store to send the recovery message for it. The address
 * lives in the form, while the progress flag and the error text come from the user state that the
 * thunk's callers share. The RESET button and the keyboard's submit key take the same validated
 * path. Success leaves through the same callback as BACK, so the typed address is carried over
 * either way.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { metricsAuthRecoverClick } from '@/analytics/dataLayer';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { PageTitle } from '@/ui/PageTitle';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { EmailInput } from '../EmailInput';
import { sendPasswordRecovery } from './passwordEmails';

interface Props {
  /** Prefills the field. */
  email?: string;
  /** Called on BACK, and once the e-mail is sent. */
  onSignIn: (email: string) => void;
}

/** The form that e-mails a link to choose a new password. */
export function ForgotPassword({ email = '', onSignIn }: Props) {
  const dispatch = useAppDispatch();
  // Both values are in the store, so ForgottenPassword shows the same running request.
  const { authError, recoveryIsFetching } = useAppSelector(selectUserState);
  // Default values are read on the first render only: a later change of the `email` prop doesn't
  // alter the field.
  const { control, getValues, handleSubmit, setValue } = useForm({ defaultValues: { email } });

  // Reads the field without validating it, so an incomplete address is handed over as well.
  const goBack = () => onSignIn(getValues('email'));
  const submit = handleSubmit(async (typed) => {
    // The keyboard can submit again while a request is running. Stopping here, before the metric,
    // avoids both a second e-mail and a second count.
    if (recoveryIsFetching) return;
    metricsAuthRecoverClick();
    const isSent = await dispatch(sendPasswordRecovery(typed.email));
    // If nothing was sent, the form stays open with its address, ready for another try.
    if (isSent) goBack();
  });

  return (
    <View style={styles.form}>
      <PressableView style={styles.back} onPress={goBack}>
        <Icons name="arrow-back" width={20} height={20} />
        <Text style={styles.backText}>BACK</Text>
      </PressableView>
      <PageTitle startText="Reset" endText="Password" textStyle={styles.title} />
      <Text style={styles.text}>
        Forgot the password? Just enter your email and we will send you the new password
      </Text>
      <EmailInput
        control={control}
        name="email"
        onChangeText={(typed) => setValue('email', typed.trim(), { shouldValidate: true })}
        onSubmitEditing={() => void submit()}
      />
      {authError && <AlertMessage type="error" message={authError} />}
      <ButtonSolid
        title="RESET"
        textStyle={styles.buttonText}
        loading={recoveryIsFetching}
        onPress={() => void submit()}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10 },
  back: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 5 },
  backText: { fontSize: 14, fontFamily: fonts.medium, color: colors.PRIMARY },
  title: { fontSize: 28 },
  text: { fontSize: 14, lineHeight: 20, color: colors.BLOCK_TEXT },
  buttonText: { fontSize: 16 },
});
