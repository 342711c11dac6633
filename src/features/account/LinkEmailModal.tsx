/*
 * Puts the question held by `useLinkEmailQuestion` to the customer and passes back the answer:
 * true once the typed address matches, false if the dialog is closed. The address is compared on
 * the device, and a wrong one leaves the question open with an error under the field.
 */
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { CustomModal } from '@/ui/CustomModal';
import { Text } from '@/ui/Text';
import { EmailInput } from './EmailInput';
import { useLinkEmailQuestion, type LinkEmailQuestion } from './signIn/confirmLinkEmail';

function LinkEmailForm({ email, answer }: LinkEmailQuestion) {
  const { control, handleSubmit } = useForm({ defaultValues: { email: '' } });
  const isRight = (typed: string) => typed.trim().toLowerCase() === email.toLowerCase();
  // `handleSubmit` calls back only if the field's rules hold, so true is never given for a wrong
  // address.
  const confirm = handleSubmit(() => answer(true));
  return (
    <>
      <Text style={styles.text}>
        This sign in link was requested on another device. Please enter the email it was sent to
      </Text>
      <EmailInput
        control={control}
        name="email"
        rules={{
          required: true,
          validate: { manual: (typed) => isRight(typed) || 'The link was sent to another email' },
        }}
        onSubmitEditing={confirm}
      />
      <ButtonSolid fullWidth title="SIGN IN" onPress={confirm} style={styles.button} />
    </>
  );
}

/** Asks for the address of a sign-in link that this device didn't request. Drawn over every screen. */
export function LinkEmailModal() {
  // Null while nothing is asked. The address is also the form's key, so a question about another
  // address starts with an empty field.
  const question = useLinkEmailQuestion();
  const cancel = () => question?.answer(false);
  return (
    <CustomModal
      isVisible={question !== null}
      title={{ startText: 'Confirm', endText: 'Your Email' }}
      onBackdropPress={cancel}
      onBackButtonPress={cancel}
      onSwipeDown={cancel}
    >
      {question && <LinkEmailForm key={question.email} {...question} />}
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: 15 },
  button: { marginTop: 10 },
});
