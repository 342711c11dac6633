import type { AuthCredential } from '@/platform/AuthService';

/** The props of the buttons for Google, Facebook and Apple. */
export interface SocialButtonProps {
  /** Whether the provider is linked to the signed-in account; undefined if the button signs in. */
  connected?: boolean;
  /** A phone number typed at the sign-in that no account has. It is saved in the profile afterwards. */
  guestPhone?: string;
  disabled?: boolean;
  /** Disables the other buttons while this one is busy. */
  setDisabled?: (isDisabled: boolean) => void;
  /** Called with the provider's credential, to reauthenticate. With this prop the button doesn't sign in. */
  getCredential?: (credential: AuthCredential) => void;
}
