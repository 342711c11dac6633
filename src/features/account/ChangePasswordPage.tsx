import { useEffect } from 'react';
import type { ScreenProps } from '@/navigation/routes';
import { FormScrollView } from '@/ui/FormScrollView';
import { NewPasswordForm } from './password/NewPasswordForm';
import { ResendLinkForm } from './password/ResendLinkForm';

/** Lets a customer choose a new password, or ask for another link when hers has expired. */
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
