import type { ComponentRef, Ref } from 'react';
import { StyleSheet, View, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { Switch } from './Switch';
import { Text } from './Text';

interface Props {
  ref?: Ref<ComponentRef<typeof Switch>>;
  label?: string;
  value: boolean;
  disabled?: boolean;
  onChange: (isOn: boolean) => void;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
}

/** A switch beside its label. A press on the label toggles the switch, too. */
export const LabelledSwitch = ({
  ref,
  label,
  value,
  disabled = false,
  onChange,
  style,
  labelStyle,
}: Props) => (
  <View style={[styles.row, disabled && styles.disabled, style]}>
    <Switch
      ref={ref}
      aria-label={label}
      value={value}
      onValueChange={onChange}
      disabled={disabled}
    />
    {label && (
      <Text
        // The switch has this label, too. On a scrolled page, VoiceOver would touch the text where it was before.
        accessible={false}
        onPress={disabled ? undefined : () => onChange(!value)}
        style={[styles.label, labelStyle]}
      >
        {label}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  disabled: { opacity: 0.5 },
  label: { flexShrink: 1, fontSize: 14, color: colors.BLOCK_TEXT },
});
