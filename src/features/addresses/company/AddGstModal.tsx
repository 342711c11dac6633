import { useImperativeHandle, useState, type Ref } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { deviceInfo } from '@/platform/deviceInfo';
import { BottomSheet } from '@/ui/BottomSheet';
import { SHEET_PADDING } from '@/ui/SheetBody';
import { SheetHeader } from '@/ui/SheetHeader';
import { AddGstForm } from './AddGstForm';

export interface AddGstModalHandle {
  openModal: (offered: { address: CustomerAddress[] }) => void;
}

/** One opening of the sheet. The next one is another. */
interface Opening {
  addresses: CustomerAddress[];
  isVisible: boolean;
}

/** The sheet in which a company without a GST number gives one. */
export function AddGstModal({ ref }: { ref: Ref<AddGstModalHandle> }) {
  const { height } = useWindowDimensions();
  const [opening, setOpening] = useState<Opening>({ addresses: [], isVisible: false });
  const { addresses, isVisible } = opening;
  /** A number may be saved when she has closed the sheet and types another one into the next. */
  const close = () =>
    setOpening((newest) => (newest === opening ? { addresses, isVisible: false } : newest));
  useImperativeHandle(ref, () => ({
    openModal: ({ address }) => setOpening({ addresses: address, isVisible: true }),
  }));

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
        <AddGstForm addresses={addresses} onSave={close} />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, padding: SHEET_PADDING, gap: 10 },
});
