/*
 * Draws one category as a pressable card with its icon above its name. It holds no state and
 * leaves the navigation to its caller.
 */
import { StyleSheet, View } from 'react-native';
import type { Category } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { CategoryIcon } from '../CategoryIcon';

interface Props {
  item: Category;
  onPress: () => void;
}

/**
 * Given for both the icon and the picture, so a card looks the same whichever of them is drawn.
 */
const ICON_SIZE = { width: 55, height: 55 };

export const CategoryListItem = ({ item, onPress }: Props) => (
  <PressableView role="link" onPress={onPress}>
    <ShadowContainer contentContainerStyle={styles.card}>
      <View style={styles.icon}>
        <CategoryIcon
          category={item}
          size={ICON_SIZE}
          pictureSize={ICON_SIZE}
          picturePrefix={MEDIA_URL.bigBrand}
        />
      </View>
      <Text numberOfLines={3} style={styles.name}>
        {item.name}
      </Text>
    </ShadowContainer>
  </PressableView>
);

/**
 * The fixed size keeps cards aligned whatever the length of the name, which is cut after three
 * lines.
 */
const styles = StyleSheet.create({
  card: { width: 128, height: 150, alignItems: 'center', gap: 10 },
  icon: { height: 60, justifyContent: 'center' },
  name: { fontSize: 14, fontFamily: fonts.medium, color: colors.PRIMARY, textAlign: 'center' },
});
