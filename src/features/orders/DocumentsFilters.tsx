/*
 * Keeps a draft of two days in local state and hands it to the documents list as route params when
 * APPLY is pressed. RESET hands over empty days instead, and CLOSE goes back without passing
 * anything, which drops the draft. Each day box limits the other, so the draft is a range in the
 * right order.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import type { ScreenProps } from '@/navigation/routes';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { colors } from '@/ui/colors';
import { DayBox } from '@/ui/DayBox';
import { formatDate } from '@/ui/formatDate';
import { HeaderTextButton } from '@/ui/HeaderTextButton';
import { Text } from '@/ui/Text';

/**
 * The lower bound for the first day, and for the last day while no first day is chosen.
 */
const FIRST_DAY = '1970-01-01';
/**
 * An empty string means no limit on that side. The `||` fallbacks below rely on its being falsy.
 */
const NO_DAYS = { dateFrom: '', dateTo: '' };

/**
 * Days are kept as text in this form throughout the screen.
 */
const getToday = () => formatDate(new Date(), 'YYYY-MM-DD');

/** The screen to filter documents by date. The list changes only on APPLY or RESET. */
export function DocumentsFilters({ route, navigation }: ScreenProps<'DocumentsFilters'>) {
  const { bottom } = useSafeAreaInsets();
  // Days that the list already filters by override the empty defaults, so the screen opens with
  // the current filter.
  const [days, setDays] = useState({ ...NO_DAYS, ...route.params });
  const { dateFrom, dateTo } = days;
  // Passing the function itself makes React call it only on mount, so the upper bound stays the
  // same across renders, even past midnight.
  const [today] = useState(getToday);

  useEffect(() => {
    // The empty days are passed explicitly, to replace the ones that the list got earlier.
    const reset = () => navigation.popTo('DocumentsPage', NO_DAYS);
    // Runs in an effect because it updates the navigator, which must not happen during a render.
    navigation.setOptions({
      headerRight: () => <HeaderTextButton title="RESET" onPress={reset} />,
    });
  }, [navigation]);

  // With 2024-03-05 and 2024-03-10 chosen, the first box offers days up to 2024-03-10, and the
  // second one days from 2024-03-05 to today.
  return (
    <View style={[styles.page, { paddingBottom: 15 + bottom }]}>
      <Text style={styles.label}>Select Date</Text>
      <View style={styles.row}>
        <DayBox
          label="From date"
          day={dateFrom}
          choice={{ initial: dateFrom || undefined, earliest: FIRST_DAY, latest: dateTo || today }}
          onChoose={(day) => setDays({ ...days, dateFrom: day })}
        />
        <DayBox
          label="To date"
          day={dateTo}
          choice={{ initial: dateTo || undefined, earliest: dateFrom || FIRST_DAY, latest: today }}
          onChoose={(day) => setDays({ ...days, dateTo: day })}
        />
      </View>
      <View style={[styles.row, styles.buttons]}>
        <ButtonSolid
          fullWidth
          title="CLOSE"
          backgroundColor={colors.PRIMARY}
          style={styles.button}
          onPress={navigation.goBack}
        />
        <ButtonSolid
          fullWidth
          title="APPLY"
          style={styles.button}
          onPress={() => navigation.popTo('DocumentsPage', days)}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 12, padding: 15, backgroundColor: '#fff' },
  label: { fontSize: 12, textTransform: 'uppercase', color: colors.GREY },
  row: { flexDirection: 'row', gap: 10 },
  buttons: { marginTop: 'auto' },
  button: { flex: 1 },
});
