import { useState } from 'react';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { push } from '@/api/navigationService';
import { colors } from '@/ui/colors';
import { PressableView } from '@/ui/PressableView';
import { Text } from '@/ui/Text';

interface Props {
  /** A place that is chosen already. The search begins with it. */
  initialValue?: string;
  /** The compact variant. */
  slim?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

export const PLACE_PLACEHOLDER = 'Start typing your address';

/** Looks like a text field, but a press opens the search screen, which has the real one. */
export function SearchPlaceInput({ initialValue, slim = false, containerStyle }: Props) {
  const [place, setPlace] = useState(initialValue);
  // Keep the text when the parent clears `initialValue`.
  if (!place && initialValue) setPlace(initialValue);
  return (
    <PressableView
      onPress={() => push('LocationAutocomplete', { searchTerm: initialValue })}
      style={[styles.field, slim && styles.slim, containerStyle]}
    >
      <Text numberOfLines={1} style={[styles.text, place && styles.place]}>
        {place || PLACE_PLACEHOLDER}
      </Text>
    </PressableView>
  );
}

const styles = StyleSheet.create({
  field: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 12,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 4,
    backgroundColor: '#fff',
  },
  slim: { minHeight: 34, paddingHorizontal: 8 },
  text: { fontSize: 14, color: colors.MENU_ICON },
  place: { color: colors.PRIMARY },
});
