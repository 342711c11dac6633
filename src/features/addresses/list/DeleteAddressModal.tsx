import { useImperativeHandle, useRef, useState, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { useDeleteAddressMutation } from '@/features/account/userApi';
import { colors } from '@/ui/colors';
import { ConfirmModal, type ConfirmModalHandle } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { getAddressLine } from '../addressTexts';

export interface DeleteAddressModalHandle {
  open: (address: CustomerAddress) => void;
}

/** Deletes an address when she has confirmed that. */
export function DeleteAddressModal({ ref }: { ref: Ref<DeleteAddressModalHandle> }) {
  const sheet = useRef<ConfirmModalHandle>(null);
  const [address, setAddress] = useState<CustomerAddress>();
  const [deleteAddress, { isLoading }] = useDeleteAddressMutation();

  useImperativeHandle(ref, () => ({
    open(chosen) {
      setAddress(chosen);
      const { id, type } = chosen;
      sheet.current?.open(() => void deleteAddress({ id, type }));
    },
  }));

  const { state, city, pin } = address ?? {};
  return (
    <ConfirmModal
      ref={sheet}
      title="Delete"
      titleEnd="Address"
      buttonTitle="DELETE"
      loading={isLoading}
    >
      <Text style={styles.text}>{getAddressLine({ state, city, pin })}</Text>
      <Text style={styles.text}>Are you sure that you want to delete this address?</Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 22, color: colors.PRIMARY },
});
