import type { PartInfo } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { getPictureUrl } from '@/ui/getPictureUrl';

type Pictured = Pick<PartInfo, 'image' | 'image_gallery' | 'labels'>;

/** The URLs of a part's pictures: `thumbnails` for its page, `images` for the gallery. */
export function getPictures({ image, image_gallery, labels }: Pictured) {
  const paths = image ? [image, ...(image_gallery ?? [])] : [];
  const zoomed = labels?.tarvel_photo ? MEDIA_URL.partZoom : MEDIA_URL.galleryPart;
  return {
    thumbnails: paths.map((path) => getPictureUrl(path, MEDIA_URL.galleryPart) ?? ''),
    images: paths.map((path) => zoomed + path),
  };
}
