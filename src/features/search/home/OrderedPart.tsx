/*
 * Draws one active order item as a card of a fixed height, so that it can be a slide of a
 * carousel. The upper part shows the name, quantity, number, status, picture, brand, total and, if
 * there is an estimate, the delivery date. Pressing this part or the button under it runs the same
 * handler, which opens the order's page by its order number.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import type { ActiveOrderItem } from '@/api/records/orders';
import { MEDIA_URL } from '@/config/constants';
import { estimateDelivery } from '@/features/orders/estimateDelivery';
import { STATUS_COLORS } from '@/features/orders/statusColors';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { colors } from '@/ui/colors';
import { FadeText } from '@/ui/FadeText';
import { fonts } from '@/ui/fonts';
import { formatDate } from '@/ui/formatDate';
import { formatMoney } from '@/ui/formatMoney';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';

/** A part that the customer has ordered, with its status and estimated delivery. */
export function OrderedPart({ item }: { item: ActiveOrderItem }) {
  // 30% of the window's width, read through a hook so that it follows a rotation: a window 360
  // wide gives 108.
  const pictureWidth = 0.3 * useWindowDimensions().width;
  // price counts for one piece, so the amount shown is price * qty: 3 pieces at 250 come to 750.
  const { order_number, part_name, number, qty, status, main_image, brand_name, price } = item;
  // Without an estimate the delivery line is left out of the card.
  const delivery = estimateDelivery(item);
  const open = () => navigate('OrderInfo', { orderId: order_number });
  return (
    <View style={styles.page}>
      <ShadowContainer contentContainerStyle={styles.card}>
        <PressableView onPress={open} style={styles.item}>
          <View style={styles.row}>
            <FadeText style={styles.name}>{part_name}</FadeText>
            <Text style={[styles.fact, styles.quantity]}>{`× ${qty}`}</Text>
          </View>
          <View style={styles.row}>
            <FadeText style={styles.fact}>{number}</FadeText>
            <View style={[styles.status, { backgroundColor: STATUS_COLORS[status] }]}>
              <Text numberOfLines={1} style={styles.fact}>
                {status}
              </Text>
            </View>
          </View>
          <View style={styles.row}>
            <ImageView
              image={main_image}
              prefix={MEDIA_URL.catalogPart}
              style={{ width: pictureWidth, height: PICTURE_HEIGHT }}
            />
            <View style={styles.facts}>
              <Text numberOfLines={1} style={styles.brand}>
                {brand_name}
              </Text>
              <Text style={styles.fact}>
                {formatMoney(price * qty, { paise: true, default: '0' })}
              </Text>
              {delivery && (
                <Text style={styles.delivery}>
                  {`Estimated Delivery: ${formatDate(delivery, "DD MMM'YY")}`}
                </Text>
              )}
            </View>
          </View>
        </PressableView>
        <ButtonOutlined title={`Open order #${order_number}`} onPress={open} />
      </ShadowContainer>
    </View>
  );
}

/**
 * Fixed like the card's height, while the picture's width follows the window. It may stand below
 * the component because it is read when a card renders.
 */
const PICTURE_HEIGHT = 92.4;
/**
 * Also the height of the carousel that holds these cards. The page's vertical padding of 6 above
 * and below leaves 248 - 12 = 236 for the card, so a further row or larger gaps may need a larger
 * value here.
 */
export const ORDERED_PART_HEIGHT = 248;

/**
 * quantity keeps its width, so a long name gives way to it. status takes at most half of its row,
 * which leaves room for the part's number.
 */
const styles = StyleSheet.create({
  page: { height: ORDERED_PART_HEIGHT, paddingHorizontal: 15, paddingVertical: 6 },
  card: { gap: 12 },
  item: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  name: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
  fact: { fontSize: 16, color: colors.PRIMARY },
  quantity: { flexShrink: 0 },
  status: { maxWidth: '50%', paddingVertical: 3, paddingHorizontal: 10, borderRadius: 5 },
  facts: { flex: 1, gap: 6 },
  brand: { fontFamily: fonts.bold, color: colors.PRIMARY },
  delivery: { fontSize: 12, color: colors.PRIMARY },
});
