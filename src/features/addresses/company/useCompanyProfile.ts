import { useLazyGetProfileQuery } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { useOnFocus } from '@/ui/useOnFocus';

/**
 * The profile, which has the company's name and tells whether it has a GST number. Loads the profile if
 * it is missing. Until then, don't show an empty name or "no GST": they may be wrong.
 */
export function useCompanyProfile() {
  const profile = useAppSelector(selectUserProfile);
  const [getProfile, { isFetching, isError }] = useLazyGetProfileQuery();
  const load = () => {
    if (!profile) void getProfile();
  };
  useOnFocus(load);
  return { profile, hasFailed: !profile && isError, isLoading: isFetching, load };
}
