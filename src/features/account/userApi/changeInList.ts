import type { CustomerAddress } from '@/api/records/customer';
import { addressListsApi, getAddressListArgs, defaultFirst } from './addressListsApi';

type Change = Partial<CustomerAddress> & Pick<CustomerAddress, 'id' | 'type'>;

/**
 * Updates the cached list after a change. Until the refetched list arrives, the screens would show the old
 * address, and prefill the next form with it.
 */
const change = ({ type }: Change, toNewList: (addresses: CustomerAddress[]) => CustomerAddress[]) =>
  addressListsApi.util.updateQueryData('getAddressList', getAddressListArgs(type), toNewList);

/** Changes an address in the cached list. Fields that are undefined keep their value. */
export function changeInList(address: Change) {
  const definedFields = Object.entries(address).filter(([, value]) => value !== undefined);
  const changes = Object.fromEntries(definedFields) as Change;
  return change(address, (addresses) =>
    defaultFirst(
      addresses.map((listed) => {
        if (listed.id === address.id) return { ...listed, ...changes };
        return changes.is_default ? { ...listed, is_default: false } : listed;
      }),
    ),
  );
}

export const removeFromList = (address: Change) =>
  change(address, (addresses) => addresses.filter(({ id }) => id !== address.id));
