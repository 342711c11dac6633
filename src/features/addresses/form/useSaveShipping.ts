import type { CustomerAddress, GeoPoint } from '@/api/records/customer';
import {
  useAddAddressMutation,
  userApi,
  useUpdateAddressMutation,
} from '@/features/account/userApi';
import type { AddressValues } from '../AddressValues';

/** Saves a shipping address: the given one with its changes, or a new one. */
export function useSaveShipping(shipping?: CustomerAddress) {
  // An empty list in the user state may be one that isn't loaded.
  const { data: addresses } = userApi.useGetAddressListQuery(
    { addressType: 'shipping', skipFilter: true },
    // The page with her addresses has just loaded them. A failure would come up over her form.
    { refetchOnMountOrArgChange: false },
  );
  const [addAddress, { isLoading: isAdding }] = useAddAddressMutation();
  const [updateAddress, { isLoading: isUpdating }] = useUpdateAddressMutation();
  const hasOthers = addresses !== undefined && addresses.length > 0;

  const add = async (address: AddressValues & { geoLocation?: GeoPoint }) => {
    // The server decides where it isn't known which other addresses there are.
    const is_default = addresses ? !hasOthers || address.is_default : undefined;
    const { error } = await addAddress({ address: { ...address, type: 'shipping', is_default } });
    return !error;
  };

  return {
    isSaving: isAdding || isUpdating,
    /** Whether she can choose if this one is the default address. */
    canBeDefault: hasOthers && !shipping?.is_default,
    /** Whether it is saved then. */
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
