/*
 * Lists the facts of one pickup point: PIN and address in every case, then hours, a map link and a
 * photo as far as they exist. The link and the photo share one handler that opens the map for the
 * address and location. Whether the location can be mapped decides both: without it the link is
 * left out, while the photo stays visible but can't be pressed.
 */
import { StyleSheet, View } from 'react-native';
import type { PickupPoint } from '@/api/records/checkout';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { useMaxPictureHeight } from '@/ui/useMaxPictureHeight';
import { isOnMap, openMap } from './openMap';

interface Props {
  point: PickupPoint;
  /**
   * Only the text before the colon: "Business Hours" and "9-18" give "Business Hours: 9-18".
   * Without hours the whole line is dropped, label included.
   */
  hoursLabel?: string;
}

/** All that is known of a place where parts can be collected. */
export function PickupPointView({ point, hoursLabel = 'Business Hours' }: Props) {
  // Caps the photo, whose height otherwise follows from its width by the 33:26 ratio: 330 wide
  // would be 260 high, unless this limit is lower.
  const maxHeight = useMaxPictureHeight(0.5);
  const { address, businessHours, location, photo } = point;
  // Both users of this handler check `isOnMap` first, so a new caller has to do the same.
  const showOnMap = () => openMap(address.addressLine, location);
  return (
    <>
      <View style={styles.facts}>
        <Fact label="PIN:" value={address.pin} />
        <Fact label="Address:" value={address.addressLine} />
      </View>
      {businessHours && <Text style={styles.strong}>{`${hoursLabel}: ${businessHours}`}</Text>}
      {isOnMap(location) && (
        <PressableView role="link" style={styles.mapLink} onPress={showOnMap}>
          <Icons name="map-marker" width={21} height={21} fill={colors.PRIMARY} />
          <Text style={[styles.strong, styles.underlined]}>Show on map</Text>
        </PressableView>
      )}
      {photo && (
        <PressableView
          role="link"
          aria-label="Show on map"
          disabled={!isOnMap(location)}
          onPress={showOnMap}
        >
          <ImageView image={`${MEDIA_URL.base}/${photo}`} style={[styles.photo, { maxHeight }]} />
        </PressableView>
      )}
    </>
  );
}

/**
 * The label column has a fixed width, so the values of both rows start at the same place. A long
 * address wraps within its own column.
 */
const Fact = ({ label, value }: { label: string; value: string | number }) => (
  <View style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    <Text style={styles.value}>{value}</Text>
  </View>
);

const styles = StyleSheet.create({
  facts: { gap: 8 },
  fact: { flexDirection: 'row' },
  label: { width: 75, fontSize: 14, lineHeight: 20, color: colors.BLOCK_TEXT },
  value: { flex: 1, fontSize: 14, lineHeight: 20, color: colors.PRIMARY },
  strong: { fontSize: 16, lineHeight: 22, fontFamily: fonts.bold, color: colors.PRIMARY },
  underlined: { textDecorationLine: 'underline' },
  mapLink: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-start', gap: 5 },
  photo: { width: '100%', aspectRatio: 33 / 26 },
});
