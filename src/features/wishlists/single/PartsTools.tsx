/*
 * Draws the search field, the switch between the two views and the price note. It keeps no state:
 * the text and the mode come from the parent, and edits and presses go back through the callbacks.
 */
import { StyleSheet, View } from 'react-native';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { InputEnd } from '@/ui/InputEnd';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { TextInput } from '@/ui/TextInput';
import { PriceNote } from '../parts/PriceNote';
import type { ViewMode } from './viewMode';

interface Props {
  searchText: string;
  /**
   * The clear button calls this too, with an empty string.
   */
  onSearch: (text: string) => void;
  mode: ViewMode;
  /**
   * A press on the current view is reported as well, so the parent has to ignore a mode that
   * hasn't changed.
   */
  handlerChangeView: (mode: ViewMode) => void;
}

/**
 * `as const` keeps the modes as literals, so that they fit `ViewMode`. Their order here is their
 * order on the screen.
 */
const VIEWS = [
  { mode: 'grid', icon: 'grid', label: 'Cards' },
  { mode: 'table', icon: 'list', label: 'Table' },
] as const;

/** The search by part name, and the switch between cards and table. */
export const PartsTools = ({ searchText, onSearch, mode, handlerChangeView }: Props) => (
  <>
    <View>
      <TextInput
        value={searchText}
        onChangeText={onSearch}
        placeholder="Search by Part Name"
        placeholderTextColor={colors.MENU_ICON}
        autoCorrect={false}
        returnKeyType="search"
        style={styles.input}
      />
      <View style={styles.icon}>
        <Icons name="search" fill={colors.MENU_ICON} />
      </View>
      <View style={styles.clear}>
        <InputEnd showClear={searchText !== ''} onPressIcon={() => onSearch('')} />
      </View>
    </View>
    <View style={styles.views}>
      <Text style={styles.label}>VIEW</Text>
      {VIEWS.map((view) => (
        <Pressable
          key={view.mode}
          role="button"
          aria-label={view.label}
          aria-current={view.mode === mode}
          hitSlop={8}
          onPress={() => handlerChangeView(view.mode)}
        >
          <Icons
            name={view.icon}
            fill={view.mode === mode ? colors.MAIN_ACTION : colors.MENU_ICON}
          />
        </Pressable>
      ))}
    </View>
    <PriceNote />
  </>
);

/**
 * The side padding of 44 keeps the text clear of the icon and the clear button, which lie over the
 * input 12 from its edges. The icon lets touches through to the input.
 */
const styles = StyleSheet.create({
  input: {
    minHeight: 44,
    paddingVertical: 10,
    paddingHorizontal: 44,
    fontSize: 14,
    color: colors.PRIMARY,
    borderWidth: 1,
    borderColor: colors.INPUT_BORDER,
    borderRadius: 4,
  },
  icon: { position: 'absolute', top: 10, left: 12, pointerEvents: 'none' },
  clear: { position: 'absolute', top: 10, right: 12 },
  views: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 12 },
  label: { fontSize: 12, color: colors.PRODUCT_LABEL },
});
