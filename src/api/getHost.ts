/*
 * Picks the base address by the request's `api`. The version, V1 unless given, goes into the
 * marketplace, customer and ESB addresses; for the other hosts it has no effect on the result.
 */
import { settings } from '@/config/settings';
import type { RequestOptions } from './RequestOptions';
import { API_NAME, API_VERSION } from './serviceNames';

/** The address that a request's path is appended to. */
export function getHost({ api, version = API_VERSION.V1 }: RequestOptions): string {
  switch (api) {
    case API_NAME.MARKETPLACE:
    case API_NAME.CUSTOMER:
      return `${settings.API_URL}/${version}/customer/api`;
    case API_NAME.LOOKWELL:
      return settings.LOOKWELL_URL;
    case API_NAME.DOCUMENTS:
      return settings.DOCUMENTS_URL;
    case API_NAME.ESB:
      return `${settings.ESB_URL}/${version}`;
    case API_NAME.METRICS:
      return settings.METRIC_URL;
  }
}
