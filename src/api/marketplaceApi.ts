import { createApi, fetchBaseQuery } from '@reduxjs/toolkit/query/react';
import { settings } from '@/app/settings';

export const marketplaceApi = createApi({
  reducerPath: 'marketplaceApi',
  baseQuery: fetchBaseQuery({ baseUrl: `${settings.API_URL}/v1/customer/api` }),
  endpoints: () => ({}),
});
