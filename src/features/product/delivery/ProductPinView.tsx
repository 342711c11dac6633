/*
 * Shows the place that a part is delivered to, lets the customer change it, and tells when the
 * offer arrives. A customer with a shipping address changes the PIN in a modal, others in a field
 * that opens in place of the row. The field checks a PIN with the backend before passing it up,
 * while the modal hands its choice straight to `onChoosePin`. The chosen PIN isn't stored here:
 * the caller owns it and passes in the PIN, the place and the offer.
 */
import { useRef, useState } from 'react';
import { useForm } from 'react-hook-form';
import { ActivityIndicator, Keyboard, StyleSheet, View } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { useLazyCheckPinQuery } from '@/api/coreApi';
import type { PinInfo } from '@/api/records/customer';
import type { SellerOffer } from '@/api/records/parts';
import { Messages } from '@/config/Messages';
import { getPinError } from '@/features/addresses/getPinError';
import { InputPin, PIN_LENGTH } from '@/features/addresses/InputPin';
import { showErrorText } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { AlertMessage } from '@/ui/AlertMessage';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useOnFocus } from '@/ui/useOnFocus';
import { ProductWishlistButton } from '../ProductWishlistButton';
import { getDeliveryText } from './getDeliveryText';
import { SelectLocationModal, type SelectLocationModalHandle } from './SelectLocationModal';

interface Props {
  partId: number;
  /** The main offer; null if the part isn't sold to this PIN. */
  offer: SellerOffer | null;
  /** The offers for a new PIN are loading: `offer` is still for the previous one. */
  isLoading: boolean;
  /**
   * Used for the delivery text and, if there is no place for it, as the field's first value.
   */
  pin?: number;
  /** The city, the state and the delivery restrictions of the PIN, once they are loaded. */
  place?: PinInfo;
  /**
   * While there is no place, this decides between the spinner and the field: without it the field
   * would flash up during each first check.
   */
  isChecking: boolean;
  /** Called with a PIN that exists, to have the offers priced for it. */
  onChoosePin: (pin: number) => void;
}

/**
 * Empty parts are dropped along with their separators: Kerala, Kochi and 682001 give "Kerala -
 * Kochi 682001", and without a city it is "Kerala 682001".
 */
const describePlace = ({ state, city, pin }: PinInfo) =>
  [[state, city].filter(Boolean).join(' - '), pin].filter(Boolean).join(' ');

/** Where the offer is delivered to, which can be changed, and when it arrives there. */
export function ProductPinView({
  partId,
  offer,
  isLoading,
  pin,
  place,
  isChecking,
  onChoosePin,
}: Props) {
  const hasAddress = Boolean(useAppSelector(selectUserProfile)?.addresses?.shipping?.pin);
  // Covers only an entry opened by a press. The field also appears without it, when there is
  // neither a place nor a check under way.
  const [isEntryOpen, setIsEntryOpen] = useState(false);
  const chooser = useRef<SelectLocationModalHandle>(null);
  const change = () => (hasAddress ? chooser.current?.open() : setIsEntryOpen(true));
  // With a place known, this brings back its row. With no place and no check running the field
  // stays, so a refused PIN can be corrected.
  const closeEntry = () => setIsEntryOpen(false);
  useOnFocus(closeEntry);
  return (
    <View style={styles.block}>
      {isEntryOpen || !(place || isChecking) ? (
        <PinEntry
          hasAddress={hasAddress}
          // Fill in the customer's PIN if its check has failed, to try it again.
          initialPin={place ? undefined : pin}
          onRefuse={closeEntry}
          onAccept={(accepted) => {
            // Closes the entry for an accepted PIN as well as for a refused one, so that the row
            // or the spinner can take over.
            closeEntry();
            onChoosePin(accepted);
          }}
        />
      ) : place ? (
        <Pressable role="button" hitSlop={8} style={styles.row} onPress={change}>
          <Icons name="map-marker" width={24} height={24} fill={colors.PRIMARY} />
          <Text style={styles.label}>Deliver to</Text>
          <Text style={styles.place}>{describePlace(place)}</Text>
        </Pressable>
      ) : (
        <ActivityIndicator size="small" color={colors.PRIMARY} style={styles.spinner} />
      )}
      {place?.checkoutBlocked ? (
        <AlertMessage type="error" message={place.checkoutBlockedMessage} />
      ) : (
        place?.onlyIndiaPost && (
          <AlertMessage type="warning" message={Messages.validation.pin.indianPost} />
        )
      )}
      <ProductWishlistButton partId={partId} />
      {offer && (
        <View style={styles.row}>
          <Icons name="truck-v2" width={22} height={22} fill={colors.MAIN_ACTION} />
          {isLoading ? (
            <ActivityIndicator size="small" color={colors.PRIMARY} />
          ) : (
            <Text style={styles.delivery}>{getDeliveryText(offer, pin)}</Text>
          )}
        </View>
      )}
      <SelectLocationModal ref={chooser} onApply={onChoosePin} />
    </View>
  );
}

