import { SvgXml } from 'react-native-svg';
import type { FacetCategory } from '@/api/records/catalogue';
import { MEDIA_URL } from '@/config/constants';
import { ImageView } from '@/ui/ImageView';

interface Size {
  width: number;
  height: number;
}

interface Props {
  category: Pick<FacetCategory, 'image' | 'image_svg'>;
  size: Size;
  /** The size of the picture that replaces a missing drawing. */
  pictureSize: Size;
  picturePrefix: string;
}

/** A category's SVG drawing, given as a path or as source code. Without one, the category's picture. */
export function CategoryIcon({ category, size, pictureSize, picturePrefix }: Props) {
  const { image, image_svg } = category;
  if (!image_svg) return <ImageView image={image} prefix={picturePrefix} style={pictureSize} />;
  if (!image_svg.startsWith('/')) {
    // Invalid source code renders nothing. Without `onError`, `SvgXml` would also log an error.
    return <SvgXml {...size} xml={image_svg} viewBox="0 0 88 88" onError={() => undefined} />;
  }
  if (!image_svg.endsWith('svg')) return null;
  return <ImageView image={image_svg} prefix={MEDIA_URL.base} style={size} />;
}
