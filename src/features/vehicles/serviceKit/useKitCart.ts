import { useState } from 'react';
import type { ServiceKitOffer } from '@/api/records/parts';
import { addAndReportOffers } from '@/features/checkout/addAndReportOffers';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { serviceKitOfferToCartOffer } from '@/store/serviceKitOfferToCartOffer';

/** How long the button shows a spinner, although the offers are in the cart at once. */
const ADDING_MS = 1000;

/** Adds offers of a kit to the cart, and remembers which were added from here. */
export function useKitCart(offers: ServiceKitOffer[], pin: number | string | undefined) {
  const dispatch = useAppDispatch();
  const [addedIds, setAddedIds] = useState<number[]>([]);
  const [isAddingAll, setIsAddingAll] = useState(false);

  // Nobody sells an offer without a price at the moment.
  const buyable = offers.filter(({ price }) => price);
  const missing = buyable.filter(({ id }) => !addedIds.includes(id));

  const add = (added: ServiceKitOffer[]) => {
    dispatch(addAndReportOffers(added.map(serviceKitOfferToCartOffer), pin));
    setAddedIds((before) => [...before, ...added.map(({ id }) => id)]);
  };
  const addAllOffersToCart = () => {
    if (missing.length === 0) {
      const message = 'All items were already added to cart';
      dispatch(showTimeoutAlert({ type: 'warning', message }));
      return;
    }
    add(missing);
    setIsAddingAll(true);
    setTimeout(() => setIsAddingAll(false), ADDING_MS);
  };

  return {
    addedIds,
    canBuy: buyable.length > 0,
    hasAll: missing.length === 0,
    isAddingAll,
    addOfferToCart: (offer: ServiceKitOffer) => add([offer]),
    addAllOffersToCart,
  };
}
