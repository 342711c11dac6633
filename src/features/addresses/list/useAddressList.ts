import type { AddressType } from '@/api/records/customer';
import { useLazyGetAddressListQuery } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { useOnFocus } from '@/ui/useOnFocus';

/**
 * All addresses of a type, refetched whenever the screen is focused. Every change of an address refetches
 * the same cache entry, so the list is always up to date.
 */
export function useAddressList(addressType: AddressType) {
  const { updateProfileIsFetching } = useAppSelector(selectUserState);
  const [getAddressList, { data, isFetching, isError }] = useLazyGetAddressListQuery();
  const load = () => void getAddressList({ addressType, skipFilter: true });
  useOnFocus(load);
  return {
    /** Undefined until the first response. A refetch keeps the previous addresses. */
    addresses: data,
    hasFailed: isError,
    isLoading: isFetching || updateProfileIsFetching || (!data && !isError),
    load,
  };
}
