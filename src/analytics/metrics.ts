/*
 * Adds two POST mutations to the shared `metricsApi`, one for a part added to the cart and one for
 * a viewed part. Both send the report unchanged as the body.
 */
import { metricsApi } from './metricsApi';

export interface MetricsReport {
  /** The id of the part. */
  productId: string;
  /** The customer's id, or "guest". */
  userId: string;
  platform: 'android';
}

export const metrics = metricsApi.injectEndpoints({
  endpoints: (build) => ({
    trackAddToCart: build.mutation<unknown, MetricsReport>({
      query: (body) => ({ url: '/track/add-to-cart', method: 'POST', body }),
    }),
    trackProductView: build.mutation<unknown, MetricsReport>({
      query: (body) => ({ url: '/track/product-view', method: 'POST', body }),
    }),
  }),
});
