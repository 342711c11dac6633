/*
 * Shows up to three promises for an offer, each as an icon with a text: delivery, return and GST
 * invoice. The delivery row needs a number of dispatch or logistic days and words itself by price
 * and by how much of the place is known; the other two rows are always there. While offers for a
 * new PIN load, only the delivery text gives way to a spinner, as it is the one that depends on
 * the place.
 */
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, useWindowDimensions, View } from 'react-native';
import type { SellerOffer } from '@/api/records/parts';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { getDeliveryDaysText } from './delivery/getDeliveryDaysText';

interface Props {
  /** The main offer. */
  supplier: SellerOffer;
  /** The offers for a new PIN are loading: `supplier` is still for the previous one. */
  isLoading: boolean;
  /** The delivery PIN and its city, as far as they are known. */
  pinInfo: { pin?: number; city?: string };
  /** Parts of this class can't be sent back. */
  disableReturn?: boolean;
}

/** What the shop promises for an offer: when it comes, that it can go back, and an invoice. */
export function ProductIcons({ supplier, isLoading, pinInfo, disableReturn = false }: Props) {
  // The store is needed only for the alert about returns.
  const dispatch = useAppDispatch();
  const { width } = useWindowDimensions();
  const { deliveryPrice, deliveryDispatchDays, deliveryLogisticDays, seller } = supplier;
  // Takes both PIN and city. With the PIN alone, a paid delivery is still worded as a dispatch
  // time.
  const isPlaceKnown = Boolean(pinInfo.pin && pinInfo.city);
  // The seller is passed on only for a known place; otherwise the second argument is `false`.
  const days = getDeliveryDaysText(supplier, isPlaceKnown && seller);
  // Smaller on narrow windows: 320 wide gives 11, while 340 already gives 13. The width comes from
  // a hook, so a rotation updates it.
  const detail = { fontSize: width < 340 ? 11 : 13 };
  // Opens the same alert whether or not the part can be returned. Only the text and the colours of
  // the row differ.
  const explainReturn = () =>
    dispatch(
      showAlert({ alertHeader: '', alertMessage: 'Please check Return Policy for details' }),
    );
  // A delivery price of 0, or none, counts as free. So a charge with an unknown place reads
  // "Dispatch within …", no charge and no PIN reads "Free Delivery (dispatch within …)", and no
  // charge with a PIN reads "Free Delivery (within …)".
  return (
    <View style={styles.box}>
      {Boolean(deliveryDispatchDays || deliveryLogisticDays) && (
        <Row icon="truck-v2" color={colors.MAIN_ACTION}>
          {isLoading ? (
            <ActivityIndicator size="small" color={colors.PRIMARY} />
          ) : deliveryPrice ? (
            <Text style={styles.text}>
              {isPlaceKnown ? 'Delivery ' : 'Dispatch '}
              <Text style={detail}>{`within ${days}`}</Text>
            </Text>
          ) : (
            <Text style={styles.text}>
              {'Free Delivery '}
              <Text style={detail}>{`(${pinInfo.pin ? '' : 'dispatch '}within ${days})`}</Text>
            </Text>
          )}
        </Row>
      )}
      <Row
        icon="assured-return"
        color={disableReturn ? colors.STEP_HEADER_BUTTON : colors.PRODUCT_ICON}
      >
        <PressableView style={styles.return} onPress={explainReturn}>
          <Text style={[styles.text, disableReturn && styles.grey]}>
            {disableReturn ? 'Not returnable' : '10 days assured return'}
          </Text>
          <Icons name="info" width={24} height={24} fill={colors.PRIMARY} />
        </PressableView>
      </Row>
      <Row icon="gst" color={colors.MAIN_ACTION}>
        <Text style={styles.text}>GST Invoice</Text>
      </Row>
    </View>
  );
}

interface RowProps {
  icon: IconName;
  color: string;
  children: ReactNode;
}

/**
 * The icon is 24 wide in a column of 38, which lines up the texts and leaves a gap of 14. The
 * children bring their own text style and have to shrink by themselves.
 */
const Row = ({ icon, color, children }: RowProps) => (
  <View style={styles.row}>
    <View style={styles.icon}>
      <Icons name={icon} width={24} height={24} fill={color} />
    </View>
    {children}
  </View>
);

const styles = StyleSheet.create({
  box: {
    gap: 8,
    padding: 10,
    borderRadius: 5,
    backgroundColor: colors.ALERT_WARNING_BACKGROUND,
  },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 24 },
  icon: { width: 38 },
  text: {
    flexShrink: 1,
    fontSize: 12,
    fontFamily: fonts.medium,
    color: colors.PRODUCT_ICON_LABEL,
  },
  grey: { color: colors.STEP_HEADER_BUTTON },
  return: { flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: 4 },
});
