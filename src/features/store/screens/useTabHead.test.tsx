// @vitest-environment jsdom
import { renderHook } from '@testing-library/react';
import type { FlatList, LayoutChangeEvent, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { expect, it, vi } from 'vitest';
import { useTabHead } from './useTabHead';

it('begins the next tab at its head, and leaves alone who still sees the daily bonus', () => {
  const scrollToOffset = vi.fn();
  const list = { current: { scrollToOffset } as unknown as FlatList };
  const { onLayoutAboveTabs, onScroll, scrollToHead } = renderHook(() => useTabHead(list)).result.current;
  const scrollTo = (y: number) =>
    onScroll({ nativeEvent: { contentOffset: { x: 0, y } } } as NativeSyntheticEvent<NativeScrollEvent>);
  onLayoutAboveTabs({ nativeEvent: { layout: { height: 170 } } } as LayoutChangeEvent);

  scrollTo(90);
  scrollToHead();
  expect(scrollToOffset).not.toHaveBeenCalled();
  scrollTo(900);
  scrollToHead();
  expect(scrollToOffset).toHaveBeenCalledExactlyOnceWith({ offset: 170, animated: false });
});
