import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { isAborted } from '@/api/BaseQueryError';
import { cartApi } from '@/api/cartApi';
import type { CartOffer } from '@/api/records/cart';
import type { CheckoutOrder, ReviewPackage } from '@/api/records/checkout';
import { refetchQuery } from '@/api/refetchQuery';
import { Messages } from '@/config/Messages';
import { showErrorText } from '@/store/alertSlice';
import { clearLocation } from '@/store/clearLocation';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectNetworkState } from '@/store/networkReducer';
import { selectCartState } from '@/store/selectors';
import { useGetCheckoutReviewMutation } from '../checkoutApi';
import { costsTheSame } from '../steps/costsTheSame';
import {
  composeCheckoutOrder,
  getUndeliverable,
  keepChoices,
  type ReviewedOrder,
} from './composeCheckoutOrder';
import { reportOrderPreview } from './reportOrderPreview';

interface Options {
  address: CheckoutOrder['address'];
  onComplete: (order: ReviewedOrder) => void;
}

/** Whether a cart is as it was, at the same prices and with the same references. */
const isSameCart = (lines: CartOffer[], before: CartOffer[]) =>
  lines.length === before.length &&
  lines.every((line) => {
    const former = before.find(({ id }) => id === line.id);
    return costsTheSame(line, former) && (line.reference ?? '') === (former?.reference ?? '');
  });

/**
 * The order as the shop proposes it, at current prices. A changed cart gets a new proposal with the
 * default delivery options. A refetch on focus or reconnect keeps the customer's choices.
 */
export function useCheckoutReview({ address, onComplete }: Options) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isOffline =
    useAppSelector(selectNetworkState).connectionInfo?.isInternetReachable === false;
  const { offers, isFetching } = useAppSelector(selectCartState);
  const [getCheckoutReview] = useGetCheckoutReviewMutation();

  const [order, setOrder] = useState<ReviewedOrder>();
  /** The cart that the order was proposed for. */
  const [reviewed, setReviewed] = useState<CartOffer[]>([]);
  /** The lines that can't be delivered to the address. No order is proposed until they are removed. */
  const [undeliverable, setUndeliverable] = useState<CartOffer[]>([]);
  const [isPriced, setIsPriced] = useState(false);
  /** Whether there is a proposal for the current cart; undefined until the shop has responded. */
  const [isProposed, setIsProposed] = useState<boolean>();
  const [attempts, setAttempts] = useState(0);

  const price = useEffectEvent(() => {
    dispatch(clearLocation());
    return dispatch(refetchQuery(cartApi.endpoints.getCart, { deliveryInfo: address }));
  });
  useEffect(() => {
    if (!isFocused || isOffline) return;
    let isWanted = true;
    void price().then(() => isWanted && setIsPriced(true));
    return () => {
      isWanted = false;
      setIsPriced(false);
    };
  }, [isFocused, isOffline, attempts]);

  const review = useEffectEvent((lines: CartOffer[]) => {
    dispatch(reportOrderPreview(lines));
    const quantities = Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity]));
    return getCheckoutReview({ offers: quantities, shipping: address.shipping.id });
  });
  const receive = useEffectEvent((lines: CartOffer[], packages: ReviewPackage[] = []) => {
    const composed = composeCheckoutOrder(packages, lines, address);
    // Don't propose an order that silently leaves out some lines of the cart.
    const undeliverableLines = getUndeliverable(packages, lines);
    const isPossible = composed.packages.length > 0 && undeliverableLines.length === 0;
    setUndeliverable(undeliverableLines);
    setIsProposed(isPossible);
    if (isPossible) {
      setOrder(order && isSameCart(lines, reviewed) ? keepChoices(composed, order) : composed);
      setReviewed(lines);
    } else if (undeliverableLines.length === 0) {
      dispatch(showErrorText(Messages.requestError));
    }
  });
  useEffect(() => {
    // Removed lines stay with a quantity of 0 until the account's cart is synced.
    const lines = offers.filter(({ quantity }) => quantity > 0);
    if (!isPriced || isFetching || lines.length === 0) return;
    const request = review(lines);
    void request.then(({ data, error }) => {
      if (!isAborted(error)) receive(lines, data?.packages);
    });
    return () => {
      request.abort();
      setIsProposed(undefined);
    };
  }, [isPriced, isFetching, offers]);

  const hasFailed = isProposed === false;
  const retry = () => setAttempts(attempts + 1);
  return {
    order,
    setOrder,
    undeliverable,
    isLoading: !isOffline && (isFetching || isProposed === undefined),
    hasFailed: hasFailed || isOffline,
    retry,
    proceed: () => (order && !hasFailed ? onComplete(order) : retry()),
  };
}
