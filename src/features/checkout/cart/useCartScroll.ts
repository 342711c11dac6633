import { useRef, useState } from 'react';
import type { LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { FOLLOWS_SCROLL_THRESHOLD } from '@/platform/followsScrollThreshold';

const TOP = 50;

const heightOf = ({ nativeEvent }: LayoutChangeEvent) => nativeEvent.layout.height;

/** Where the cart is scrolled to, and whether its summary, the first thing in the footer, is in view. */
export function useCartScroll() {
  const [isAtTop, setIsAtTop] = useState(true);
  const [isSummaryInView, setIsSummaryInView] = useState(true);
  const sizes = useRef({ list: 0, offset: 0, content: 0, footer: 0, summary: 0 });

  const measure = (measured: Partial<typeof sizes.current>) => {
    Object.assign(sizes.current, measured);
    const { list, offset, content, footer, summary } = sizes.current;
    setIsAtTop(offset < TOP);
    setIsSummaryInView(content - footer + summary <= offset + list);
  };
  return {
    isSummaryInView,
    listProps: {
      // Keep the visible lines in place when lines are added above them. At the top, show the new lines.
      // Don't turn this off on a phone: React Native would move all lines into other native views, which
      // ends the focus of a quantity field.
      maintainVisibleContentPosition: {
        disabled: !FOLLOWS_SCROLL_THRESHOLD && isAtTop,
        autoscrollToTopThreshold: TOP,
      },
      onLayout: (event: LayoutChangeEvent) => measure({ list: heightOf(event) }),
      onContentSizeChange: (_width: number, content: number) => measure({ content }),
      onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
        measure({ offset: nativeEvent.contentOffset.y }),
    },
    onFooterLayout: (event: LayoutChangeEvent) => measure({ footer: heightOf(event) }),
    onSummaryLayout: (event: LayoutChangeEvent) => measure({ summary: heightOf(event) }),
  };
}
