/*
 * Shows the contact and the address line of a shipping address, with a link to its place on the
 * map if there is one. The texts are put together by the helpers in addressTexts.
 */
import { StyleSheet, View } from 'react-native';
import { push } from '@/api/navigationService';
import type { CustomerAddress } from '@/api/records/customer';
import { getAddressLine, getContact } from '@/features/addresses/addressTexts';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

/** Who gets an order, and where. */
export function ShippingAddressView({ address }: { address: CustomerAddress }) {
  // An address may lack coordinates, and the link is then left out, because LocationPicker is
  // opened with exactly these as viewCoordinates.
  const { geoLocation } = address;
  return (
    <View style={styles.address}>
      <Text style={[styles.text, styles.name]}>{getContact(address)}</Text>
      <Text style={styles.text}>{getAddressLine(address)}</Text>
      {geoLocation && (
        <Pressable
          role="link"
          onPress={() => push('LocationPicker', { viewCoordinates: geoLocation })}
          style={styles.link}
        >
          <Icons name="map-marker" />
          <Text style={[styles.text, styles.linkText]}>Show Delivery Location</Text>
        </Pressable>
      )}
    </View>
  );
}

/**
 * The link's text takes its size and colour from text and adds only the underline.
 */
const styles = StyleSheet.create({
  address: { gap: 4 },
  text: { fontSize: 16, lineHeight: 24, color: colors.PRIMARY },
  name: { fontFamily: fonts.semiBold },
  link: { flexDirection: 'row', alignItems: 'center', gap: 5 },
  linkText: { textDecorationLine: 'underline' },
});
