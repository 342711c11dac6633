import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { ButtonOutlined } from '@/ui/ButtonOutlined';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { Text } from '@/ui/Text';

interface Props {
  selectedCount: number;
  onReset: () => void;
  /** The title of a second button for the selected parts, if there is one. */
  action?: string;
  onAction: () => void;
  /** None of the parts can be added to the cart. A press on the button then tells why. */
  hasNothingToAdd: boolean;
  isAdding: boolean;
  onAdd: () => void;
}

/** The buttons below the parts. They act on the selected parts, or on all if none is selected. */
export function WishlistBar({
  selectedCount,
  onReset,
  action,
  onAction,
  hasNothingToAdd,
  isAdding,
  onAdd,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  const areSelected = selectedCount > 0;
  return (
    <View style={[styles.bar, { paddingBottom: bottom + 10 }]}>
      {areSelected && (
        <Text style={styles.label}>
          {`Selected ${selectedCount} part${selectedCount > 1 ? 's' : ''}. `}
          <Text role="link" onPress={onReset} style={styles.reset}>
            Reset all
          </Text>
        </Text>
      )}
      <View style={styles.buttons}>
        {areSelected && action && (
          <ButtonOutlined title={action} onPress={onAction} style={styles.button} />
        )}
        <ButtonSolid
          title={areSelected ? 'ADD TO CART' : 'ADD ALL ITEMS TO CART'}
          loading={isAdding}
          backgroundColor={hasNothingToAdd ? colors.INPUT_BORDER : colors.MAIN_ACTION}
          textStyle={hasNothingToAdd && styles.grey}
          onPress={onAdd}
          style={styles.button}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  bar: {
    gap: 10,
    paddingTop: 10,
    paddingHorizontal: 15,
    borderTopWidth: 1,
    borderTopColor: colors.SEPARATOR,
    backgroundColor: '#fff',
  },
  label: { fontSize: 14, color: colors.PRIMARY },
  reset: { textDecorationLine: 'underline' },
  buttons: { flexDirection: 'row', gap: 15 },
  button: { flex: 1 },
  grey: { color: colors.PRIMARY },
});
