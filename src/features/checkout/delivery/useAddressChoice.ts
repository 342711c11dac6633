import { useRef, useState } from 'react';
import { toErrorBody } from '@/api/BaseQueryError';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { isSameAddress } from '@/features/account/isSameAddress';
import { useAddAddressMutation } from '@/features/account/userApi';
import type { AddressBook } from './useAddressBook';

interface Choice {
  id?: CustomerAddress['id'];
  /** The form for a new address is open. */
  isAdding: boolean;
}

/** Returns the order's address, and saves it first if it is new. Returns undefined if that fails. */
export type AddressGetter = () => Promise<CustomerAddress | undefined>;

/** Which address the customer has chosen for the order. A refetch of the addresses doesn't change it. */
export function useAddressChoice({ addresses, load }: AddressBook, getFirst: () => Choice) {
  const [{ id, isAdding }, setChoice] = useState(getFirst);
  const [addAddress, { error, reset }] = useAddAddressMutation();
  /** The last saved address, as JSON. If only the refetch after it failed, a retry doesn't save it again. */
  const lastSaved = useRef('');
  return {
    chosen: addresses.find((address) => address.id === id),
    isAdding,
    /** Why the new address couldn't be saved. */
    refusal: error && toErrorBody(error).detail,
    choose(address: CustomerAddress) {
      reset();
      setChoice({ id: address.id, isAdding: false });
    },
    add() {
      reset();
      setChoice({ isAdding: true });
    },
    /** Saves a new address and chooses it. */
    async save(address: Partial<CustomerAddress> & { type: AddressType }) {
      const description = JSON.stringify(address);
      if (lastSaved.current !== description) {
        const isDefault = { ...address, is_default: true };
        const { error: failure } = await addAddress({ address: isDefault, pageType: 'checkout' });
        if (failure) return undefined;
        lastSaved.current = description;
      }
      const isSaved = (listed: CustomerAddress) => isSameAddress(listed, address);
      const first = await load();
      // The list may be older than the address: load it again. The new default address comes first in it.
      const list = !first || first.some(isSaved) ? first : await load();
      const saved = list?.find(isSaved) ?? list?.[0];
      if (saved) setChoice({ id: saved.id, isAdding: false });
      return saved;
    },
  };
}
