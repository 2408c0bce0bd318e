import { observer } from 'mobx-react-lite';
import { type ReactElement, type Ref, useState } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, View } from 'react-native';
import { InGameEventsAnimatedCellContainer } from '@/ui/animation/InGameEventsAnimatedCellContainer';
import { smoothList } from '@/ui/layout/smoothList';
import { CollectionItemCard } from '../cards/CollectionItemCard';
import type { CollectionItemModel } from '../models/CollectionItemModel';
import type { CollectionModel } from '../models/CollectionModel';
import { gridLayout, kCardsInRow } from './gridLayout';

/** Cards that fit on the first screen fly in; those below are there when the player comes to them. */
const kFlyingCards = 9;

/** What a screen has room for. */
const kFirstRows = 3;

interface CollectionsItemListProps {
  collection: CollectionModel;
  /** In points, of the screen. */
  width: number;
  disableTap?: boolean;
  disableItemAnimation?: boolean;
  /** Milliseconds. */
  initialDelay?: number;
  /** Scrolls along above the cards. */
  header: ReactElement;
  /** Room below them, in points. */
  footerSpace: number;
  ref?: Ref<FlatListInstance>;
}

/** All things of a collection, the cheapest first. */
export const CollectionsItemList = observer(function CollectionsItemList({
  collection,
  disableItemAnimation = false,
  disableTap = false,
  footerSpace,
  header,
  initialDelay = 0,
  ref,
  width,
}: CollectionsItemListProps) {
  // Cards that have flown in stay where they are.
  const [isStill] = useState(disableItemAnimation);
  const { cardWidth, gap, rowHeight } = gridLayout(width);
  const { collectionThemeConfig: colors, isActive, sortedItems } = collection;
  return (
    <FlatList
      ref={ref}
      {...smoothList}
      initialNumToRender={kFirstRows}
      key={width}
      data={sortedItems}
      numColumns={kCardsInRow}
      keyExtractor={(item: CollectionItemModel) => item.product_identifier}
      ListHeaderComponent={header}
      ListHeaderComponentStyle={styles.header}
      renderItem={({ index, item }) => {
        const card = (
          <View style={{ height: rowHeight }}>
            <CollectionItemCard
              collectionItem={item}
              collectionModel={collection}
              colors={colors}
              coinIconSource={{ uri: item.collectionCoinImageSource }}
              isCollectionActive={isActive}
              width={cardWidth}
              disableTap={disableTap}
            />
          </View>
        );
        if (isStill || index >= kFlyingCards) return card;
        return (
          <InGameEventsAnimatedCellContainer index={index} initialDelay={initialDelay}>
            {card}
          </InGameEventsAnimatedCellContainer>
        );
      }}
      columnWrapperStyle={{ gap, paddingHorizontal: Math.floor((width - kCardsInRow * cardWidth - 2 * gap) / 2) }}
      contentContainerStyle={{ paddingBottom: footerSpace }}
      showsVerticalScrollIndicator={false}
    />
  );
});

const styles = StyleSheet.create({ header: { zIndex: 1 } });
