/*
 * Maps a part's record to a narrow product card, with the marks worked out from its brand and the
 * price fields taken from its offer.
 */
import type { PartListItem } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { getBrandMarks } from '@/features/product/getBrandMarks';
import { PartCard } from '@/features/product/PartCard';

interface Props {
  /**
   * Its offer and brand may be absent; the fields read from them are then undefined.
   */
  part: PartListItem;
  onPress: () => void;
}

/** The card of a part that the customer has looked at. */
export const RecentlyViewedPart = ({ part, onPress }: Props) => (
  <PartCard
    width={170}
    image={part.image}
    prefix={MEDIA_URL.galleryPart}
    marks={getBrandMarks(part.brand)}
    name={part.name}
    nameLines={1}
    price={part.offer?.price}
    mrp={part.offer?.mrp}
    saving={part.offer?.safe_percent}
    brandName={part.brand?.name}
    number={part.number}
    onPress={onPress}
  />
);
