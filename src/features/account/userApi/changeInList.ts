import type { CustomerAddress } from '@/api/records/customer';
import { addressListsApi, allOf, defaultFirst } from './addressListsApi';

type Change = Partial<CustomerAddress> & Pick<CustomerAddress, 'id' | 'type'>;

// The new list may take its time on a bad line. Until it is there the pages would show what she has
// just changed as it was, and hand that to the next form.

const change = ({ type }: Change, toNewList: (addresses: CustomerAddress[]) => CustomerAddress[]) =>
  addressListsApi.util.updateQueryData('getAddressList', allOf(type), toNewList);

/** Shows an address with its saved changes. Fields without a value were left as they are. */
export function changeInList(address: Change) {
  const given = Object.entries(address).filter(([, value]) => value !== undefined);
  const changes = Object.fromEntries(given) as Change;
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
