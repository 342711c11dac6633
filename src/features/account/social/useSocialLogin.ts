import { useAppDispatch } from '@/store/hooks';
import { signInSocialFirebase } from './signInSocialFirebase';
import type { SocialButtonProps } from './SocialButtonProps';
import { toCredential, type SocialLogin } from './SocialLogin';
import { toggleSocialProvider } from './toggleSocialProvider';

/** What a button does with the login that its provider has answered. */
export function useSocialLogin({ connected, getCredential }: SocialButtonProps) {
  const dispatch = useAppDispatch();
  return (login: SocialLogin) => {
    if (getCredential) getCredential(toCredential(login));
    else if (connected === undefined) void dispatch(signInSocialFirebase(login));
    else void dispatch(toggleSocialProvider(login));
  };
}
