import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { EMAIL } from '@/ui/ValidationPatterns';
import { EmailInput } from '../EmailInput';
import { sendSignInLink } from '../signInLink';
import { showPasswordChangeError } from './showPasswordChangeError';

interface Props {
  /** Why the followed link can't be used. */
  errorMessage: string;
  /** The address in that link. Don't trust it: the link may come from anybody. */
  email?: string;
}

/** Sends a customer another link, which signs in once. */
export function ResendLinkForm({ errorMessage, email: linkEmail = '' }: Props) {
  const dispatch = useAppDispatch();
  const isSignedIn = Boolean(useAuthUser());
  const { isFetching } = useAppSelector(selectUserState);
  // The plus signs of the address may have been decoded as blanks.
  const prefilled = linkEmail.replace(/\s/g, '+');
  const { control, handleSubmit, setValue } = useForm({
    mode: 'onChange',
    defaultValues: { email: prefilled },
  });
  const [isBusy, setIsBusy] = useState(false);
  const [isSent, setIsSent] = useState(false);

  const submit = handleSubmit(async ({ email }) => {
    if (isBusy) return;
    setIsBusy(true);
    setIsSent(false);
    await sendSignInLink(email, { isTyped: email !== prefilled }).then(
      () => setIsSent(true),
      (error: unknown) => dispatch(showPasswordChangeError(error)),
    );
    setIsBusy(false);
  });

  const success = isSignedIn ? Messages.changePassword : Messages.resetPassword;
  return (
    <View style={styles.form}>
      <EmailInput
        control={control}
        name="email"
        rules={{
          required: true,
          // Firebase checks the link's own address: `EMAIL` would refuse a long ending, such as .online.
          validate: { username: (typed) => typed === prefilled || EMAIL.test(typed) },
        }}
        onChangeText={(typed) => setValue('email', typed.trim(), { shouldValidate: true })}
        onSubmitEditing={() => void submit()}
      />
      <ButtonSolid
        fullWidth
        title="RESEND SIGN IN LINK"
        loading={isBusy || isFetching}
        onPress={() => void submit()}
      />
      <AlertMessage
        type={isSent ? 'success' : 'error'}
        message={isSent ? success : errorMessage}
        style={styles.message}
      />
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 10 }, message: { flexGrow: 0 } });
