import { setStringAsync } from 'expo-clipboard';
import { StyleSheet } from 'react-native';
import { showTimeoutAlert } from '@/store/alertSlice';
import { useAppDispatch } from '@/store/hooks';
import { colors } from './colors';
import { fonts } from './fonts';
import { Pressable } from './Pressable';
import { Text } from './Text';

/** Lies over a field and copies its value when pressed. */
export function CopyOverlay({ value }: { value: string }) {
  const dispatch = useAppDispatch();
  const copy = async () => {
    const isCopied = await setStringAsync(value);
    if (isCopied) {
      dispatch(showTimeoutAlert({ type: 'success', message: 'Email copied to clipboard' }));
    }
  };
  return (
    <Pressable role="button" onPress={copy} style={styles.overlay}>
      <Text style={styles.text}>Copy</Text>
    </Pressable>
  );
}

const styles = StyleSheet.create({
  overlay: {
    ...StyleSheet.absoluteFill,
    alignItems: 'flex-end',
    justifyContent: 'center',
    paddingHorizontal: 12,
  },
  text: { fontSize: 14, fontFamily: fonts.medium, color: colors.MAIN_ACTION },
});
