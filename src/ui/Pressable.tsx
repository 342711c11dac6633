import type { ComponentPropsWithRef } from 'react';
import { Pressable as PlainPressable } from 'react-native';
import { recordTaps } from './recentTaps';
import { useIsTapBlocked } from './useIsTapBlocked';

interface Props extends ComponentPropsWithRef<typeof PlainPressable> {
  /** Marks the current one of several buttons. `aria-selected` is for tabs: browsers ignore it on a button. */
  'aria-current'?: 'page' | 'step' | boolean;
}

/**
 * The base of everything that can be pressed in the app. A control that appears just after a tap takes no
 * presses until a double tap is over: the second tap was meant for what was there before. Controls that
 * were there already take quick taps as usual.
 */
export function Pressable({ onPress, pointerEvents, ...props }: Props) {
  // In a browser, a tap on a disabled control would reach whatever lies beneath.
  const ownEvents = pointerEvents ?? (props.disabled ? 'auto' : undefined);
  const isBlocked = useIsTapBlocked();
  const press = recordTaps(onPress);
  return (
    <PlainPressable
      // TalkBack calls a busy control without a label "busy". Without this empty label, that name would stay.
      accessibilityLabel=""
      {...props}
      // React Native doesn't know `aria-current`.
      aria-selected={Boolean(props['aria-current']) || props['aria-selected']}
      onPress={press}
      // Otherwise VoiceOver touches the middle of the control, where another one may lie.
      onAccessibilityTap={props.disabled ? undefined : (press as () => void)}
      pointerEvents={isBlocked ? 'none' : ownEvents}
    />
  );
}
