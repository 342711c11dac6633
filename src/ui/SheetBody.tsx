import type { ReactNode, Ref } from 'react';
import { StyleSheet } from 'react-native';
import { ScrollView, type ScrollViewRef } from './ScrollView';

/** The space at each side of a sheet's content. */
export const SHEET_PADDING = 20;

interface Props {
  ref?: Ref<ScrollViewRef>;
  children: ReactNode;
}

/**
 * The part of a sheet that scrolls when its content is too high. It extends over the sheet's side padding,
 * so that the shadows of its content aren't clipped.
 */
export function SheetBody({ ref, children }: Props) {
  return (
    <ScrollView
      ref={ref}
      alwaysBounceVertical={false}
      style={styles.body}
      contentContainerStyle={styles.content}
    >
      {children}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  body: { flexGrow: 0, flexShrink: 1, marginHorizontal: -SHEET_PADDING },
  content: { paddingHorizontal: SHEET_PADDING },
});
