import type { FlashListRef } from '@shopify/flash-list';
import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { FadeIn, FadeOut } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { cartApi } from '@/api/cartApi';
import type { CartOffer } from '@/api/records/cart';
import type { DeliveryInfo } from '@/api/records/checkout';
import { refetchQuery } from '@/api/refetchQuery';
import { CarWishlist } from '@/features/wishlists/CarWishlist';
import { useHasTransitionEnded } from '@/platform/useHasTransitionEnded';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectCartState, selectHasAccessToken, selectUserProfile } from '@/store/selectors';
import { selectWishlistState } from '@/store/wishlistSlice';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { FlashList } from '@/ui/FlashList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { renderKeyboardAwareScroll } from '@/ui/renderKeyboardAwareScroll';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useHasJustChanged } from '@/ui/useHasJustChanged';
import {
  AlternativePartNumberModal,
  type AlternativePartNumberModalHandle,
} from '../AlternativePartNumberModal';
import { CartHeader } from './CartHeader';
import { CartSummary } from './CartSummary';
import { removeLine } from './changeLine';
import { ContinueShoppingButton } from './ContinueShoppingButton';
import { FreeDeliveryPromoView } from './FreeDeliveryPromoView';
import { OffersListItem } from './OffersListItem';
import { useCartScroll } from './useCartScroll';
import { selectHomePin, usePricedCart } from './usePricedCart';
import { useSellerSplit } from './useSellerSplit';

interface Props {
  /** The cart has changed, and the customer hasn't proceeded since. */
  isRedirectToCart: boolean;
  /** The addresses chosen before the checkout returned to the cart: the cart is priced for them. */
  deliveryInfo: DeliveryInfo;
  /** Opens the next step if the cart can be ordered. */
  onProceed: () => void;
}

/** The cart step. It has a virtualised list of its own, as a cart may have very many lines. */
export function CartPage({ isRedirectToCart, deliveryInfo, onProceed }: Props) {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { cart, offers, total, subTotal, isFetching, hasFailed } = useAppSelector(selectCartState);
  const lines = total > 0 ? offers : [];
  const hasPin = Boolean(useAppSelector(selectHomePin));
  const hasProfile = useAppSelector(selectUserProfile) !== null;
  const hasWishlists = useAppSelector(selectWishlistState).wishlist.length > 0;
  // Only a signed-in customer's cart can fail to load: a guest's lines are on the device.
  const isSignedIn = useAppSelector(selectHasAccessToken);
  const hasArrived = useHasTransitionEnded();
  usePricedCart(deliveryInfo);
  const isSplitting = useSellerSplit();
  const isMoving = useHasJustChanged(lines.length);
  const list = useRef<FlashListRef<CartOffer>>(null);
  const numbersSheet = useRef<AlternativePartNumberModalHandle>(null);
  const { isSummaryInView, listProps, onFooterLayout, onSummaryLayout } = useCartScroll();

  /** The line whose new quantity isn't submitted yet. */
  const [waitingId, setWaitingId] = useState<number>();
  const [hasReacted, setHasReacted] = useState(false);
  const isBusy = isFetching || waitingId !== undefined || lines.some(isSplitting);

  const load = () => void dispatch(refetchQuery(cartApi.endpoints.getCart, undefined));
  const remove = (line: CartOffer) => {
    if (lines.length === 1) setHasReacted(true);
    dispatch(removeLine(line));
  };
  const openNumbers = (altNumbers: string[]) => numbersSheet.current?.openModal(altNumbers);
  const proceedButton = (
    <ButtonSolid
      fullWidth
      title="PROCEED TO CHECKOUT"
      loading={isBusy}
      onPress={onProceed}
      style={styles.button}
    />
  );

  /** Hide the footer during the first load: lines from the account would push it down. */
  const isArriving = isFetching && !cart && offers.length === 0;
  const isButtonLast = hasWishlists && lines.length > 0;
  if (!hasArrived) return <LoadingSpinner style={styles.loading} />;
  return (
    <>
      <FlashList
        {...listProps}
        ref={list}
        data={lines}
        keyExtractor={({ id }) => String(id)}
        renderItem={({ item }) => (
          // Never flatten the view: a change of `pointerEvents` would move the line into another native view.
          <View collapsable={false} style={isMoving && styles.moving}>
            <OffersListItem
              offer={item}
              isBusy={isBusy || isMoving}
              isWaiting={item.id === waitingId}
              isSplitting={isSplitting(item)}
              hasPin={hasPin}
              updateProductLoading={(isWaiting) => {
                setWaitingId(isWaiting ? item.id : undefined);
                setHasReacted(true);
              }}
              onRemove={() => remove(item)}
              onPressNumber={openNumbers}
            />
          </View>
        )}
        renderScrollComponent={renderKeyboardAwareScroll}
        scrollEventThrottle={16}
        ListHeaderComponent={<CartHeader hasChanged={isRedirectToCart && !hasReacted} />}
        ListEmptyComponent={
          isFetching ? (
            <LoadingSpinner style={styles.loading} />
          ) : isSignedIn && hasFailed && !cart ? (
            <UnavailableNotice onRetry={load} />
          ) : (
            <Text style={styles.empty}>Shopping cart is empty</Text>
          )
        }
        ListFooterComponent={
          isArriving ? null : (
            <View onLayout={onFooterLayout} style={[styles.footer, { paddingBottom: bottom + 15 }]}>
              {lines.length > 0 && (
                <View onLayout={onSummaryLayout}>
                  <CartSummary>{proceedButton}</CartSummary>
                </View>
              )}
              {!isButtonLast && <ContinueShoppingButton />}
              {hasProfile && <CarWishlist scrollViewRef={list} offersCount={lines.length} />}
              {isButtonLast && <ContinueShoppingButton />}
            </View>
          )
        }
        contentContainerStyle={styles.content}
      />
      {!isSummaryInView && lines.length > 1 && (
        <Animated.View
          entering={FadeIn.duration(150)}
          exiting={FadeOut.duration(150)}
          style={[styles.floating, { paddingBottom: bottom + 10 }]}
        >
          <FreeDeliveryPromoView subtotal={subTotal} />
          {proceedButton}
        </Animated.View>
      )}
      <AlternativePartNumberModal ref={numbersSheet} />
    </>
  );
}

const styles = StyleSheet.create({
  content: { padding: 15, paddingBottom: 0 },
  loading: { flex: 1, paddingVertical: 60 },
  empty: { paddingVertical: 60, fontSize: 16, color: colors.PRIMARY, textAlign: 'center' },
  moving: { pointerEvents: 'none' },
  footer: { gap: 15 },
  button: { height: 50 },
  floating: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    gap: 8,
    padding: 10,
    backgroundColor: '#fff',
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
  },
});
