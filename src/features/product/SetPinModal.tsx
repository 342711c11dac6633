/*
 * Asks for a delivery PIN in a sheet that opens by itself as long as the focused screen has none.
 * Each change of the text may start a check; an accepted PIN first closes the sheet and is stored
 * after the closing time, followed by the callback. Whether the sheet is open is derived during
 * rendering from the focus, the stored PIN, the acceptance and a running deep link.
 */
import { useIsFocused } from '@react-navigation/native';
import { useState } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, StyleSheet, View } from 'react-native';
import { CleverTapService } from '@/analytics/CleverTapService';
import { useLazyCheckPinQuery } from '@/api/coreApi';
import type { PinInfo } from '@/api/records/customer';
import { getPinError } from '@/features/addresses/getPinError';
import { InputPin, PIN_LENGTH } from '@/features/addresses/InputPin';
import { selectDeliveryPin } from '@/features/addresses/selectDeliveryPin';
import { selectNotificationTransition, setGuestPinInfo } from '@/store/coreSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { CustomModal } from '@/ui/CustomModal';
import { Text } from '@/ui/Text';

interface Props {
  /** Why the PIN is needed. */
  message: string;
  /** Called when the sheet is out of the way and the PIN is stored. */
  onConfirm?: (pinInfo: PinInfo) => void;
}

/**
 * The time in ms between accepting a PIN and storing it. Exported so that the tests can wait for
 * the same span.
 */
export const SHEET_LEAVE_MS = 300;

/** A sheet that asks for the delivery PIN if the app knows none. The customer can't close it without one. */
export function SetPinModal({ message, onConfirm }: Props) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const hasPin = Boolean(useAppSelector(selectDeliveryPin));
  const isPinLoading = useAppSelector(({ core }) => core.pinInfoLoading);
  const isLeaving = useAppSelector(selectNotificationTransition);
  const [checkPin, { isFetching }] = useLazyCheckPinQuery();
  const { control, getValues, setError } = useForm({
    mode: 'onChange',
    defaultValues: { pin: '' },
  });

  // Closes the sheet before the PIN is in the store, when `hasPin` is still false. It isn't reset,
  // so the same instance doesn't ask twice.
  const [isAccepted, setIsAccepted] = useState(false);
  const [isOpen, setIsOpen] = useState(false);
  // All four must hold. A lost focus or a deep link closes the sheet only for a while; it comes
  // back when they are over and there is still no PIN.
  const isNeeded = isFocused && !hasPin && !isAccepted && !isLeaving;
  // Don't open the sheet while a PIN is being checked: the screen may get its PIN from the response.
  const canChange = isOpen || !isPinLoading;
  // Adjusts the state during rendering, which React follows with an immediate new render. The
  // comparison ends this after one pass. Closing is possible at any time, but opening waits: if a
  // PIN is needed while `isPinLoading` is true, `isOpen` stays false.
  if (isOpen !== isNeeded && canChange) setIsOpen(isNeeded);

  const accept = (pinInfo: PinInfo) => {
    setIsAccepted(true);
    // The order counts: the PIN is in the store before `onConfirm` runs, so the callback can rely
    // on it.
    setTimeout(() => {
      const { pin, state, city } = pinInfo;
      CleverTapService.setUserProperties({ pin, state, city });
      dispatch(setGuestPinInfo(pinInfo));
      onConfirm?.(pinInfo);
    }, SHEET_LEAVE_MS);
  };
  const verify = async (pin: string) => {
    // Runs after every change of the text, so shorter entries are dropped without a request or an
    // error.
    if (pin.length < PIN_LENGTH) return;
    Keyboard.dismiss();
    const { data: pinInfo, error } = await checkPin(pin);
    // The text may have changed during the request. If 682031 was sent and the field now holds
    // 68203, the answer is about another PIN and must neither be accepted nor shown as an error.
    if (getValues('pin') !== pin) return;
    if (pinInfo) accept(pinInfo);
    else setError('pin', getPinError(error));
  };

  return (
    <CustomModal
      disableClose
      isVisible={isOpen}
      title={{ startText: 'Enter Your', endText: 'Pincode' }}
    >
      <View style={styles.body}>
        <Text style={styles.message}>{message}</Text>
        <InputPin
          styledWrongPin
          control={control}
          name="pin"
          loading={isFetching}
          afterChangeText={(pin) => void verify(pin)}
        />
      </View>
    </CustomModal>
  );
}

/**
 * Only spacing and text; the frame and title come from `CustomModal`.
 */
const styles = StyleSheet.create({
  body: { gap: 15 },
  message: { fontSize: 14, lineHeight: 18, color: colors.PRIMARY },
});
