/*
 * Draws a tile with an icon above its title and reports a press to the caller, without any state.
 * Tiles side by side in a row share its width equally through `flex: 1`.
 */
import { StyleSheet } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons, type IconName } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  /**
   * Only the visible text. Screen readers announce `label` in its place, so the label has to make
   * sense without the title.
   */
  title: string;
  /** The text for screen readers. */
  label: string;
  icon: IconName;
  onPress: () => void;
}

/** Another way to find the car, offered below the field for its number plate. */
export function NumberPlateOption({ title, label, icon, onPress }: Props) {
  return (
    <PressableView aria-label={label} onPress={onPress} style={styles.tile}>
      <Icons name={icon} width={28} height={28} fill={colors.PRIMARY} />
      <Text style={styles.title}>{title}</Text>
    </PressableView>
  );
}

const styles = StyleSheet.create({
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 6,
    padding: 10,
    borderWidth: 1,
    borderColor: colors.MENU_ICON,
    borderRadius: 4,
  },
  title: { fontSize: 13, fontFamily: fonts.medium, color: colors.PRIMARY, textAlign: 'center' },
});
