/*
 * Assembles the main block of a product page from the part, the state of its offers and the chosen
 * PIN. The outer component draws what stays visible in every state, such as name, brand and
 * labels, and replaces the rest with a retry button if the offers failed to load. `Details` draws
 * that rest and distinguishes between loading, offered and unavailable. Data flows down from the
 * `product` state, and user actions go back up through the callbacks in the props.
 */
import { ActivityIndicator, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import type { CrossLinkPart, PartInfo } from '@/api/records/parts';
import { useAppSelector } from '@/store/hooks';
import type { ProductState } from '@/store/productReducer';
import { selectUserProfile } from '@/store/selectors';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { CompatibilityGarage } from '../compatibility/CompatibilityGarage';
import { ProductPinView } from '../delivery/ProductPinView';
import { usePinPlace } from '../delivery/usePinPlace';
import type { ReplacementMin } from '../page/getReplacementMin';
import { ProductBrandView } from '../ProductBrandView';
import { ProductIcons } from '../ProductIcons';
import { ProductLabels } from '../ProductLabels';
import { SetPinModal } from '../SetPinModal';
import { NotifyButton } from './NotifyButton';
import { OfferPriceBlock } from './OfferPriceBlock';
import { OutsideSearch } from './OutsideSearch';
import { PartFacts } from './PartFacts';
import { PartLinks } from './PartLinks';
import { SellerLine } from './SellerLine';

interface Props {
  part: PartInfo;
  /**
   * Carries the offers and the compatibility list, each with its own fetching and fetched flags,
   * so that one can be shown while the other still loads.
   */
  product: ProductState;
  /** Where the offers are delivered to. */
  pin?: number;
  replacementMin: ReplacementMin;
  /** What can take the place of a part that nobody offers. */
  replacements: CrossLinkPart[];
  onLayout: (event: LayoutChangeEvent) => void;
  onPressBrand: () => void;
  onPressReplacements: () => void;
  onPressCompatibility: () => void;
  onOpenVosParts: (drawing: string) => void;
  /**
   * Gets the PIN picked in the delivery section, unlike `onSetPin`, which is called without one.
   */
  onChoosePin: (pin: number) => void;
  /** Called when a guest has entered the missing PIN. */
  onSetPin: () => void;
  /** Refetches the offers. */
  onGetSuppliers: () => void;
}

/** What the part is, what it costs, when it comes and what it fits. */
export function ProductDescriptionView(props: Props) {
  const { part, product, pin } = props;
  const { name, brand, family, labels } = part;
  const { mainSupplier, suppliers, suppliersIsFetching, suppliersError } = product;
  // The price is hidden while offers load or after an error, so an outdated amount isn't shown as
  // current. The explicit `null` matters: with a plain `&&`, a price of 0 would be rendered as a
  // bare number outside a `Text`, which React Native rejects. The free delivery label also needs a
  // price, so a missing offer isn't announced as delivered for free.
  return (
    <View style={styles.block} onLayout={props.onLayout}>
      <Text style={styles.name}>{name}</Text>
      <View style={styles.brand}>
        <ProductBrandView brand={brand} onPress={props.onPressBrand} />
        <Text style={styles.origin}>
          <Text style={styles.label}>Origin: </Text>
          {brand?.oem ? 'OEM' : 'Aftermarket'}
        </Text>
      </View>
      {mainSupplier?.price && !suppliersError && !suppliersIsFetching ? (
        <OfferPriceBlock offer={mainSupplier} suppliers={suppliers} packQty={part.packQty} />
      ) : null}
      <ProductLabels
        fulfilledByTarvel={mainSupplier?.fulfilledByTarvel}
        familyName={family?.name}
        freeDelivery={Boolean(mainSupplier?.price && !mainSupplier.deliveryPrice)}
        bestOffer={labels?.best_offer}
        selfPickupIds={mainSupplier?.selfPickup}
        selfPickup={Boolean(pin && mainSupplier?.selfPickup?.length)}
        tarvelChoice={labels?.tarvel_choice}
        damaged={labels?.damaged}
      />
      {suppliersError ? (
        <ButtonSolid
          title="Try again"
          backgroundColor={colors.BUTTON_BLUE}
          style={styles.retry}
          onPress={props.onGetSuppliers}
        />
      ) : (
        <Details {...props} />
      )}
      <SetPinModal
        message="Please share your pincode to see offers with the fastest delivery"
        onConfirm={props.onSetPin}
      />
    </View>
  );
}

/**
 * Kept as a separate component, so its hooks run only while it is mounted. A failed offer request
 * unmounts it, and the PIN lookup then pauses until the offers load again.
 */
function Details({
  part,
  product,
  pin,
  replacementMin,
  replacements,
  onPressReplacements,
  onPressCompatibility,
  onOpenVosParts,
  onChoosePin,
}: Props) {
  const { mainSupplier, suppliersIsFetching, suppliersFetched } = product;
  const { compatibility, compatibilityIsFetching, compatibilityFetched } = product;
  // Without a PIN nothing is requested and `place` is undefined. Otherwise the hook also stores
  // the place as the guest's. The result is looked up once here and shared by the delivery section
  // and the icons, which show its city.
  const { place, isFetching: isChecking } = usePinPlace(pin);
  const profile = useAppSelector(selectUserProfile);
  // Having no offer isn't enough: before the first request has finished there is none either.
  // Waiting for `suppliersFetched` keeps "Currently Unavailable" from flashing up on a page that
  // has just opened.
  const isUnavailable = !mainSupplier && !suppliersIsFetching && suppliersFetched;
  // A replacement counts only if it has a price and `isFbb` is set. For an empty list this is
  // false, so an unavailable part without replacements gets the outside search.
  const hasAlternative = replacements.some(({ offerPrice, isFbb }) => offerPrice && isFbb);
  // The garage gets `undefined` until the compatibility list has been fetched, which lets it tell
  // "not known yet" from a list that is really empty. The icons need an offer, whereas the facts
  // and links don't depend on one.
  return (
    <>
      {suppliersIsFetching ? (
        <ActivityIndicator
          size="large"
          color={colors.PRIMARY}
          accessibilityLabel="Loading offers"
        />
      ) : (
        <SellerLine
          offer={mainSupplier}
          replacementMin={replacementMin}
          onPressReplacements={onPressReplacements}
        />
      )}
      {isUnavailable && (
        <>
          <View style={styles.unavailable}>
            <Text style={styles.unavailableTitle}>Currently Unavailable</Text>
            <Text style={styles.unavailableText}>
              {"We don't know when or if this item will be back in stock"}
            </Text>
          </View>
          <NotifyButton partId={part.id} userId={profile?.id} />
        </>
      )}
      <CompatibilityGarage
        partInfo={part}
        modifications={compatibilityFetched ? compatibility.items : undefined}
        modificationsIsFetching={compatibilityIsFetching}
      />
      {/* Show this for an unavailable part, too: it may be sold to another PIN. */}
      <ProductPinView
        partId={part.id}
        offer={mainSupplier}
        isLoading={suppliersIsFetching}
        pin={pin}
        place={place}
        isChecking={isChecking}
        onChoosePin={onChoosePin}
      />
      <PartFacts part={part} pin={pin} />
      <PartLinks
        part={part}
        hasCompatibility={compatibility.items.length > 0}
        replacementMin={replacementMin}
        onPressReplacements={onPressReplacements}
        onPressCompatibility={onPressCompatibility}
        onOpenVosParts={onOpenVosParts}
      />
      {isUnavailable && !hasAlternative && <OutsideSearch part={part} />}
      {mainSupplier && (
        <ProductIcons
          supplier={mainSupplier}
          isLoading={suppliersIsFetching}
          pinInfo={{ pin, city: place?.city }}
          disableReturn={part.family?.disable_return}
        />
      )}
    </>
  );
}

/**
 * `OfferPriceBlock` and `PartFacts` subtract 40 from the window width to match this horizontal
 * padding of 20 on both sides, so all three must change together. The gap of 15 is likewise
 * matched by a negative margin in `PartFacts`.
 */
const styles = StyleSheet.create({
  block: { gap: 15, paddingHorizontal: 20, paddingVertical: 15, backgroundColor: '#fff' },
  name: { fontSize: 16, lineHeight: 22, fontFamily: fonts.bold, color: colors.PRIMARY },
  brand: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 10 },
  origin: { flexShrink: 0, fontSize: 15, fontFamily: fonts.bold, color: colors.PRIMARY },
  label: { fontFamily: fonts.regular, color: colors.MENU_ICON },
  retry: { alignSelf: 'center', width: 200 },
  unavailable: { gap: 5 },
  unavailableTitle: { fontSize: 16, color: colors.PRODUCT_UNAVAILABLE },
  unavailableText: { color: '#000' },
});
