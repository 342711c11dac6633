import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Messages } from '@/app/Messages';
import { useAuthUser } from '@/platform/useAuthUser';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { EmailInput } from '../EmailInput';
import { sendSignInLink } from '../signInLink';
import { failPasswordChange } from './failPasswordChange';

interface Props {
  /** Why the link that she followed is of no use. */
  errorMessage: string;
  email?: string;
}

/** Sends a customer another link, which signs in once. */
export function ResendLinkForm({ errorMessage, email = '' }: Props) {
  const dispatch = useAppDispatch();
  const isSignedIn = Boolean(useAuthUser());
  const { isFetching } = useAppSelector(selectUserState);
  const { control, handleSubmit, setValue } = useForm({
    mode: 'onChange',
    // A plus sign may have come as a blank.
    defaultValues: { email: email.replace(/\s/g, '+') },
  });
  const [isBusy, setIsBusy] = useState(false);
  const [isSent, setIsSent] = useState(false);

  const submit = handleSubmit(async (typed) => {
    if (isBusy) return;
    setIsBusy(true);
    setIsSent(false);
    await sendSignInLink(typed.email).then(
      () => setIsSent(true),
      (error: unknown) => dispatch(failPasswordChange(error)),
    );
    setIsBusy(false);
  });

  const success = isSignedIn ? Messages.changePassword : Messages.resetPassword;
  return (
    <View style={styles.form}>
      <EmailInput
        control={control}
        name="email"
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
