import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';
import { AnalyticsService } from '@/analytics/AnalyticsService';
import type { SellerOffer } from '@/api/records/parts';
import type { AppThunk } from '@/store/AppThunk';
import { useAppDispatch } from '@/store/hooks';
import type { ProductState } from '@/store/productReducer';

/** Reports a view of the part, once for each response with offers. Returns the offers reported last. */
const reportView =
  (partId: number, reported: SellerOffer[] | undefined): AppThunk<SellerOffer[] | undefined> =>
  (dispatch, getState) => {
    // Read the newest state: `useProduct`, whose effect runs first, may just have requested new offers.
    const { product, user } = getState();
    const { partInfo, mainSupplier, suppliers, suppliersPin, suppliersFetched } = product;
    if (partInfo?.id !== partId || !suppliersFetched || suppliers === reported) return reported;
    const offer = mainSupplier ?? undefined;
    AnalyticsService.viewProduct(partInfo, offer, user.profile, dispatch, suppliersPin);
    return suppliers;
  };

export function useViewReport(partId: number, product: ProductState | undefined) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const reported = useRef<SellerOffer[]>(undefined);
  const suppliers = product?.suppliersFetched ? product.suppliers : undefined;
  useEffect(() => {
    if (isFocused && suppliers) reported.current = dispatch(reportView(partId, reported.current));
  }, [isFocused, suppliers, partId, dispatch]);
}
