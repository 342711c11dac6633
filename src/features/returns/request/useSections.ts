import { useRef } from 'react';
import type { ScrollView, ViewProps } from 'react-native';

/** Keeps some space above the section in view. */
const ROOM_ABOVE = 10;

/** Remembers where the sections of a form stand, so that it can be scrolled to one of them. */
export function useSections<Name extends string>() {
  const scrollView = useRef<ScrollView>(null);
  const tops = useRef(new Map<Name, number>());
  return {
    scrollView,
    place:
      (name: Name): ViewProps['onLayout'] =>
      ({ nativeEvent }) =>
        tops.current.set(name, nativeEvent.layout.y),
    scrollTo(name: Name) {
      const top = tops.current.get(name);
      if (top !== undefined) scrollView.current?.scrollTo({ y: Math.max(0, top - ROOM_ABOVE) });
    },
  };
}
