import type { ComponentProps } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { BottomSheet, type BottomSheetProps } from './BottomSheet';
import type { PageTitle } from './PageTitle';
import { SHEET_PADDING, SheetBody } from './SheetBody';
import { SheetHeader } from './SheetHeader';
import { titleLabel } from './titleLabel';

interface Props extends BottomSheetProps {
  title?: ComponentProps<typeof PageTitle>;
  /** Shows no cross. */
  disableClose?: boolean;
}

/** A plain sheet with a heading. The cross calls `onBackdropPress`, which is to hide the sheet. */
export function CustomModal({ title, disableClose = false, children, ...sheet }: Props) {
  const { height } = useWindowDimensions();
  return (
    <BottomSheet
      accessibilityLabel={titleLabel(title?.startText, title?.endText)}
      {...sheet}
      backdropOpacity={0.4}
      leaveMs={400}
    >
      <View style={[styles.frame, { maxHeight: height / 1.7 }]}>
        <SheetHeader
          title={title}
          cross={disableClose ? undefined : 13}
          onClose={sheet.onBackdropPress}
          style={styles.header}
        />
        <SheetBody>{children}</SheetBody>
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, minHeight: 150, padding: SHEET_PADDING, paddingBottom: 10 },
  header: { marginBottom: 10 },
});
