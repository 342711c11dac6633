/*
 * Shows a part's catalog picture at one of two sizes, chosen by the window width.
 */
import { useWindowDimensions } from 'react-native';
import { MEDIA_URL } from '@/config/constants';
import { ImageView } from '@/ui/ImageView';

const LIST_ITEM_IMAGE_SCALE = 0.77;

/** A returned part's picture, smaller on a narrow phone. */
export function PartPicture({ image }: { image?: string }) {
  // At exactly 340 the small size applies: 110 by 84.7, otherwise 145 by 111.65.
  const width = useWindowDimensions().width > 340 ? 145 : 110;
  return (
    <ImageView
      image={image}
      prefix={MEDIA_URL.catalogList}
      style={{ width, height: width * LIST_ITEM_IMAGE_SCALE }}
    />
  );
}
