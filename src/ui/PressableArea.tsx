import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressableView } from './PressableView';

interface Props {
  /** What a press on the area does. */
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** Views that can't be pressed themselves need the style `noPointerEvents`, to let presses through. */
  children: ReactNode;
}

/**
 * A pressable area that contains other controls. It lies behind them, not around them: a screen reader
 * can't reach controls within a pressable element.
 */
export const PressableArea = ({ label, onPress, style, children }: Props) => (
  <View>
    <PressableView aria-label={label} onPress={onPress} style={StyleSheet.absoluteFill} />
    <View style={[style, styles.content]}>{children}</View>
  </View>
);

const styles = StyleSheet.create({ content: { pointerEvents: 'box-none' } });

/** The style of a view in the area that only shows something. */
export const noPointerEvents: ViewStyle = { pointerEvents: 'none' };
