import type { FieldPath, FieldValues } from 'react-hook-form';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { colors } from './colors';
import { ErrorLine } from './ErrorLine';
import { selectFieldError } from './fieldErrors';
import { SelectInput, type SelectInputProps } from './SelectInput';
import type { SelectItem } from './selectRows';
import { useFormField, type FormFieldProps } from './useFormField';

interface Props<Values extends FieldValues, Name extends FieldPath<Values>, Item extends SelectItem>
  extends Omit<SelectInputProps<Item>, 'onValueChange'>, FormFieldProps<Values, Name> {
  hideErrors?: boolean;
  /** Called with each new choice, after the form has stored it. */
  onValueChange: (item: Item) => void;
  onLayout?: ViewProps['onLayout'];
  style?: StyleProp<ViewStyle>;
}

/** Compares the fields, as the form stores a copy of the chosen record. */
const isSameItem = (item: SelectItem, other: SelectItem | null | undefined) =>
  item.id === other?.id && item.value === other.value && item.name === other.name;

/** A dropdown bound to one field of a form, whose value is the chosen record itself. */
export function Select<
  Values extends FieldValues,
  Name extends FieldPath<Values>,
  Item extends SelectItem,
>({
  control,
  name,
  rules,
  defaultValue,
  shouldUnregister,
  errors,
  value,
  hideErrors = false,
  disabled = false,
  onValueChange,
  onLayout,
  style,
  viewStyle,
  textStyle,
  wrapStyle,
  ...select
}: Props<Values, Name, Item>) {
  const { field, error } = useFormField({
    control,
    name,
    rules,
    defaultValue,
    shouldUnregister,
    errors,
  });
  const { width } = useWindowDimensions();
  return (
    <View onLayout={onLayout} style={[styles.field, style]}>
      <SelectInput
        // Remount the field when it is enabled or disabled: that drops a choice which isn't applied yet.
        key={String(disabled)}
        {...select}
        value={value === undefined ? field.value : value}
        disabled={disabled}
        onValueChange={(item) => {
          if (!item || isSameItem(item, field.value)) return;
          field.onChange(item);
          onValueChange(item);
        }}
        wrapStyle={wrapStyle ?? [styles.wrap, { minWidth: width / 2 - 40 }]}
        viewStyle={[styles.box, disabled && styles.disabledBox, viewStyle]}
        textStyle={[styles.text, disabled && styles.disabledText, textStyle]}
      />
      {!hideErrors && <ErrorLine text={error && selectFieldError(error, rules)} />}
    </View>
  );
}

const styles = StyleSheet.create({
  // In a row, a field with a long name shrinks instead of pushing its neighbours out.
  field: { flexShrink: 1, minHeight: 44 },
  wrap: { flexGrow: 1 },
  box: {
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.MENU_ICON,
    borderRadius: 4,
  },
  disabledBox: { borderColor: colors.INPUT_BORDER },
  text: { flex: 1, color: colors.PRIMARY },
  disabledText: { color: colors.BLOCK_TEXT },
});
