import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import type { StoreSection } from '../models/storeItems';
import '../texts/storeTexts';
import { GuildsStoreLeagueCard } from './GuildsStoreLeagueCard';
import { GuildsStoreWallet } from './GuildsStoreWallet';
import { placesOf } from './storeLayout';
import { StoreVisit } from './StoreVisit';

const Wallet = observer(function Wallet() {
  const { coinBalance } = DependencyContainer.get(DomainStoreTypes.Economy);
  const store = DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
  return <GuildsStoreWallet coinBalance={coinBalance} guildCoinBalance={store.coinBalance} />;
});

interface StoreScreenProps {
  /** The league to show, by its place among all. */
  initialScrollIndex?: number | undefined;
  /** The list has gone there. */
  onScrolled?: () => unknown;
}

/** The clubs' store, from the highest league to the lowest. */
export const GuildsStoreScreen = observer(function GuildsStoreScreen({
  initialScrollIndex,
  onScrolled,
}: StoreScreenProps) {
  const { guildItemsData } = DependencyContainer.get(DomainStoreTypes.GuildsStore);
  const store = DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
  const list = useRef<FlatListInstance>(null);
  // The visit ends what the store's own choice goes by.
  const [first] = useState(() => Math.max(0, initialScrollIndex ?? store.initialScrollIndex));
  const [visit] = useState(() => new StoreVisit());
  useFocusEffect(useCallback(() => visit.begin(), [visit]));
  const places = placesOf(guildItemsData, !store.shouldShowFTUE);
  const { height } = useWindowDimensions();
  const isFilled = (places[first]?.length ?? 0) > height;
  useFocusEffect(
    useCallback(() => {
      if (initialScrollIndex === undefined) return undefined;
      // What lies behind another screen does not scroll.
      return InteractionManager.runAfterInteractions(() =>
        requestAnimationFrame(() => {
          if (places[initialScrollIndex]) list.current?.scrollToIndex({ index: initialScrollIndex, animated: true });
          onScrolled?.();
        }),
      );
      // oxlint-disable-next-line react/exhaustive-deps -- only another link scrolls
    }, [initialScrollIndex]),
  );
  return (
    <View style={styles.page}>
      <Wallet />
      <FlatList
        ref={list}
        data={guildItemsData}
        keyExtractor={({ title }: StoreSection) => title}
        getItemLayout={(_, index) => ({ ...(places[index] ?? { length: 0, offset: 0 }), index })}
        initialScrollIndex={first}
        initialNumToRender={isFilled ? 1 : 2}
        maxToRenderPerBatch={1}
        renderItem={({ index, item }) => <GuildsStoreLeagueCard index={index} item={item} />}
        ListFooterComponent={<View style={styles.end} />}
        showsHorizontalScrollIndicator={false}
        style={styles.list}
      />
    </View>
  );
});

/** The store as a tab of the club. The inventory may have named a league: each time it shows once. */
export default function StorePage() {
  const navigation = useNavigation();
  const { storeInitialIndex } = (useRoute().params ?? {}) as { storeInitialIndex?: number };
  const forget = () => navigation.setParams({ storeInitialIndex: undefined } as object);
  return <GuildsStoreScreen initialScrollIndex={storeInitialIndex} onScrolled={forget} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  list: { flex: 1 },
  end: { height: 40 },
});
