import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { Icons, type IconName } from '@/ui/Icons';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface HeaderIconProps {
  name: IconName;
  /** What a screen reader calls it. */
  label: string;
  size: number;
  /** Shown as a badge when there is something to count. */
  count?: number;
  onPress: () => void;
}

/** One button of the header's right side. */
export function HeaderIcon({ name, label, size, count = 0, onPress }: HeaderIconProps) {
  return (
    <Pressable
      role="button"
      aria-label={count > 0 ? `${label}, ${count}` : label}
      hitSlop={TOUCH_AREA}
      onPress={onPress}
      style={styles.button}
    >
      <Icons name={name} width={size} height={size} fill="#fff" />
      {count > 0 && (
        <View style={styles.badge}>
          <Text style={styles.count}>{count}</Text>
        </View>
      )}
    </Pressable>
  );
}

/** The gap between two buttons is at least 12, so 6 on each side don't overlap. */
const TOUCH_AREA = { top: 16, bottom: 16, left: 6, right: 6 };

const styles = StyleSheet.create({
  // In a column, a phone would make the badge no wider than the icon, and break a count such as 132.
  button: { flexDirection: 'row' },
  badge: {
    position: 'absolute',
    top: -7,
    right: -9,
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 16,
    height: 16,
    paddingHorizontal: 4,
    backgroundColor: colors.CART_TOTAL_BACKGROUND,
    borderRadius: 8,
  },
  count: { fontSize: 10, lineHeight: 12, color: '#fff' },
});
