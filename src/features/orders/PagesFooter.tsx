import { StyleSheet, View } from 'react-native';
import { Messages } from '@/config/Messages';
import { useAppSelector } from '@/store/hooks';
import { selectNetworkState } from '@/store/networkReducer';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';

interface Props {
  /** The next page is loading. */
  isLoading: boolean;
  /** The next page could not be loaded. */
  hasFailed: boolean;
  onRetry: () => void;
}

/** The footer of a list that is loaded page by page. */
export function PagesFooter({ isLoading, hasFailed, onRetry }: Props) {
  const { connected } = useAppSelector(selectNetworkState);
  return (
    <View style={styles.footer}>
      {isLoading && <LoadingSpinner size="small" />}
      {hasFailed && <TextLink title="Could not load data. Try again" onPress={onRetry} />}
      {!connected && <Text style={styles.offline}>{Messages.offline}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  footer: { minHeight: 50, alignItems: 'center', justifyContent: 'center' },
  offline: { padding: 15, textAlign: 'center', color: colors.PRIMARY },
});
