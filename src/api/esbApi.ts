import { createApi } from '@reduxjs/toolkit/query/react';
import { settings } from '@/config/settings';
import { createBaseQuery } from './createBaseQuery';
import { API_NAME } from './serviceNames';

/** The service bus that takes support tickets. Requests carry the app's own token, not the customer's. */
export const esbApi = createApi({
  reducerPath: 'esbApi',
  baseQuery: createBaseQuery({
    api: API_NAME.ESB,
    headers: { Identity: 'AMLHYM_YLAT', Token: settings.ESB_TOKEN, Authorization: '' },
  }),
  endpoints: (build) => ({
    odooCreateTicket: build.mutation<unknown, object>({
      query: (body) => ({ url: '/marketplace/odoo/create-ticket', method: 'POST', body }),
    }),
  }),
});

export const { useOdooCreateTicketMutation } = esbApi;
