import { useWindowDimensions } from 'react-native';
import { push } from '@/api/navigationService';
import type { ServiceKitOffer } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { AddToCart } from '@/features/product/AddToCart';
import { PartCard } from '@/features/product/PartCard';

interface Props {
  offer: ServiceKitOffer;
  addedToCart: boolean;
  addToCart: () => void;
}

/** How much narrower a card is than half the window. */
const MARGIN = 20;

/** A part of a service kit with its offer. Without a price it can't be bought at the moment. */
export function ServiceKitItem({ offer, addedToCart, addToCart }: Props) {
  const width = useWindowDimensions().width / 2 - MARGIN;
  const { part, brand, price, mrpPrice, safePercent } = offer;
  return (
    <PartCard
      width={width}
      image={part.image}
      prefix={MEDIA_URL.catalogList}
      name={part.name}
      price={price}
      mrp={mrpPrice}
      saving={safePercent}
      absence={price ? undefined : 'Out of stock'}
      brandName={brand?.name}
      number={part.number}
      onPress={() => push('Product', { partId: part.id })}
    >
      {Boolean(price) && (
        <AddToCart
          partName={part.name}
          packQty={part.packQty}
          addedToCart={addedToCart}
          addToCart={addToCart}
        />
      )}
    </PartCard>
  );
}
