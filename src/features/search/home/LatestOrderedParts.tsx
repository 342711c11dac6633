/*
 * Loads the first page of the customer's active order items when the section mounts, and shows one
 * of four things. A placeholder stands while the request runs, the items go to a carousel of order
 * cards, an empty reply gives a note, and an error removes the whole section. The note has a link
 * to the cart only when the cart total in the store is above zero.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { navigate } from '@/api/navigationService';
import { useGetActiveOrderItemsMutation } from '@/features/orders/ordersApi';
import { ORDERS_TABS } from '@/features/orders/ordersConstants';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { useAppSelector } from '@/store/hooks';
import { selectCartTotal } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { PageTitle } from '@/ui/PageTitle';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { ORDERED_PART_HEIGHT, OrderedPart } from './OrderedPart';
import { sectionStyles } from './sectionStyles';
import { Slides } from './Slides';

const NEWEST = { limit: 10, page: 1 };

/** What a business customer has ordered and is waiting for. */
export function LatestOrderedParts() {
  // The endpoint is a mutation, so the hook sends nothing by itself; the effect below has to call
  // load.
  const [load, { data, isSuccess, isError }] = useGetActiveOrderItemsMutation();
  // load keeps its identity between renders, so this runs once per mount. The void matters: React
  // would take a returned promise for a cleanup function.
  useEffect(() => void load(NEWEST), [load]);
  const cartTotal = useAppSelector(selectCartTotal);
  // Hide the section after an error: an empty one would say that there are no active orders.
  if (isError) return null;

  // Empty while loading as well as for an empty reply, so the note below also asks for isSuccess.
  const items = data?.result ?? [];
  return (
    <View style={sectionStyles.section}>
      <PageTitle
        startText="Latest"
        endText="Ordered Parts"
        rightText="VIEW ALL"
        onPressRightText={() => navigate('Orders', { tab: ORDERS_TABS[0].key })}
        style={sectionStyles.title}
      />
      {!isSuccess && <LoadingPlaceholder height={110} style={styles.loading} />}
      {items.length > 0 && (
        <Slides
          items={items}
          height={ORDERED_PART_HEIGHT}
          renderItem={(item) => <OrderedPart item={item} />}
        />
      )}
      {isSuccess && items.length === 0 && (
        <ShadowContainer style={styles.card} contentContainerStyle={styles.empty}>
          <Text style={styles.text}>
            You have no active orders at the moment. Create new orders and they will be shown here
          </Text>
          {cartTotal > 0 && (
            <TextLink
              title="CREATE NEW ORDER NOW"
              onPress={() => navigate('Checkout', { step: CHECKOUT_STEPS.CART })}
            />
          )}
        </ShadowContainer>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  loading: { width: 'auto', marginHorizontal: 15 },
  card: { marginHorizontal: 15 },
  empty: { gap: 12, padding: 15 },
  text: { lineHeight: 22, color: colors.PRIMARY, textAlign: 'center' },
});
