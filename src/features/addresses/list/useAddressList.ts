import type { AddressType } from '@/api/records/customer';
import { useLazyGetAddressListQuery } from '@/features/account/userApi';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { useOnFocus } from '@/ui/useOnFocus';

/**
 * All addresses of a type, loaded anew each time that the screen comes to the front. Every change of
 * an address asks for the same list, so that it is always the newest.
 */
export function useAddressList(addressType: AddressType) {
  const { updateProfileIsFetching } = useAppSelector(selectUserState);
  const [getAddressList, { data, isFetching, isError }] = useLazyGetAddressListQuery();
  const load = () => void getAddressList({ addressType, skipFilter: true });
  useOnFocus(load);
  return {
    /** Undefined until they are known. While they are loaded anew the old ones stay. */
    addresses: data,
    hasFailed: isError,
    isLoading: isFetching || updateProfileIsFetching || (!data && !isError),
    load,
  };
}
