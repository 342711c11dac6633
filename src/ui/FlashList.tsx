import {
  FlashList as PlainFlashList,
  type FlashListProps,
  type FlashListRef,
} from '@shopify/flash-list';
import type { Ref } from 'react';

interface Props<Item> extends FlashListProps<Item> {
  ref?: Ref<FlashListRef<Item>>;
}

/** Lets controls be pressed while the keyboard is up, like `ScrollView`. */
export const FlashList = <Item,>(props: Props<Item>) => (
  <PlainFlashList keyboardShouldPersistTaps="handled" {...props} />
);
