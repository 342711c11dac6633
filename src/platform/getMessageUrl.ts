import type { PushMessage } from './messaging';

/** The URL that a push notification opens, whether it comes from the shop or from a CleverTap campaign. */
export function getMessageUrl(message: PushMessage | null): string | null {
  const url = message?.data?.url || message?.data?.wzrk_dl;
  return typeof url === 'string' ? url : null;
}
