import type { CustomerAddress, GeoPoint } from '@/api/records/customer';
import {
  useAddAddressMutation,
  userApi,
  useUpdateAddressMutation,
} from '@/features/account/userApi';
import type { AddressValues } from '../AddressValues';

/** Saves a shipping address: the given one with its changes, or a new one. */
export function useSaveShipping(shipping?: CustomerAddress) {
  // Don't read the user state here: its list is also empty before it is loaded.
  const { data: addresses } = userApi.useGetAddressListQuery(
    { addressType: 'shipping', skipFilter: true },
    // The list screen has just loaded the addresses. A failed refetch would show an alert over the form.
    { refetchOnMountOrArgChange: false },
  );
  const [addAddress, { isLoading: isAdding }] = useAddAddressMutation();
  const [updateAddress, { isLoading: isUpdating }] = useUpdateAddressMutation();
  const hasOthers = addresses !== undefined && addresses.length > 0;

  const add = async (address: AddressValues & { geoLocation?: GeoPoint }) => {
    // While the other addresses are unknown, the shop decides whether this one is the default.
    const is_default = addresses ? !hasOthers || address.is_default : undefined;
    const { error } = await addAddress({ address: { ...address, type: 'shipping', is_default } });
    return !error;
  };

  return {
    isSaving: isAdding || isUpdating,
    /** Whether the form offers to make this address the default. */
    canBeDefault: hasOthers && !shipping?.is_default,
    /** Resolves to true if the address was saved. */
    async save(values: AddressValues, geoLocation?: GeoPoint): Promise<boolean> {
      const address = { ...values, geoLocation };
      if (!shipping) return add(address);
      const { id, is_default } = shipping;
      const { error } = await updateAddress({
        ...address,
        id,
        type: 'shipping',
        is_default: is_default || values.is_default,
      });
      return !error;
    },
  };
}
