/*
 * Draws one inbox message as a card and reports what happens to it. `describeMessage` flattens the
 * message first, so the card only has to check for absent values. Viewing is reported when the
 * card mounts, pressing on each press, and the URL then goes to the parent, which decides how to
 * open it. A message without an id is still shown and can lead somewhere, but nothing is reported
 * or logged for it.
 */
import { useEffect, useEffectEvent } from 'react';
import { StyleSheet, View } from 'react-native';
import { CrashlyticsService } from '@/analytics/CrashlyticsService';
import type { InboxMessage } from '@/api/records/inbox';
import { cleverTap } from '@/platform/cleverTap';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { ImageView } from '@/ui/ImageView';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { describeMessage } from './describeMessage';
import { formatTimeAgo } from './formatTimeAgo';

interface Props {
  notification: InboxMessage;
  /** Called with the URL that the message leads to, if it has one. */
  onPress: (url: string) => void;
}

/** A message of the inbox. Reports to CleverTap that the message was seen or pressed. */
export function NotificationLandscape({ notification, onPress }: Props) {
  const { messageId: id, isRead, date, tags } = notification;
  const content = describeMessage(notification);
  const { bg, title, titleColor, message, messageColor, media, url } = content;
  // Only the first tag counts, in any case of letters; it merely picks the icon shown when there
  // is no picture.
  const isAboutOrder = tags?.[0]?.toLowerCase() === 'orders';

  const reportView = useEffectEvent(() => {
    if (!isRead && id) cleverTap.reportInboxMessageViewed(id);
  });
  // The empty list limits the report to one per mount, even if the message changes later. The list
  // that shows the cards thus determines when a message counts as seen.
  useEffect(() => reportView(), []);

  const press = () => {
    if (id) {
      cleverTap.reportInboxMessageClicked(id);
      // Queries and fragments may carry personal data, so the log gets the URL without them:
      // "/a?x=1#b" is logged as "/a". The `s` flag lets the match run past line breaks.
      const logged = { ...content, url: url.replace(/[?#].*/s, '') };
      CrashlyticsService.log(`Press App Inbox message: ${JSON.stringify(logged)}`);
    }
    if (url) onPress(url.replace(/\r?\n/, ''));
  };
  // An empty `url` makes the card an article for screen readers, as a press then leads nowhere.
  return (
    <PressableView
      role={url ? 'link' : 'article'}
      onPress={press}
      style={[styles.card, { backgroundColor: bg ?? '#fff' }]}
    >
      {media ? (
        <ImageView image={media} containerStyle={styles.picture} style={styles.picture} />
      ) : (
        <View style={[styles.picture, styles.icon]}>
          <Icons
            name={isAboutOrder ? 'package-alt' : 'bell-alt'}
            width={40}
            height={40}
            fill="#000"
          />
        </View>
      )}
      <View style={styles.texts}>
        {title && <Text style={[styles.title, { color: titleColor }]}>{title}</Text>}
        {message && (
          <Text numberOfLines={3} style={{ color: messageColor }}>
            {message}
          </Text>
        )}
        <Text style={styles.age}>{formatTimeAgo(date)}</Text>
      </View>
    </PressableView>
  );
}

/**
 * Picture and icon share the 60 by 60 box, so the texts of all cards start at the same distance
 * from the left.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    gap: 10,
    padding: 10,
    borderWidth: StyleSheet.hairlineWidth,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 4,
  },
  picture: { width: 60, height: 60 },
  icon: { alignItems: 'center', justifyContent: 'center', opacity: 0.75 },
  texts: { flex: 1, gap: 3 },
  title: { fontFamily: fonts.bold },
  age: { fontSize: 11, color: colors.BLOCK_TEXT, textAlign: 'right' },
});
