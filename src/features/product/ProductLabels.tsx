/*
 * Turns a set of flags into a row of badges in a fixed order, or into nothing if none is set. Most
 * badges open an alert with a text of their own; the pickup badge opens a sheet with the pickup
 * points instead. The flags alone decide what is visible, while the class and the pickup ids only
 * affect what a press shows.
 */
import { useRef } from 'react';
import { StyleSheet, View, type PressableProps } from 'react-native';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from '@/ui/colors';
import { escapeHtml } from '@/ui/escapeHtml';
import { Icons, type IconName } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { DELIVERY_LABEL, FULFILLEDBYTARVEL_LABEL, PRODUCT_LABEL_HEIGHT } from './productConstants';
import {
  SelfPickupDetailsModal,
  type SelfPickupDetailsModalHandle,
} from './SelfPickupDetailsModal';

/**
 * The flags default to false. Width and height of the fulfilled-by badge default separately: `{
 * width: 80 }` keeps the usual label height.
 */
interface Props {
  damaged?: boolean;
  fulfilledByTarvel?: boolean;
  /** The offer has a price and no delivery charge. */
  freeDelivery?: boolean;
  bestOffer?: boolean;
  /** The offer can be collected at a pickup point. */
  selfPickup?: boolean;
  tarvelChoice?: boolean;
  /**
   * Handed to the sheet when the pickup badge is pressed. Ids without `selfPickup` show no badge.
   */
  selfPickupIds?: number[] | null;
  /** The part's class. */
  familyName?: string;
  /** The size of the fulfilled-by badge. */
  fulfilledByTarvelStyle?: { width?: number; height?: number };
}

/** The badges of a part and its offer. Each explains itself when pressed. */
export function ProductLabels({
  damaged = false,
  fulfilledByTarvel = false,
  freeDelivery = false,
  bestOffer = false,
  selfPickup = false,
  tarvelChoice = false,
  selfPickupIds,
  familyName,
  fulfilledByTarvelStyle: { width = 106, height = PRODUCT_LABEL_HEIGHT } = {},
}: Props) {
  const dispatch = useAppDispatch();
  // Filled only while `selfPickup` is set, since the sheet is rendered under the same condition as
  // its badge.
  const pickupSheet = useRef<SelfPickupDetailsModalHandle>(null);
  // Returns a press handler, so that the alert opens on the press and not during the render. The
  // message goes out unchanged: a caller that inserts variable text has to escape it first, as
  // "Best Offer" does with the class.
  const openInfo = (alertMessage: string) => () =>
    void dispatch(showAlert({ alertHeader: '', alertMessage }));

  // Used only to see whether there is anything to show. A new badge has to be added here too, or
  // it stays hidden when it is the only one.
  const labels = [damaged, fulfilledByTarvel, freeDelivery, bestOffer, selfPickup, tarvelChoice];
  // Without this, an empty row would remain and could still take up a gap in the parent's layout.
  // It comes after the hooks, which must run in every render.
  if (!labels.includes(true)) return null;
  return (
    <View style={styles.row}>
      {damaged && (
        <Label
          text="Damaged"
          color={colors.DAMAGED_LABEL_BACKGROUND}
          onPress={openInfo('Minor defects, major discounts. Hassle-free returns guaranteed!')}
        />
      )}
      {fulfilledByTarvel && (
        <Pressable
          role="button"
          aria-label="Fulfilled by tarvel"
          onPress={openInfo(FULFILLEDBYTARVEL_LABEL)}
        >
          <Icons name="fulfilled-tarvel" width={width} height={height} />
        </Pressable>
      )}
      {freeDelivery && (
        <Label
          text="Free Delivery"
          icon="delivery"
          color={colors.FREE_DELIVERY_LABEL_BACKGROUND}
          onPress={openInfo(DELIVERY_LABEL)}
        />
      )}
      {bestOffer && (
        <Label
          text="Best Offer"
          color={colors.BEST_OFFER_LABEL_BACKGROUND}
          onPress={openInfo(
            `Unmatched price in ${familyName ? escapeHtml(familyName) : 'this'} category`,
          )}
        />
      )}
      {selfPickup && (
        <Label
          text="Self Pickup"
          icon="package-check"
          color={colors.CART_SAVINGS}
          onPress={() => {
            // With null, missing or empty ids the badge is still visible, but a press does
            // nothing, so the sheet never opens without a pickup point to show.
            if (selfPickupIds?.length) pickupSheet.current?.openModal(selfPickupIds);
          }}
        />
      )}
      {tarvelChoice && (
        <Label
          text="tarvel's Choice"
          color={colors.TARVEL_CHOICE_LABEL_BACKGROUND}
          onPress={openInfo(
            'tarvel’s choice highlights quality products that are competitively priced',
          )}
        />
      )}
      {selfPickup && <SelfPickupDetailsModal ref={pickupSheet} />}
    </View>
  );
}

interface LabelProps {
  text: string;
  icon?: IconName;
  color: string;
  onPress: PressableProps['onPress'];
}

/**
 * The shape shared by the badges, except the fulfilled-by one, which is a single picture and needs
 * an `aria-label` in place of text. The colour is the only part of the style that varies.
 */
const Label = ({ text, icon, color, onPress }: LabelProps) => (
  <Pressable role="button" onPress={onPress} style={[styles.label, { backgroundColor: color }]}>
    {icon && <Icons name={icon} width={16} height={16} fill="#fff" />}
    <Text style={styles.text}>{text}</Text>
  </Pressable>
);

/**
 * Badges that don't fit wrap onto another line with the same gap of 5. Their fixed height keeps
 * those with and without an icon equally tall.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: 5 },
  label: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: PRODUCT_LABEL_HEIGHT,
    paddingHorizontal: 8,
    borderRadius: 4,
  },
  text: { fontSize: 12, color: '#fff' },
});
