import { useRef, useState } from 'react';
import { toErrorBody } from '@/api/BaseQueryError';
import type { AddressType, CustomerAddress } from '@/api/records/customer';
import { isSameAddress } from '@/features/account/isSameAddress';
import { useAddAddressMutation } from '@/features/account/userApi';
import type { AddressBook } from './useAddressBook';

interface Choice {
  id?: CustomerAddress['id'];
  /** She enters a new address. */
  isAdding: boolean;
}

/** Gives the address that an order takes, once it is saved; nothing when that fails. */
export type AddressGetter = () => Promise<CustomerAddress | undefined>;

/** Which of her addresses the customer takes. Only she changes that, whatever is loaded anew. */
export function useAddressChoice({ addresses, load }: AddressBook, getFirst: () => Choice) {
  const [{ id, isAdding }, setChoice] = useState(getFirst);
  const [addAddress, { error, reset }] = useAddAddressMutation();
  /** The last address that was saved. If only the list didn't follow, it isn't saved again. */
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
    /** Saves a new address and takes it. */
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
      // A list that was on its way before may lack the address. It stands first in the next.
      const list = !first || first.some(isSaved) ? first : await load();
      const saved = list?.find(isSaved) ?? list?.[0];
      if (saved) setChoice({ id: saved.id, isAdding: false });
      return saved;
    },
  };
}
