/*
 * Draws one filter value as a small pressable chip. The caller decides what a press does. With
 * `icon` set, the chip adds a cross and a spoken label of the form "Remove …", while without it no
 * separate label is set.
 */
import {
  StyleSheet,
  useWindowDimensions,
  type StyleProp,
  type TextStyle,
  type ViewStyle,
} from 'react-native';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  value: string;
  onPress: () => void;
  /** Shows a cross: a press takes the filter away. */
  icon?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<TextStyle>;
}

/** The chip of one active filter, or of one that the smart search has recognised. */
export function SelectedFilterListItem({
  value,
  onPress,
  icon = false,
  containerStyle,
  style,
}: Props) {
  // The width comes from a hook, so the limit below follows a rotated or resized window. Without a
  // cross, a window 360 wide limits the text to 320. With one, the limit is 95% of the parent's
  // width.
  const { width } = useWindowDimensions();
  return (
    <Pressable
      role="button"
      aria-label={icon ? `Remove ${value}` : undefined}
      onPress={onPress}
      style={[styles.chip, containerStyle]}
    >
      <Text style={[styles.text, { maxWidth: icon ? '95%' : width - 40 }, style]}>{value}</Text>
      {icon && <Icons name="cross" width={14} height={14} fill={colors.MAIN_ACTION} />}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 5,
    backgroundColor: colors.FILTER_SELECTED_SECTION_BACKGROUND,
  },
  text: { flexShrink: 1, fontSize: 12, color: colors.PRIMARY },
});
