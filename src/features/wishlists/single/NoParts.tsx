import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { LoadingSpinner } from '@/ui/LoadingSpinner';
import { Text } from '@/ui/Text';
import { UnavailableNotice } from '@/ui/UnavailableNotice';

interface Props {
  isLoading: boolean;
  hasFailed: boolean;
  onRetry: () => void;
  /** The list has parts, but none with such a name. */
  isSearch: boolean;
}

/** Tells why there are no parts to show. */
export function NoParts({ isLoading, hasFailed, onRetry, isSearch }: Props) {
  if (isLoading) return <LoadingSpinner style={styles.loading} />;
  if (hasFailed) return <UnavailableNotice onRetry={onRetry} />;
  return (
    <Text style={styles.text}>
      {isSearch ? 'No items found' : "You don't have products in this wishlist"}
    </Text>
  );
}

const styles = StyleSheet.create({
  loading: { paddingVertical: 60 },
  text: { paddingVertical: 40, fontSize: 15, color: colors.PRIMARY, textAlign: 'center' },
});
