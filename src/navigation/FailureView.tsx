import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

interface Props {
  message: string;
  onRetry: () => void;
}

/** Replaces a screen that couldn't be loaded or rendered, with a button to try again. */
export function FailureView({ message, onRetry }: Props) {
  return (
    <View style={styles.view}>
      <Text style={styles.message}>{message}</Text>
      <ButtonSolid title="TRY AGAIN" onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  view: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 20,
    padding: 24,
    backgroundColor: '#fff',
  },
  message: { fontSize: 16, color: colors.PRIMARY, textAlign: 'center' },
});
