import { StyleSheet } from 'react-native';
import type { GarageCar } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { getCarVariant } from './getCarVariant';

interface Props {
  car: GarageCar;
  onPress: () => void;
}

/** A saved car's picture above its names, for cards that stand side by side. */
export function GarageCarSummary({ car, onPress }: Props) {
  return (
    <PressableView onPress={onPress} style={styles.car}>
      <ImageView image={car.image} prefix={MEDIA_URL.base} style={styles.picture} />
      <Text style={styles.name}>{car.model_line_name}</Text>
      <Text style={styles.facts}>{[getCarVariant(car), car.year].filter(Boolean).join(' - ')}</Text>
    </PressableView>
  );
}

const styles = StyleSheet.create({
  car: { alignItems: 'center' },
  picture: { width: 130, height: 100 },
  name: {
    marginTop: 8,
    fontSize: 14,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
    textAlign: 'center',
  },
  facts: { marginTop: 4, fontSize: 13, color: colors.PRIMARY, textAlign: 'center' },
});
