/*
 * Shows a billing address as the shared address card, with its title and GST number added where it
 * has them.
 */
import { StyleSheet } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { AddressCard } from '../list/AddressCard';

interface Props {
  address: CustomerAddress;
  onEdit: () => void;
  onDelete: () => void;
}

/**
 * The notice depends on `valid` alone, not on whether there is a number to show. Editing and
 * deleting are left to the parent.
 */
export const BillingAddressItem = ({ address, onEdit, onDelete }: Props) => (
  <AddressCard
    address={address}
    problem={address.valid ? undefined : 'GST is missing'}
    onEdit={onEdit}
    onDelete={onDelete}
  >
    {address.title && <Text style={styles.title}>{address.title}</Text>}
    {address.gst && <Text style={styles.gst}>{address.gst}</Text>}
  </AddressCard>
);

const styles = StyleSheet.create({
  title: { fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  gst: { fontSize: 14, color: colors.PRIMARY },
});
