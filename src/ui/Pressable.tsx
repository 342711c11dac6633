import type { ComponentPropsWithRef } from 'react';
import { Pressable as PlainPressable } from 'react-native';
import { recordTaps } from './recentTaps';
import { useIsTapBlocked } from './useIsTapBlocked';

type Props = ComponentPropsWithRef<typeof PlainPressable>;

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
      onPress={press}
      // Otherwise VoiceOver touches the middle of the control, where another one may lie.
      onAccessibilityTap={props.disabled ? undefined : (press as () => void)}
      pointerEvents={isBlocked ? 'none' : ownEvents}
    />
  );
}
