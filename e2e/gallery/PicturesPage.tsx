/*
 * Lays out image components with wide, upright, missing and broken pictures. The pictures are
 * drawn as SVG data addresses, so the page needs no network or image files.
 */
import { View } from 'react-native';
import { CustomImage } from '@/ui/CustomImage';
import { ImageView } from '@/ui/ImageView';
import { Example } from './Example';

/**
 * Encoding is required because the # of a colour would otherwise begin the fragment of the address
 * and cut the picture short. The radius is a third of the shorter side, about 133 for 800 by 400,
 * so the circle stays whole in both orientations.
 */
const picture = (width: number, height: number) =>
  'data:image/svg+xml,' +
  encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}">` +
      `<rect width="100%" height="100%" fill="#59D8FD"/>` +
      `<circle cx="50%" cy="50%" r="${Math.min(width, height) / 3}" fill="#12477A"/></svg>`,
  );
const BOX = { width: 200, height: 150 };

export function PicturesPage() {
  return (
    <>
      <Example title="ImageView: wide, upright, fitted to its ratio">
        <ImageView image={picture(800, 400)} style={BOX} />
        <ImageView image={picture(400, 800)} style={BOX} />
        <ImageView image={picture(800, 400)} style={BOX} ratio={1.33} />
      </Example>
      <Example title="ImageView without a picture, and with a broken one">
        <ImageView />
        <ImageView style={BOX} />
        <ImageView image="data:image/png,broken" style={BOX} />
      </Example>
      <Example title="CustomImage: wide, upright, none">
        <View style={{ flexDirection: 'row', gap: 12 }}>
          <CustomImage source={{ uri: picture(320, 240) }} width={100} />
          <CustomImage source={{ uri: picture(100, 200) }} width={100} />
          <CustomImage image="" width={100} />
        </View>
      </Example>
    </>
  );
}
