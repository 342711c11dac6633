import { StyleSheet, View } from 'react-native';
import type { PickupPoint } from '@/api/records/checkout';
import { isOnMap, openMap } from '@/features/product/openMap';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

/** The address and business hours of a pickup point, with a button that opens the map. */
export function SelfPickupInfoView({ selfPickup }: { selfPickup: PickupPoint }) {
  const { address, businessHours, location } = selfPickup;
  const { addressLine, state, cityName, pin } = address;
  const place = [addressLine, state?.name, cityName, pin].filter(Boolean).join(', ');
  return (
    <View style={styles.block}>
      <Text style={styles.text}>
        <Text style={styles.label}>Address:</Text>
        {` ${place}`}
      </Text>
      {businessHours && (
        <Text style={styles.text}>
          <Text style={styles.label}>Business Hours:</Text>
          {` ${businessHours}`}
        </Text>
      )}
      {isOnMap(location) && (
        <ButtonSolid
          fullWidth
          title="SHOW ON MAP"
          icon="map-marker"
          iconWidth={21}
          iconHeight={21}
          textStyle={styles.button}
          onPress={() => openMap(addressLine, location)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: { gap: 10 },
  text: { fontSize: 14, lineHeight: 24, color: colors.PRIMARY },
  label: { fontSize: 16, lineHeight: 24, fontFamily: fonts.bold, color: colors.PRIMARY },
  button: { fontSize: 12 },
});
