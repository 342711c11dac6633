import { StyleSheet } from 'react-native';
import { dayPicker, type DayChoice } from '@/platform/dayPicker';
import { colors } from './colors';
import { Icons } from './Icons';
import { Pressable } from './Pressable';
import { Text } from './Text';

interface Props {
  /** Names the day, such as "From date". Shown in its place until a day is chosen. */
  label: string;
  /** Such as "2026-03-05". */
  day: string;
  choice: DayChoice;
  onChoose: (day: string) => void;
}

/** Shows a day, and a calendar to choose another one. */
export function DayBox({ label, day, choice, onChoose }: Props) {
  const choose = async () => {
    const chosen = await dayPicker.pick(choice);
    if (chosen) onChoose(chosen);
  };
  return (
    <Pressable
      role="button"
      aria-label={`${label} ${day}`}
      onPress={() => void choose()}
      style={styles.box}
    >
      <Text style={[styles.day, !day && styles.empty]}>{day || label}</Text>
      <Icons name="calendar-lg" width={20} height={20} />
    </Pressable>
  );
}

const styles = StyleSheet.create({
  box: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: 44,
    paddingHorizontal: 10,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 4,
  },
  day: { fontSize: 13, color: colors.PRIMARY },
  empty: { color: colors.PLACEHOLDER },
});
