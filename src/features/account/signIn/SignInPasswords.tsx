import type { UseFormReturn } from 'react-hook-form';
import { PasswordInput } from '../PasswordInput';
import { newPasswordRules, passwordRules } from '../passwordRules';
import type { SignInValues } from './useSignInForm';

interface Props {
  form: UseFormReturn<SignInValues>;
  /** The password is for a new account: it has to be typed twice. */
  isNew: boolean;
  onSubmit: () => void;
}

/** The password fields that follow the e-mail address. Their values are dropped on unmount. */
export function SignInPasswords({ form: { control, setFocus }, isNew, onSubmit }: Props) {
  return (
    <>
      <PasswordInput
        shouldUnregister
        autoFocus
        control={control}
        name="password"
        rules={isNew ? newPasswordRules.password : passwordRules}
        autoComplete={isNew ? 'new-password' : 'current-password'}
        submitBehavior={isNew ? 'submit' : 'blurAndSubmit'}
        onSubmitEditing={() => (isNew ? setFocus('passwordVerify') : onSubmit())}
      />
      {isNew && (
        <PasswordInput
          shouldUnregister
          control={control}
          name="passwordVerify"
          placeholder="Verify password"
          rules={newPasswordRules.passwordVerify}
          onSubmitEditing={onSubmit}
        />
      )}
    </>
  );
}
