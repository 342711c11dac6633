import { useEffect, useEffectEvent, useState, type ComponentRef, type Ref } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet, Switch, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { ErrorLine } from './ErrorLine';
import { switchFieldError } from './fieldErrors';
import { Text } from './Text';
import { useFormField, type FormFieldProps } from './useFormField';

interface Props<Values extends FieldValues, Name extends FieldPath<Values>> extends FormFieldProps<
  Values,
  Name
> {
  ref?: Ref<ComponentRef<typeof Switch>>;
  label?: string;
  disabled?: boolean;
  /** Told once on creation and after every change; stores the value in the form. */
  onValueChange?: (isOn: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A switch that keeps its own state; the form stores what `onValueChange` tells. */
export function SwitchInput<Values extends FieldValues, Name extends FieldPath<Values>>({
  ref,
  control,
  name,
  rules,
  defaultValue,
  errors,
  label,
  disabled = false,
  onValueChange,
  containerStyle,
}: Props<Values, Name>) {
  const { error } = useFormField({ control, name, rules, defaultValue, errors });
  const [isOn, setIsOn] = useState(Boolean(defaultValue));

  const tell = useEffectEvent(() => onValueChange?.(isOn));
  useEffect(() => {
    tell();
  }, [isOn]);

  const flip = () => {
    if (onValueChange) setIsOn(!isOn);
  };

  return (
    <View style={containerStyle}>
      <View style={[styles.row, disabled && styles.disabled]}>
        <Switch
          ref={ref}
          accessible
          aria-label={label}
          value={isOn}
          onValueChange={flip}
          disabled={disabled}
          trackColor={{ true: colors.MAIN_ACTION, false: colors.INPUT_BORDER }}
          thumbColor={isOn ? colors.PRIMARY : colors.OEM_LABEL_BACKGROUND}
          {...BROWSER_THUMB}
        />
        {label && (
          <Text onPress={disabled ? undefined : flip} style={styles.label}>
            {label}
          </Text>
        )}
      </View>
      <ErrorLine text={error && switchFieldError(error)} />
    </View>
  );
}

/** In a browser the thumb of a switch that is on has a colour of its own. */
const BROWSER_THUMB = { activeThumbColor: colors.PRIMARY };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1, fontSize: 14, color: colors.BLOCK_TEXT },
});
