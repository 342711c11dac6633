import { Image } from 'expo-image';
import { useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel } from 'react-native-reanimated-carousel';
import type { PartInfo } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { ImageView } from '@/ui/ImageView';
import { keepVerticalScroll } from '@/ui/keepVerticalScroll';
import { PicturePlaceholder } from '@/ui/PicturePlaceholder';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { useMaxPictureHeight } from '@/ui/useMaxPictureHeight';
import { ProductLabelsOem } from '../ProductLabelsOem';
import { CAROUSEL_LAYOUT } from './carouselLayout';
import { getPictures } from './getPictures';

interface Props {
  partInfo: PartInfo;
  /** Called with the index of a pressed picture. Pictures that only represent the part can't be pressed. */
  onPress: (index: number) => void;
}

const RATIO = 1.33;
const MARGIN = 20;

/** A part's pictures, one at a time. */
export function ProductImageView({ partInfo, onPress }: Props) {
  const maxWidth = useMaxPictureHeight(0.5) * RATIO + 2 * MARGIN;
  const width = Math.min(useWindowDimensions().width, maxWidth);
  const [currentIndex, setCurrentIndex] = useState(0);
  const { name, brand, labels } = partInfo;
  const { images, thumbnails } = getPictures(partInfo);
  const isOem = brand?.oem && brand.genuine;
  const isPhoto = labels?.tarvel_photo;
  const pictureWidth = width - 2 * MARGIN;
  const size = { width: pictureWidth, height: pictureWidth / RATIO };

  // Preload the large picture, so that the gallery opens without a delay.
  const zoomed = images[currentIndex];
  useEffect(() => {
    if (zoomed) Image.prefetch(zoomed).catch(() => undefined);
  }, [zoomed]);

  return (
    <View style={[styles.block, { width }]}>
      {thumbnails.length === 0 ? (
        <PicturePlaceholder alt={name} style={size} />
      ) : (
        <Carousel
          data={thumbnails}
          style={{ width, height: size.height }}
          layout={CAROUSEL_LAYOUT}
          loop={false}
          scrollEnabled={thumbnails.length > 1}
          onConfigurePanGesture={keepVerticalScroll}
          onSnapToItem={setCurrentIndex}
          renderItem={({ item, index }) => (
            <Pressable
              role="button"
              aria-label={`Picture ${index + 1} of ${thumbnails.length}`}
              disabled={!isPhoto}
              onPress={() => onPress(index)}
              style={styles.page}
            >
              <ImageView image={item} alt={name} ratio={RATIO} style={size} />
            </Pressable>
          )}
        />
      )}
      {(isOem || brand?.customLabel) && (
        <View style={styles.brand}>
          <ProductLabelsOem
            size="medium"
            oem={isOem}
            brandLabel={brand?.customLabel}
            leftPosition={6}
          />
        </View>
      )}
      {thumbnails.length > 0 && !isPhoto && (
        <View style={styles.notice}>
          <Text style={styles.noticeText}>Image shown for representation purpose only</Text>
        </View>
      )}
      {thumbnails.length > 1 && (
        <View aria-hidden style={styles.dots}>
          {thumbnails.map((url, index) => (
            <View key={url} style={[styles.dot, index === currentIndex && styles.activeDot]} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  block: {
    alignSelf: 'center',
    alignItems: 'center',
    paddingVertical: 10,
    backgroundColor: '#fff',
  },
  page: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  brand: { position: 'absolute', top: 22, left: 14, pointerEvents: 'none' },
  notice: {
    position: 'absolute',
    bottom: 80,
    left: 5,
    right: 5,
    zIndex: 100,
    padding: 5,
    backgroundColor: 'rgba(255, 255, 255, 0.7)',
    pointerEvents: 'none',
  },
  noticeText: {
    fontSize: 12,
    fontFamily: fonts.bold,
    color: colors.REPRESENTATION_BACKGROUND,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  dots: { flexDirection: 'row', gap: 6, marginTop: 10 },
  dot: {
    width: 6,
    height: 6,
    borderRadius: 3,
    opacity: 0.5,
    backgroundColor: colors.MAIN_ACTION,
  },
  activeDot: { opacity: 1 },
});
