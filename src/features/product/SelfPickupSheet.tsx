/*
 * Gives self-pickup sheets a common bottom sheet with a title, a close cross and a padded body. It
 * keeps no state: the caller decides when it is visible and has to react to `onClose`.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { BottomSheet } from '@/ui/BottomSheet';
import { SHEET_PADDING, SheetBody } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';

interface Props {
  isVisible: boolean;
  /**
   * Called for the backdrop, the back button, a downward swipe and the cross alike. The sheet
   * stays until the caller clears `isVisible`.
   */
  onClose: () => void;
  children: ReactNode;
}

const TITLE = { startText: 'Self Pickup', endText: 'Details' };

/** The frame of every sheet about places where parts can be collected. */
export const SelfPickupSheet = ({ isVisible, onClose, children }: Props) => (
  <BottomSheet
    isVisible={isVisible}
    accessibilityLabel="Self Pickup Details"
    onBackdropPress={onClose}
    onBackButtonPress={onClose}
    onSwipeDown={onClose}
    leaveMs={400}
  >
    <View style={styles.frame}>
      <SheetHeader title={TITLE} cross={20} onClose={onClose} />
      <SheetBody>{children}</SheetBody>
    </View>
  </BottomSheet>
);

const styles = StyleSheet.create({
  frame: { flexShrink: 1, gap: 15, padding: SHEET_PADDING, paddingBottom: 10 },
});
