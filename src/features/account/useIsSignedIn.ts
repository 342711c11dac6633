import { useAuthUser } from '@/platform/useAuthUser';
import { useAppSelector } from '@/store/hooks';
import { selectAccessToken } from '@/store/selectors';

/** Whether to offer what belongs to a customer. While signing in or out only one of the two is there. */
export function useIsSignedIn(): boolean {
  const authUser = useAuthUser();
  const accessToken = useAppSelector(selectAccessToken);
  return Boolean(authUser && accessToken);
}
