import { useLazyGetProfileQuery } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { useOnFocus } from '@/ui/useOnFocus';

/**
 * The profile, which says what the company is called and whether it has a GST number. It is loaded if
 * it isn't known yet: until then nothing may be said about the company.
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
