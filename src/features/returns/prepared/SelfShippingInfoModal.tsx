/*
 * Explains self shipping in a sheet that opens by itself only once per device. The parent calls
 * `openOnce` as often as it likes; a mark in the device's storage decides whether anything
 * happens.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';
import { deviceStorage } from '@/platform/deviceStorage';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { CustomModal } from '@/ui/CustomModal';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';

/**
 * Renaming this key would show the sheet again to those who have already seen it.
 */
const STORE_NAME = 'is_self_shipping_info_shown';

export interface SelfShippingInfoModalHandle {
  /** Opens the sheet if nobody has seen it on this device. */
  openOnce: () => void;
}

/** The sheet that explains self shipping. */
export function SelfShippingInfoModal({ ref }: { ref: Ref<SelfShippingInfoModalHandle> }) {
  const { isVisible, open, close } = useSheet();
  useImperativeHandle(ref, () => ({
    openOnce() {
      // Any non-empty value counts as seen, not just the one written below.
      if (deviceStorage.getString(STORE_NAME)) return;
      open();
      // Marked on opening, not on closing, so the sheet counts as seen even if the app is closed
      // while it is open.
      deviceStorage.set(STORE_NAME, 'true');
    },
  }));
  return (
    <CustomModal
      disableClose
      isVisible={isVisible}
      title={{ startText: 'Self shipping info' }}
      onBackdropPress={close}
      onForceClose={close}
    >
      <View style={styles.body}>
        <Text style={styles.text}>
          You will need to pack and ship the item yourself. After the return is created, we will
          provide the shipping details.
        </Text>
        <ButtonSolid fullWidth title="OK" onPress={close} />
      </View>
    </CustomModal>
  );
}

const styles = StyleSheet.create({
  body: { gap: 20, paddingBottom: 10 },
  text: { fontSize: 14, lineHeight: 21, color: colors.PRIMARY },
});
