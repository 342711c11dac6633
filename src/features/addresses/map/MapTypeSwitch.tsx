/*
 * Offers the map types as a group of radio buttons. The parent holds the chosen type; a press
 * reports the new one, and bold text marks the current `value`.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { fonts } from '@/ui/fonts';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { floating } from './floating';

export type MapType = 'standard' | 'satellite';

/**
 * `satisfies` makes a type without a title a compile error.
 */
const TITLES = { standard: 'Map', satellite: 'Satellite' } satisfies Record<MapType, string>;
/**
 * Sets the order of the buttons. The compiler doesn't notice a type that is missing here, so a new
 * `MapType` must be added by hand.
 */
const TYPES = ['standard', 'satellite'] as const;

interface Props {
  value: MapType;
  onChange: (type: MapType) => void;
}

export const MapTypeSwitch = ({ value, onChange }: Props) => (
  <View role="radiogroup" aria-label="Map type" style={[floating, styles.row]}>
    {TYPES.map((type) => (
      <Pressable
        key={type}
        role="radio"
        aria-checked={type === value}
        onPress={() => onChange(type)}
        style={styles.type}
      >
        <Text style={[styles.title, type === value && styles.chosen]}>{TITLES[type]}</Text>
      </Pressable>
    ))}
  </View>
);

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    borderRadius: 4,
  },
  type: { minHeight: 40, justifyContent: 'center', paddingHorizontal: 12 },
  title: { fontSize: 14, color: colors.PRIMARY },
  chosen: { fontFamily: fonts.bold },
});
