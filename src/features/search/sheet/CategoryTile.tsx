/*
 * Draws a category as a pressable card with its picture above its name. The press is reported
 * without an argument, so the owner has to bind the category in `onPress` itself.
 */
import { StyleSheet, View } from 'react-native';
import type { FacetCategory } from '@/api/records/catalogue';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { CategoryIcon } from '../CategoryIcon';

interface Props {
  category: FacetCategory;
  onPress: () => void;
}

export function CategoryTile({ category, onPress }: Props) {
  // The pressable view and the shadow container both need `flex: 1`: if either lacked it, the card
  // wouldn't fill its cell.
  return (
    <PressableView onPress={onPress} style={styles.cell}>
      <ShadowContainer style={styles.cell} contentContainerStyle={styles.card}>
        <View style={styles.picture}>
          <CategoryIcon
            category={category}
            size={{ width: 65, height: 65 }}
            pictureSize={{ width: 122, height: 88 }}
            picturePrefix={MEDIA_URL.catalogGrid}
          />
        </View>
        <Text numberOfLines={2} style={styles.name}>
          {category.name}
        </Text>
      </ShadowContainer>
    </PressableView>
  );
}

/**
 * The picture's box is as high as `pictureSize`, 88, and centres the smaller 65 of `size`, so the
 * names below start at the same level.
 */
const styles = StyleSheet.create({
  cell: { flex: 1 },
  card: { flex: 1, alignItems: 'center', gap: 8 },
  picture: { height: 88, justifyContent: 'center' },
  name: { fontSize: 12, color: colors.PRIMARY, textAlign: 'center' },
});
