/*
 * Shows replacement parts one card at a time in a carousel, with a heading above it and arrows if
 * there is more than one part. Arrows and swipes both move the carousel itself, and its snap
 * callback is the one place that updates the index. The index decides which arrows are enabled,
 * and reaching the last card asks the caller for more parts. The caller owns the list and passes
 * it in again when it has grown.
 */
import { useRef, useState } from 'react';
import { StyleSheet, useWindowDimensions, View } from 'react-native';
import { Carousel, type CarouselRef } from 'react-native-reanimated-carousel';
import { push } from '@/api/navigationService';
import type { CrossLinkPart } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { ImageView } from '@/ui/ImageView';
import { keepVerticalScroll } from '@/ui/keepVerticalScroll';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { Pressable } from '@/ui/Pressable';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { PartPrice } from '../PartPrice';

interface Props {
  /** The parts loaded so far. */
  products: CrossLinkPart[];
  /**
   * Has two effects: with no parts yet a spinner stands in for the whole block, and with some
   * parts a placeholder covers the carousel.
   */
  loading: boolean;
  /** Loads more parts. Missing if there are no more. */
  onLoadMore?: () => void;
}

/** Suggests parts in place of one that nobody offers. */
export function CrossLinkSlider({ products, loading, onLoadMore }: Props) {
  const { width } = useWindowDimensions();
  // The arrows go through this handle instead of setting the index, so the index can't run ahead
  // of the card on screen.
  const carousel = useRef<CarouselRef>(null);
  // The card that the carousel has snapped to, counted from 0.
  const [index, setIndex] = useState(0);
  // Below this line there is at least one part, so `last` is 0 or more. The return comes after the
  // hooks to keep their order the same on every render.
  if (products.length === 0) return loading ? <LoadingSpinner style={styles.spinner} /> : null;

  // Derived on each render: if the list grows from 4 parts to 8, this goes from 3 to 7 and the
  // next arrow, disabled on the fourth card, is enabled again.
  const last = products.length - 1;
  const hasMany = last > 0;
  // Runs when the carousel comes to rest on a card.
  const handleSnap = (newIndex: number) => {
    setIndex(newIndex);
    // With 4 parts, snapping to index 3 loads more. The check of `loading` avoids asking again
    // while a request is under way, and without `onLoadMore` the end of the list is final.
    if (newIndex >= last && !loading) onLoadMore?.();
  };
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <PageTitle
          startText={`Consider ${hasMany ? 'These' : 'This'}`}
          endText={`Replacement${hasMany ? 's' : ''}`}
          textStyle={styles.title}
        />
        {hasMany && (
          <View style={styles.arrows}>
            <Arrow isBack isEnabled={index > 0} onPress={() => carousel.current?.prev()} />
            <Arrow isEnabled={index < last} onPress={() => carousel.current?.next()} />
          </View>
        )}
      </View>
      <View>
        <Carousel
          ref={carousel}
          data={products}
          keyExtractor={({ id }) => String(id)}
          style={{ width, height: CARD_HEIGHT }}
          loop={false}
          scrollEnabled={hasMany}
          onConfigurePanGesture={keepVerticalScroll}
          onSnapToItem={handleSnap}
          renderItem={({ item }) => <Card part={item} />}
        />
        {loading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
      </View>
    </View>
  );
}

interface ArrowProps {
  /**
   * Turns the same right-pointing icon by 180 degrees and changes the label that screen readers
   * get.
   */
  isBack?: boolean;
  /**
   * If false, the arrow stays in place but can't be pressed and takes the duller icon colour, so
   * the heading doesn't shift at either end.
   */
  isEnabled: boolean;
  onPress: () => void;
}

/**
 * Holds no state: the slider decides from its index whether there is a card in this direction.
 */
const Arrow = ({ isBack = false, isEnabled, onPress }: ArrowProps) => (
  <Pressable
    role="button"
    aria-label={isBack ? 'Previous replacement' : 'Next replacement'}
    disabled={!isEnabled}
    hitSlop={10}
    onPress={onPress}
    style={isBack && styles.back}
  >
    <Icons
      name="angle-right"
      width={20}
      height={20}
      fill={isEnabled ? colors.MAIN_ACTION : colors.MENU_ICON}
    />
  </Pressable>
);

/**
 * One page of the carousel, which opens the part when pressed. The price uses a ternary with null
 * rather than `&&`, because a price of 0 would otherwise be rendered as a bare number outside a
 * `Text`, which React Native doesn't allow.
 */
const Card = ({ part }: { part: CrossLinkPart }) => (
  <View style={styles.page}>
    <ShadowContainer style={styles.card}>
      <PressableView style={styles.row} onPress={() => push('Product', { partId: part.id })}>
        <ImageView image={part.image} prefix={MEDIA_URL.smallPart} style={styles.picture} />
        <View style={styles.facts}>
          <Text numberOfLines={3} style={styles.name}>
            {part.name}
          </Text>
          <View style={styles.origin}>
            <Text numberOfLines={1} style={styles.brand}>
              {part.brandName}
            </Text>
            <Text numberOfLines={1} style={styles.number}>
              {part.number}
            </Text>
          </View>
          {part.offerPrice ? (
            <PartPrice price={part.offerPrice} saving={part.offerSafePercent} />
          ) : null}
        </View>
      </PressableView>
    </ShadowContainer>
  </View>
);

/**
 * The fixed height of the carousel, within which each card is centred. The components above may
 * use it although it is declared here, since they read it only when they render.
 */
const CARD_HEIGHT = 140;
/**
 * The picture's height follows from this by the ratio 241 to 181: a width of 120 gives a height of
 * about 90.
 */
const PICTURE_WIDTH = 120;

const styles = StyleSheet.create({
  spinner: { paddingVertical: 20 },
  block: { gap: 5, paddingTop: 15 },
  heading: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
  },
  title: { fontSize: 15 },
  arrows: { flexDirection: 'row', gap: 20 },
  back: { transform: [{ rotate: '180deg' }] },
  page: { flex: 1, justifyContent: 'center', paddingHorizontal: 15 },
  card: { alignSelf: 'stretch' },
  row: { flexDirection: 'row', gap: 12 },
  picture: { width: PICTURE_WIDTH, height: (PICTURE_WIDTH * 181) / 241 },
  facts: { flex: 1, gap: 5 },
  name: { fontSize: 13, lineHeight: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  origin: { flexDirection: 'row', gap: 8 },
  brand: { flex: 1, fontSize: 12, fontFamily: fonts.medium, color: colors.PRIMARY },
  number: { flexShrink: 0, maxWidth: '65%', fontSize: 12, color: colors.PRODUCT_LABEL },
});
