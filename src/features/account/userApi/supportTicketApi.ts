/*
 * Files a support ticket through the backend, supplemented with details of the app and the device.
 * `toTicket` builds the body from the customer's input, the device information and the app version
 * in the store, and the mutation sends it.
 */
import { BUILD_NUMBER } from '@/api/buildNumber';
import { followRequest } from '@/api/followRequest';
import { deviceInfo } from '@/platform/deviceInfo';
import type { RootState } from '@/store/rootReducer';
import { garageChangesApi } from './garageChangesApi';

interface SupportTicket {
  email: string;
  type: string;
  description: string;
  name?: string;
  orderNumber?: string;
  custom_fields?: Record<string, unknown>;
}

/** The help desk's codes: an open ticket of medium priority. `source` 3 stands for "phone". */
const FILED_BY_APP = { status: 2, priority: 2, source: 3 };

/**
 * Optional fields are left out when empty instead of being sent as empty values. The device text
 * is added only to a ticket that has `custom_fields`, where it replaces a `cf_device` of the
 * caller.
 */
function toTicket(ticket: SupportTicket, appVersion: string | null) {
  const { email, type, description, name, orderNumber, custom_fields } = ticket;
  const { brand, model, systemName, systemVersion } = deviceInfo;
  const system = `${systemName} ${systemVersion}`;
  // Reads like `2.1 (40), BrandX M5, Android 14`.
  const device = `${appVersion} (${BUILD_NUMBER}), ${brand} ${model}, ${system}`;
  return {
    email,
    type,
    description,
    ...FILED_BY_APP,
    tags: [appVersion, system, brand, model],
    ...(name && { name }),
    ...(orderNumber && { orderNumber }),
    ...(custom_fields && { custom_fields: { ...custom_fields, cf_device: device } }),
  };
}

export const supportTicketApi = garageChangesApi.injectEndpoints({
  endpoints: (build) => ({
    addSupportTicket: build.mutation<unknown, SupportTicket>({
      // A `queryFn` instead of a `query`, because the body needs the state of the store.
      queryFn: (ticket, { getState }, _extraOptions, baseQuery) =>
        baseQuery({
          url: '/customer/freshdesk/add-ticket',
          method: 'POST',
          body: toTicket(ticket, (getState() as RootState).device.buildNumber),
        }),
      onQueryStarted: (_ticket, request) => followRequest(request, { name: 'addSupportTicket' }),
    }),
  }),
});
