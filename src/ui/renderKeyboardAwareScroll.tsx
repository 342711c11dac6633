import type { ScrollViewProps } from 'react-native';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';

/**
 * For the `renderScrollComponent` of a list that changes while the customer types: its last rows can be scrolled
 * above the keyboard.
 */
export const renderKeyboardAwareScroll = (props: ScrollViewProps) => (
  <KeyboardAwareScrollView {...props} />
);
