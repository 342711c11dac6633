/*
 * Lays out the icons from both sources in a grid of three columns, each with its name, so that a
 * bad drawing is easy to spot. Names get an invisible break point after each underscore, so that
 * long ones can wrap inside their cell.
 */
import { StyleSheet, View } from 'react-native';
import pictograms from '@/assets/pictograms.json';
import { colors } from '@/ui/colors';
import { iconDrawings } from '@/ui/iconDrawings';
import { Icons, type IconName } from '@/ui/Icons';
import { Text } from '@/ui/Text';
import { Example } from './Example';

/**
 * Merging the two objects first lists a name that is in both just once, which also keeps the React
 * keys unique.
 */
const NAMES = Object.keys({ ...pictograms, ...iconDrawings }) as IconName[];
const OWN_SIZE: Partial<Record<string, [width: number, height: number]>> = {
  logo: [88, 32.4],
  'logo-small': [51, 10],
  'fulfilled-tarvel': [106, 24],
  marker: [60, 60],
  'marker-drag': [60, 60],
};
/**
 * These are drawn as coloured lines without a fill; for the others, Icons decides.
 */
const OUTLINES = ['sales_ready_for_pickup'];
/**
 * Own sizes come first. Otherwise a name that starts with `bank` or ends in `slim` gets 100 × 60,
 * and the rest 24 × 24.
 */
const sizeOf = (name: string) =>
  OWN_SIZE[name] ?? (/^bank|slim$/.test(name) ? [100, 60] : [24, 24]);

export function IconsPage() {
  return (
    <Example title="Every icon under its name">
      <View style={styles.grid}>
        {NAMES.map((name) => {
          const [width, height] = sizeOf(name);
          const isOutline = OUTLINES.includes(name);
          return (
            <View key={name} style={styles.cell}>
              <View style={/^logo(-small)?$/.test(name) && styles.dark}>
                <Icons
                  name={name}
                  width={width}
                  height={height}
                  fill={isOutline ? 'none' : undefined}
                  stroke={isOutline ? colors.PRIMARY : undefined}
                />
              </View>
              <Text style={styles.name}>{name.replaceAll('_', '_\u200B')}</Text>
            </View>
          );
        })}
      </View>
    </Example>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap' },
  cell: { width: '33%', minHeight: 64, alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
  dark: { padding: 4, backgroundColor: colors.PRIMARY },
  name: { fontSize: 10, color: colors.BLOCK_TEXT, textAlign: 'center', marginBottom: 8 },
});
