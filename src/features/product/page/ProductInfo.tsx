/*
 * Puts the sections of a part's page together and connects them. The part comes in as a prop,
 * while offers and compatibility come from the product state and the linked parts from
 * `useCrossLinks`. The sections report their layout to `usePageScroll`, and presses elsewhere on
 * the page use those names to scroll to them. Purchases from the buy bar and from the sellers'
 * cards take the same path, through the confirmation sheet and then to `addOfferToCart`.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, StyleSheet, View, type LayoutChangeEvent } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import { FORCE_REFETCH } from '@/api/forceRefetch';
import { navigate } from '@/api/navigationService';
import { partApi } from '@/api/partApi';
import { getCompatibility } from '@/api/product/getCompatibility';
import type { PartInfo, SellerOffer } from '@/api/records/parts';
import type { ScreenProps } from '@/navigation/routes';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import type { ProductState } from '@/store/productReducer';
import { selectUserProfile } from '@/store/selectors';
import { colors } from '@/ui/colors';
import { ProductCompatibilityView } from '../compatibility/ProductCompatibilityView';
import { CrossLinkSection } from '../crossLinks/CrossLinkSection';
import { CrossLinkSlider } from '../crossLinks/CrossLinkSlider';
import { useCrossLinks } from '../crossLinks/useCrossLinks';
import { ProductDescriptionView } from '../description/ProductDescriptionView';
import { ProductSuppliersView } from '../offers/ProductSuppliersView';
import { getPictures } from '../pictures/getPictures';
import { ProductImageView } from '../pictures/ProductImageView';
import { addOfferToCart } from './addOfferToCart';
import { BuyBar } from './BuyBar';
import { CartConfirmModal, type CartConfirmModalHandle } from './CartConfirmModal';
import { dropUndeliverableOffers } from './dropUndeliverableOffers';
import { getReplacementMin } from './getReplacementMin';
import { getSections } from './getSections';
import { SectionHeader } from './SectionHeader';
import { showBrand } from './showBrand';
import { Specification } from './Specification';
import { usePageScroll } from './usePageScroll';

interface Props extends ScreenProps<'Product'> {
  part: PartInfo;
  product: ProductState;
  /** Where the offers are delivered to. */
  pin?: number;
  onOpenVosParts: (drawing: string) => void;
}

/** The sections with linked parts, and the `type` with which each requests them. */
const LINKS = {
  aftermarket: 'isReplacement',
  oem: 'isOemReplacement',
  related: 'isRelated',
} as const;

