import { useState } from 'react';
import { FlatList, type FlatListProps, type ListViewToken } from 'react-native';
import type { CustomizationSection } from '@/features/economy';
import { useInteraction } from './useInteraction';

/** What remembers where the player has seen it. */
export interface Viewable {
  markViewed(section: CustomizationSection): void;
  hasBeenViewed?(section: CustomizationSection): boolean;
}

interface InventoryFlatListProps<Item> extends FlatListProps<Item> {
  section: CustomizationSection;
}

/** Seen is what was half on screen for two seconds, once the player has touched the list. */
const viewabilityConfig = { itemVisiblePercentThreshold: 50, minimumViewTime: 2000, waitForInteraction: true };

/** Often enough for a list that draws its rows as they come. */
const kScrollEventThrottle = 100;

function markViewed(section: CustomizationSection, tokens: readonly ListViewToken[]): void {
  for (const { isViewable, item } of tokens) {
    const goods = item as Viewable;
    if (isViewable && !goods.hasBeenViewed?.(section)) goods.markViewed(section);
  }
}

/** A list of goods that notes which of them the player has seen. */
export function InventoryFlatList<Item extends Viewable>({ section, ...props }: InventoryFlatListProps<Item>) {
  // The list wants the same function for as long as it lives.
  const [onViewableItemsChanged] = useState(
    () =>
      ({ changed }: { changed: ListViewToken[] }) =>
        markViewed(section, changed),
  );
  const { list, onScroll } = useInteraction();
  return (
    <FlatList
      ref={list}
      showsHorizontalScrollIndicator={false}
      scrollEventThrottle={kScrollEventThrottle}
      onScroll={onScroll}
      {...props}
      viewabilityConfig={viewabilityConfig}
      onViewableItemsChanged={onViewableItemsChanged}
    />
  );
}
