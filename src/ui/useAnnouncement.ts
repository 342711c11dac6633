import { NavigationContext } from '@react-navigation/native';
import { use, useEffect, useRef } from 'react';
import { announce } from '@/platform/announce';

/**
 * Has a phone's screen reader announce a text when it changes, as it answers the customer's last action then.
 * With `isNew` this includes the text on mount, which otherwise is only read with the rest of the page. A text
 * on a screen that another one covers isn't announced.
 */
export function useAnnouncement(text: string | undefined, isNew = false): void {
  const navigation = use(NavigationContext);
  const last = useRef(isNew ? undefined : text);
  useEffect(() => {
    const hasChanged = text !== last.current;
    last.current = text;
    if (text && hasChanged && navigation?.isFocused() !== false) announce(text);
  }, [text, navigation]);
}
