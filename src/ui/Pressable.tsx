import type { ComponentPropsWithRef } from 'react';
import { Pressable as PlainPressable } from 'react-native';
import { notePress } from './fingerPress';
import { useIsTapBlocked } from './useIsTapBlocked';

type Props = ComponentPropsWithRef<typeof PlainPressable>;

/**
 * What can be pressed, everywhere in the app. A finger presses only what it saw: a control that comes
 * up just after a press takes none until a double tap is over. What was there before takes quick
 * taps as ever.
 */
export function Pressable({ onPress, pointerEvents, ...props }: Props) {
  // A browser would let a tap on what is disabled through to what lies beneath.
  const ownEvents = pointerEvents ?? (props.disabled ? 'auto' : undefined);
  const isResting = useIsTapBlocked();
  return (
    <PlainPressable
      {...props}
      onPress={notePress(onPress)}
      pointerEvents={isResting ? 'none' : ownEvents}
    />
  );
}
