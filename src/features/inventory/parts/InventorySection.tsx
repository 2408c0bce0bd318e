import { observer } from 'mobx-react-lite';
import type { ReactElement } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { CustomizationSection } from '@/features/economy';
import { NewsBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Card } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import { InventoryFlatList, type Viewable } from './InventoryFlatList';
import { kInventoryItemLimit } from './inventoryItems';

interface InventorySectionProps<Item extends Viewable> {
  title: string;
  items: readonly Item[];
  /** All that the player has of them, also those that the row does not list. */
  ownedItemsLength: number;
  badgeNumber?: number;
  badgeKey?: string;
  /** Opens all of them. Without it the row is all that there is. */
  onHeaderPress?: () => unknown;
  /** At the end of the header. */
  headerControl?: ReactElement;
  renderItem: (item: Item, place: number) => ReactElement;
  keyExtractor: (item: Item, index: number) => string;
  /** At the end of a long row stands the way to all. */
  enableFlatListFooter?: boolean;
  /** Either stands in place of the list as long as it is empty. */
  emptyText?: string;
  emptyContent?: ReactElement;
}

function DrawnSection<Item extends Viewable>(props: InventorySectionProps<Item>) {
  const { items, ownedItemsLength, onHeaderPress, renderItem, keyExtractor, emptyText, emptyContent } = props;
  const { enableFlatListFooter = true } = props;
  const hasFooter = enableFlatListFooter && onHeaderPress && ownedItemsLength >= kInventoryItemLimit;
  return (
    <Card style={styles.card}>
      <Header {...props} />
      {items.length === 0 && (emptyContent || emptyText !== undefined) ? (
        (emptyContent ?? <FittingText style={styles.empty}>{emptyText}</FittingText>)
      ) : (
        <InventoryFlatList
          // With another first item the row starts at its beginning again.
          key={items[0] && keyExtractor(items[0], 0)}
          horizontal
          section={CustomizationSection.Owned}
          data={items}
          initialNumToRender={4}
          renderItem={({ item, index }) => renderItem(item, index)}
          keyExtractor={keyExtractor}
          contentContainerStyle={styles.list}
          ListFooterComponent={hasFooter ? <InventoryViewAllCell onPress={onHeaderPress} /> : undefined}
          ListFooterComponentStyle={styles.footer}
        />
      )}
    </Card>
  );
}

/** A row of the inventory: some of the player's goods of one kind, and the way to all of them. */
export const InventorySection = observer(DrawnSection) as typeof DrawnSection;

const Header = observer(function Header<Item extends Viewable>(props: InventorySectionProps<Item>) {
  const { title, ownedItemsLength, badgeNumber = 0, badgeKey = '', onHeaderPress, headerControl } = props;
  return (
    <BetterTouchableOpacity
      accessibilityRole={onHeaderPress && 'button'}
      disabled={!onHeaderPress}
      onPress={onHeaderPress}
      style={styles.header}
    >
      <SectionTitle title={title} count={ownedItemsLength} />
      <NewsBubble value={badgeNumber} fontSize={13} badgeKey={badgeKey} />
      <View style={styles.space} />
      {headerControl}
      {onHeaderPress && <Image source={Images.icon_caret_cell} resizeMode="contain" style={styles.caret} />}
    </BetterTouchableOpacity>
  );
});

interface SectionTitleProps {
  title: string;
  count: number;
  isOnVelvet?: boolean;
}

/** What stands on a card of goods, and how many there are. */
export const SectionTitle = ({ title, count, isOnVelvet = false }: SectionTitleProps) => (
  <View style={styles.titles}>
    <FittingText role="heading" numberOfLines={1} style={[styles.title, isOnVelvet && styles.onVelvet]}>
      {title}
    </FittingText>
    <FittingText numberOfLines={1} style={[styles.count, isOnVelvet && styles.onVelvet]}>
      {String(count)}
    </FittingText>
  </View>
);

const InventoryViewAllCell = ({ onPress }: { onPress: () => unknown }) => (
  <BetterTouchableOpacity accessibilityRole="button" onPress={onPress} style={styles.all}>
    <Image source={Images.icon_caret_cell} resizeMode="contain" style={styles.caret} />
    <FittingText numberOfLines={2} style={styles.allText}>
      {loc('inventory_view_all_header')}
    </FittingText>
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  card: { marginTop: 12, paddingHorizontal: 0, paddingTop: 0, paddingBottom: 12, overflow: 'hidden' },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 46, paddingHorizontal: 16 },
  titles: { flexShrink: 1, flexDirection: 'row', alignItems: 'baseline', gap: 8 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, color: semantic.text },
  count: { fontFamily: FontNames.museo300, fontSize: 16, color: semantic.quietText },
  onVelvet: { color: NeutralColors.white },
  space: { flex: 1 },
  caret: { width: 12, height: 18, tintColor: semantic.act },
  list: { paddingHorizontal: 8 },
  footer: { justifyContent: 'center' },
  all: { width: 92, alignItems: 'center', gap: 8, padding: 12 },
  allText: { fontFamily: FontNames.museo500, fontSize: 14, color: semantic.act, textAlign: 'center' },
  empty: {
    paddingHorizontal: 16,
    paddingBottom: 6,
    fontFamily: FontNames.museo300,
    fontSize: 15,
    lineHeight: 20,
    color: semantic.quietText,
  },
});
