import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import type { ScrollRef } from './validateForm';

interface Props {
  /** The scroll view of the step. */
  page: ScrollRef;
  children?: ReactNode;
}

/** Scrolls the page to its own position once, when it appears. */
export function ScrollTarget({ page, children }: Props) {
  const isSeen = useRef(false);
  return (
    <View
      onLayout={({ nativeEvent }) => {
        if (!isSeen.current) page.current?.scrollTo({ y: nativeEvent.layout.y });
        isSeen.current = true;
      }}
    >
      {children}
    </View>
  );
}
