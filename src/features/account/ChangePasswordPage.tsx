import { useEffect } from 'react';
import type { ScreenProps } from '@/navigation/routes';
import { FormScrollView } from '@/ui/FormScrollView';
import { NewPasswordForm } from './password/NewPasswordForm';
import { ResendLinkForm } from './password/ResendLinkForm';

/** The screen to choose a new password, or to request another link if the followed one can't be used. */
export function ChangePasswordPage({ route, navigation }: ScreenProps<'ChangePassword'>) {
  const { oobCode, errorMessage, email } = route.params ?? {};
  useEffect(() => {
    navigation.setParams(
      errorMessage
        ? { startText: 'Forgot', endText: 'Password?' }
        : { startText: 'Change', endText: 'Password' },
    );
  }, [navigation, errorMessage]);
  return (
    <FormScrollView>
      {errorMessage ? (
        <ResendLinkForm errorMessage={errorMessage} email={email} />
      ) : (
        <NewPasswordForm oobCode={oobCode} />
      )}
    </FormScrollView>
  );
}
