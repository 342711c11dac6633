/*
 * Maps a linked part to the props of `PartCard` and puts its labels inside as children. It keeps
 * no state and leaves it to the caller what a press does.
 */
import { useWindowDimensions } from 'react-native';
import type { CrossLinkPart } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { PartCard } from '../PartCard';
import { ProductLabels } from '../ProductLabels';

interface Props {
  item: CrossLinkPart;
  onPress: (partId: number) => void;
}

/** One of two cards beside each other: a part that is linked to the one on the page. */
export function ProductCarouselItem({ item, onPress }: Props) {
  // Two cards, the gap of 20 between them and the grid's padding of 20 on either side fill the
  // window: at a width of 360 each card gets 150, and 150 + 20 + 150 + 40 is 360.
  const width = useWindowDimensions().width / 2 - 30;
  // Free delivery is claimed only along with an offer price; otherwise a part without any offer
  // would get the label for lacking a delivery price.
  const { brandName, offerPrice } = item;
  return (
    <PartCard
      width={width}
      image={item.image}
      prefix={MEDIA_URL.galleryPart}
      marks={{
        oem: Boolean(brandName && item.brandIsOem && item.brandShowGenuine),
        brandLabel: item.brandCustomLabel,
      }}
      name={item.name}
      price={offerPrice}
      mrp={item.offerMrp}
      saving={item.offerSafePercent}
      brandName={brandName}
      number={item.number}
      onPress={() => onPress(item.id)}
    >
      <ProductLabels
        fulfilledByTarvel={item.isFbb}
        freeDelivery={Boolean(offerPrice && !item.offerDeliveryPrice)}
        bestOffer={item.isBestOffer}
        tarvelChoice={item.isTarvelChoice}
        damaged={item.isDamaged}
      />
    </PartCard>
  );
}
