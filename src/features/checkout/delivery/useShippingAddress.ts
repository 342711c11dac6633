import { useState } from 'react';
import type { CustomerAddress } from '@/api/records/customer';
import { clearLocation } from '@/store/clearLocation';
import { selectGuestPinInfo } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { useOnFocus } from '@/ui/useOnFocus';
import type { AddressBook } from './useAddressBook';
import { useAddressChoice, type AddressGetter } from './useAddressChoice';
import { useAddressPlace } from './useAddressPlace';
import { useNewShippingAddress } from './useNewShippingAddress';
import type { ScrollRef } from './validateForm';

interface Options {
  book: AddressBook;
  /** What she chose when she was at this step before. */
  earlier?: CustomerAddress;
  page: ScrollRef;
  /** Called when she has come back from the map with the place of the chosen address. */
  onLocated: (address: CustomerAddress) => void;
}

/** Where the order goes: to one of the customer's addresses, or to a new one. */
export function useShippingAddress({ book, earlier, page, onLocated }: Options) {
  const dispatch = useAppDispatch();
  const isCompany = useAppSelector(selectUserProfile)?.b2b === true;
  const guestPlace = useAppSelector(selectGuestPinInfo);
  const { addresses, load } = book;
  const place = useAddressPlace();
  const isKnown = addresses.some(({ pin }) => Number(pin) === Number(guestPlace?.pin));
  const newPlace = isKnown ? null : guestPlace;

  const choice = useAddressChoice(book, () => {
    const known = addresses.find(({ id }) => id === earlier?.id);
    if (known) return { id: known.id, isAdding: false };
    const [first] = addresses;
    if (!first || newPlace) return { isAdding: true };
    // A company decides itself on an address that it has to find on the map.
    const isOpen = isCompany && place.isAskedAtOnce(first);
    return { id: isOpen ? undefined : first.id, isAdding: false };
  });
  const { chosen, isAdding } = choice;
  const newAddress = useNewShippingAddress(newPlace, page);
  const [isChoiceMissing, setIsChoiceMissing] = useState(false);

  useOnFocus(async () => {
    const located = chosen && (await place.save(chosen));
    if (!located) return;
    void load();
    if (!isCompany) onLocated(located);
  });

  const submitChosen = async (): Promise<AddressGetter | undefined> => {
    if (chosen && !chosen.delivery_params?.blocked) {
      const complete = await place.complete(chosen);
      return complete && (() => Promise.resolve(complete));
    }
    setIsChoiceMissing(true);
    page.current?.scrollTo({ y: 0 });
    return undefined;
  };
  const submitNew = async (): Promise<AddressGetter | undefined> => {
    const values = await newAddress.submit();
    return values && (() => choice.save(values));
  };

  return {
    addresses,
    chosen,
    isAdding,
    newAddress,
    refusal: choice.refusal,
    isLocating: place.isSaving,
    /** She wanted to go on without an address that can be delivered to. */
    isChoiceMissing,
    choose(address: CustomerAddress) {
      dispatch(clearLocation());
      setIsChoiceMissing(false);
      choice.choose(address);
      if (place.isAskedAtOnce(address)) place.ask(address);
    },
    add() {
      dispatch(clearLocation());
      setIsChoiceMissing(false);
      newAddress.clear();
      choice.add();
    },
    /** Gives how to get the address, unless she has to see to something first. */
    submit: () => (isAdding ? submitNew() : submitChosen()),
  };
}
