import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { colors } from './colors';
import { Icons } from './Icons';

interface Props {
  width?: number;
  color?: string;
  /** The arrow points up while what it opens is open. */
  isUp?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** Stands after a text that opens something. */
export const DownArrow = ({ width = 9, color = colors.PRIMARY, isUp = false, style }: Props) => (
  <Icons
    name="arrow-select"
    viewBox="6 8.5 12 7.5"
    width={width}
    height={(width * 5) / 8}
    fill={color}
    style={[isUp && styles.up, style]}
  />
);

const styles = StyleSheet.create({ up: { transform: [{ rotate: '180deg' }] } });
