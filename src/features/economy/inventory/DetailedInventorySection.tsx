import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import type { Picture } from '@/assets/Picture';
import { Card } from '@/ui/controls/cards';
import type { CustomizationSection } from '../models/CustomizationSection';
import { InventoryFlatList, type Viewable } from './InventoryFlatList';
import { kNumColumnsPerRow } from './inventoryItems';
import { SectionTitle } from './InventorySection';

interface DetailedInventorySectionProps<Item extends Viewable> {
  title: string;
  section: CustomizationSection;
  data: readonly Item[];
  /** In points, of the highest cell: no row has to be measured. */
  rowHeight: number;
  renderItem: (item: Item) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  /** Lies behind the title. */
  banner?: Picture;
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
      renderItem={({ item }) => <View style={[styles.item, { height: rowHeight }]}>{renderItem(item)}</View>}
      keyExtractor={keyExtractor}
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
  item: { width: `${100 / kNumColumnsPerRow}%`, alignItems: 'center' },
});
