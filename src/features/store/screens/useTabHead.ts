import { type RefObject, useRef } from 'react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';

/** Each tab begins at its head: the list itself would stay where the last one was left. */
export function useTabHead(list: RefObject<FlatList | null>) {
  const offset = useRef(0);
  const aboveTabs = useRef(0);
  return {
    onScroll: ({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) =>
      void (offset.current = nativeEvent.contentOffset.y),
    onLayoutAboveTabs: ({ nativeEvent }: LayoutChangeEvent) => void (aboveTabs.current = nativeEvent.layout.height),
    /** A player who still sees what stands above the tabs stays there. */
    scrollToHead: () => {
      if (offset.current > aboveTabs.current)
        list.current?.scrollToOffset({ offset: aboveTabs.current, animated: false });
    },
  };
}
