import { useSharedValue } from 'react-native-reanimated';

/** A browser moves its page out of the keyboard's way by itself. */
export const useKeyboardAnimation = () => ({
  height: useSharedValue(0),
  progress: useSharedValue(0),
});
