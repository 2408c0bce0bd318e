import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ReactElement, useCallback, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { Card } from '@/ui/controls/cards';
import { MultiToggleCapsuleButtonCell } from '@/ui/controls/MultiToggleCapsuleButtonCell';
import { MultiToggleSelector } from '@/ui/controls/MultiToggleSelector';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { MainColors, spacing } from '@/ui/theme/tokens';
import { CustomizationSection } from '../models/CustomizationSection';
import type { BaseViewableCustomizationModel, SecondaryViewableCustomizationModel } from '../models/viewable';
import { InventoryFlatList } from './InventoryFlatList';
import { CustomizationSectionContext, kNumColumnsPerRow } from './inventoryItems';
import { SectionTitle } from './InventorySection';

const { Earnable, InProgress, Locked, Owned } = CustomizationSection;
type Sections = Partial<Record<CustomizationSection, () => ReactElement | null>>;

/** From top to bottom. */
const listOrder: readonly CustomizationSection[] = [Earnable, Locked, InProgress, Owned];
const filters = [
  [Locked, 'inventory_screen_tab_locked'],
  [Owned, 'inventory_screen_tab_owned'],
  [InProgress, 'inventory_screen_tab_in_progress'],
  [Earnable, 'inventory_screen_tab_to_earn'],
] as const;

interface DetailedInventoryScreenProps {
  /** What the screen has, by where it stands. */
  items: Sections;
  /** The player leaves: what stood there has been seen. */
  onWillBlur: () => void;
}

/** All goods of one kind, in sections among which the player may choose one. */
export const DetailedInventoryScreen = observer(({ items, onWillBlur }: DetailedInventoryScreenProps) => {
  const [chosen, choose] = useState<CustomizationSection>();
  useFocusEffect(useCallback(() => onWillBlur, [onWillBlur]));
  const options = [
    { key: 'all', title: loc('inventory_screen_tab_all'), onPress: () => choose(undefined) },
    ...filters.flatMap(([key, title]) => (items[key] ? { key, title: loc(title), onPress: () => choose(key) } : [])),
  ];
  const shown = listOrder.filter(section => items[section] && (!chosen || chosen === section));
  return (
    <ScreenWithLoadingSpinner name="DetailedInventoryScreen" isLoading={false}>
      <View style={styles.screen}>
        {options.length > 2 && (
          <MultiToggleSelector
            options={options}
            RenderButton={MultiToggleCapsuleButtonCell}
            contentStyle={styles.option}
            style={styles.filter}
          />
        )}
        <FlatList
          data={shown}
          keyExtractor={section => section}
          renderItem={({ item: section }) => (
            <CustomizationSectionContext value={section}>{items[section]?.()}</CustomizationSectionContext>
          )}
          style={styles.whole}
          contentContainerStyle={styles.list}
        />
      </View>
    </ScreenWithLoadingSpinner>
  );
});

type Goods = BaseViewableCustomizationModel | SecondaryViewableCustomizationModel;

interface DetailedInventorySectionProps<Item extends Goods> {
  title: string;
  section: CustomizationSection;
  data: readonly Item[];
  renderItem: (item: Item) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
}

/** A grid of goods. */
export const DetailedInventorySection = <Item extends Goods>({
  title,
  section,
  data,
  renderItem,
  keyExtractor,
}: DetailedInventorySectionProps<Item>) => (
  <Card style={styles.card}>
    <SectionTitle title={title} count={data.length} />
    <InventoryFlatList
      section={section}
      data={data}
      numColumns={kNumColumnsPerRow}
      initialNumToRender={6}
      maxToRenderPerBatch={2}
      renderItem={({ item }) => <View style={styles.item}>{renderItem(item)}</View>}
      keyExtractor={keyExtractor}
      style={styles.grid}
    />
  </Card>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', backgroundColor: MainColors.screenBackground },
  whole: { width: '100%' },
  filter: {
    width: '100%',
    maxWidth: 560,
    height: 36,
    marginTop: 12,
    paddingHorizontal: spacing.listSide,
    backgroundColor: 'transparent',
    boxShadow: 'none',
    shadowOpacity: 0,
    elevation: 0,
  },
  option: { flex: 1, width: 'auto' },
  list: { width: '100%', maxWidth: 560, alignSelf: 'center', paddingHorizontal: spacing.listSide, paddingBottom: 33 },
  card: { marginTop: 12, paddingHorizontal: 8, paddingTop: 14, paddingBottom: 6 },
  grid: { marginTop: 10 },
  item: { width: `${100 / kNumColumnsPerRow}%`, alignItems: 'center', marginBottom: 12 },
});
