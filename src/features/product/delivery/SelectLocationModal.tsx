/*
 * Collects a delivery PIN in a sheet and hands it to `onApply` as a number. The PIN in the form
 * comes either from a tapped address card or from the typed field, and whichever was used last
 * wins. A typed PIN is checked with the server as soon as it is complete, while a saved one is
 * taken over without a check. The address list is read from the user state, and the query hook
 * here only starts the request and reports its failure. Closing the sheet resets the form, so each
 * opening starts without a choice.
 */
import { useImperativeHandle, useRef, type Ref } from 'react';
import { useForm, useWatch } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { useLazyCheckPinQuery } from '@/api/coreApi';
import type { CustomerAddress } from '@/api/records/customer';
import { useLazyGetAddressListQuery } from '@/features/account/userApi';
import { getContact } from '@/features/addresses/addressTexts';
import { getPinError } from '@/features/addresses/getPinError';
import { InputPin, PIN_LENGTH } from '@/features/addresses/InputPin';
import { useAppSelector } from '@/store/hooks';
import { selectUserState } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { fonts } from '@/ui/fonts';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { OrSeparator } from '@/ui/OrSeparator';
import { Pressable } from '@/ui/Pressable';
import { ScrollView } from '@/ui/ScrollView';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';

export interface SelectLocationModalHandle {
  open: () => void;
  close: () => void;
}

interface Props {
  ref?: Ref<SelectLocationModalHandle>;
  onApply: (pin: number) => void;
}

interface Choice {
  pin: string;
  /** The id of the saved address that `pin` comes from; null for a typed PIN. */
  address: CustomerAddress['id'] | null;
}

const NO_CHOICE: Choice = { pin: '', address: null };

