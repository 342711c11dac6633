/*
 * Derives the limits of the quantity field from the chosen item and shows the hints and the error
 * around it. The same rules go to the input, which registers them with the form, and to the error
 * text, so the two can't differ. Until an item is chosen, the field is displayed but disabled.
 */
import type { Control } from 'react-hook-form';
import { useFormState } from 'react-hook-form';
import { StyleSheet, View } from 'react-native';
import { AlertMessage } from '@/ui/AlertMessage';
import { colors } from '@/ui/colors';
import { ErrorLine } from '@/ui/ErrorLine';
import { textFieldError } from '@/ui/fieldErrors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import type { ReturnCandidate } from '../ReturnsPackage';
import { InputQuantityButtons } from './InputQuantityButtons';
import { isMustReturnedFull } from './quantity';
import type { ReturnValues } from './ReturnValues';

interface Props {
  control: Control<ReturnValues>;
  /** The item to return; undefined until it is chosen. */
  item?: ReturnCandidate;
}

/** The field for the number of units to return, with its hints and errors. */
export function QuantityField({ control, item }: Props) {
  // Subscribes to the errors of this one field, so errors of other fields don't render it again.
  const { errors } = useFormState({ control, name: 'quantity' });
  // Without an item the limit is 0, which no quantity from 1 up can meet.
  const { canReturnQty = 0, packQty = 1 } = item ?? {};
  // Such an item leaves nothing to choose: the field is disabled, and a warning takes the place of
  // the hint about packs.
  const isFull = item !== undefined && isMustReturnedFull(item);
  // With a limit of 5, for example, 1 to 5 pass, while an empty field and 6 fail.
  const rules = { required: true, maxLength: 3, min: 1, max: canReturnQty };
  const error = errors.quantity && textFieldError(errors.quantity, { name: 'quantity', rules });
  // Typing is possible only for parts that aren't sold in packs and if more than one unit can be
  // returned. The rules don't check for whole packs, so with packs of 4 a typed 5 would pass; the
  // buttons move by packs instead.
  return (
    <View>
      {isFull && (
        <AlertMessage
          type="warning"
          message="The quantity of items that were delivered to you does not let you select the return quantity. It means you can only return all delivered items."
        />
      )}
      <View style={styles.row}>
        <Text style={styles.caption}>Select qty</Text>
        <InputQuantityButtons
          control={control}
          name="quantity"
          rules={rules}
          packQty={packQty}
          canReturnQty={canReturnQty}
          editable={canReturnQty > 1 && packQty <= 1}
          disabled={!item || isFull}
        />
        {packQty > 1 && !isFull && (
          <Text style={styles.packs}>{`Sold in packs of ${packQty}`}</Text>
        )}
      </View>
      <ErrorLine text={error} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  caption: { fontSize: 14, fontFamily: fonts.medium, color: colors.PRIMARY },
  packs: {
    flexShrink: 1,
    paddingVertical: 6,
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 11,
    textTransform: 'uppercase',
    color: colors.PRIMARY,
    backgroundColor: colors.BLOCK_BACKGROUND,
  },
});
