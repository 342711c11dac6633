/*
 * Collects a new password twice and hands the work to `useNewPassword`, which owns the form state,
 * the requests and their results. A first CHANGE tries to save at once. If Firebase then asks for
 * a recent sign-in, `needsReauthentication` adds a field for the current password, the e-mailed
 * link and the provider buttons. Each of these ways leads back to the hook's `save`, which
 * validates the two new-password fields again and reads them at that moment, so they stay mounted
 * and editable throughout.
 */
import { useWatch } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { TextLink } from '@/ui/TextLink';
import { PasswordInput } from '../PasswordInput';
import { newPasswordRules } from '../passwordRules';
import { ReauthenticateByProvider } from './ReauthenticateByProvider';
import { useNewPassword } from './useNewPassword';

/**
 * The form for a new password of the signed-in customer, or of the account that `oobCode` was e-mailed to.
 */
export function NewPasswordForm({ oobCode }: { oobCode?: string }) {
  const { isFetching } = useAppSelector(selectUserState);
  // `error` holds only failures to reauthenticate or to send the link, which is why it is shown
  // inside the reauthentication block. The hook reports a failed change itself, through an alert.
  const { form, isBusy, needsReauthentication, error, isLinkSent, ...change } =
    useNewPassword(oobCode);
  // `getValues` reads without subscribing. While the confirmation is still '', the handler of the
  // first field stops at `&&`, so no error appears under a field that the customer hasn't reached.
  const { control, getValues, setFocus, trigger } = form;
  // Watched, not just read, because the button's spinner depends on it during rendering: with
  // `isFetching` true, '' leaves CHANGE without a spinner and the first typed character starts it.
  const passwordVerify = useWatch({ control, name: 'passwordVerify' });

  return (
    <View style={styles.form}>
      <PasswordInput
        control={control}
        name="password"
        placeholder="Enter New Password"
        submitBehavior="submit"
        // Validate `passwordVerify` again: the two may match now.
        onTextInputChange={() => getValues('passwordVerify') && void trigger('passwordVerify')}
        onSubmitEditing={() => setFocus('passwordVerify')}
      />
      <PasswordInput
        control={control}
        name="passwordVerify"
        placeholder="Confirm New Password"
        rules={newPasswordRules.passwordVerify}
        onSubmitEditing={change.submit}
      />
      {needsReauthentication && (
        <>
          <AlertMessage
            type="warning"
            message="Enter current password to confirm password change"
            style={styles.message}
          />
          <PasswordInput
            // Once this field is hidden, CHANGE must not use what was typed in it.
            shouldUnregister
            control={control}
            name="currentPassword"
            placeholder="Enter Current Password"
            autoComplete="current-password"
            onSubmitEditing={change.submit}
          />
          {error && <AlertMessage type="error" message={error} style={styles.message} />}
        </>
      )}
      <ButtonSolid
        fullWidth
        title="CHANGE"
        loading={isBusy || (isFetching && passwordVerify !== '')}
        onPress={change.submit}
      />
      {needsReauthentication && (
        <>
          {change.hasForgotten && (
            <TextLink
              title="Forgot password?"
              loading={change.isSendingLink}
              onPress={change.sendLink}
            />
          )}
          {isLinkSent && (
            <AlertMessage type="success" message={Messages.changePassword} style={styles.message} />
          )}
          <ReauthenticateByProvider
            getCredential={change.reauthenticateAndSave}
            onSignIn={change.onSignIn}
          />
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ form: { gap: 10 }, message: { flexGrow: 0 } });
