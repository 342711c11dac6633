import { createApi } from '@reduxjs/toolkit/query/react';
import { createBaseQuery } from '@/api/createBaseQuery';
import { API_NAME } from '@/api/serviceNames';

/** The marketplace's own metrics: which parts customers view and add to the cart. */
export const metricsApi = createApi({
  reducerPath: 'metricsApi',
  baseQuery: createBaseQuery({ api: API_NAME.METRICS }),
  endpoints: () => ({}),
});
