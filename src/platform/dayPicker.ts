import { DateTimePickerAndroid } from '@react-native-community/datetimepicker';
import { Platform } from 'react-native';
import { askForDate } from './DayPickerDialog';

/** Days are texts such as "2026-03-05". */
export interface DayChoice {
  /** Where the calendar opens; today when it isn't given. */
  initial?: string;
  earliest?: string;
  latest?: string;
}

export interface DayPicker {
  /** Shows a calendar. Resolves to the chosen day, or to null if the calendar is closed. */
  pick(choice: DayChoice): Promise<string | null>;
}

function toDay(date: Date): string {
  const month = String(date.getMonth() + 1).padStart(2, '0');
  return `${date.getFullYear()}-${month}-${String(date.getDate()).padStart(2, '0')}`;
}

/** At noon, which every day has. Midnight may be skipped when daylight saving time begins. */
const toDate = (day: string) => new Date(`${day}T12:00:00`);

const askOnAndroid = (question: { value: Date; minimumDate?: Date; maximumDate?: Date }) =>
  new Promise<Date | null>((resolve, reject) =>
    DateTimePickerAndroid.open({
      ...question,
      mode: 'date',
      onValueChange: (_, date) => resolve(date),
      onDismiss: () => resolve(null),
      onError: reject,
    }),
  );

const ask = Platform.OS === 'ios' ? askForDate : askOnAndroid;

export const dayPicker: DayPicker = {
  async pick({ initial = toDay(new Date()), earliest, latest }) {
    const date = await ask({
      value: toDate(initial),
      minimumDate: earliest ? toDate(earliest) : undefined,
      maximumDate: latest ? toDate(latest) : undefined,
    });
    return date && toDay(date);
  },
};
