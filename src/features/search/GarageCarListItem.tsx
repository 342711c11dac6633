import { StyleSheet, View } from 'react-native';
import type { GarageCar } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/config/constants';
import { getCarVariant } from '@/features/vehicles/getCarVariant';
import { colors } from '@/ui/colors';
import { CustomImage } from '@/ui/CustomImage';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

interface Props {
  item: GarageCar;
  onPress: (item: GarageCar) => void;
}

/** A car of the customer's garage. A press selects it as the car that the parts are for. */
export function GarageCarListItem({ item, onPress }: Props) {
  const { model_line_name, year, image } = item;
  return (
    <PressableView onPress={() => onPress(item)} style={styles.cell}>
      <ShadowContainer style={styles.cell} contentContainerStyle={styles.card}>
        <View style={styles.picture}>
          <CustomImage image={image} source={{ uri: MEDIA_URL.base + image }} width={110} />
        </View>
        <View style={styles.title}>
          <Text numberOfLines={2} style={styles.name}>
            {model_line_name}
          </Text>
        </View>
        <View style={styles.subtitle}>
          <Text numberOfLines={2} style={styles.variant}>
            {[getCarVariant(item), year].filter(Boolean).join(' - ')}
          </Text>
        </View>
      </ShadowContainer>
    </PressableView>
  );
}

const styles = StyleSheet.create({
  cell: { flex: 1 },
  card: { flex: 1 },
  picture: { height: 100, alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  title: { height: 45 },
  name: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  subtitle: { height: 35 },
  variant: { fontSize: 12, color: '#000' },
});
