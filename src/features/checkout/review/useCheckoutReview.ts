import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { cartApi } from '@/api/cartApi';
import { loadAnew } from '@/api/loadAnew';
import type { CheckoutOrder, ReviewPackage } from '@/api/records/checkout';
import { isGivenUp } from '@/api/RequestFailure';
import { Messages } from '@/app/Messages';
import { clearLocation } from '@/features/addresses/clearLocation';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectNetworkState } from '@/store/networkReducer';
import { selectCartState } from '@/store/selectors';
import { useGetCheckoutReviewMutation } from '../checkoutApi';
import { composeCheckoutOrder } from './composeCheckoutOrder';
import { reportOrderPreview } from './reportOrderPreview';

interface Options {
  address: CheckoutOrder['address'];
  onComplete: (order: CheckoutOrder) => void;
}

/**
 * The order as the backend proposes it, at the prices of now. Whenever the cart changes there is a new
 * proposal, for which the customer hasn't chosen anything yet.
 */
export function useCheckoutReview({ address, onComplete }: Options) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const isOffline =
    useAppSelector(selectNetworkState).connectionInfo?.isInternetReachable === false;
  const { offers: lines, isFetching } = useAppSelector(selectCartState);
  const [getCheckoutReview, { isLoading: isReviewing }] = useGetCheckoutReviewMutation();

  const [order, setOrder] = useState<CheckoutOrder>();
  const [isPriced, setIsPriced] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  const [attempts, setAttempts] = useState(0);
  /** She has pressed CONTINUE before there was anything to continue with. */
  const [isContinuing, setIsContinuing] = useState(false);

  const price = useEffectEvent(() => {
    dispatch(clearLocation());
    return dispatch(loadAnew(cartApi.endpoints.getCart, { deliveryInfo: address }));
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

  const review = useEffectEvent(() => {
    dispatch(reportOrderPreview());
    const offers = Object.fromEntries(lines.map(({ id, quantity }) => [id, quantity]));
    return getCheckoutReview({ offers, shipping: address.shipping.id });
  });
  const receive = useEffectEvent((packages: ReviewPackage[] = []) => {
    // Without one of its packages the order would leave out what she has in her cart.
    const isWhole = packages.length > 0 && packages.every((entry) => entry.deliveryOptions.length);
    setHasFailed(!isWhole);
    setIsContinuing(false);
    if (isWhole) {
      const proposed = composeCheckoutOrder(packages, lines, address);
      setOrder(proposed);
      if (isContinuing) onComplete(proposed);
    } else {
      dispatch(showTimeoutAlert({ type: 'error', message: Messages.requestError, buttons: true }));
    }
  });
  useEffect(() => {
    if (!isPriced || isFetching || lines.length === 0) return;
    const request = review();
    void request.then(({ data, error }) => {
      if (!isGivenUp(error)) receive(data?.packages);
    });
    return () => request.abort();
  }, [isPriced, isFetching, lines]);

  const isPricing = !isOffline && (!isPriced || isFetching);
  const isLoading = isPricing || isReviewing;
  const retry = () => setAttempts(attempts + 1);
  return {
    order,
    setOrder,
    isLoading,
    /** Nothing leads on for the moment. */
    isBusy: isPricing || isContinuing,
    /** There is no proposal for the cart as it is now. */
    hasFailed: hasFailed || isOffline,
    retry,
    proceed() {
      if (order && !isLoading && !hasFailed) {
        onComplete(order);
      } else {
        setIsContinuing(true);
        if (!isLoading) retry();
      }
    },
  };
}
