/*
 * Shows a part number as plain text or, if the part has alternatives, as a dashed label whose
 * press hands them to the parent. It keeps no state and opens nothing itself, so the parent
 * decides how the list appears.
 */
import { StyleSheet, View, type StyleProp, type TextStyle } from 'react-native';
import { colors } from '@/ui/colors';
import { DashedText } from '@/ui/DashedText';
import { Pressable } from '@/ui/Pressable';
import { noPointerEvents } from '@/ui/PressableArea';
import { Text } from '@/ui/Text';

interface Props {
  number: string;
  altNumbers: string[] | null;
  /** Shows the part's other numbers. */
  onPress: (altNumbers: string[]) => void;
  style?: StyleProp<TextStyle>;
}

/** A part's number. If the part has alternative numbers, a press shows them. */
export function PartNumber({ number, altNumbers, onPress, style }: Props) {
  // Null and an empty array both end here, so `onPress` can't receive an empty list.
  if (!altNumbers?.length) {
    return (
      <View style={[styles.plain, noPointerEvents]}>
        <Text style={[styles.text, style]}>{number}</Text>
      </View>
    );
  }
  return (
    <Pressable
      role="button"
      aria-label={`Alternative numbers for ${number}`}
      hitSlop={5}
      onPress={() => onPress(altNumbers)}
      style={styles.number}
    >
      <DashedText style={[styles.text, style]}>{number}</DashedText>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  plain: { flexShrink: 1 },
  number: { flexShrink: 1, alignSelf: 'flex-start' },
  text: { fontSize: 14, color: colors.PRIMARY },
});
