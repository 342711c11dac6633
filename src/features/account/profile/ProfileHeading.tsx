import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { TooltipView } from '@/ui/TooltipView';

interface Props {
  title: string;
  /** The tooltip of an icon after the title. Without it, there is no icon. */
  hint?: string;
}

/** The heading of a section on the profile screens. */
export const ProfileHeading = ({ title, hint }: Props) => (
  <View style={styles.row}>
    <Text role="heading" style={styles.title}>
      {title}
    </Text>
    {hint !== undefined && (
      <TooltipView icon="question-circle" color={colors.BLOCK_TEXT} message={hint} />
    )}
  </View>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { fontSize: 16, fontFamily: fonts.bold, color: colors.PRIMARY },
});
