/*
 * Lets code outside the component tree ask for a date and await the answer. The mounted dialog
 * lends its state setter to the module as `show`; `askForDate` uses it to hand over a question
 * together with its promise's `resolve`. The question is the dialog's whole state: it is visible
 * as long as there is one, and closing it settles the promise.
 */
import DateTimePicker from '@react-native-community/datetimepicker';
import { useEffect, useState } from 'react';
import { Button, StyleSheet, View } from 'react-native';
import { FadeIn } from 'react-native-reanimated';
import { Overlay } from './Overlay';

interface Question {
  /**
   * The day selected so far. It begins as the caller's date, each pick replaces it, and OK answers
   * with it.
   */
  value: Date;
  minimumDate?: Date;
  maximumDate?: Date;
  /**
   * Gets null when the customer cancels.
   */
  answer: (date: Date | null) => void;
}

/**
 * Set only while the dialog is mounted; otherwise `askForDate` answers null at once instead of
 * waiting forever.
 */
let show: ((question: Question) => void) | undefined;

/** Asks for a date in `DayPickerDialog`. Resolves to null if the dialog is cancelled or not mounted. */
export const askForDate = (question: Omit<Question, 'answer'>): Promise<Date | null> =>
  new Promise((answer) => (show ? show({ ...question, answer }) : answer(null)));

/** iOS has a calendar, but no dialog to show it in. Android has both. */
export function DayPickerDialog() {
  const [question, setQuestion] = useState<Question | null>(null);
  useEffect(() => {
    show = setQuestion;
    return () => {
      show = undefined;
    };
  }, []);
  if (!question) return null;

  const { value, minimumDate, maximumDate, answer } = question;
  const close = (date: Date | null) => {
    setQuestion(null);
    answer(date);
  };
  return (
    <Overlay entering={FadeIn} onRequestClose={() => close(null)} style={styles.backdrop}>
      <View style={styles.dialog}>
        <DateTimePicker
          mode="date"
          display="inline"
          value={value}
          minimumDate={minimumDate}
          maximumDate={maximumDate}
          onValueChange={(_, date) => setQuestion({ ...question, value: date })}
        />
        <View style={styles.buttons}>
          <Button title="Cancel" onPress={() => close(null)} />
          <Button title="OK" onPress={() => close(value)} />
        </View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  backdrop: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.4)',
  },
  dialog: { width: 340, padding: 12, borderRadius: 14, backgroundColor: 'white' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: 12 },
});
