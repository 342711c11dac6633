/*
 * Shows the address, a loading placeholder or a link that loads the address, with a search field
 * beneath. The parent owns `isSearchShown`: a drag or a press on the grip only asks for a change
 * through `onToggleSearch`, and the new value then moves and fades the search field.
 */
import type { ReactNode } from 'react';
import { Keyboard, StyleSheet, View } from 'react-native';
import { Gesture, GestureDetector } from 'react-native-gesture-handler';
import Animated, { useAnimatedStyle, useSharedValue, withSpring } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { colors } from '@/ui/colors';
import { Icons } from '@/ui/Icons';
import { LoadingPlaceholder } from '@/ui/LoadingPlaceholder';
import { Pressable } from '@/ui/Pressable';
import { Text } from '@/ui/Text';
import { TextLink } from '@/ui/TextLink';
import { useAnnouncement } from '@/ui/useAnnouncement';

/**
 * Both the height of the search field and the distance the panel sinks to hide it, so the two
 * can't drift apart.
 */
const SEARCH_HEIGHT = 60;
/** How far to drag the panel before it shows or hides the search field. */
const PULL = 20;

/**
 * Clamping stops the spring at its target. Without it the panel could sink below -60 or rise above
 * 0 for a moment.
 */
const SPRING = { damping: 20, stiffness: 200, overshootClamping: true };

interface Props {
  address: string | undefined;
  /** The address is still loading: a placeholder stands in for it. */
  isLate: boolean;
  /** Loads the address. Set only if that doesn't happen automatically. */
  onShowAddress?: () => void;
  showAddressTitle?: string;
  /** The search field for places, unless the remote configuration turns it off. */
  search?: ReactNode;
  /**
   * The parent must pass false if there is no `search`, or the panel keeps 60 points of empty
   * room.
   */
  isSearchShown: boolean;
  onToggleSearch: (isShown: boolean) => void;
}

/** The address at the flag, below the map. Dragging the panel down hides the search field. */
export function AddressPanel({
  address,
  isLate,
  onShowAddress,
  showAddressTitle = 'Show address',
  search,
  isSearchShown,
  onToggleSearch,
}: Props) {
  const { bottom } = useSafeAreaInsets();
  useAnnouncement(address);
  // Allows one toggle per drag. It is a shared value because a toggle renders the panel again
  // while the finger is still down, and a plain local variable would start anew.
  const hasToggled = useSharedValue(false);
  // A bottom margin of -60 pushes the search field out below the parent's bottom edge, and a
  // sibling that fills the remaining height, such as the map, grows by the same 60 points.
  const slide = useAnimatedStyle(() => ({
    marginBottom: withSpring(isSearchShown ? 0 : -SEARCH_HEIGHT, SPRING),
  }));
  const fade = useAnimatedStyle(() => ({ opacity: withSpring(isSearchShown ? 1 : 0, SPRING) }));

  // The callbacks set React state and dismiss the keyboard, so they have to run on the JS thread
  // instead of the UI thread. `onFinalize` also runs for a gesture that fails or is cancelled.
  const pull = Gesture.Pan()
    .runOnJS(true)
    .onBegin(() => hasToggled.set(false))
    .onUpdate(({ translationY }) => {
      // A drag of 15 points does nothing. At 25 points down, `translationY` is 25 and the search
      // field is hidden; at 25 up it is -25 and the field is shown. Later updates of the same drag
      // are ignored, even if it turns back.
      if (!search || hasToggled.get() || Math.abs(translationY) <= PULL) return;
      hasToggled.set(true);
      onToggleSearch(translationY < 0);
    })
    .onFinalize(() => Keyboard.dismiss());

  return (
    <GestureDetector gesture={pull}>
      <Animated.View style={[styles.panel, { paddingBottom: bottom }, slide]}>
        <Pressable
          role="button"
          aria-label="Search for an address"
          aria-expanded={isSearchShown}
          disabled={!search}
          hitSlop={10}
          onPress={() => onToggleSearch(!isSearchShown)}
          style={styles.grip}
        />
        <View aria-live="polite" style={styles.address}>
          {onShowAddress ? (
            <TextLink title={showAddressTitle} onPress={onShowAddress} />
          ) : (
            <>
              <Icons name="map-marker" width={24} height={24} fill={colors.PRIMARY} />
              {isLate ? (
                <LoadingPlaceholder height={20} aria-label="Loading" style={styles.late} />
              ) : (
                <Text numberOfLines={2} style={styles.text}>
                  {address}
                </Text>
              )}
            </>
          )}
        </View>
        <Text style={styles.hint}>Move flag to change location</Text>
        <Animated.View
          aria-hidden={!isSearchShown}
          pointerEvents={isSearchShown ? 'auto' : 'none'}
          style={[styles.search, fade]}
        >
          {search}
        </Animated.View>
      </Animated.View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({
  panel: {
    paddingHorizontal: 10,
    borderTopLeftRadius: 10,
    borderTopRightRadius: 10,
    backgroundColor: '#fff',
  },
  grip: {
    alignSelf: 'center',
    width: 40,
    height: 4,
    marginVertical: 8,
    borderRadius: 2,
    backgroundColor: colors.MENU_ICON,
  },
  address: { minHeight: 40, flexDirection: 'row', alignItems: 'center', gap: 8 },
  late: { flex: 1 },
  text: { flex: 1, fontSize: 14, lineHeight: 19, color: colors.PRIMARY },
  hint: { marginTop: 4, fontSize: 12, color: colors.BLOCK_TEXT, textAlign: 'center' },
  search: { height: SEARCH_HEIGHT, justifyContent: 'center' },
});
