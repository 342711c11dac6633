import type { ReturnDeliveryOptions } from '@/api/records/returns';
import type { AppThunk } from '@/store/AppThunk';
import { returnsApi } from '../returnsApi';
import type { ReturnsPackage } from '../ReturnsPackage';
import { getDeliveryPriceCalculatorPayload } from './returnRequests';

/** The longest time to wait for the prices, which may take minutes. */
const MAX_WAIT_MS = 10_000;

/**
 * Loads the delivery options of each package, and calls `onResponse` with each response. Resolves after the
 * last one, or earlier if that takes too long.
 */
export const syncPackagesDeliveryPrice =
  (
    packages: ReturnsPackage[],
    onResponse: (packageId: string, options: ReturnDeliveryOptions) => void,
  ): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { deliveryPriceCalculator } = returnsApi.endpoints;
    const requests = packages.map(async (prepared) => {
      const body = getDeliveryPriceCalculatorPayload(prepared);
      if (!body) return;
      const request = deliveryPriceCalculator.initiate(body, { track: false });
      const { data } = await dispatch(request);
      if (data) onResponse(prepared.id, data);
    });
    await new Promise<void>((resolve) => {
      const timer = setTimeout(resolve, MAX_WAIT_MS);
      void Promise.all(requests).then(() => {
        clearTimeout(timer);
        resolve();
      });
    });
  };
