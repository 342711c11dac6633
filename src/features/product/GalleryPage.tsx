/*
 * Shows a part's pictures in a full-screen carousel with a strip of thumbnails below. Swiping and
 * pressing a thumbnail both end in updateIndex, which keeps the current index, the zoom and the
 * position of the strip in step. The index in turn feeds the route's params with the text "Image 1
 * of 5" and the like.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { ScreenProps } from '@/navigation/routes';
import { colors } from '@/ui/colors';
import { ImageView } from '@/ui/ImageView';
import { Pressable } from '@/ui/Pressable';
import { ScrollView, type ScrollViewRef } from '@/ui/ScrollView';
import { CAROUSEL_LAYOUT } from './pictures/carouselLayout';
import { PhotoZoomItem } from './pictures/PhotoZoomItem';

/**
 * Also the unit for centring the strip, so the thumbnails must be drawn at exactly this width,
 * without gaps.
 */
const THUMBNAIL_WIDTH = 94;
const STRIP_HEIGHT = 95;

/** A part's pictures over the whole screen, to be looked at closely. */
export function GalleryPage({ route, navigation }: ScreenProps<'ProductGallery'>) {
  // Thumbnails and images are matched by position: the thumbnail at index 2 must belong to the
  // image at index 2.
  const { images, thumbnails, damaged } = route.params;
  const { width } = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  // Stays 0 until the layout is measured. The carousel is mounted only after that, because it
  // needs a real height.
  const [height, setHeight] = useState(0);
  // The route's index is just the starting point; later changes live in this state.
  const [currentIndex, setCurrentIndex] = useState(route.params.index);
  // Turns off swiping between pictures while one is enlarged.
  const [isZoomed, setIsZoomed] = useState(false);
  /** How often each picture was left while enlarged. Used as its `key`, this number resets the zoom. */
  const [resets, setResets] = useState<Record<number, number>>({});
  const carousel = useRef<CarouselRef>(null);
  const strip = useRef<ScrollViewRef>(null);

  // The index counts from 0, hence the + 1. The params set here aren't among the dependencies, so
  // setting them doesn't run the effect again.
  useEffect(() => {
    navigation.setParams({
      startText: `Image ${currentIndex + 1} of ${images.length}`,
      badge: damaged ? 'Damaged' : undefined,
    });
  }, [currentIndex, images.length, damaged, navigation]);

  // Puts the middle of the thumbnail at the middle of the window. On a width of 390, index 4 gives
  // 4.5 * 94 - 195 = 228. It also runs when the strip's content gets its size, which brings the
  // first selected thumbnail into view.
  const centreThumbnail = (index: number) =>
    strip.current?.scrollTo({
      x: (index + 0.5) * THUMBNAIL_WIDTH - width / 2,
      animated: false,
    });
  // A pressed thumbnail reports its index at once, and the carousel may report the same one when
  // it settles; the first check ignores such repeats. A picture can be left while enlarged, since
  // thumbnails work even when swiping is off, so its zoom is reset here.
  const updateIndex = (next: number) => {
    if (next === currentIndex) return;
    CrashlyticsService.log(`Gallery: update current index to ${next}`);
    setCurrentIndex(next);
    if (isZoomed) setResets({ ...resets, [currentIndex]: (resets[currentIndex] ?? 0) + 1 });
    setIsZoomed(false);
    centreThumbnail(next);
  };
  return (
    <View style={[styles.page, { paddingBottom: bottom }]}>
      <View
        style={styles.pictures}
        onLayout={({ nativeEvent }) => setHeight(nativeEvent.layout.height)}
      >
        {height > 0 && (
          <Carousel
            ref={carousel}
            data={images}
            defaultIndex={currentIndex}
            style={{ width, height }}
            layout={CAROUSEL_LAYOUT}
            loop={false}
            scrollEnabled={images.length > 1 && !isZoomed}
            onSnapToItem={updateIndex}
            renderItem={({ item, index }) => (
              <PhotoZoomItem
                key={resets[index] ?? 0}
                uri={item}
                alt={`Picture ${index + 1}`}
                width={width}
                height={height}
                onZoom={setIsZoomed}
              />
            )}
          />
        )}
      </View>
      {thumbnails.length > 0 && (
        <ScrollView
          ref={strip}
          horizontal
          showsHorizontalScrollIndicator={false}
          onContentSizeChange={() => centreThumbnail(currentIndex)}
          style={styles.strip}
        >
          {thumbnails.map((url, index) => (
            <Pressable
              key={url}
              role="button"
              aria-label={`Show picture ${index + 1}`}
              aria-current={index === currentIndex}
              onPress={() => {
                carousel.current?.scrollTo({ index, animated: true });
                updateIndex(index);
              }}
              style={[styles.thumbnail, index === currentIndex && styles.current]}
            >
              <ImageView image={url} style={styles.thumbnailPicture} />
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * The transparent border reserves the space of the coloured one, so selecting a thumbnail moves
 * nothing. The picture is 4 smaller each way to fit inside the 2 wide border.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  pictures: { flex: 1 },
  strip: { flexGrow: 0, height: STRIP_HEIGHT },
  thumbnail: {
    width: THUMBNAIL_WIDTH,
    height: 75,
    borderWidth: 2,
    borderColor: 'transparent',
    backgroundColor: '#fff',
  },
  current: { borderColor: colors.MAIN_ACTION },
  thumbnailPicture: { width: THUMBNAIL_WIDTH - 4, height: 71 },
});
