import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

/** What all screens have in common. */
export const stackOptions: NativeStackNavigationOptions = {
  animation: 'fade',
  // From iOS 26 on, a swipe back may begin anywhere by default: dragging a map or a slider would close its screen.
  fullScreenGestureEnabled: false,
  contentStyle: { backgroundColor: '#fff' },
};
