import type { Ref } from 'react';
import { FlatList as PlainFlatList, type FlatListProps } from 'react-native';

export type FlatListRef<Item> = PlainFlatList<Item>;

interface Props<Item> extends FlatListProps<Item> {
  ref?: Ref<FlatListRef<Item>>;
}

/** Lets controls be pressed while the keyboard is up, like `ScrollView`. */
export const FlatList = <Item,>(props: Props<Item>) => (
  <PlainFlatList keyboardShouldPersistTaps="handled" {...props} />
);
