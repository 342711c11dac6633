/*
 * Wraps the GST form in a bottom sheet that its parent opens through a ref. The addresses arrive
 * with the call that opens it, and the cross, the backdrop, the back button and a successful save
 * all close it.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { deviceInfo } from '@/platform/deviceInfo';
import { BottomSheet } from '@/ui/BottomSheet';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { useSheet } from '@/ui/useSheet';
import { AddGstForm } from './AddGstForm';

export interface AddGstModalHandle {
  openModal: (offered: { address: CustomerAddress[] }) => void;
}

/** The sheet in which a company without a GST number gives one. */
export function AddGstModal({ ref }: { ref: Ref<AddGstModalHandle> }) {
  const { height } = useWindowDimensions();
  const { isVisible, content, open, close } = useSheet<{ address: CustomerAddress[] }>();
  // The parent can only open the sheet; closing stays in here.
  useImperativeHandle(ref, () => ({ openModal: open }));

  // Keeps a strip above the sheet free. In a window 800 high, the sheet takes at most 735 with a
  // notch and 760 without. The form inside can shrink and scrolls if it needs more.
  const maxHeight = height - (deviceInfo.hasNotch ? 65 : 40);
  return (
    <BottomSheet
      hideModalContentWhileAnimating
      isVisible={isVisible}
      accessibilityLabel="Add your GST number"
      onBackdropPress={close}
      onBackButtonPress={close}
      backdropOpacity={0.4}
      leaveMs={400}
    >
      <View style={[styles.frame, { maxHeight }]}>
        <SheetHeader
          title={{ startText: 'Add your', endText: 'GST number' }}
          cross={20}
          onClose={close}
        />
        <AddGstForm addresses={content?.address ?? []} onSave={close} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, padding: SHEET_PADDING, gap: 10 },
});
