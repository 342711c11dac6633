import { createApi } from '@reduxjs/toolkit/query/react';
import { createBaseQuery } from '@/api/createBaseQuery';
import { API_NAME } from '@/api/serviceNames';

/** The marketplace's own count of what customers look at and buy. */
export const metricsApi = createApi({
  reducerPath: 'metricsApi',
  baseQuery: createBaseQuery({ api: API_NAME.METRICS }),
  endpoints: () => ({}),
});
