import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { ButtonSolid } from '@/ui/ButtonSolid';
import { DayBox } from '@/ui/DayBox';
import type { DayRange } from './usePointsHistory';

const FIRST_DAY = '1970-01-01';

interface Props {
  /** The range at first. Its last day is the latest that can be chosen. */
  initial: DayRange;
  disabled: boolean;
  onApply: (range: DayRange) => void;
}

/** Chooses a first and a last day. Nothing changes before the button is pressed. */
export function DayRangePicker({ initial, disabled, onApply }: Props) {
  const [chosen, setChosen] = useState<Partial<DayRange>>({});
  const range = { ...initial, ...chosen };
  return (
    <View style={styles.row}>
      <DayBox
        label="From"
        day={range.from}
        choice={{ initial: initial.from, earliest: FIRST_DAY, latest: range.to }}
        onChoose={(from) => setChosen({ ...chosen, from })}
      />
      <DayBox
        label="To"
        day={range.to}
        // `initial.from` is no limit: otherwise the customer couldn't choose an earlier last day first.
        choice={{ initial: initial.to, earliest: chosen.from ?? FIRST_DAY, latest: initial.to }}
        onChoose={(to) => setChosen({ ...chosen, to })}
      />
      <ButtonSolid title="APPLY" disabled={disabled} onPress={() => onApply(range)} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { flexDirection: 'row', gap: 10 } });
