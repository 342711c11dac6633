import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { PressableView } from './PressableView';

interface Props {
  /** What a press on the area does. */
  label: string;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
  /** What isn't to be pressed itself has to let presses through: `noPointerEvents`. */
  children: ReactNode;
}

/**
 * A pressable area with other things to press in it. It lies behind them: a screen reader takes
 * whatever is within something pressable for a part of it.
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
