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

interface Props {
  ref: Ref<AddGstModalHandle>;
  /** Called when the number was saved with a new address. */
  onAddressAdded: () => void;
}

/** The sheet in which a company without a GST number gives one. */
export function AddGstModal({ ref, onAddressAdded }: Props) {
  const { height } = useWindowDimensions();
  const [addresses, setAddresses] = useState<CustomerAddress[]>([]);
  const [isVisible, setIsVisible] = useState(false);
  const close = () => setIsVisible(false);
  useImperativeHandle(ref, () => ({
    openModal({ address }) {
      setAddresses(address);
      setIsVisible(true);
    },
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
        <AddGstForm
          addresses={addresses}
          onSave={close}
          onAddressAdded={() => {
            close();
            onAddressAdded();
          }}
        />
      </View>
    </BottomSheet>
  );
}

const styles = StyleSheet.create({
  frame: { flexShrink: 1, padding: SHEET_PADDING, gap: 10 },
});
