import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { useLazyGetAddressListQuery } from '@/features/account/userApi';

/** The customer's addresses of one type, as far as they can be used. */
export interface AddressBook {
  addresses: CustomerAddress[];
  /** Gives them anew, the default address first; nothing when that fails. */
  load: () => Promise<CustomerAddress[] | undefined>;
}

/** Loads the addresses when told to, and again whenever the app comes back to the front. */
export function useAddressBook(addressType: AddressType) {
  const [getAddressList, { data, isFetching, isError }] = useLazyGetAddressListQuery({
    refetchOnFocus: true,
  });
  return {
    isFetching,
    hasFailed: isError,
    /** Undefined until they are known. While they are loaded anew the old ones stay. */
    addresses: data?.filter(({ valid }) => valid !== false),
    async load() {
      const loaded = await getAddressList({ addressType, skipFilter: true });
      return loaded.isError ? undefined : loaded.data;
    },
  };
}
