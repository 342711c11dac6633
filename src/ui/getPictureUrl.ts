import { MEDIA_URL } from '@/config/constants';
import { settings } from '@/config/settings';

/**
 * The address of a picture: its path after `prefix`, or `image` as it is when there is no prefix.
 * Pictures of categories ("/family/") have bases of their own.
 */
export function getPictureUrl(image?: string | null, prefix?: string): string | undefined {
  if (!image) return undefined;
  if (prefix === undefined) return image;
  if (image.includes('/family/')) {
    return (settings.ENV === 'production' ? MEDIA_URL.catalogPart : MEDIA_URL.base) + image;
  }
  return (prefix || MEDIA_URL.catalogList) + image;
}
