/*
 * Flattens the first content entry of an inbox message for its card; further entries are ignored,
 * and a message without any still gives a card.
 */
import type { InboxContent, InboxMessage } from '@/api/records/inbox';
import { colors } from '@/ui/colors';

/**
 * `hasUrl` takes precedence: the links are not tried even if that URL lacks an Android text.
 * Otherwise the first link counts.
 */
function getTarget({ hasUrl, url, hasLinks, links }: NonNullable<InboxContent['action']>) {
  if (hasUrl) return url?.android?.text;
  return hasLinks ? links?.[0]?.url?.android?.text : undefined;
}

/** The content of a message's card. Texts that the message lacks are undefined. */
export function describeMessage({ msg }: InboxMessage) {
  const { title, message, media, action } = msg.content?.[0] ?? {};
  return {
    bg: msg.bg === '#ffffff' ? colors.NOTIFICATION_BACKGROUND : msg.bg,
    title: title?.text,
    titleColor: title?.color,
    message: message?.text,
    messageColor: message?.color,
    media: media?.url || '',
    url: (action && getTarget(action)) || '',
  };
}
