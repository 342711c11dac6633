import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import { BottomSheet, type BottomSheetProps } from '@/ui/BottomSheet';
import { SHEET_PADDING, SheetBody } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';

interface Props extends Omit<
  BottomSheetProps,
  'onBackdropPress' | 'onBackButtonPress' | 'accessibilityLabel' | 'style'
> {
  startText: string;
  endText: string;
  titleStyle?: StyleProp<TextStyle>;
  onClose: () => void;
}

/** The least distance between the sheet and the top of the screen. */
const FREE_HEIGHT = 35;

/** The sheet around the forms for a car: a heading with a close button, and a body that scrolls. */
export function CarSheet({ startText, endText, titleStyle, onClose, children, ...sheet }: Props) {
  const { height } = useWindowDimensions();
  return (
    <BottomSheet
      {...sheet}
      accessibilityLabel={`${startText} ${endText}`}
      onBackdropPress={onClose}
      onBackButtonPress={onClose}
      leaveMs={400}
      backdropOpacity={0.2}
      style={{ maxHeight: height - FREE_HEIGHT }}
    >
      <View style={styles.frame}>
        <SheetHeader
          title={{ startText, endText, textStyle: titleStyle }}
          cross={21}
          onClose={onClose}
          style={styles.header}
        />
        <SheetBody>{children}</SheetBody>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, minHeight: 150, padding: SHEET_PADDING },
  header: { marginBottom: 15 },
});
