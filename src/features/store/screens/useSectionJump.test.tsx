// @vitest-environment jsdom
import { renderHook } from '@testing-library/react';
import type { FlatList } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { StoreTabType } from '../models/StoreTabType';
import { useSectionJump } from './useSectionJump';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const visit = { tabKey: 'tab_2_tab_sub_2' };

function jump(isDrawn = true) {
  DependencyContainer.override(ScreenStoreTypes.Store, { subtabIndexForTabId: () => 4 } as never);
  const scrollToIndex = vi.fn(({ index }: { index: number }) => {
    if (!isDrawn) result.current.onScrollToIndexFailed({ averageItemLength: 100, index });
  });
  const list = { current: { scrollToIndex, scrollToOffset: () => {} } as unknown as FlatList };
  const { result, rerender } = renderHook((tab: StoreTabType) => useSectionJump(list, visit, tab), {
    initialProps: 'premiums',
  });
  return { scrollToIndex, choose: rerender };
}

it('leaves a player alone who has gone on to another tab, which may be shorter', () => {
  const { choose, scrollToIndex } = jump();
  choose('coins');
  vi.advanceTimersByTime(2000);
  expect(scrollToIndex).not.toHaveBeenCalled();
});

it('gives up on a section that is never drawn', () => {
  const { scrollToIndex } = jump(false);
  vi.advanceTimersByTime(2000);
  const tries = scrollToIndex.mock.calls.length;
  expect(tries).toBeGreaterThan(1);
  vi.advanceTimersByTime(10_000);
  expect(scrollToIndex).toHaveBeenCalledTimes(tries);
});
