import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/ui/colors';
import { PageTitle } from '@/ui/PageTitle';
import { Text } from '@/ui/Text';
import type { PopupTitle } from './routes';

/** The head of a pop-up screen: its title and the cross that closes it. */
export function PopupHeader({ startText, endText, badge }: PopupTitle) {
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.band, { paddingTop: top }]}>
      <PageTitle
        startText={startText}
        endText={badge ? <Text style={styles.badge}>{badge}</Text> : endText}
        canGoBack
        style={styles.row}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  band: { backgroundColor: colors.MODAL_ROUTE_BACKDROP },
  row: {
    padding: 15,
    backgroundColor: '#fff',
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  badge: {
    paddingVertical: 4,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 12,
    color: '#fff',
    backgroundColor: colors.DAMAGED_LABEL_BACKGROUND,
  },
});
