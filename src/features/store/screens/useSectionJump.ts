import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import type { FlatList } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { useLatest } from '@/ui/hooks/useLatest';
import type { HighlightHandle } from '../cells/useHighlight';
import { type StoreTabType, tabForTabId } from '../models/StoreTabType';
import type { StoreVisit } from './StoreContentList';

/** In milliseconds: until the tab has been drawn, and until the list has come to rest. */
const kBeforeScroll = 500;
const kScrollTime = 300;
/** A list that is out of sight never draws the section. */
const kMostAttempts = 20;

/** The choice of tabs covers so much of the list. */
export const kTabsHeight = 66;

/** Brings one section of the tab into view and shows which was meant. */
export function useSectionJump(
  list: RefObject<FlatList | null>,
  visit: StoreVisit,
  selectedTab: StoreTabType | undefined,
) {
  const { tabKey: sectionId } = visit;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const sections = useRef(new Map<string, HighlightHandle>());
  const latestTab = useLatest(selectedTab);
  const attempts = useRef(0);

  const scroll = () => {
    // By now the player may be in another tab, and a list fails when it is to scroll beyond its end.
    if (!sectionId || tabForTabId(sectionId) !== latestTab.current) return;
    const index = storeScreenStore.subtabIndexForTabId(sectionId);
    // The choice of tabs is the first row.
    if (index >= 0) list.current?.scrollToIndex({ index: index + 1, viewOffset: kTabsHeight, viewPosition: 0 });
  };

  const jump = useEffectEvent(() => {
    if (!sectionId || !tabForTabId(sectionId)) return undefined;
    attempts.current = 0;
    const timers = [
      setTimeout(scroll, kBeforeScroll),
      setTimeout(() => sections.current.get(sectionId)?.highlight(), kBeforeScroll + kScrollTime),
    ];
    return () => timers.forEach(clearTimeout);
  });
  useEffect(() => jump(), [visit]);

  return {
    refOf: (id: string) => (handle: HighlightHandle | null) => {
      if (handle) sections.current.set(id, handle);
      else sections.current.delete(id);
    },
    /** A section far below has not been drawn yet: closer to it, it is. */
    onScrollToIndexFailed: ({ averageItemLength, index }: { averageItemLength: number; index: number }) => {
      if ((attempts.current += 1) > kMostAttempts) return;
      list.current?.scrollToOffset({ offset: averageItemLength * index, animated: false });
      requestAnimationFrame(scroll);
    },
  };
}
