import { useEffect, type ComponentProps } from 'react';
import { Keyboard } from 'react-native';
import Animated from 'react-native-reanimated';
import { FullWindowOverlay } from 'react-native-screens';
import { useIsPickerOpen } from './pickerWindow';

interface Props extends Pick<
  ComponentProps<typeof Animated.View>,
  'entering' | 'style' | 'children'
> {
  /** VoiceOver's gesture to go back. */
  onRequestClose?: () => void;
}

/**
 * A window above all others, for iOS alone. Unlike a modal it can open and close at any time: iOS shows only
 * one modal, and closes none that is covered by another window. The photo picker would open beneath an
 * overlay, which therefore renders nothing meanwhile.
 */
export function Overlay({ onRequestClose, ...view }: Props) {
  // Otherwise the keyboard stays, and covers the overlay. Modals close it.
  useEffect(() => Keyboard.dismiss(), []);
  if (useIsPickerOpen()) return null;
  return (
    <FullWindowOverlay>
      <Animated.View
        {...view}
        onAccessibilityEscape={onRequestClose}
        // Keeps touches from the components around the overlay, as a modal does.
        onStartShouldSetResponder={() => true}
      />
    </FullWindowOverlay>
  );
}
