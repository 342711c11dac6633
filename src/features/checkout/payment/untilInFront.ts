import type { ScreenProps } from '@/navigation/routes';

/** Ends when the customer looks at the screen: at once, or when she comes back to it. */
export const untilInFront = ({
  isFocused,
  addListener,
}: ScreenProps<'Checkout'>['navigation']): Promise<void> =>
  new Promise((resolve) => {
    if (isFocused()) {
      resolve();
      return;
    }
    const unsubscribe = addListener('focus', () => {
      unsubscribe();
      resolve();
    });
  });
