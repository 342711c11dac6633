import { useRef, type ReactNode } from 'react';
import { View } from 'react-native';
import type { ScrollRef } from './validateForm';

interface Props {
  /** What the step's page is scrolled by. */
  page: ScrollRef;
  children?: ReactNode;
}

/** Has the page scrolled to what has come up there, once. */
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
