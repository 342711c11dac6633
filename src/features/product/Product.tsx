/*
 * Decides what a product link shows: the part, a spinner, a "not found" page or a retry button.
 * The id is checked first; then the page's PIN is derived from the store and the route, and part
 * and PIN together drive the loading. The resulting `product` feeds the view report, the content
 * and the redirect modal, while `load` is kept for the retry button.
 */
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { isPermanentError } from '@/api/BaseQueryError';
import { CategoryRedirectModal } from '@/features/catalog/CategoryRedirectModal';
import type { ScreenProps } from '@/navigation/routes';
import { useAppSelector } from '@/store/hooks';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { OemCatalogModal, type OemCatalogModalHandle } from './page/OemCatalogModal';
import { PartNotFound } from './page/PartNotFound';
import { ProductInfo } from './page/ProductInfo';
import { selectPagePin } from './page/selectPagePin';
import { useProduct } from './page/useProduct';
import { useViewReport } from './page/useViewReport';

/** The product page: one part with its offers, replacements and fitting cars. */
export function Product(props: ScreenProps<'Product'>) {
  // Zero and negative ids fail the comparison below just as NaN does, so nothing is requested for
  // them.
  const { partId } = props.route.params;
  // A deep link can change `partId` while this screen is focused: `key` remounts the page then. If the link
  // names no part, `partId` is NaN.
  return partId > 0 ? <ProductPage key={partId} {...props} /> : <PartNotFound />;
}

/**
 * The order of the branches matters. Loading comes first, so neither an old part nor an old error
 * shows during a fetch. Then a part wins over an error, and only without a part does the kind of
 * error count: a 410 leads to `PartNotFound`, a 500 to the retry button.
 */
function ProductPage({ route, navigation }: ScreenProps<'Product'>) {
  const { partId } = route.params;
  const pin = useAppSelector((state) => selectPagePin(state, route.params.pin));
  const { product, load } = useProduct({ partId, pin });
  // The catalogue modal sits outside the branches and stays mounted when the content changes.
  // `ProductInfo` opens it through this ref, with the drawing to show.
  const oemCatalog = useRef<OemCatalogModalHandle>(null);
  useViewReport(partId, product);

  return (
    <>
      {!product || product.isFetching ? (
        <LoadingSpinner style={styles.loading} />
      ) : product.partInfo ? (
        <ProductInfo
          part={product.partInfo}
          product={product}
          pin={pin}
          route={route}
          navigation={navigation}
          onOpenVosParts={(drawing) => oemCatalog.current?.open(drawing)}
        />
      ) : product.error && isPermanentError({ data: product.error }) ? (
        <PartNotFound />
      ) : (
        <View style={styles.failure}>
          <Text style={styles.text}>Could not load product information.</Text>
          <ButtonSolid title="Try again" onPress={load} />
        </View>
      )}
      <OemCatalogModal ref={oemCatalog} />
      <CategoryRedirectModal redirect={product?.partInfo?.custom_redirect} />
    </>
  );
}

const styles = StyleSheet.create({
  loading: { flex: 1 },
  failure: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 20, padding: 24 },
  text: { fontSize: 16, color: colors.PRIMARY, textAlign: 'center' },
});
