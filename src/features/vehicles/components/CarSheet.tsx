/*
 * Wraps `BottomSheet` with a two-part heading, a cross and a body for the children. The backdrop,
 * the back button and the cross all lead to the same `onClose`.
 */
import { StyleSheet, View } from 'react-native';
import { BottomSheet, type BottomSheetProps } from '@/ui/BottomSheet';
import { CloseCross } from '@/ui/CloseCross';
import { PageTitle } from '@/ui/PageTitle';
import { SHEET_PADDING, SheetBody } from '@/ui/SheetBody';

/**
 * Both closing handlers are left out of the props because `onClose` supplies them.
 */
interface Props extends Omit<BottomSheetProps, 'onBackdropPress' | 'onBackButtonPress'> {
  startText: string;
  endText: string;
  onClose: () => void;
}

/** A sheet in which a car is named: a heading with a cross, and a body that scrolls. */
export function CarSheet({ startText, endText, onClose, children, ...sheet }: Props) {
  // `sheet` is spread after the defaults, so a caller can override values such as `leaveMs` or
  // `backdropOpacity`.
  return (
    <BottomSheet
      accessibilityLabel={`${startText} ${endText}`}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      leaveMs={400}
      backdropOpacity={0.2}
      {...sheet}
    >
      <View style={styles.frame}>
        <View style={styles.header}>
          <PageTitle startText={startText} endText={endText} />
          <CloseCross size={20} onPress={onClose} />
        </View>
        <SheetBody>{children}</SheetBody>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, minHeight: 150, padding: SHEET_PADDING },
  header: { flexDirection: 'row', alignItems: 'center', marginBottom: 15 },
});
