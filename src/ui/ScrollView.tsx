import type { Ref } from 'react';
import { ScrollView as PlainScrollView, type ScrollViewProps } from 'react-native';

export type ScrollViewRef = PlainScrollView;

interface Props extends ScrollViewProps {
  ref?: Ref<ScrollViewRef>;
}

/**
 * Lets controls be pressed while the keyboard is up. By default, a scroll view uses the first tap to close the
 * keyboard, even if the control is in a sheet that is rendered within the scroll view.
 */
export const ScrollView = (props: Props) => (
  <PlainScrollView keyboardShouldPersistTaps="handled" {...props} />
);
