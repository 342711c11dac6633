import { useState } from 'react';
import type { GestureResponderEvent, PressableProps } from 'react-native';
import { PRESS_GUARD_MS } from '@/config/waits';

type PressHandler = PressableProps['onPress'];

function createPressGuard() {
  let isBusy = false;
  let isRefused = false;
  let release: ReturnType<typeof setTimeout> | undefined;

  const releaseLater = () => {
    release ??= setTimeout(() => {
      release = undefined;
      isBusy = false;
    }, PRESS_GUARD_MS);
  };

  return {
    begin() {
      isRefused = isBusy;
      isBusy = true;
      // React Native may skip `onPressOut` when the next press begins: start the timer here, too.
      if (isRefused) releaseLater();
    },
    end() {
      if (isBusy) releaseLater();
    },
    press(event: GestureResponderEvent, onPress: PressHandler) {
      // Reset the refusal: a screen reader's press comes without `onPressIn`, which would do that.
      const runs = !isRefused;
      isRefused = false;
      if (runs) onPress?.(event);
    },
  };
}

/**
 * Turns a nervous double tap into one action: a control accepts no press that begins between the
 * start of a press and 1000 ms after its end. The press under way still fires, so the guard can't
 * use `disabled`: in a browser a button that is disabled while held loses its click.
 */
export function usePressGuard(onPress: PressHandler) {
  const [guard] = useState(createPressGuard);
  return {
    onPressIn: guard.begin,
    onPressOut: guard.end,
    onPress: (event: GestureResponderEvent) => guard.press(event, onPress),
  };
}
