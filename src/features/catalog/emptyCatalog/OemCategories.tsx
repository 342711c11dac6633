/*
 * Shows OEM categories as wrapping tiles that open their address through `openOemCatalog`. One
 * width, taken from the window, serves the tile, its picture and its HTML name, so the three line
 * up.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { ModificationInfo } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/config/constants';
import { openOemCatalog } from '@/features/vehicles/openOemCatalog';
import { colors } from '@/ui/colors';
import { HtmlText } from '@/ui/HtmlText';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';

interface Props {
  categories: NonNullable<ModificationInfo['vostrina_categories']>;
}

/** Links to the categories of a car in the OEM catalogue. */
export function OemCategories({ categories }: Props) {
  const window = useWindowDimensions();
  // A window of 360 gives tiles of 150: two take 300 and leave 60 for spacing. From 400 on, the
  // width stays at 160.
  const width = window.width < 400 ? window.width / 2 - 30 : 160;
  // The address is also the key, so it must be unique in the list. A drawing is preferred and gets
  // the media prefix; the older picture is passed without one.
  return (
    <View style={styles.tiles}>
      {categories.map(({ name, url, icon_new_url: drawing, icon_url: picture }) => (
        <PressableView
          key={url}
          role="link"
          onPress={() => openOemCatalog(url)}
          style={[styles.tile, { width }]}
        >
          <ImageView
            image={drawing ?? picture}
            prefix={drawing ? MEDIA_URL.base : undefined}
            style={{ width, height: width * 0.66 }}
          />
          <View style={styles.name}>
            <HtmlText html={name} style={NAME} contentWidth={width} />
          </View>
        </PressableView>
      ))}
    </View>
  );
}

const NAME = { fontSize: 12, lineHeight: 16, color: colors.PRIMARY, textAlign: 'center' } as const;

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-evenly', rowGap: 10 },
  tile: { alignItems: 'center', gap: 6 },
  name: { minHeight: 45 },
});