/** The sheet to choose a delivery PIN: from a saved address, or by typing it. */
export function SelectLocationModal({ ref, onApply }: Props) {
  // The confirm sheet owns the open and closed state; this component keeps no copy of it and only
  // passes calls on through this ref.
  const sheet = useRef<ConfirmModalHandle>(null);
  const [getAddressList, { isError }] = useLazyGetAddressListQuery();
  const [checkPin, { isFetching: isChecking }] = useLazyCheckPinQuery();
  const { shippingAddress, getShippingAddressIsFetching } = useAppSelector(selectUserState);
  // A single form holds the PIN and its source, so choosing a card and typing both write to the
  // same `pin` field, and `apply` needs to look at one value only.
  const form = useForm<Choice>({ mode: 'onChange', defaultValues: NO_CHOICE });
  const { control, setValue, getValues, setError, clearErrors, reset } = form;
  // Watching `address` renders the sheet again when the choice changes, which moves the highlight
  // to the right card.
  const chosen = useWatch({ control, name: 'address' });
  // Besides showing the cards, this limits the spinner and the error link to an empty list: when a
  // reload fails, the addresses already in the store stay on screen.
  const hasAddresses = shippingAddress.length > 0;

  const loadAddresses = () => void getAddressList({ addressType: 'shipping' });
  const close = () => sheet.current?.close();
  useImperativeHandle(ref, () => ({ open: () => sheet.current?.open(), close }));

  // The form keeps the PIN as text, as the input needs, so 411001 becomes '411001'. An error left
  // by an earlier typed PIN must be cleared here, because it would keep the APPLY button disabled
  // for the chosen address.
  const choose = ({ id, pin }: CustomerAddress) => {
    setValue('pin', String(pin));
    setValue('address', id);
    clearErrors('pin');
  };
  // Runs after each edit of the field. Typing drops the highlighted card first, even for an
  // incomplete PIN, since the text no longer stands for that address. Only a PIN of full length
  // closes the keyboard and is sent to the server.
  const verify = async (pin: string) => {
    setValue('address', null);
    if (pin.length < PIN_LENGTH) return;
    Keyboard.dismiss();
    const { data: place, error } = await checkPin(Number(pin));
    // The form may have changed during the request. If the user has edited the PIN, picked another
    // address or closed the sheet meanwhile, the values differ and the late answer is dropped
    // instead of marking the new PIN as wrong.
    if (getValues('pin') === pin && !place) setError('pin', getPinError(error));
  };
  // An empty PIN gets an error message, and a partly typed one is neither applied nor given a
  // message here. The PIN is read before `close`, so the reset on closing can't empty the value
  // passed to `onApply`.
  const apply = () => {
    const { pin } = getValues();
    if (!pin) {
      const message = 'Please choose some address or enter a valid Pincode';
      setError('pin', { type: 'manual', message });
    } else if (pin.length === PIN_LENGTH) {
      close();
      onApply(Number(pin));
    }
  };
  return (
    <ConfirmModal
      ref={sheet}
      title="Select"
      titleEnd="Location"
      buttonTitle="APPLY"
      swipeDirection={false}
      disabled={isChecking || Boolean(form.formState.errors.pin)}
      onOpen={loadAddresses}
      onConfirm={apply}
      onClose={() => reset(NO_CHOICE)}
    >
      <View style={styles.body}>
        {getShippingAddressIsFetching && !hasAddresses && <LoadingSpinner />}
        {isError && !hasAddresses && (
          <TextLink title="Could not load your addresses. Try again" onPress={loadAddresses} />
        )}
        {hasAddresses && (
          <>
            <Text style={styles.text}>
              Select a delivery location to see product availability and delivery options
            </Text>
            <ScrollView
              horizontal
              showsHorizontalScrollIndicator={false}
              style={styles.list}
              contentContainerStyle={styles.cards}
            >
              {shippingAddress.map((address) => (
                <AddressCard
                  key={address.id}
                  address={address}
                  isChosen={address.id === chosen}
                  onPress={() => choose(address)}
                />
              ))}
            </ScrollView>
            <OrSeparator />
          </>
        )}
        <InputPin
          control={control}
          name="pin"
          placeholder={`Enter ${hasAddresses ? 'other ' : ''}Pincode`}
          loading={isChecking}
          afterChangeText={(pin) => void verify(pin)}
        />
      </View>
    </ConfirmModal>
  );
}

interface AddressCardProps {
  address: CustomerAddress;
  isChosen: boolean;
  onPress: () => void;
}

const AddressCard = ({ address, isChosen, onPress }: AddressCardProps) => (
  <Pressable
    role="radio"
    aria-checked={isChosen}
    onPress={onPress}
    style={[styles.card, isChosen && styles.chosenCard]}
  >
    {address.title && <Text style={styles.title}>{address.title}</Text>}
    <Text style={styles.fact}>{getContact(address)}</Text>
    <Text style={styles.fact}>{address.address}</Text>
    <Text style={styles.fact}>{`${address.state}, ${address.city}, ${address.pin}`}</Text>
  </Pressable>
);

/**
 * The list's negative margin cancels the sheet's padding, so cards scroll up to the sheet's edges,
 * while the same padding inside keeps the first card in line with the text above.
 */
const styles = StyleSheet.create({
  body: { gap: 15 },
  text: { fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  list: { marginHorizontal: -SHEET_PADDING },
  cards: { gap: 12, paddingHorizontal: SHEET_PADDING },
  card: {
    maxWidth: 250,
    gap: 5,
    padding: 12,
    borderWidth: 2,
    borderRadius: 5,
    borderColor: colors.MENU_ICON,
    backgroundColor: '#fff',
  },
  chosenCard: {
    borderColor: colors.MAIN_ACTION,
    backgroundColor: colors.SELECTED_ITEM_BACKGROUND,
  },
  title: { fontSize: 18, fontFamily: fonts.semiBold, color: colors.PRIMARY },
  fact: { fontSize: 13, lineHeight: 18, color: colors.PRIMARY },
});