/** The scrolling body of a part's page. */
export function ProductInfo({
  part,
  product: storedProduct,
  pin,
  route,
  navigation,
  onOpenVosParts,
}: Props) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const { bottom } = useSafeAreaInsets();
  const hasAddress = Boolean(useAppSelector(selectUserProfile)?.addresses?.shipping?.pin);
  const page = usePageScroll();
  const cartConfirm = useRef<CartConfirmModalHandle>(null);
  const { id: partId, brand, number, labels, attributes } = part;
  // A part without a brand gets its number alone, with no stray slash in front.
  const title = [brand?.name, number].filter(Boolean).join(' / ');
  // The code below reads this result and not `storedProduct`, so that the buy bar, the sellers'
  // cards and the section links work from the same offers.
  const product = dropUndeliverableOffers(storedProduct);
  const { mainSupplier, suppliers, suppliersPin, suppliersIsFetching } = product;
  const { compatibility, compatibilityIsFetching, compatibilityError } = product;
  const { counts, isCounting, isUnavailable, replacements } = useCrossLinks(partId, product);
  const replacementMin = getReplacementMin(counts);

  // An effect event calls the latest `scrollToTop` without being a dependency. As a dependency, a
  // function that changes between renders would run the effect again and throw the customer back
  // to the top while reading.
  const scrollToTop = useEffectEvent(page.scrollToTop);
  // Runs on mount and on each return to this screen, for instance from the gallery.
  useEffect(() => {
    if (isFocused) scrollToTop();
  }, [isFocused]);
  useEffect(() => {
    navigation.setOptions({ title });
  }, [title, navigation]);

  const getSuppliers = () => {
    const query = { productId: partId, pin };
    void dispatch(partApi.endpoints.getSuppliers.initiate(query, FORCE_REFETCH));
  };
  const choosePin = (chosen: number) => {
    // With a shipping address, the chosen PIN applies to this page only. Without one, `selectPagePin` takes
    // the last checked PIN.
    navigation.setParams({ pin: hasAddress ? chosen : undefined });
    page.scrollTo('name');
  };
  // The sheet decides when the inner function runs: at once if the cart lacks the part, otherwise
  // after the customer's confirmation. That is why the focus is asked of `navigation` at that
  // moment; `isFocused` from the render would still hold the value from the time of the press.
  const buy = (offer: SellerOffer, buyNow: boolean) =>
    cartConfirm.current?.confirm(offer, () =>
      // Add the offer even if the customer has left this screen, but then don't open the checkout.
      dispatch(addOfferToCart(offer, suppliersPin, buyNow && navigation.isFocused())),
    );
  const openGallery = (index: number) => {
    CrashlyticsService.log('Press product image');
    navigate('ProductGallery', { ...getPictures(part), index, damaged: labels?.damaged });
  };

  // Aftermarket parts win if there are any; otherwise the target is the OEM section, also while
  // the counts are still missing.
  const replacementSection = counts?.isReplacementCount ? 'aftermarket' : 'oem';
  const requestedSection = route.params.replacement && replacementSection;
  const renderLinks = (section: keyof typeof LINKS) => {
    const type = LINKS[section];
    // The key is built from the type: 'aftermarket' gives `isReplacementCount`, and below
    // `isReplacementMinPrice`. A count that is zero or not yet loaded leaves the section out, so
    // it reports no layout either.
    const count = counts?.[`${type}Count`];
    if (!count) return null;
    // A page opened with the `replacement` parameter can scroll to the section only once that is
    // laid out, which happens after the counts have arrived. So the request is handled here and
    // not on mount.
    const measure = (event: LayoutChangeEvent) => {
      if (section === requestedSection) {
        page.scrollTo(section);
        // Clearing the parameter makes this a single jump. Otherwise each later change in the
        // section's layout would pull the page back to it.
        navigation.setParams({ replacement: undefined });
      }
      page.measure(section)(event);
    };
    return (
      <CrossLinkSection
        type={type}
        partId={partId}
        pin={suppliersPin}
        count={count}
        minPrice={counts[`${type}MinPrice`]}
        isReached={page.reached.includes(section)}
        onChangePage={() => page.scrollTo(section)}
        onLayout={measure}
      />
    );
  };
  // The sticky index 1 means the second child, so `SectionHeader` must stay there. The slider and
  // the pictures share one wrapper for this reason: the slider can come and go without shifting
  // the header's index. The buy bar stands outside the scroll view to stay in place, and gives way
  // while the sellers' cards, with buttons of their own, are reached.
  return (
    <View style={styles.page}>
      <KeyboardAwareScrollView
        {...page.scrollProps}
        // The room between the PIN field and the keyboard.
        bottomOffset={20}
        keyboardShouldPersistTaps="handled"
        stickyHeaderIndices={[1]}
        style={styles.view}
        contentContainerStyle={{ paddingBottom: bottom }}
      >
        <View onLayout={page.measure('pictures')}>
          {isUnavailable && <CrossLinkSlider key={suppliersPin} {...replacements} />}
          <ProductImageView partInfo={part} onPress={openGallery} />
        </View>
        <SectionHeader
          links={getSections(part, product, counts)}
          isLoading={
            suppliersIsFetching ||
            isCounting ||
            (compatibilityIsFetching && compatibility.items.length === 0)
          }
          isRaised={page.isPastHeader}
          onPress={page.scrollTo}
          onLayout={page.measure('header')}
        />
        <ProductDescriptionView
          part={part}
          product={product}
          pin={pin}
          replacementMin={replacementMin}
          replacements={replacements.products}
          onLayout={page.measure('name')}
          onPressBrand={() => brand && dispatch(showBrand(brand.id))}
          onPressReplacements={() =>
            page.scrollTo(replacementMin.type === LINKS.oem ? 'oem' : 'aftermarket')
          }
          onPressCompatibility={() => page.scrollTo('compatibility')}
          onOpenVosParts={onOpenVosParts}
          onChoosePin={choosePin}
          onSetPin={() => page.scrollTo('name')}
          onGetSuppliers={getSuppliers}
        />
        {renderLinks('aftermarket')}
        {renderLinks('oem')}
        {attributes && attributes.length > 0 && (
          <Specification attributes={attributes} onLayout={page.measure('specification')} />
        )}
        {renderLinks('related')}
        <ProductCompatibilityView
          items={compatibility.items}
          loading={compatibilityIsFetching}
          onRetry={compatibilityError ? () => void dispatch(getCompatibility(partId)) : undefined}
          onLayout={page.measure('compatibility')}
        />
        {suppliersIsFetching ? (
          <ActivityIndicator size="small" color={colors.PRIMARY} />
        ) : (
          suppliers.length > 0 && (
            <ProductSuppliersView
              suppliers={suppliers}
              hasPin={Boolean(pin)}
              addOfferToCart={buy}
              onLayout={page.measure('sellers')}
            />
          )
        )}
      </KeyboardAwareScrollView>
      {mainSupplier && !page.isAtSellers && (
        <BuyBar onBuy={(buyNow) => buy(mainSupplier, buyNow)} />
      )}
      <CartConfirmModal ref={cartConfirm} />
    </View>
  );
}

/**
 * `page` fills the screen and is the frame for the absolutely positioned buy bar, which therefore
 * sits at the bottom of the visible area and not at the end of the content.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  view: { flex: 1, backgroundColor: '#fff' },
});
