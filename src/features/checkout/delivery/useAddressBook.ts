import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { useLazyGetAddressListQuery } from '@/features/account/userApi';

/** The customer's valid addresses of one type. */
export interface AddressBook {
  addresses: CustomerAddress[];
  /** Refetches the addresses and returns them, the default one first. Returns undefined on failure. */
  load: () => Promise<CustomerAddress[] | undefined>;
}

/** Loads the addresses on `load()`, and refetches them when the app returns to the foreground. */
export function useAddressBook(addressType: AddressType) {
  const [getAddressList, { data, isFetching, isError }] = useLazyGetAddressListQuery({
    refetchOnFocus: true,
  });
  return {
    isFetching,
    hasFailed: isError,
    /** Undefined until the first response. A refetch keeps the old addresses meanwhile. */
    addresses: data?.filter(({ valid }) => valid !== false),
    async load() {
      const loaded = await getAddressList({ addressType, skipFilter: true });
      return loaded.isError ? undefined : loaded.data;
    },
  };
}
