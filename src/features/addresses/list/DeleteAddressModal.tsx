/*
 * Asks for confirmation and then deletes an address. The parent calls `open` on the ref with the
 * address; the sheet keeps it as its content, from which both the text and the request are made.
 */
import { useImperativeHandle, type Ref } from 'react';
import { StyleSheet } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { useDeleteAddressMutation } from '@/features/account/userApi';
import { colors } from '@/ui/colors';
import { ConfirmModal } from '@/ui/ConfirmModal';
import { Text } from '@/ui/Text';
import { useSheet } from '@/ui/useSheet';
import { getAddressLine } from '../addressTexts';

export interface DeleteAddressModalHandle {
  open: (address: CustomerAddress) => void;
}

/** Deletes an address after a confirmation. */
export function DeleteAddressModal({ ref }: { ref: Ref<DeleteAddressModalHandle> }) {
  const sheet = useSheet<CustomerAddress>();
  const address = sheet.content;
  const [deleteAddress, { isLoading }] = useDeleteAddressMutation();

  // Without a dependency list the handle is renewed after each render, so the ref has the current
  // `sheet.open`.
  useImperativeHandle(ref, () => ({ open: sheet.open }));
  const confirm = async () => {
    if (!address) return;
    // The sheet closes only after this has settled; until then the button shows that it is
    // loading.
    await deleteAddress({ id: address.id, type: address.type });
    sheet.close();
  };

  // The sheet has no address before it is opened, hence the empty object. Only these three fields
  // are passed on, so the street isn't shown.
  const { state, city, pin } = address ?? {};
  return (
    <ConfirmModal
      sheet={sheet}
      title="Delete"
      titleEnd="Address"
      buttonTitle="DELETE"
      loading={isLoading}
      onConfirm={() => void confirm()}
    >
      <Text style={styles.text}>{getAddressLine({ state, city, pin })}</Text>
      <Text style={styles.text}>Are you sure that you want to delete this address?</Text>
    </ConfirmModal>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, lineHeight: 22, color: colors.PRIMARY },
});
