/*
 * Lays a brand's logo, a brand ribbon and an "OEM" ribbon over a picture, stacked from the top
 * left corner. The component returns nothing when there is no mark to show; otherwise it works out
 * each mark's vertical offset from the marks above it. Both ribbons are drawn by one shared helper
 * component, which gets its offset, font size and colours from the overlay.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { Text } from '@/ui/Text';

type Size = 'small' | 'medium' | 'large';

interface Props {
  /** The part comes from the car's maker. */
  oem?: boolean;
  /** The path of the brand's logo. */
  brandImage?: string;
  /** The brand's own label. */
  brandLabel?: string;
  size?: Size;
  /** Moves the overlay to the right. */
  leftPosition?: number;
}

/** The overlay's minimum size, whatever the size of the picture. */
function getMinSize(size: Size, windowWidth: number) {
  // Half the window less 30. With a width of 360, `half` is 150, so the medium overlay is at least
  // 150 wide and 150 * 7 / 9, about 117, high.
  const half = windowWidth / 2 - 30;
  const sizes = {
    small: { minWidth: 100, minHeight: 100 },
    medium: { minWidth: half, minHeight: (half * 7) / 9 },
    large: { minWidth: windowWidth, minHeight: 200 },
  };
  return sizes[size];
}

/** The marks over a part's picture: the brand's logo and label, and "OEM". */
export function ProductLabelsOem({
  oem = false,
  brandImage,
  brandLabel,
  size = 'small',
  leftPosition = 0,
}: Props) {
  // Read before the early return below, because React needs the same hooks to run in every render.
  const { width } = useWindowDimensions();
  if (!oem && !brandImage && !brandLabel) return null;
  const fontSize = size === 'small' ? 10 : 12;
  // The ribbon takes the first free place: 55 under a logo and a label, 33 under just one of them,
  // 3 if it is alone. The logo ends at 23 (top 3, height 20), which is why a label below it starts
  // at 25. Change these numbers together with `logoPlace` and `logo`.
  const oemTop = brandImage && brandLabel ? 55 : brandImage || brandLabel ? 33 : 3;
  return (
    <View style={[styles.overlay, { left: leftPosition }, getMinSize(size, width)]}>
      {brandImage && (
        <ImageView
          image={brandImage}
          prefix={MEDIA_URL.base}
          contentPosition="left"
          containerStyle={styles.logoPlace}
          style={styles.logo}
        />
      )}
      {brandLabel && (
        <Ribbon
          text={brandLabel}
          top={brandImage ? 25 : 3}
          fontSize={fontSize}
          color={colors.BRAND_LABEL_BACKGROUND}
          foldColor="#b3d3dc"
        />
      )}
      {oem && (
        <Ribbon
          text="OEM"
          top={oemTop}
          fontSize={fontSize}
          color={colors.OEM_LABEL_BACKGROUND}
          foldColor="#88b0e8"
        />
      )}
    </View>
  );
}

interface RibbonProps {
  /**
   * Kept to one line; the ribbon is never wider than the overlay, so a long text is truncated.
   */
  text: string;
  top: number;
  fontSize: number;
  color: string;
  foldColor: string;
}

/** A band around the picture's edge: its end is folded behind. */
const Ribbon = ({ text, top, fontSize, color, foldColor }: RibbonProps) => (
  <View style={[styles.ribbon, { top }]}>
    <View style={[styles.band, { backgroundColor: color }]}>
      <Text numberOfLines={1} style={[styles.text, { fontSize }]}>
        {text}
      </Text>
    </View>
    <View style={[styles.fold, { borderTopColor: foldColor }]} />
  </View>
);

/**
 * The overlay takes no touches, so presses reach what lies under it. A ribbon starts 6 to the left
 * of the overlay, and `fold` is a box without size whose borders draw a triangle 6 wide and 5
 * high. The transparent left border cuts it diagonally, and its width has to equal the ribbon's
 * offset for the fold to end at the overlay's edge.
 */
const styles = StyleSheet.create({
  overlay: {
    position: 'absolute',
    top: 0,
    zIndex: 1,
    width: '100%',
    height: '100%',
    pointerEvents: 'none',
  },
  logoPlace: { position: 'absolute', top: 3, left: 13 },
  logo: { width: 70, height: 20, borderRadius: 0 },
  ribbon: { position: 'absolute', left: -6, maxWidth: '100%', alignItems: 'flex-start' },
  band: {
    maxWidth: '100%',
    paddingVertical: 3,
    paddingHorizontal: 8,
    borderRadius: 4,
    borderBottomLeftRadius: 0,
  },
  text: { fontFamily: fonts.bold, color: colors.PRIMARY },
  fold: {
    width: 0,
    height: 0,
    borderTopWidth: 5,
    borderLeftWidth: 6,
    borderLeftColor: 'transparent',
  },
});
