/*
 * Draws a text input styled as a plate, beside a square search button. The text belongs to the
 * caller: a change goes out through `onChangeText` and comes back as `value`, while only the focus
 * is kept here. The keyboard's search key and the button both lead to `onSubmit`.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Icons } from '@/ui/Icons';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';

interface Props {
  value: string;
  /**
   * Gets the text as it was typed. `autoCapitalize` only steers the on-screen keyboard, so small
   * letters, spaces and hyphens can still arrive.
   */
  onChangeText: (text: string) => void;
  /**
   * Called without the text, which the caller already holds as `value`.
   */
  onSubmit: () => void;
  /**
   * Disables the button and swaps its icon for a spinner of the same size. The input stays
   * editable.
   */
  isLoading: boolean;
}

/** The field for a registration number, drawn as the number plate of an Indian car. */
export function NumberPlateField({ value, onChangeText, onSubmit, isLoading }: Props) {
  // The border belongs to the view around the input, which has no focus of its own, so the input's
  // focus is passed on through this state.
  const [isFocused, setIsFocused] = useState(false);
  return (
    <View style={styles.row}>
      <View style={[styles.plate, isFocused && styles.focusedPlate]}>
        <View style={styles.country}>
          <View style={styles.hologram} />
          <Text style={styles.countryCode}>IND</Text>
        </View>
        <TextInput
          aria-label="Number plate"
          placeholder="DL1AA2345"
          placeholderTextColor={colors.MENU_ICON}
          autoCapitalize="characters"
          autoComplete="off"
          autoCorrect={false}
          returnKeyType="search"
          value={value}
          onChangeText={onChangeText}
          onSubmitEditing={onSubmit}
          onFocus={() => setIsFocused(true)}
          onBlur={() => setIsFocused(false)}
          style={styles.input}
        />
      </View>
      <PressableView
        aria-label="Search by number plate"
        aria-busy={isLoading}
        disabled={isLoading}
        onPress={onSubmit}
        style={styles.button}
      >
        {isLoading ? (
          <ActivityIndicator size={24} color="#fff" />
        ) : (
          <Icons name="search" width={24} height={24} fill="#fff" />
        )}
      </PressableView>
    </View>
  );
}

/**
 * Shared by the plate and both sides of the button, so that the two line up in the row and the
 * button stays square.
 */
const HEIGHT = 52;

/**
 * On the web, `minWidth: 0` lets the input shrink below its natural width instead of running out
 * of the plate, and `outlineWidth: 0` removes the browser's focus ring, as the border already
 * shows the focus.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 10 },
  plate: {
    flex: 1,
    flexDirection: 'row',
    height: HEIGHT,
    overflow: 'hidden',
    backgroundColor: '#fff',
    borderWidth: 2,
    borderColor: '#000',
    borderRadius: 6,
  },
  focusedPlate: { borderColor: colors.PRIMARY_BLUE },
  country: {
    width: 30,
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingVertical: 6,
    backgroundColor: colors.PRIMARY,
  },
  hologram: {
    width: 12,
    height: 12,
    borderWidth: 2,
    borderColor: colors.MAIN_ACTION,
    borderRadius: 6,
  },
  countryCode: { fontSize: 10, fontFamily: fonts.bold, color: '#fff' },
  input: {
    flex: 1,
    minWidth: 0,
    paddingHorizontal: 8,
    paddingVertical: 0,
    fontSize: 24,
    fontFamily: fonts.bold,
    letterSpacing: 2,
    color: '#000',
    textAlign: 'center',
    outlineWidth: 0,
  },
  button: {
    width: HEIGHT,
    height: HEIGHT,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.MAIN_ACTION,
    borderRadius: 4,
  },
});
