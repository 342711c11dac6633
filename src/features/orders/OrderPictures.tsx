/*
 * Reduces an order's items to distinct parts, and sizes up to four boxes to fit the window's
 * width. Parts with a known picture show it, others a blank box of the same size, so the row keeps
 * its layout while pictures are missing.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { OrderListEntry } from '@/api/records/orders';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { Text } from '@/ui/Text';

const MAX_PICTURES = 4;

interface Props {
  items: OrderListEntry['items'];
  /**
   * Picture paths by part id, without the `MEDIA_URL` prefix.
   */
  pictures: ReadonlyMap<number, string>;
}

/** Pictures of the first parts of an order, in a row, and the number of parts that don't fit. */
export function OrderPictures({ items, pictures }: Props) {
  const window = useWindowDimensions();
  // A part that occurs twice counts once, at its first place. Without items the set is empty and
  // the row too.
  const partIds = [...new Set(items?.map(({ partId }) => partId))];
  // Zero or negative when all parts fit: 6 parts give 2, and 3 give -1.
  const rest = partIds.length - MAX_PICTURES;
  // A window 390 wide gives boxes of 75, or 65 when "+ 2" needs room beside them.
  const width = (window.width - 90) / MAX_PICTURES - (rest > 0 ? 10 : 0);
  const size = { width, height: 0.77 * width };
  return (
    <View style={styles.row}>
      {partIds.slice(0, MAX_PICTURES).map((partId) => {
        const picture = pictures.get(partId);
        return picture === undefined ? (
          <View key={partId} style={[styles.blank, size]} />
        ) : (
          <ImageView key={partId} image={picture} prefix={MEDIA_URL.catalogList} style={size} />
        );
      })}
      {rest > 0 && <Text style={styles.rest}>{`+ ${rest}`}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  blank: { borderRadius: 5, backgroundColor: '#ecf0f8' },
  rest: { fontFamily: fonts.bold, color: colors.PRIMARY },
});
