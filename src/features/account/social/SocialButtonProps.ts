import type { AuthCredential } from '@/platform/AuthService';

/** Of the buttons of Google, Facebook and Apple. */
export interface SocialButtonProps {
  /** Whether the account of who is signed in has it; undefined signs in. */
  connected?: boolean;
  /** A number typed before, which belongs to no account: the one that is signed in to gets it. */
  guestPhone?: string;
  disabled?: boolean;
  /** Keeps other buttons from being pressed meanwhile. */
  setDisabled?: (isDisabled: boolean) => void;
  /** Takes the proof of who she is; nobody is signed in with it then. */
  getCredential?: (credential: AuthCredential) => void;
}
