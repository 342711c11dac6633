/*
 * Draws one part as a card with picture, name, price, number, brand and labels, and puts the car
 * buttons under the card when asked to. The data comes from `item`, in which the offer, labels,
 * family and pickup points may be missing, so each of these is read with a fallback. The list
 * decides which rows carry the car buttons and what a press does; the item holds no state of its
 * own.
 */
import { Dimensions, StyleSheet, View } from 'react-native';
import type { PartListItem } from '@/api/records/parts';
import type { ModificationInfo } from '@/api/records/vehicles';
import { MEDIA_URL } from '@/config/constants';
import { getBrandMarks } from '@/features/product/getBrandMarks';
import { ListImageView } from '@/features/product/ListImageView';
import { PartPrice } from '@/features/product/PartPrice';
import { ProductLabels } from '@/features/product/ProductLabels';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { PressableView } from '@/ui/PressableView';
import { ShadowContainer } from '@/ui/ShadowContainer';
import { Text } from '@/ui/Text';
import { CarKitButton } from '../car/CarKitButton';
import { getCarCaption } from '../car/getCarCaption';
import { OemCatalogButton } from '../car/OemCatalogButton';

const LIST_ITEM_IMAGE_SCALE = 0.77;
/**
 * Measured once, when the module loads, so a later change of the window's width has no effect. A
 * window 360 wide gives pictures of 145 by about 112, and one 320 wide gives 110 by about 85.
 */
const CATALOG_IMAGE_WIDTH = Dimensions.get('window').width > 340 ? 145 : 110;
const CATALOG_IMAGE_HEIGHT = CATALOG_IMAGE_WIDTH * LIST_ITEM_IMAGE_SCALE;

interface Props {
  item: PartListItem;
  /** The customer's default address has a PIN code. Without one, the self-pickup label is hidden. */
  hasPin: boolean;
  /** The exact car that the list is for. */
  modificationInfo: ModificationInfo | null;
  /**
   * Has no effect without `modificationInfo`, as the button needs an exact car to open. The same
   * holds for `showServiceKit`.
   */
  showOem: boolean;
  showServiceKit: boolean;
  /**
   * Covers the picture and the description. The labels and the car buttons lie outside the
   * pressable area, so touching them does not open the part.
   */
  onPress: () => void;
}

/** A part in the list. Below it there may be buttons for the car's OEM catalogue and service kit. */
export function CatalogListItem({
  item,
  hasPin,
  modificationInfo,
  showOem,
  showServiceKit,
  onPress,
}: Props) {
  // Without an offer, or with a price of 0, the price is left out and the part does not count as
  // delivered free. With a price, a delivery price that is 0 or missing means free delivery: 500
  // with 0 gets the label, 500 with 40 does not.
  const { brand, offer, labels } = item;
  // An empty list stands in for missing pickup points, so that the length can be tested. The
  // pickup label needs three things at once: a PIN code, a seller with an id and at least one
  // point.
  const pickupIds = item.selfPickup ?? [];
  return (
    <View style={styles.item}>
      <ShadowContainer contentContainerStyle={styles.card}>
        <PressableView onPress={onPress} style={styles.part}>
          <ListImageView
            hasSpinner
            image={item.image}
            prefix={MEDIA_URL.catalogList}
            marks={{ ...getBrandMarks(brand), leftPosition: -10 }}
            style={styles.picture}
          />
          <View style={styles.description}>
            <Text numberOfLines={3} style={styles.name}>
              {item.name}
            </Text>
            {offer?.price ? (
              <PartPrice
                price={offer.price}
                mrp={offer.mrp}
                saving={offer.safe_percent}
                style={styles.price}
              />
            ) : null}
            {item.number && (
              <Text style={styles.fact}>
                <Text style={styles.label}>P/N </Text>
                {`${item.number}\u00a0`}
              </Text>
            )}
            <Text style={styles.fact}>
              <Text style={styles.label}>Brand </Text>
              {brand?.name}
            </Text>
          </View>
        </PressableView>
        <ProductLabels
          fulfilledByTarvel={item.fulfilled_by_tarvel}
          familyName={item.family?.name}
          freeDelivery={Boolean(offer?.price && !offer.delivery_price)}
          damaged={labels?.damaged}
          bestOffer={labels?.best_offer}
          tarvelChoice={labels?.tarvel_choice}
          selfPickupIds={pickupIds}
          selfPickup={hasPin && Boolean(offer?.seller?.id) && pickupIds.length > 0}
        />
      </ShadowContainer>
      {modificationInfo && showOem && <OemCatalogButton car={modificationInfo} />}
      {modificationInfo && showServiceKit && (
        <CarKitButton car={modificationInfo} name={getCarCaption(modificationInfo)} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  item: { paddingHorizontal: 10, paddingVertical: 6, gap: 10 },
  card: { gap: 10 },
  part: { flexDirection: 'row', gap: 30 },
  picture: { width: CATALOG_IMAGE_WIDTH, height: CATALOG_IMAGE_HEIGHT },
  description: { flex: 1, gap: 5 },
  name: { fontSize: 14, lineHeight: 18, fontFamily: fonts.bold, color: colors.PRIMARY },
  price: { fontSize: 20, fontFamily: fonts.regular },
  fact: { fontSize: 12, color: colors.PRIMARY },
  label: { color: colors.PRODUCT_LABEL },
});
