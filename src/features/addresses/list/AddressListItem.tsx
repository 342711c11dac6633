/*
 * Shows a saved address in a list: it works out what is wrong with the address, and passes that to
 * the card together with the title, the contact and an optional map icon. The card does the rest,
 * including the edit and delete buttons.
 */
import { StyleSheet, View } from 'react-native';
import type { CustomerAddress } from '@/api/records/customer';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Text } from '@/ui/Text';
import { getContact } from '../addressTexts';
import { AddressCard } from './AddressCard';

interface Props {
  item: CustomerAddress;
  /** Marks an address that has a map location with an icon. */
  geolocationFeature: boolean;
  onEdit: () => void;
  onDelete: () => void;
}

/**
 * The block is tested first, so an address that is both blocked and invalid reports only the
 * block. A missing `valid` counts as invalid.
 */
function getProblem({ valid, delivery_params }: CustomerAddress): string | undefined {
  if (delivery_params?.blocked) return 'Delivery is not allowed for this address';
  return valid ? undefined : 'Address is not valid';
}

export function AddressListItem({ item, geolocationFeature, onEdit, onDelete }: Props) {
  const { title, geoLocation } = item;
  // Built once and placed in one of two rows: beside the title, or beside the contact if there is
  // no title. It is falsy without the feature or a location, and then no icon appears.
  const marker = geolocationFeature && geoLocation && (
    <Icons name="map-marker" width={20} height={20} fill={colors.GREY} />
  );
  return (
    <AddressCard address={item} problem={getProblem(item)} onEdit={onEdit} onDelete={onDelete}>
      {title && (
        <View style={styles.line}>
          {marker}
          <Text style={styles.title}>{title}</Text>
        </View>
      )}
      <View style={styles.line}>
        {!title && marker}
        <Text style={styles.contact}>{getContact(item)}</Text>
      </View>
    </AddressCard>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  title: { flexShrink: 1, fontSize: 14, fontFamily: fonts.bold, color: colors.PRIMARY },
  contact: { flexShrink: 1, fontSize: 14, color: colors.PRIMARY },
});
