/*
 * Asks for an email address in a sheet and hands it over only if the lookup finds no account with
 * it. A confirmed form goes through `checkAndClose`, which either shows an error in the sheet or
 * closes it and calls `onEmail`. Closing the sheet cancels a running lookup and clears the form
 * and errors.
 */
import { useEffect, useEffectEvent, useRef } from 'react';
import { useForm } from 'react-hook-form';
import { StyleSheet } from 'react-native';
import { isAborted } from '@/api/BaseQueryError';
import { Messages } from '@/config/Messages';
import { clearErrors, signInSocialError } from '@/store/accountActions';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { EmailInput } from '../EmailInput';
import { useLazyCheckEmailQuery } from '../userApi';

interface Props {
  /** Opens the sheet each time it turns true. */
  isWanted: boolean;
  /** Called with an address that belongs to no account yet, after the sheet is closed. */
  onEmail: (email: string) => void;
  /**
   * Called last when the sheet is dismissed, after the lookup is aborted and the errors are
   * cleared.
   */
  onClose: () => void;
}

/** Asks for the e-mail address that a Facebook account lacks. */
export function FacebookEmailModal({ isWanted, onEmail, onClose }: Props) {
  const dispatch = useAppDispatch();
  const { signInSocialError: error, registerError } = useAppSelector(selectUserState);
  const [checkEmail, { isFetching }] = useLazyCheckEmailQuery();
  const { control, handleSubmit, reset, setValue } = useForm({ defaultValues: { email: '' } });
  const sheet = useRef<ConfirmModalHandle>(null);
  // Holds the latest lookup, so that `close` can abort it.
  const lookUp = useRef<ReturnType<typeof checkEmail>>(undefined);

  // As an effect event it stays out of the dependencies, so the effect runs only when `isWanted`
  // changes. Turning false doesn't close the sheet.
  const open = useEffectEvent(() => sheet.current?.open());
  useEffect(() => {
    if (isWanted) open();
  }, [isWanted]);

  const checkAndClose = async ({ email }: { email: string }) => {
    dispatch(signInSocialError(''));
    lookUp.current = checkEmail(email);
    const { data, error: failure } = await lookUp.current;
    // An aborted lookup also has no data. Without this return it would put an error into the state
    // that `close` has just cleared.
    if (isAborted(failure)) return;
    if (!data) {
      dispatch(signInSocialError('Something went wrong. Try again later'));
    } else if (data.exists) {
      dispatch(signInSocialError(Messages.emailExistsSignUp));
    } else {
      sheet.current?.close();
      onEmail(email);
    }
  };
  const confirm = () => {
    // The keyboard can submit as well as the button. A second lookup would replace the first in
    // `lookUp`, and `close` could no longer abort that one.
    if (!isFetching) void handleSubmit(checkAndClose)();
  };
  const close = () => {
    // Abort a pending check of the address: its response would still create the account.
    lookUp.current?.abort();
    reset();
    dispatch(clearErrors());
    onClose();
  };

  // The lookup's error takes precedence over one from the registration.
  const message = error || registerError;
  return (
    <ConfirmModal
      ref={sheet}
      title="Enter your"
      titleEnd="Email"
      cancelButton
      buttonTitle="OK"
      swipeDirection={false}
      onConfirm={confirm}
      onClose={close}
      onForceClose={close}
    >
      <Text style={styles.text}>
        Your Facebook account does not have email which is mandatory to register or login on tarvel.
        Please enter your email below and continue.
      </Text>
      <EmailInput
        control={control}
        name="email"
        loading={isFetching}
        onChangeText={(typed) => setValue('email', typed.trim(), { shouldValidate: true })}
        onSubmitEditing={confirm}
      />
      {message && <AlertMessage type="error" message={message} />}
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({ text: { marginBottom: 15, fontSize: 14, lineHeight: 20 } });
