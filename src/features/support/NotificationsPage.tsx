import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { navigateByUrl } from '@/api/navigateByUrl';
import type { InboxGroups } from '@/api/records/inbox';
import { useAppDispatch, useAppSelector } from '@/store/hooks';
import { selectNotificationsState } from '@/store/notificationsReducer';
import { colors } from '@/ui/colors';
import { FlatList } from '@/ui/FlatList';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { PageTitle } from '@/ui/PageTitle';
import { TabsView } from '@/ui/TabsView';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';
import { useOnFocus } from '@/ui/useOnFocus';
import { NotificationLandscape } from './inbox/NotificationLandscape';
import { markAllUnreadMessages, openInbox } from './inboxThunks';

const TABS: { id: keyof InboxGroups; name: string }[] = [
  { id: 'all', name: 'All' },
  { id: 'promotions', name: 'Promotions' },
  { id: 'orders', name: 'Orders' },
];

/** The messages that the shop has sent to the customer. Opening the screen marks all of them as read. */
export function NotificationsPage() {
  const dispatch = useAppDispatch();
  const { bottom } = useSafeAreaInsets();
  const { isError } = useAppSelector(selectNotificationsState);
  const [tab, setTab] = useState<keyof InboxGroups>('all');
  const [groups, setGroups] = useState<InboxGroups>();
  const [isLoading, setIsLoading] = useState(true);

  const load = async () => {
    setIsLoading(true);
    const show = (messages: InboxGroups) => {
      setGroups(messages);
      void dispatch(markAllUnreadMessages());
    };
    await dispatch(openInbox(show));
    setIsLoading(false);
  };
  useOnFocus(() => void load());

  const showTab = (id: string) => {
    const next = TABS.find((candidate) => candidate.id === id);
    // `TabsView` also calls this on mount, with the first tab.
    if (!next || next.id === tab) return;
    setTab(next.id);
    void load();
  };

  const renderMessages = () => {
    const messages = groups?.[tab] ?? [];
    if (messages.length === 0 && isLoading) return <LoadingSpinner style={styles.filling} />;
    if (!groups?.all.length && isError) return <UnavailableNotice onRetry={() => void load()} />;
    return (
      <FlatList
        key={tab}
        data={messages}
        keyExtractor={({ messageId }, index) => messageId ?? String(index)}
        renderItem={({ item }) => (
          <NotificationLandscape
            notification={item}
            onPress={(url) => void dispatch(navigateByUrl({ url }))}
          />
        )}
        ListEmptyComponent={<Text style={styles.empty}>No notifications yet</Text>}
        contentContainerStyle={[styles.list, { paddingBottom: bottom + 15 }]}
      />
    );
  };
  return (
    <View style={styles.page}>
      <PageTitle startText="My" endText="Notifications" />
      <TabsView tabs={TABS} onChange={showTab} />
      {renderMessages()}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 15, paddingTop: 20, paddingHorizontal: 20 },
  filling: { flex: 1 },
  list: { flexGrow: 1, gap: 5 },
  empty: { marginVertical: 'auto', textAlign: 'center', color: colors.PRIMARY },
});
