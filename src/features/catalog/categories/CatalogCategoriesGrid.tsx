/*
 * Lays out categories as tiles of a fixed height in a recycled two-column list and hands the
 * pressed category to the caller, which decides where to go. The padding at the foot keeps room
 * for controls that float over the list.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { FacetCategory } from '@/api/records/catalogue';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { FlashList } from '@/ui/FlashList';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

interface Props {
  categories: FacetCategory[];
  onPress: (category: FacetCategory) => void;
}

/** Categories as tiles, two in a row. */
export function CatalogCategoriesGrid({ categories, onPress }: Props) {
  // Used as the draw distance: tiles are prepared about one window height beyond the visible part.
  const { height } = useWindowDimensions();
  // With an inset of 34 the foot's padding is 84. `CatalogPageCategories` lays its filter button
  // over the list at inset + 8, here 42, so the last row can be scrolled up from behind it.
  const { bottom } = useSafeAreaInsets();
  return (
    <FlashList
      data={categories}
      numColumns={2}
      keyExtractor={({ id }) => String(id)}
      drawDistance={height}
      renderItem={({ item }) => (
        <View style={styles.tile}>
          <ShadowContainer style={styles.card} contentContainerStyle={styles.card}>
            <PressableView role="link" onPress={() => onPress(item)} style={styles.content}>
              {item.image && (
                <ImageView
                  image={item.image}
                  prefix={MEDIA_URL.catalogGrid}
                  style={styles.picture}
                />
              )}
              <Text numberOfLines={2} style={styles.name}>
                {item.name}
              </Text>
            </PressableView>
          </ShadowContainer>
        </View>
      )}
      contentContainerStyle={{ ...GRID, paddingBottom: bottom + 50 }}
    />
  );
}

const GRID = { paddingHorizontal: 8 };

/**
 * A tile of 150 leaves 140 inside its padding. The picture (88), the gap (6) and two lines of text
 * (32) take 126 of that.
 */
const styles = StyleSheet.create({
  tile: { height: 150, padding: 5 },
  card: { flex: 1 },
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 6 },
  picture: { width: 122, height: 88 },
  name: { fontSize: 12, lineHeight: 16, color: colors.PRIMARY, textAlign: 'center' },
});
