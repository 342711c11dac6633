/** The services of the backend. */
export const API_NAME = {
  MARKETPLACE: 'marketplace',
  LOOKWELL: 'lookwell',
  DOCUMENTS: 'documents',
  ESB: 'esb',
  METRICS: 'metrics',
  CUSTOMER: 'customer',
} as const;

export type ApiName = (typeof API_NAME)[keyof typeof API_NAME];

export const API_VERSION = { V1: 'v1', V2: 'v2', V3: 'v3' } as const;

export type ApiVersion = (typeof API_VERSION)[keyof typeof API_VERSION];
