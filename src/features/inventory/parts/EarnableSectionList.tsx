/*
 * Draws the goods of one kind that can still be earned, as one section per category, and handles
 * what happens when one is pressed. The list asks findEarnable for the items of each category and
 * hands them to DetailedInventorySection, which draws a locked cell for each through renderItem. A
 * press logs the click, shows the goods' dialog and then marks the item as viewed, which clears
 * its badge. The caller describes the kind through props, so nothing here is tied to stickers or
 * frames except one analytics call.
 */
import { observer } from 'mobx-react-lite';
import { type ReactElement, useContext } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { kDayInMillis } from '@/core/time/TimeConstants';
import {
  type CoinProductModel,
  CoinProductType,
  CustomizationSection,
  type FeatureSource,
  InventoryTaxonomy,
} from '@/features/economy';
import { LockIcon } from '@/ui/controls/LockIcon';
import { CountdownClock } from '@/ui/progress/CountdownClock';
import { AccentColors, FontNames, semantic } from '@/ui/theme/tokens';
import { EarnableCategory } from '../slots';
import { DetailedInventorySection } from './DetailedInventorySection';
import { type EarnableItem, findEarnable } from './earnableGoods';
import { InventoryItemCell, itemRowHeight } from './InventoryItemCell';
import { CtaType, CustomizationSectionContext, kDialogPictureSize } from './inventoryItems';

const { LimitedTime, Permanent } = EarnableCategory;

/**
 * The order here is the order on screen. Titles are text keys that go through loc at render, and
 * each banner is a function, so Images is read when a section is drawn and not when the module
 * loads.
 */
const categories: readonly { category: EarnableCategory; title: string; banner: () => Picture }[] = [
  {
    category: LimitedTime,
    title: 'inventory_limited_time_section',
    banner: () => Images.banner_inventory_limited_time,
  },
  { category: Permanent, title: 'inventory_permanent_section', banner: () => Images.banner_inventory_featured },
];

/**
 * Serves as the props of EarnableSectionList and travels on whole to each cell. hasEarnable needs
 * just three of its fields, so a caller can ask whether there is anything to list without
 * supplying names or pictures.
 */
interface EarnableKind {
  type: CoinProductType;
  /** As the analytics call it. */
  kingdom: string;
  /**
   * Gets a product_identifier. Goods for which it returns true are dropped from the list, so
   * reading observable state in it lets an item vanish as soon as the player has it.
   */
  isOwned: (productId: string) => boolean;
  /** The only feature whose goods are listed. */
  from?: FeatureSource | undefined;
  /** Which feature gives one, where its product does not say. */
  sourceOf?: (product: CoinProductModel) => FeatureSource | undefined;
  nameOf: (product: CoinProductModel) => string;
  /** As large as a cell wants it, unless a size is given. */
  renderPicture: (product: CoinProductModel, size?: number) => ReactElement;
}

/** Whether there is anything to earn of a kind. Observable. */
export const hasEarnable = ({ from, isOwned, type }: Pick<EarnableKind, 'from' | 'isOwned' | 'type'>): boolean =>
  categories.some(({ category }) => findEarnable(type, category, isOwned, from).length > 0);

/** What the player can still get of a kind: first what is there only for a time. */
export const EarnableSectionList = observer(function EarnableSectionList(kind: EarnableKind) {
  // One entry per category comes back, and React draws nothing for null, so an empty category
  // leaves neither title nor banner behind.
  return categories.map(({ category, title, banner }) => {
    const items = findEarnable(kind.type, category, kind.isOwned, kind.from);
    // Rows share one height: a single item with a timeLeft makes every row of its section taller,
    // from 166 to 188 points. The test is for the function itself, not for the time it returns.
    return items.length === 0 ? null : (
      <DetailedInventorySection
        key={category}
        section={CustomizationSection.Earnable}
        title={loc(title)}
        banner={banner()}
        data={items}
        rowHeight={itemRowHeight() + (items.some(({ goods }) => goods.timeLeft) ? kTimeHeight : 0)}
        renderItem={item => <EarnableItemCell item={item} kind={kind} />}
        keyExtractor={({ key }) => key}
      />
    );
  });
});

