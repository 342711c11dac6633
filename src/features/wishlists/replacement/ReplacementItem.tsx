import { StyleSheet, useWindowDimensions, View } from 'react-native';
import type { CrossLinkPart } from '@/api/records/parts';
import { MEDIA_URL } from '@/config/constants';
import { PartCard } from '@/features/product/PartCard';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Text } from '@/ui/Text';
import { getCardWidth } from '../parts/getCardWidth';

interface Props {
  item: CrossLinkPart;
  /** Another page is loading. */
  isPageLoading: boolean;
  /** This part is taking the place of the replaced one. */
  isApplied: boolean;
  /** This part or another one is replacing the old part, so SELECT is disabled. */
  isHeldBack: boolean;
  onOpen: () => void;
  /** Without it the part can only be looked at. */
  onSelect?: () => void;
}

/** A part that can take the place of another. */
export function ReplacementItem({
  item,
  isPageLoading,
  isApplied,
  isHeldBack,
  onOpen,
  onSelect,
}: Props) {
  const width = getCardWidth(useWindowDimensions());
  const { name, brandName, offerPrice, offerPackQty } = item;
  return (
    <View style={styles.item}>
      <PartCard
        width={width}
        image={item.image}
        prefix={MEDIA_URL.catalogPart}
        marks={{
          oem: Boolean(brandName) && item.brandIsOem && item.brandShowGenuine,
          brandLabel: item.brandCustomLabel,
        }}
        name={name}
        price={offerPrice}
        saving={item.offerSafePercent}
        absence={offerPrice ? undefined : 'Out of stock'}
        brandName={brandName}
        number={item.number}
        onPress={onOpen}
      >
        {Boolean(offerPrice) && offerPackQty > 1 && (
          <Text style={styles.pack}>Sold in packs of {offerPackQty}</Text>
        )}
        {onSelect && (
          <ButtonSolid
            fullWidth
            title="SELECT"
            aria-label={`Select ${name}`}
            disabled={isHeldBack}
            loading={isApplied}
            onPress={onSelect}
          />
        )}
      </PartCard>
      {isPageLoading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // The card is as high as the one beside it.
  item: { flexDirection: 'row' },
  pack: { fontSize: 12, color: colors.PRIMARY },
});
