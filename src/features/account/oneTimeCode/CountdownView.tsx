import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { StyleSheet } from 'react-native';
import { fonts } from '@/ui/fonts';
import { Text } from '@/ui/Text';

const MIDDLE_MS = 30_000;
const SECOND_MS = 1000;

interface Props {
  label: string;
  /** In milliseconds, from when the countdown is first shown. */
  time: number;
  /** Called once, half a minute after the start. */
  onMiddle?: () => void;
  onEnd: () => void;
}

const toClock = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;

export function CountdownView({ label, time, onMiddle, onEnd }: Props) {
  const [end] = useState(() => Date.now() + time);
  const [left, setLeft] = useState(time);
  const isPastMiddle = useRef(false);

  const tick = useEffectEvent(() => {
    const now = Math.max(0, end - Date.now());
    setLeft(now);
    // Timers stop in the background, such as while the customer reads the SMS: the middle may be long past.
    if (!isPastMiddle.current && now <= time - MIDDLE_MS) {
      isPastMiddle.current = true;
      onMiddle?.();
    }
    if (now === 0) onEnd();
  });
  useEffect(() => {
    const timer = setInterval(() => tick(), SECOND_MS);
    return () => clearInterval(timer);
  }, []);

  return (
    <Text style={styles.text}>
      {label} <Text style={styles.time}>{toClock(Math.ceil(left / SECOND_MS))}</Text>
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 14, textAlign: 'center' },
  time: { fontFamily: fonts.semiBold, color: '#000' },
});
