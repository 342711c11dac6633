/*
 * Renders the order's lines and keeps one sheet of alternative part numbers for them all. A
 * pressed line hands over its own numbers, and the sheet opens with those.
 */
import { useRef } from 'react';
import type { CartOffer } from '@/api/records/cart';
import {
  AlternativePartNumberModal,
  type AlternativePartNumberModalHandle,
} from '../AlternativePartNumberModal';
import { CheckoutProductsListItem } from './CheckoutProductsListItem';

interface Props {
  items: CartOffer[];
  /** The order is placed: the parts can be looked at, and nothing can be changed. */
  isSuccessOrder?: boolean;
}

export function CheckoutProductsList({ items, isSuccessOrder }: Props) {
  // Lives here rather than in the line, so a long list doesn't mount a sheet per line.
  const numbersSheet = useRef<AlternativePartNumberModalHandle>(null);
  return (
    <>
      {items.map((item) => (
        <CheckoutProductsListItem
          key={item.id}
          item={item}
          isSuccessOrder={isSuccessOrder}
          onPressNumber={(numbers) => numbersSheet.current?.openModal(numbers)}
        />
      ))}
      <AlternativePartNumberModal ref={numbersSheet} />
    </>
  );
}
