import type { ComponentProps } from 'react';
import { StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { KeyboardAwareScrollView } from '@/platform/KeyboardAwareScrollView';

/** Room below the field that is typed in, for its error and a glimpse of what comes next. */
const ROOM_BELOW_FIELD = 60;
const PADDING = 15;

/**
 * The body of every screen with a form: it fills the screen, scrolls the field that is typed in above
 * the keyboard, and lets buttons be pressed while the keyboard is up.
 */
export function FormScrollView({
  contentContainerStyle,
  ...props
}: ComponentProps<typeof KeyboardAwareScrollView>) {
  const { bottom } = useSafeAreaInsets();
  return (
    <KeyboardAwareScrollView
      keyboardShouldPersistTaps="handled"
      bottomOffset={ROOM_BELOW_FIELD}
      {...props}
      contentContainerStyle={[
        styles.content,
        { paddingBottom: bottom + PADDING },
        contentContainerStyle,
      ]}
    />
  );
}

const styles = StyleSheet.create({ content: { flexGrow: 1, padding: PADDING } });
