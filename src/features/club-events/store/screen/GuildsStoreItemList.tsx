import { observer } from 'mobx-react-lite';
import { useDeferredValue } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { shelfOf } from '../models/leagueShelf';
import type { StoreItem } from '../models/storeItems';
import { GuildsStoreItemCell } from './GuildsStoreItemCell';
import { kItemsPerRow, kRowGap, kRowHeight } from './storeLayout';

interface ItemListProps {
  itemData: readonly StoreItem[];
  buysAtOnce?: boolean;
}

/** As many as the screen shows of one league. */
const kFirstItems = 3 * kItemsPerRow;

/** The goods of a league. It has its whole height before all of them are drawn. */
export const GuildsStoreItemList = observer(function GuildsStoreItemList({
  buysAtOnce = false,
  itemData,
}: ItemListProps) {
  const { hasUnlockedLeague } = DependencyContainer.get(ScreenStoreTypes.GuildsLeaderboard);
  const drawn = useDeferredValue(itemData, itemData.slice(0, kFirstItems));
  const league = itemData[0]?.league ?? '';
  const isUnlocked = hasUnlockedLeague(league);
  const { ink } = shelfOf(league);
  return (
    <View style={[styles.grid, buysAtOnce && styles.alone]}>
      {drawn.map(item => (
        <View key={item.itemKey} style={styles.place}>
          <GuildsStoreItemCell item={item} isUnlocked={isUnlocked} ink={ink} buysAtOnce={buysAtOnce} />
        </View>
      ))}
    </View>
  );
});

const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: kRowGap },
  /** Below the bubble that speaks of it. */
  alone: { justifyContent: 'center' },
  place: { width: `${100 / kItemsPerRow}%`, height: kRowHeight, alignItems: 'center', paddingHorizontal: 2 },
});
