import type { ReactElement } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import type { Picture } from '@/assets/Picture';
import type { CustomizationSection } from '@/features/economy';
import { Card } from '@/ui/controls/cards';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { InventoryFlatList, type Viewable } from './InventoryFlatList';
import { kNumColumnsPerRow } from './inventoryItems';
import { SectionTitle } from './InventorySection';

interface DetailedInventorySectionProps<Item extends Viewable> {
  title: string;
  section: CustomizationSection;
  data: readonly Item[];
  /** In points, of the highest cell: no row has to be measured. */
  rowHeight: number;
  renderItem: (item: Item, place: number) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  /** Lies behind the title. */
  banner?: Picture;
  /** Stands in place of the grid as long as it is empty. */
  emptyText?: string;
}

/** A grid of goods. */
export const DetailedInventorySection = <Item extends Viewable>({
  title,
  section,
  data,
  rowHeight,
  renderItem,
  keyExtractor,
  banner,
  emptyText,
}: DetailedInventorySectionProps<Item>) => (
  <Card style={styles.card}>
    <View style={[styles.head, banner && styles.band]}>
      {banner && <Image source={banner} resizeMode="cover" style={styles.banner} />}
      <SectionTitle title={title} count={data.length} isOnVelvet={banner !== undefined} />
    </View>
    <InventoryFlatList
      section={section}
      data={data}
      numColumns={kNumColumnsPerRow}
      initialNumToRender={4}
      maxToRenderPerBatch={2}
      getItemLayout={(_, index) => ({ length: rowHeight, offset: rowHeight * index, index })}
      renderItem={({ item, index }) => (
        <View style={[styles.item, { height: rowHeight }]}>{renderItem(item, index)}</View>
      )}
      keyExtractor={keyExtractor}
      ListEmptyComponent={emptyText ? <Text style={styles.empty}>{emptyText}</Text> : undefined}
      style={styles.grid}
    />
  </Card>
);

const kSide = 8;
const kTop = 14;

const styles = StyleSheet.create({
  card: { marginTop: 12, paddingHorizontal: kSide, paddingTop: kTop, paddingBottom: 6, overflow: 'hidden' },
  head: { paddingHorizontal: kSide },
  band: {
    justifyContent: 'center',
    height: 44,
    marginTop: -kTop,
    marginHorizontal: -kSide,
    paddingHorizontal: 2 * kSide,
  },
  banner: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  grid: { marginTop: 10 },
  empty: { ...Fonts.label2, paddingHorizontal: kSide, paddingBottom: 8, color: semantic.quietText },
  item: { width: `${100 / kNumColumnsPerRow}%`, alignItems: 'center' },
});
