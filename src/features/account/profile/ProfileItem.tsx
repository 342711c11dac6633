/*
 * Shows a title above a pressable value, with a line below. Screen readers get both in one label,
 * for example "City: Pune", because the value alone wouldn't say what it belongs to.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { HorizontalLine } from '@/ui/HorizontalLine';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';

interface Props {
  title: string;
  value: string;
  onPress: () => void;
}

/** One row of the profile, such as the phone number. */
export const ProfileItem = ({ title, value, onPress }: Props) => (
  <View style={styles.item}>
    <Text style={styles.title}>{title}</Text>
    <Pressable role="button" aria-label={`${title}: ${value}`} onPress={onPress}>
      <Text style={styles.value}>{value}</Text>
    </Pressable>
    <HorizontalLine />
  </View>
);

/**
 * `minHeight` keeps the pressable area 24 high even when the value is empty.
 */
const styles = StyleSheet.create({
  item: { gap: 6 },
  title: { fontSize: 12, color: colors.MENU_ICON, textTransform: 'capitalize' },
  value: {
    minHeight: 24,
    fontSize: 14,
    lineHeight: 20,
    fontFamily: fonts.bold,
    color: colors.PRIMARY,
  },
});
