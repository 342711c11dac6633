import { useEffect, useEffectEvent, useState, type ComponentRef, type Ref } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { ErrorLine } from './ErrorLine';
import { switchFieldError } from './fieldErrors';
import { Switch } from './Switch';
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
          aria-label={label}
          value={isOn}
          onValueChange={flip}
          disabled={disabled}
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

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1, fontSize: 14, color: colors.BLOCK_TEXT },
});
