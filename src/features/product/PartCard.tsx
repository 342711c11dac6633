/*
 * Lays out a part as a small card: picture and marks on top, then the name, the price or the
 * reason for its absence, and the brand and number at the bottom. The picture and these facts form
 * one pressable area, while children sit outside it, so that their buttons work independently of
 * onPress.
 */
import type { ComponentProps, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { useMaxPictureHeight } from '@/ui/useMaxPictureHeight';
import { ListImageView } from './ListImageView';
import { PartPrice } from './PartPrice';

/**
 * The price's props are optional here, and a missing or zero price leaves its place empty. A given
 * absence hides the price even if one is passed.
 */
interface Props
  extends
    Pick<ComponentProps<typeof ListImageView>, 'image' | 'prefix' | 'marks'>,
    Partial<Omit<ComponentProps<typeof PartPrice>, 'style'>> {
  /**
   * Sets the width of both the card and the picture, and through RATIO the picture's height too.
   */
  width: number;
  name: string;
  /** How many lines the name may take. */
  nameLines?: number;
  brandName?: string;
  number: string;
  /** Why the part can't be bought. Shown in place of the price, above which the picture is faded. */
  absence?: 'Out of stock' | 'Not Available';
  /** If missing, only `children` can be pressed. */
  onPress?: () => void;
  /** Shown below the part's data, such as buttons or labels. */
  children?: ReactNode;
}

/**
 * Width divided by height, about 1.33: a card 160 wide gets a picture about 120 high, unless the
 * limit from useMaxPictureHeight is lower. That hook is called while the picture's style is built,
 * so the expression must stay unconditional.
 */
const RATIO = 241 / 181;

/** A part on a small card, of which several stand beside each other. */
export const PartCard = ({
  width,
  image,
  prefix,
  marks,
  name,
  nameLines = 3,
  price,
  mrp,
  saving,
  brandName,
  number,
  absence,
  onPress,
  children,
}: Props) => (
  <ShadowContainer style={{ width }} contentContainerStyle={styles.card}>
    <PressableView disabled={!onPress} onPress={onPress} style={styles.part}>
      <ListImageView
        image={image}
        prefix={prefix}
        marks={marks}
        style={[
          styles.picture,
          { width, height: Math.min(width / RATIO, useMaxPictureHeight(0.3)) },
          absence && styles.pale,
        ]}
      />
      <View style={styles.facts}>
        <Text numberOfLines={nameLines} style={styles.name}>
          {name}
        </Text>
        {absence && (
          <Text style={[styles.absence, absence === 'Not Available' && styles.gone]}>
            {absence}
          </Text>
        )}
        {price && !absence ? <PartPrice price={price} mrp={mrp} saving={saving} /> : null}
        <View style={styles.origin}>
          <Text numberOfLines={1} style={styles.brand}>
            {brandName}
          </Text>
          <Text numberOfLines={1} style={styles.number}>
            {number}
          </Text>
        </View>
      </View>
    </PressableView>
    {children && <View style={styles.actions}>{children}</View>}
  </ShadowContainer>
);

/**
 * The growing containers and the automatic top margin of origin push the brand and number to the
 * bottom, so they line up across cards stretched to the same height. If the two don't fit on their
 * line, the brand is shortened first, because the number doesn't shrink and may take up to 65% of
 * the width.
 */
const styles = StyleSheet.create({
  card: { flexGrow: 1, padding: 0 },
  part: { flexGrow: 1 },
  picture: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  pale: { opacity: 0.4 },
  facts: { flexGrow: 1, gap: 6, padding: 8 },
  name: { fontSize: 14, lineHeight: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  absence: {
    fontSize: 13,
    fontFamily: fonts.bold,
    color: colors.PRODUCT_UNAVAILABLE,
    textTransform: 'uppercase',
  },
  gone: { color: '#9b9b9b' },
  origin: { flexDirection: 'row', justifyContent: 'space-between', gap: 6, marginTop: 'auto' },
  brand: { flexShrink: 1, fontSize: 11, fontFamily: fonts.medium, color: colors.PRIMARY },
  number: { flexShrink: 0, maxWidth: '65%', fontSize: 11, color: colors.PRODUCT_LABEL },
  actions: { gap: 8, padding: 8, paddingTop: 0 },
});
