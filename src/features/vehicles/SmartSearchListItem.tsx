import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import type { LookwellOption } from '@/api/records/lookwell';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { ImageView } from '@/ui/ImageView';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  /** Without a picture when its `image` is null. */
  item: LookwellOption;
  onPress: (item: LookwellOption) => void;
  /** A search is under way: the options may be gone in a moment. */
  loading?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** One of the options that the smart search offers for a question. */
export function SmartSearchListItem({ item, onPress, loading = false, containerStyle }: Props) {
  const { content, image } = item;
  return (
    <PressableView
      disabled={loading}
      onPress={() => onPress(item)}
      style={[styles.tile, containerStyle]}
    >
      {image !== null && (
        <ImageView
          image={image}
          prefix={MEDIA_URL.root}
          contentPosition="top"
          style={styles.picture}
        />
      )}
      <Text numberOfLines={2} style={styles.text}>
        {content}
      </Text>
      {loading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
    </PressableView>
  );
}

const styles = StyleSheet.create({
  tile: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 8,
    borderWidth: 2,
    borderColor: colors.MENU_ICON,
    borderRadius: 4,
    overflow: 'hidden',
  },
  picture: { width: 120, height: 80 },
  text: { fontSize: 12, color: colors.PRIMARY, textAlign: 'center' },
});
