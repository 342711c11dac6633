/*
 * Shows the name of the current wishlist, as plain text if there is a single choice and as a
 * select field otherwise. The component keeps no state: the parent passes chosenId and changes it
 * in answer to onChoose.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { SelectInput } from '@/ui/SelectInput';
import { Text } from '@/ui/Text';

export interface WishlistChoice {
  id: number;
  name: string;
}

interface Props {
  choices: WishlistChoice[];
  /**
   * If no choice has this id, the field gets no value and falls back to its placeholder.
   */
  chosenId: number;
  disabled: boolean;
  onChoose: (id: number) => void;
}

/** Tells which list is shown, and lets the customer choose another if there is one. */
export function WishlistSelect({ choices, chosenId, disabled, onChoose }: Props) {
  // Undefined when choices is empty; that case goes on to the select field, with no options.
  const [only] = choices;
  if (choices.length === 1) {
    return (
      <View style={[styles.box, styles.field, styles.only]}>
        <Text numberOfLines={1} style={styles.name}>
          {only?.name}
        </Text>
      </View>
    );
  }
  return (
    <SelectInput
      placeholder="Select a wishlist"
      data={choices}
      value={choices.find(({ id }) => id === chosenId)}
      disabled={disabled}
      onValueChange={(choice) => {
        // Passes on real changes only. Choosing the current list again would otherwise make the
        // parent load it once more, since each call to its choose starts a load.
        if (choice && choice.id !== chosenId) onChoose(choice.id);
      }}
      wrapStyle={styles.field}
      viewStyle={styles.box}
      textStyle={styles.name}
    />
  );
}

const styles = StyleSheet.create({
  field: { flex: 1 },
  box: {
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.MENU_ICON,
    borderRadius: 4,
  },
  only: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1, fontSize: 14, color: colors.PRIMARY },
});
