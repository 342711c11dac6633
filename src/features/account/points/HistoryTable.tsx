/*
 * Shows the points entries as a table in exactly the order received. A pressed heading doesn't
 * sort anything here: it records the choice for the arrows and passes it to `onSort`, and the
 * parent supplies the reordered `entries`.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { PointsHistoryEntry } from '@/api/records/points';
import { colors } from '@/ui/colors';
import { DownArrow } from '@/ui/DownArrow';
import { fonts } from '@/ui/fonts';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { describeEntryDate } from './describeEntryDate';

/**
 * Each `key` does double duty, as the sort key given to `onSort` and as the name of the column's
 * width in `styles`. A new column needs a style of the same name.
 */
const COLUMNS = [
  { key: 'date', title: 'Date' },
  { key: 'description', title: 'Action' },
  { key: 'amount', title: 'Credits Changed' },
] as const;

interface Props {
  entries: PointsHistoryEntry[];
  /**
   * While true, a placeholder covers the rows, which stay mounted beneath it, and the headings
   * ignore presses.
   */
  isLoading: boolean;
  /** Given a column's key, with a "-" before it for the highest first. */
  onSort: (sort: string) => void;
}

/** The changes of the customer's points. Each column's heading sorts by it. */
export function HistoryTable({ entries, isLoading, onSort }: Props) {
  /** The last argument of `onSort`; empty before the first sort. */
  const [sort, setSort] = useState('');
  const sortBy = (key: string) => {
    if (isLoading) return;
    // The first press on a column sorts it highest first, and the next reverses it: '' becomes
    // "-date", then "date", then "-date" again. Pressing another column, such as `amount`, starts
    // at "-amount". Both arrows show on unsorted columns; "-date" leaves only the down arrow.
    const next = sort === `-${key}` ? key : `-${key}`;
    setSort(next);
    onSort(next);
  };
  return (
    <View>
      <View style={styles.row}>
        {COLUMNS.map(({ key, title }) => (
          <Pressable
            key={key}
            role="button"
            aria-label={`Sort by ${title}`}
            onPress={() => sortBy(key)}
            style={[styles.heading, styles[key]]}
          >
            <Text style={styles.title}>{title}</Text>
            <View style={styles.arrows}>
              {sort !== `-${key}` && <DownArrow isUp width={10} />}
              {sort !== key && <DownArrow width={10} />}
            </View>
          </Pressable>
        ))}
      </View>
      <View>
        {entries.map((entry, index) => {
          // The whole row takes the added colour, not just the amount. Zero and negative amounts
          // keep the normal one.
          const text = [styles.text, entry.amount > 0 && styles.added];
          return (
            <View
              // No field is unique: several entries may have the same time and description.
              key={index}
              style={[styles.row, index % 2 === 1 && styles.shadedRow]}
            >
              <Text style={[text, styles.date]}>{describeEntryDate(entry)}</Text>
              <Text style={[text, styles.description]}>{entry.description}</Text>
              <Text style={[text, styles.amount]}>{entry.amount}</Text>
            </View>
          );
        })}
        {isLoading && <LoadingPlaceholder style={StyleSheet.absoluteFill} />}
      </View>
    </View>
  );
}

/**
 * Headings and cells share the flex widths 4, 5 and 3, so the columns line up. In a table 392
 * wide, padding and gaps take 32, and the remaining 360 splits into 120, 150 and 90.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 8 },
  shadedRow: { backgroundColor: colors.DISABLED_BACKGROUND },
  heading: { flexDirection: 'row', alignItems: 'center', gap: 4, minHeight: 44 },
  title: { flexShrink: 1, fontSize: 13, fontFamily: fonts.semiBold, color: colors.PRIMARY },
  arrows: { gap: 3 },
  date: { flex: 4 },
  description: { flex: 5 },
  amount: { flex: 3 },
  text: { paddingVertical: 10, fontSize: 13, lineHeight: 18, color: colors.PRIMARY },
  added: { color: colors.ALERT_SUCCESS_TEXT },
});
