/*
 * Draws the steps from top to bottom in the order of the array, each with a circle, a line down to
 * the next one, its label and a date if it has one. The component computes no progress: colours
 * and bold text follow the `isDone` of the steps. Labels serve as React keys, so they must differ
 * within a track.
 */
import { StyleSheet, View } from 'react-native';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';
import { formatDay } from '../orderDates';
import type { DrawnStep } from './getTrack';

/** The delivery steps of a box, with their dates. */
export const BoxTrack = ({ steps }: { steps: DrawnStep[] }) => (
  <View>
    {steps.map(({ label, isDone, date }, index) => {
      // Undefined for the last step, which therefore gets no line below it. The line takes its
      // colour from the next step: for done, done, not done, the first line is drawn as done and
      // the second isn't.
      const next = steps[index + 1];
      // React Native skips the `false` entry of a step that isn't done. Later styles win, so
      // `doneText` must follow `text` to replace its colour.
      const textStyle = [styles.text, isDone && styles.doneText];
      return (
        <View key={label} style={styles.row}>
          <View>
            <View style={[styles.circle, isDone && styles.doneCircle]}>
              <View style={[styles.dot, isDone && styles.doneDot]} />
            </View>
            {next && <View style={[styles.connector, next.isDone && styles.doneConnector]} />}
          </View>
          <View style={styles.step}>
            <Text style={[textStyle, styles.label, isDone && styles.bold]}>{label}</Text>
            {date && (
              <Text style={[textStyle, styles.date]}>
                {date.isExpected ? 'Expected Date: ' : 'Date: '}
                <Text style={[textStyle, styles.date, styles.bold]}>{formatDay(date.time)}</Text>
              </Text>
            )}
          </View>
        </View>
      );
    })}
  </View>
);

/**
 * Halved for the radius, 19, which makes the square view a circle.
 */
const CIRCLE = 38;

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  circle: {
    alignItems: 'center',
    justifyContent: 'center',
    width: CIRCLE,
    height: CIRCLE,
    borderRadius: CIRCLE / 2,
  },
  doneCircle: { backgroundColor: '#dcf5fd' },
  dot: { width: 14, height: 14, borderRadius: 7, backgroundColor: '#769dba' },
  doneDot: { backgroundColor: '#62d9fd' },
  connector: { alignSelf: 'center', width: 3, height: 60, backgroundColor: '#edfafe' },
  doneConnector: { backgroundColor: '#59d8fd' },
  step: { flex: 1, gap: 5, paddingTop: 8 },
  text: { color: 'rgba(18, 71, 122, 0.5)' },
  doneText: { color: '#12477a' },
  label: { fontSize: 16, lineHeight: 22, letterSpacing: 1 },
  date: { fontSize: 12 },
  bold: { fontFamily: fonts.bold },
});
