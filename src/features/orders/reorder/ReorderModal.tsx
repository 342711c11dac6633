/*
 * Looks up the current offers for the parts of an order and lets the customer add them one by one
 * or all together. The ordered ids drive the query, and `composeReorder` joins its answer with the
 * order into the entries behind the cards and the footer button. Adding goes through
 * `addAndReportOffers`, while steps to the cart or a product go through `onLeave`, which closes
 * the sheet first.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { metricsCartIconClick } from '@/analytics/dataLayer';
import { catalogApi } from '@/api/catalogApi';
import { navigate, push } from '@/api/navigationService';
import type { OrderItem } from '@/api/records/orders';
import type { PartSummary } from '@/api/records/parts';
import { addAndReportOffers } from '@/features/checkout/addAndReportOffers';
import { CHECKOUT_STEPS } from '@/store/checkoutSteps';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectUserProfile } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FlatList } from '@/ui/FlatList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { TextLink } from '@/ui/TextLink';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { composeReorder, getOrderedPartIds } from './composeReorder';
import { ReorderItem } from './ReorderItem';

/** Leaves time to read the toast about the added parts before the cart opens. */
const CART_DELAY_MS = 1500;

interface Props {
  orderItems: OrderItem[];
  partsSimpleList: PartSummary[];
  /** Closes the sheet, then calls `next` as `afterSheet` does. */
  onLeave: (next: () => void, isWanted?: () => boolean) => void;
}

const openCart = () => navigate('Checkout', { step: CHECKOUT_STEPS.CART });

/** The parts of an order as they are offered today. */
export function ReorderModal({ orderItems, partsSimpleList, onLeave }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  // Undefined if the profile, its addresses or the shipping address is missing. It goes along with
  // the offers whenever some are added.
  const pin = useAppSelector(selectUserProfile)?.addresses?.shipping?.pin;
  const ids = getOrderedPartIds(orderItems);
  // The limit equals the number of distinct ids, so one page has room for all of them: items with
  // the part ids 5, 5 and 9 give the ids 5 and 9 and a limit of 2.
  const args = { 'page[limit]': ids.length, 'filter[id]': ids };
  const { data, isFetching, isError, refetch } = catalogApi.useGetPartListBasedIdsQuery(args);
  // Holds only the parts added singly in this sheet. It starts empty on each mount and isn't read
  // from the cart.
  const [addedIds, setAddedIds] = useState<number[]>([]);
  const [isAddingAll, setIsAddingAll] = useState(false);

  // The early returns must stay below the hooks, since React needs the same hooks in the same
  // order on each render.
  if (isFetching) return <LoadingSpinner style={styles.filling} />;
  if (isError || !data) {
    return (
      <View style={[styles.filling, styles.failure]}>
        <UnavailableNotice onRetry={refetch} />
      </View>
    );
  }
  const entries = composeReorder(orderItems, partsSimpleList, data.items);
  // `?? []` drops the entries without an offer. An empty result disables the footer button.
  const offers = entries.flatMap(({ offer }) => offer ?? []);

  const addAllOffersToCart = () => {
    // Parts already added singly are skipped, so they don't go in twice. Of the parts 5, 9 and 12,
    // with 5 added and 12 out of stock, only the offer for 9 is left.
    const missing = entries
      .filter(({ partId }) => !addedIds.includes(partId))
      .flatMap(({ offer }) => offer ?? []);
    // If nothing is left to add, nothing is dispatched, but the cart still opens after the delay.
    if (missing.length > 0) dispatch(addAndReportOffers(missing, pin));
    // Nothing here sets this back, so the button shows its loading state until the component
    // unmounts.
    setIsAddingAll(true);
    // Open the cart even if the sheet is closed or another screen opens meanwhile.
    setTimeout(() => onLeave(openCart, () => true), CART_DELAY_MS);
  };
  return (
    <>
      <FlatList
        data={entries}
        numColumns={2}
        keyExtractor={({ partId }) => String(partId)}
        renderItem={({ item: entry }) => (
          <ReorderItem
            entry={entry}
            addedToCart={addedIds.includes(entry.partId)}
            onAdd={(offer) => {
              // A new array is needed: React compares state by reference, so changing the old one
              // in place wouldn't redraw the card as added.
              setAddedIds([...addedIds, entry.partId]);
              dispatch(addAndReportOffers([offer], pin));
            }}
            onOpen={() => onLeave(() => push('Product', { partId: entry.partId }))}
            onOpenReplacements={() =>
              onLeave(() =>
                push('Product', { partId: entry.partId, replacement: 'aftermarketOem' }),
              )
            }
          />
        )}
        columnWrapperStyle={styles.row}
        contentContainerStyle={styles.content}
        ListFooterComponent={
          <TextLink
            title="Open Cart"
            onPress={() => {
              CrashlyticsService.log('ReorderModal: press Cart');
              void metricsCartIconClick();
              // No `isWanted` is passed, unlike after adding everything, so this step follows the
              // default of `afterSheet`.
              onLeave(openCart);
            }}
          />
        }
      />
      <View style={[styles.footer, { paddingBottom: bottom + 10 }]}>
        <ButtonSolid
          fullWidth
          title="ADD ALL ITEMS TO CART"
          disabled={offers.length === 0}
          loading={isAddingAll}
          onPress={addAllOffersToCart}
        />
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  filling: { flex: 1 },
  failure: { paddingHorizontal: 20 },
  content: { gap: 14, padding: 12, paddingTop: 0 },
  row: { justifyContent: 'space-between' },
  footer: {
    padding: 12,
    borderTopWidth: 1,
    borderColor: colors.SEPARATOR,
    backgroundColor: '#fff',
  },
});
