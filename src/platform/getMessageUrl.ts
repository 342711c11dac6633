import type { PushMessage } from './messaging';

/** What a push message leads to, whether the shop has sent it or a CleverTap campaign. */
export function getMessageUrl(message: PushMessage | null): string | null {
  const url = message?.data?.url || message?.data?.wzrk_dl;
  return typeof url === 'string' ? url : null;
}
