import type { ComponentPropsWithRef } from 'react';
import { Pressable } from './Pressable';
import { usePressGuard } from './usePressGuard';

type Props = Omit<ComponentPropsWithRef<typeof Pressable>, 'onPressIn' | 'onPressOut'>;

/** A pressable area around any content, which acts once on a double tap. It has no look of its own. */
export function PressableView({ onPress, ...props }: Props) {
  return <Pressable role="button" {...props} {...usePressGuard(onPress)} />;
}
