/*
 * Draws the card of a single offer and hands the customer's choice to the parent through
 * `addOfferToCart`. The card keeps no state: what it shows follows from the offer and from
 * `hasPin`, which turns the dispatch time into a delivery time and makes self pickup available.
 * The only things it does itself are to open the pickup sheet and to show an alert that explains
 * the fulfilment badge.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { SellerOffer } from '@/api/records/parts';
import { showAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { formatMoney } from '@/ui/formatMoney';
import { Icons } from '@/ui/Icons';
import { ParameterValueView } from '@/ui/ParameterValueView';
import { Pressable } from '@/ui/Pressable';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { FULFILLEDBYTARVEL_LABEL } from '../productConstants';
import {
  SelfPickupDetailsModal,
  type SelfPickupDetailsModalHandle,
} from '../SelfPickupDetailsModal';
import { WarehouseRating } from '../WarehouseRating';

interface Props {
  item: SellerOffer;
  width: number;
  hasPin: boolean;
  /**
   * `buyNow` is the only difference between the two buttons: false for ADD TO CART, true for BUY
   * NOW. Both pass the whole offer.
   */
  addOfferToCart: (offer: SellerOffer, buyNow: boolean) => void;
}

/** What one seller offers. */
export function ProductSuppliersItem({ item, width, hasPin, addOfferToCart }: Props) {
  const dispatch = useAppDispatch();
  // The sheet is mounted under the same condition as the button that opens it, `canCollect`, so
  // the ref is filled whenever the button can be pressed. Change both conditions together, or the
  // press does nothing.
  const pickupSheet = useRef<SelfPickupDetailsModalHandle>(null);
  const { seller, price, stockQuantity, fulfilledByTarvel } = item;
  const selfPickup = item.selfPickup ?? [];
  const canCollect = hasPin && selfPickup.length > 0;
  // Without a PIN the transport time is left out, and the label says Dispatch instead of Delivery.
  // With 2 days to dispatch and 3 for logistics, the card reads "Delivery within 5 days" with a
  // PIN and "Dispatch within 2 days" without one.
  const days = item.deliveryDispatchDays + (hasPin ? item.deliveryLogisticDays : 0);
  return (
    <ShadowContainer style={[styles.card, { width }]} contentContainerStyle={styles.content}>
      <View style={styles.badges}>
        {canCollect && (
          <Pressable
            role="button"
            style={styles.pickup}
            onPress={() => pickupSheet.current?.openModal(selfPickup)}
          >
            <Text style={styles.pickupText}>Self Pickup</Text>
            <Icons name="package-check" width={10} height={10} fill="#fff" />
          </Pressable>
        )}
        {fulfilledByTarvel && (
          <Pressable
            role="button"
            aria-label="Fulfilled by tarvel"
            onPress={() =>
              dispatch(showAlert({ alertHeader: '', alertMessage: FULFILLEDBYTARVEL_LABEL }))
            }
          >
            <Icons name="fulfilled-tarvel" width={91} height={20} />
          </Pressable>
        )}
      </View>
      <View style={styles.facts}>
        {seller && (
          <>
            <ParameterValueView label="Sold by" value={seller.name} />
            <WarehouseRating showLabel rating={item.warehouseRating} sellerName={seller.name} />
          </>
        )}
        <ParameterValueView label="Price" value={formatMoney(price, { paise: true })} />
        <ParameterValueView
          label={`${hasPin ? 'Delivery' : 'Dispatch'} within`}
          value={`${days} ${days > 1 ? 'days' : 'day'}`}
        />
        {stockQuantity > 0 && (
          <ParameterValueView
            label={`Item${stockQuantity > 1 ? 's' : ''} in stock`}
            value={stockQuantity}
          />
        )}
      </View>
      <View style={styles.buttons}>
        <View style={styles.button}>
          <ButtonSolid
            title="ADD TO CART"
            textStyle={styles.buttonText}
            onPress={() => addOfferToCart(item, false)}
          />
        </View>
        <View style={styles.button}>
          <ButtonOutlined
            title="BUY NOW"
            textStyle={styles.buttonText}
            onPress={() => addOfferToCart(item, true)}
          />
        </View>
      </View>
      {canCollect && <SelfPickupDetailsModal ref={pickupSheet} />}
    </ShadowContainer>
  );
}

/**
 * `minHeight` keeps the badge row's room when an offer has no badge, so the facts start at the
 * same height on neighbouring cards. `marginTop: 'auto'` pushes the buttons to the bottom of the
 * content, which `flexGrow` lets fill a card taller than its facts need.
 */
const styles = StyleSheet.create({
  card: { margin: 10 },
  content: { flexGrow: 1, padding: 12 },
  badges: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 6,
    minHeight: 20,
    marginBottom: 8,
  },
  pickup: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 20,
    paddingHorizontal: 8,
    borderRadius: 10,
    backgroundColor: colors.CART_SAVINGS,
  },
  pickupText: { fontSize: 11, color: '#fff' },
  facts: { flexDirection: 'row', flexWrap: 'wrap' },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 'auto' },
  button: { flex: 1 },
  buttonText: { fontSize: 12 },
});
