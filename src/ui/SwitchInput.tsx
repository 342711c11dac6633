import { useEffect, useEffectEvent, useState, type ComponentRef, type Ref } from 'react';
import type { FieldPath, FieldValues } from 'react-hook-form';
import { View, type StyleProp, type ViewStyle } from 'react-native';
import { ErrorLine } from './ErrorLine';
import { switchFieldError } from './fieldErrors';
import { LabelledSwitch } from './LabelledSwitch';
import type { Switch } from './Switch';
import { useFormField, type FormFieldProps } from './useFormField';

interface Props<Values extends FieldValues, Name extends FieldPath<Values>> extends FormFieldProps<
  Values,
  Name
> {
  ref?: Ref<ComponentRef<typeof Switch>>;
  label?: string;
  disabled?: boolean;
  /** Stores the value in the form: called on mount and on every change. Without it, the switch is locked. */
  onValueChange?: (isOn: boolean) => void;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A switch with a state of its own. Only `onValueChange` passes its value to the form. */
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

  const notify = useEffectEvent(() => onValueChange?.(isOn));
  useEffect(() => {
    notify();
  }, [isOn]);

  const flip = () => {
    if (onValueChange) setIsOn(!isOn);
  };

  return (
    <View style={containerStyle}>
      <LabelledSwitch ref={ref} label={label} value={isOn} disabled={disabled} onChange={flip} />
      <ErrorLine text={error && switchFieldError(error)} />
    </View>
  );
}
