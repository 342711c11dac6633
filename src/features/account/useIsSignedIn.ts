import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectAccessToken } from '@/store/selectors';

/** True if both Firebase and the app have a session. During a sign-in or sign-out, only one of them has. */
export function useIsSignedIn(): boolean {
  const authUser = useAuthUser();
  const accessToken = useAppSelector(selectAccessToken);
  return Boolean(authUser && accessToken);
}
