/*
 * Draws a row of tabs and slides an underline to the selected one. Presses and changes of `value`
 * both end up in `chosen`, from which `selected` is derived. One effect watches `selected`, moves
 * the underline and calls `onChange`, so each selection is reported once, whatever its source.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import {
  StyleSheet,
  useWindowDimensions,
  View,
  type StyleProp,
  type TextStyle,
} from 'react-native';
import Animated, {
  Easing,
  useAnimatedStyle,
  useSharedValue,
  withDelay,
  withTiming,
} from 'react-native-reanimated';
import { colors } from './colors';
import { HorizontalLine } from './HorizontalLine';
import { Pressable } from './Pressable';
import { Text } from './Text';

export interface Tab {
  id: string;
  name: string;
}

interface Props {
  tabs: Tab[];
  /** The selected id, where the caller holds it. */
  value?: string;
  /** The first selection, where the caller does not hold it. */
  initialValue?: string;
  /** Called with the first selection, too. */
  onChange?: (id: string) => void;
  labelStyle?: StyleProp<TextStyle>;
}

/** Tabs of equal width over a sliding underline. The strip stands 20 from either edge of the window. */
export function TabsView({ tabs, value, initialValue, onChange, labelStyle }: Props) {
  const [chosen, setChosen] = useState(value || initialValue);
  const [lastValue, setLastValue] = useState(value);
  // Adjusts the state during rendering when the caller's value changes. Between such changes a
  // press stands, even if `value` stays as it was. A change to undefined or an empty text keeps
  // the current choice.
  if (value !== lastValue) {
    setLastValue(value);
    if (value) setChosen(value);
  }
  // Without a choice the first tab counts as selected. Without tabs nothing does, so the effect
  // stays silent until some arrive.
  const selected = tabs.length > 0 ? chosen || tabs[0]?.id : undefined;

  // In a window 360 wide, four tabs get (360 - 40) / 4 = 80 each.
  const width = (useWindowDimensions().width - 40) / tabs.length;
  // Holds a tab's index, not a distance: index 2 at a width of 80 gives a shift of 160, and a new
  // window width needs no new animation.
  const place = useSharedValue(0);
  const slide = useAnimatedStyle(() => ({ transform: [{ translateX: place.get() * width }] }));

  // An effect event sees the latest `tabs` and `onChange` without making them dependencies, so a
  // new array or handler reports nothing again.
  const follow = useEffectEvent((id: string) => {
    // An id that is not among the tabs gives -1, which `Math.max` turns into 0: the underline goes
    // to the first tab.
    const index = tabs.findIndex((tab) => tab.id === id);
    place.set(
      withDelay(50, withTiming(Math.max(index, 0), { duration: 150, easing: Easing.cubic })),
    );
    onChange?.(id);
  });
  useEffect(() => {
    if (selected) follow(selected);
  }, [selected]);

  // Has to come after the hooks, which must run in every render. It also keeps the width from the
  // division by zero out of the layout.
  if (tabs.length === 0) return null;
  return (
    <View style={styles.frame}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map(({ id, name }) => (
          <Pressable
            key={id}
            role="tab"
            aria-selected={id === selected}
            hitSlop={{ top: 20, bottom: 10 }}
            onPress={() => setChosen(id)}
            style={[styles.tab, { width: `${100 / tabs.length}%` }]}
          >
            <Text style={[styles.label, id === selected && styles.selectedLabel, labelStyle]}>
              {name}
            </Text>
          </Pressable>
        ))}
      </View>
      <Animated.View style={[styles.underline, { width }, slide]}>
        <HorizontalLine style={styles.line} />
      </Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { minHeight: 10 },
  tabs: { flexDirection: 'row' },
  tab: { justifyContent: 'center', borderBottomWidth: 1, borderColor: colors.INPUT_BORDER },
  label: { marginBottom: 5, fontSize: 14, textAlign: 'center', color: colors.MENU_ICON },
  selectedLabel: { color: colors.PRIMARY },
  underline: { marginTop: -2 },
  line: { height: 2, backgroundColor: colors.PRIMARY },
});
