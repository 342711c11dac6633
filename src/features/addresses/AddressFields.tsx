/*
 * Renders the inputs that address forms have in common and shows the place that belongs to the
 * PIN. The values live in the caller's form, and the PIN's rules and check come from the caller
 * too, so the same fields serve forms that check a PIN differently. Every change of the PIN text
 * starts the check, and the city and state are read back from the form as plain text, since they
 * have no inputs here.
 */
import type { ReactNode } from 'react';
import { useWatch, type RegisterOptions } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import type { PinInfo } from '@/api/records/customer';
import { colors } from '@/ui/colors';
import { FormInput } from '@/ui/FormInput';
import { Text } from '@/ui/Text';
import { useAnnouncement } from '@/ui/useAnnouncement';
import { ADDRESS, MAX_LENGTH, MIN_LENGTH } from '@/ui/ValidationPatterns';
import type { AddressForm, AddressValues } from './AddressValues';
import { InputPin } from './InputPin';
import type { FieldPlacer } from './useFieldPositions';

interface Props {
  form: AddressForm;
  /** `usePinCheck` for a shipping address, `useAddressCheck` for a billing address. */
  pinCheck: {
    isChecking: boolean;
    rules: RegisterOptions<AddressValues, 'pin'>;
    /**
     * Called after each change of the PIN text. The promise is dropped, so the check has to handle
     * its own failures.
     */
    check: () => Promise<unknown>;
  };
  /** The result of an earlier check of the PIN that the form starts with. */
  pinInfo?: PinInfo | null;
  /**
   * Gets a field's name and its vertical position within the parent whenever its layout changes.
   */
  onPlace?: FieldPlacer;
  /** Shown above the PIN. */
  children?: ReactNode;
}

const ADDRESS_RULES = {
  required: true,
  pattern: ADDRESS,
  minLength: MIN_LENGTH.ADDRESS,
  maxLength: MAX_LENGTH.ADDRESS,
};

const TITLE_RULES = { maxLength: MAX_LENGTH.ADDRESS_TITLE };

/** The fields that all address forms share: street, PIN with its city and state, and title. */
export function AddressFields({ form, pinCheck, pinInfo, onPlace, children }: Props) {
  const { control } = form;
  // Watching the two values renders the text again whenever something sets them in the form.
  const [city, state] = useWatch({ control, name: ['city', 'state'] });
  // Empty parts are dropped: Kochi and Kerala give `Kochi, Kerala, India`, and without either the
  // text is just `India`.
  const place = [city, state, 'India'].filter(Boolean).join(', ');
  // Without a city, the hook gets an empty value instead of the text, so a lone `India` isn't
  // passed on as an announcement.
  useAnnouncement(city && place);
  return (
    <>
      <FormInput
        multiline
        needPlainPunctuation
        control={control}
        name="address"
        placeholder="Address"
        rules={ADDRESS_RULES}
        numberOfLines={3}
        autoComplete="street-address"
        style={styles.address}
        onLayout={({ nativeEvent }) => onPlace?.('address', nativeEvent.layout.y)}
      />
      {children}
      <InputPin
        control={control}
        name="pin"
        rules={pinCheck.rules}
        pinInfo={pinInfo}
        loading={pinCheck.isChecking}
        afterChangeText={() => void pinCheck.check()}
        onLayout={({ nativeEvent }) => onPlace?.('pin', nativeEvent.layout.y)}
      />
      <View style={styles.place}>
        <Text aria-live="polite" style={styles.placeText}>
          {place}
        </Text>
      </View>
      <FormInput
        control={control}
        name="title"
        placeholder="Address Title (Optional)"
        rules={TITLE_RULES}
        onLayout={({ nativeEvent }) => onPlace?.('title', nativeEvent.layout.y)}
      />
    </>
  );
}

/**
 * The heights are minimums, so that a long address or place name can take up more lines.
 */
const styles = StyleSheet.create({
  address: { minHeight: 76 },
  place: {
    minHeight: 44,
    justifyContent: 'center',
    marginBottom: 20,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderRadius: 4,
    backgroundColor: colors.BLOCK_BACKGROUND,
  },
  placeText: { fontSize: 14, color: colors.PRIMARY },
});
