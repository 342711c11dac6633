/*
 * Renders a wrapping row of up to three links, each shown only if there is something to lead to.
 * The component navigates nowhere itself: each press goes to a callback of the parent.
 */
import { StyleSheet, View } from 'react-native';
import type { PartInfo } from '@/api/records/parts';
import { colors } from '@/ui/colors';
import { formatMoney } from '@/ui/formatMoney';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import type { ReplacementMin } from '../page/getReplacementMin';

interface Props {
  part: PartInfo;
  hasCompatibility: boolean;
  /**
   * `type` decides whether the replacements link appears, and `value` only adds the price. With a
   * type but a value of 0, the title is just "View Replacements".
   */
  replacementMin: ReplacementMin;
  onPressReplacements: () => void;
  onPressCompatibility: () => void;
  /**
   * Receives the part's own `show_draw` value. The link needs both this and a part number, so the
   * callback never gets an empty drawing.
   */
  onOpenVosParts: (drawing: string) => void;
}

/** Links to the OEM catalogue, and to the sections with the fitting cars and the replacements. */
export function PartLinks({
  part: { number, show_draw: drawing },
  hasCompatibility,
  replacementMin: { type, value },
  onPressReplacements,
  onPressCompatibility,
  onOpenVosParts,
}: Props) {
  return (
    <View style={styles.row}>
      {number && drawing && (
        <Link title="View OEM Catalog" onPress={() => onOpenVosParts(drawing)} />
      )}
      {hasCompatibility && <Link title="View Compatibility" onPress={onPressCompatibility} />}
      {type && (
        <Link
          title={`View Replacements${value > 0 ? ` from ${formatMoney(value)}` : ''}`}
          onPress={onPressReplacements}
        />
      )}
    </View>
  );
}

/**
 * The hit slop extends the touch area by 8 on each side, as a single line of small text is hard to
 * hit.
 */
const Link = ({ title, onPress }: { title: string; onPress: () => void }) => (
  <PressableView role="link" hitSlop={8} onPress={onPress}>
    <Text style={styles.link}>{title}</Text>
  </PressableView>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 20, rowGap: 12 },
  link: { fontSize: 14, color: colors.PRIMARY, textDecorationLine: 'underline' },
});