interface PinEntryProps {
  /**
   * Only decides whether an accepted PIN is reported to analytics.
   */
  hasAddress: boolean;
  /**
   * Read once, when the field is mounted: the form takes its default values then, and a later
   * change doesn't alter the text.
   */
  initialPin?: number;
  onAccept: (pin: number) => void;
  /**
   * Called after the warning for a PIN that failed its check, but not for one that is too short.
   */
  onRefuse: () => void;
}

/** The PIN field. It submits a PIN as soon as it is complete. */
function PinEntry({ hasAddress, initialPin, onAccept, onRefuse }: PinEntryProps) {
  const dispatch = useAppDispatch();
  const [checkPin, { isFetching }] = useLazyCheckPinQuery();
  // The PIN is held as text, so its length can be compared while it is typed. A missing one
  // becomes an empty string rather than the word "undefined".
  const { control, getValues } = useForm({ defaultValues: { pin: `${initialPin ?? ''}` } });

  const warn = (message: string) => dispatch(showErrorText(message));
  // Expects a complete PIN. The lazy query resolves with either data or an error instead of
  // throwing, so a failed request and a refused PIN both end in the branch without a place.
  const submit = async (pin: string) => {
    Keyboard.dismiss();
    const { data: place, error } = await checkPin(Number(pin));
    // The text may have changed while the check ran. An answer for an older PIN is then dropped
    // without a warning, so it can't replace what the customer has entered since.
    if (getValues('pin') !== pin) return;
    if (!place) {
      warn(getPinError(error).message);
      onRefuse();
      return;
    }
    // With a shipping address, the PIN may be any other place: don't report it as the customer's.
    if (!hasAddress) {
      CleverTapService.setUserProperties({ pin: place.pin, state: place.state, city: place.city });
    }
    // Passes on the PIN from the answer, which is a number, rather than the text of the field.
    onAccept(place.pin);
  };
  // The press on "Apply". It is needed for a PIN that was filled in beforehand, since that one
  // causes no text change to submit it. A PIN that is too short gets a warning, and an empty field
  // is ignored.
  const apply = () => {
    Keyboard.dismiss();
    const pin = getValues('pin');
    if (pin.length === PIN_LENGTH) void submit(pin);
    else if (pin) warn('Please enter at least 6 characters');
  };
  return (
    <InputPin
      slim
      hideErrors
      control={control}
      name="pin"
      label="Deliver to"
      placeholder="Enter Pincode"
      loading={isFetching}
      editable={!isFetching}
      icon={<Text style={styles.apply}>Apply</Text>}
      onPressIcon={apply}
      afterChangeText={(pin) => {
        // Runs after each change of the text. A shorter PIN is passed over silently here, because
        // the customer is still typing.
        if (pin.length === PIN_LENGTH) void submit(pin);
      }}
      containerStyle={styles.entry}
    />
  );
}

const styles = StyleSheet.create({
  block: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { fontSize: 12, fontFamily: fonts.medium, color: colors.PRODUCT_LABEL },
  place: {
    flexShrink: 1,
    fontSize: 12,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
  spinner: { alignSelf: 'flex-start', height: 34 },
  delivery: { flexShrink: 1, fontSize: 12, color: colors.PRODUCT_ICON_LABEL },
  entry: { maxWidth: 280 },
  apply: { fontSize: 12, fontFamily: fonts.medium, color: colors.MAIN_ACTION },
});
