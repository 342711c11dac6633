import { useAppDispatch } from '@/store/hooks';
import { signInSocialFirebase } from './signInSocialFirebase';
import type { SocialButtonProps } from './SocialButtonProps';
import { toCredential, type SocialLogin } from './SocialLogin';
import { toggleSocialProvider } from './toggleSocialProvider';

/** Returns the function that uses a provider's login: to reauthenticate, to sign in, or to link or unlink. */
export function useSocialLogin({ connected, getCredential }: SocialButtonProps) {
  const dispatch = useAppDispatch();
  return (login: SocialLogin) => {
    if (getCredential) getCredential(toCredential(login));
    else if (connected === undefined) void dispatch(signInSocialFirebase(login));
    else void dispatch(toggleSocialProvider(login));
  };
}
