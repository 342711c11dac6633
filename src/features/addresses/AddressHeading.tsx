import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { FormHeading } from './FormHeading';

interface Props {
  /** Opens the map to change the chosen location. Missing while there is none. */
  onEditLocation?: () => void;
}

/** The heading above the street field, with a link to the map. */
export const AddressHeading = ({ onEditLocation }: Props) => (
  <View style={styles.row}>
    <FormHeading>Address</FormHeading>
    {onEditLocation && (
      <PressableView hitSlop={10} onPress={onEditLocation} style={styles.link}>
        <Text style={styles.linkText}>EDIT DELIVERY LOCATION</Text>
        <Icons name="map-marker" width={20} height={20} fill={colors.PRIMARY} />
      </PressableView>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'baseline', justifyContent: 'space-between', gap: 10 },
  link: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
  linkText: {
    flexShrink: 1,
    fontSize: 12,
    fontFamily: fonts.medium,
    color: colors.PRIMARY,
    textDecorationLine: 'underline',
  },
});