/** A picture of something that the player does not have yet. */
export const LockedPicture = ({ isClaimable = false, children }: { isClaimable?: boolean; children: ReactElement }) => (
  <View>
    <View style={!isClaimable && styles.locked}>{children}</View>
    <View style={styles.lock}>
      <LockIcon unlock={isClaimable} />
    </View>
  </View>
);

interface EarnableItemCellProps {
  item: EarnableItem;
  kind: EarnableKind;
}

/**
 * Picture and button both lead to open, so either way the same events are sent and the same dialog
 * appears. A claimable item gets the Claim button and an open lock at full opacity; the others get
 * View and a dimmed picture.
 */
const EarnableItemCell = observer(function EarnableItemCell({ item, kind }: EarnableItemCellProps) {
  const { isClaimable = false, product, show, timeLeft } = item.goods;
  // Both hasBeenViewed and markViewed use this section, so the badge is cleared in the same place
  // where it is looked up. Without a provider above, the context yields Owned.
  const section = useContext(CustomizationSectionContext);
  const name = kind.nameOf(product);
  const open = async () => {
    // What the kind says about the source wins; the product's own featureSource fills in when
    // sourceOf is absent or returns undefined.
    const source = kind.sourceOf?.(product) ?? product.featureSource;
    const what = [product.product_identifier, Taxonomy.locked, kind.kingdom, source] as const;
    InventoryTaxonomy.trackInventoryItemClicked(...what);
    // The dialog gets a picture of its own at 120 points, while the cell below calls renderPicture
    // without a size. The result is kept and awaited later, so that the next event is sent without
    // waiting for the player.
    const whenRead = show(kind.renderPicture(product, kDialogPictureSize));
    if (kind.type === CoinProductType.Sticker) InventoryTaxonomy.trackInventoryDialogView(...what);
    await whenRead;
    // Comes after the await so that the new badge stays until what show returned has been
    // fulfilled.
    item.markViewed(section);
  };
  return (
    <>
      {timeLeft && <TimeLeft timeLeft={timeLeft} />}
      <InventoryItemCell
        name={name}
        ctaType={isClaimable ? CtaType.Claim : CtaType.View}
        showNewBadge={!item.hasBeenViewed(section)}
        onPress={() => void open()}
        onImagePress={() => void open()}
      >
        <LockedPicture isClaimable={isClaimable}>{kind.renderPicture(product)}</LockedPicture>
      </InventoryItemCell>
    </>
  );
});

/** Red on the last day. */
const TimeLeft = observer(function TimeLeft({ timeLeft }: { timeLeft: () => number }) {
  // Called here and not in the cell, so observables that the clock reads redraw this countdown
  // alone and leave the picture and button as they are.
  const time = timeLeft();
  // The comparison is strict: with exactly one day left the colour is still the quiet one.
  const color = time < kDayInMillis ? AccentColors.scarlet : semantic.quietText;
  return (
    <CountdownClock
      stringFormat={loc('inventory_item_time_left')}
      timeRemaining={time}
      numComponents={1}
      imageStyle={[styles.clock, { tintColor: color }]}
      textStyle={[styles.time, { color }]}
      adjustsFontSizeToFit
      style={styles.timeLeft}
    />
  );
});

/**
 * Covers the 20 points of the countdown and the 2 below it, both in styles.timeLeft. It has to
 * stand above styles, which reads it as the module loads.
 */
const kTimeHeight = 22;

const styles = StyleSheet.create({
  locked: { opacity: 0.7 },
  lock: { position: 'absolute', right: -12, bottom: -6, width: 37, height: 39 },
  timeLeft: { maxWidth: 104, height: kTimeHeight - 2, marginBottom: 2 },
  clock: { width: 15, height: 15 },
  time: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 14 },
});
