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
  /** The address chosen on an earlier visit to this step. */
  earlier?: CustomerAddress;
  page: ScrollRef;
  /** Called when the location confirmed on the map is saved with the chosen address. */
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
    // For a company, don't preselect an address without a map location: choosing it has to open the map.
    const needsMap = isCompany && place.opensMapAtOnce(first);
    return { id: needsMap ? undefined : first.id, isAdding: false };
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
    /** PROCEED was pressed without an address that can be delivered to. */
    isChoiceMissing,
    choose(address: CustomerAddress) {
      dispatch(clearLocation());
      setIsChoiceMissing(false);
      choice.choose(address);
      if (place.opensMapAtOnce(address)) place.chooseOnMap(address);
    },
    add() {
      dispatch(clearLocation());
      setIsChoiceMissing(false);
      newAddress.clear();
      choice.add();
    },
    /** Validates the choice or the form. Returns an `AddressGetter`, or undefined if something is missing. */
    submit: () => (isAdding ? submitNew() : submitChosen()),
  };
}
