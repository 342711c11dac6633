import { setStringAsync } from 'expo-clipboard';
import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { createSameScreenCheck } from '@/api/navigationService';
import { isMasked } from '@/api/product/isMasked';
import { REMOTE_CONFIG_KEYS } from '@/api/remoteConfigKeys';
import {
  AlternativePartNumberModal,
  type AlternativePartNumberModalHandle,
} from '@/features/checkout/AlternativePartNumberModal';
import { useRemoteFlag } from '@/platform/useRemoteConfig';
import { showTimeoutAlert } from '@/store/alertSlice';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch } from '@/store/hooks';
import { setFullPartNumberSubscription, setIsPressedPartNumber } from '@/store/sessionStorageSlice';
import { colors } from '@/ui/colors';
import { DashedText } from '@/ui/DashedText';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { handlePartNumberPress } from './handlePartNumberPress';

interface Props {
  /** Contains "..." for the piece that the customer has to pay for. */
  partNumber: string;
  altNumbers?: string[] | null;
  /** Refetches the part, and calls `onMasked` if its number is still masked. */
  onReload: (onMasked?: () => void) => void;
}

const recordPartNumber =
  (partNumber: string): AppThunk =>
  (dispatch, getState) => {
    if (!isMasked(partNumber)) dispatch(setFullPartNumberSubscription());
    // Forget a press on another number: the first press on this one has to refetch the part.
    const pressed = getState().sessionStorage.isPressedPartNumber;
    if (pressed && pressed.partNumber !== partNumber) dispatch(setIsPressedPartNumber(null));
  };

/**
 * The first press only refetches the part, as the customer may have paid for the number elsewhere. If it is
 * still masked, points are offered.
 */
const reveal =
  ({ partNumber, onReload }: Props): AppThunk =>
  (dispatch, getState) => {
    const offerPoints = () => dispatch(handlePartNumberPress(onReload));
    if (getState().sessionStorage.isPressedPartNumber) {
      offerPoints();
    } else {
      dispatch(setIsPressedPartNumber({ partNumber, isPressedPartNumber: true }));
      const isStillHere = createSameScreenCheck();
      onReload(() => isStillHere() && offerPoints());
    }
  };

/** A part's number, with a button to copy it. If the number is masked, a press offers to pay for it. */
export function PaidPartNumber(props: Props) {
  const { partNumber } = props;
  const altNumbers = props.altNumbers ?? [];
  const dispatch = useAppDispatch();
  const isForSale = useRemoteFlag(REMOTE_CONFIG_KEYS.FLAG_MVP_PURCHASE_VISIBLE_PN);
  const numbersSheet = useRef<AlternativePartNumberModalHandle>(null);

  useEffect(() => {
    dispatch(recordPartNumber(partNumber));
  }, [partNumber, dispatch]);

  const copy = async () => {
    if (!(await setStringAsync(partNumber))) return;
    dispatch(showTimeoutAlert({ type: 'success', message: 'Part number copied to clipboard' }));
  };

  if (isForSale && isMasked(partNumber)) {
    return (
      <PressableView
        aria-label={`Show the part number ${partNumber}`}
        onPress={() => dispatch(reveal(props))}
        style={styles.row}
      >
        <Text style={[styles.number, styles.masked]}>{partNumber}</Text>
        <Icons name="eye-bold" width={20} height={20} />
      </PressableView>
    );
  }
  return (
    <View style={styles.row}>
      {altNumbers.length > 0 ? (
        <Pressable role="button" onPress={() => numbersSheet.current?.openModal(altNumbers)}>
          <DashedText style={styles.number}>{partNumber}</DashedText>
        </Pressable>
      ) : (
        <Text style={styles.number}>{partNumber}</Text>
      )}
      <Pressable
        role="button"
        aria-label="Copy the part number"
        hitSlop={10}
        onPress={() => void copy()}
      >
        <Icons name="document-list" width={18} height={18} />
      </Pressable>
      <AlternativePartNumberModal ref={numbersSheet} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 10,
  },
  number: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  masked: { textDecorationLine: 'underline' },
});
