/*
 * Draws one row: a button for each power-up that passes the filter, then the coin balance. The
 * numbers are read from the shared stores while rendering, so the observer components follow
 * changes without local state. A press neither buys nor uses anything: it emits an event whose
 * name belongs to that one button, and the same name goes to the tooltip wrapper around it.
 */
import { observer } from 'mobx-react-lite';
import { type Ref, useId, useImperativeHandle } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreTileBoostPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BadgeBubble } from '@/ui/controls/BadgeBubble';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { AccentColors, boxShadows, FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import type { AnchorHandle } from '@/ui/tooltip/anchors/AnchorHandle';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import '../texts/storeTexts';

/** What the player has of all that the store sells for the board, and the coins. */
export const StoreInventoryBar = observer(() => {
  const { powerupInventory, productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  // Looked up with find because the tile boost store may be absent; the optional chain then ends
  // in false.
  const hasTileBoost = DependencyContainer.find(DomainStoreTypes.TileBoost)?.showInMainStore ?? false;
  // Keeps the order of the inventory and drops what the catalogue does not know. The tile boost
  // must pass both tests: with A, the tile boost and B in the inventory, B missing from productMap
  // and hasTileBoost false, only A is shown.
  const shown = powerupInventory
    .map(({ product_identifier }) => product_identifier)
    .filter(id => productMap.has(id) && (id !== kStoreTileBoostPowerupProductId || hasTileBoost));
  return (
    <View style={styles.bar}>
      {shown.map(id => (
        <PowerUp key={id} productId={id} />
      ))}
      <Coins />
    </View>
  );
});

const Coins = observer(() => {
  const { coinBalance, isBalanceKnown } = DependencyContainer.get(DomainStoreTypes.Economy);
  // On narrow screens the system text size is ignored; elsewhere the 18 point balance may grow to
  // 23.4 at most.
  const isNarrow = useIsNarrow();
  // False until the balance is known, so that no made-up zero appears. The text then stays blank,
  // and filter(Boolean) leaves just the word in the label, without a trailing colon.
  const balance = isBalanceKnown && numberText(coinBalance);
  return (
    <View
      accessible
      role="img"
      aria-label={[loc('word_coins', { count: 2 }), balance].filter(Boolean).join(': ')}
      style={styles.coins}
    >
      <Image source={Images.icon_coin_small} resizeMode="contain" style={styles.coin} />
      <Text testID="store_coins" maxFontSizeMultiplier={isNarrow ? 1 : 1.3} style={styles.balance}>
        {balance}
      </Text>
    </View>
  );
});

interface PowerUpAnchorProps {
  productId: string;
  onPress: () => unknown;
  ref?: Ref<AnchorHandle> | undefined;
}

const PowerUpAnchor = observer(({ productId, onPress, ref }: PowerUpAnchorProps) => {
  // Does nothing on purpose: the tooltip is asked for by the event that onPress emits.
  useImperativeHandle(ref, () => ({ executeTooltip: () => {} }));
  // A product without an inventory entry counts as zero, which still gets a badge, in scarlet
  // instead of azure.
  const uses = DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(productId)?.uses ?? 0;
  // Caps the badge only. If it were 99, then 99 uses would show "99" and 100 would show "99+",
  // while the accessibility label keeps the exact number.
  const { maxPowerupsToShow: most } = DependencyContainer.get(ScreenStoreTypes.Store);
  return (
    <BetterTouchableOpacity accessibilityLabel={`${loc(productId)}: ${uses}`} onPress={onPress} style={styles.powerUp}>
      <DynamicThumbnail assetUrl={productId} style={styles.picture} />
      <BadgeBubble
        renderIfZero
        badgeKey={NotificationBadgeKey.StoreInventoryBar}
        value={uses > most ? `${most}+` : uses}
        fontSize={12}
        style={[styles.count, { backgroundColor: uses ? AccentColors.azure : AccentColors.scarlet }]}
      />
    </BetterTouchableOpacity>
  );
});

/**
 * Wrapped once, outside any render; wrapping inside PowerUp would give a new component type each
 * time and remount the button.
 */
const PowerUpWithTooltip = withTooltip(PowerUpAnchor);

const PowerUp = observer(({ productId }: { productId: string }) => {
  // useId stays the same between renders and differs between mounted buttons, so no two of them
  // share an event.
  const event = `StoreInventory ${useId()}`;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const explain = () =>
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(event, {
      bypassPopupStore: true,
      ignoreExecuteTooltip: true,
    });
  return (
    <View style={styles.place}>
      <PowerUpWithTooltip
        event={event}
        tooltipText={`${loc(productId)}: ${storeScreenStore.getDescriptionForProduct(productId)}`}
        arrowAlignment="center"
        tooltipMinScreenMargin={12}
        productId={productId}
        onPress={explain}
      />
    </View>
  );
});

/**
 * Power-ups share evenly the width that the coins leave, and maxWidth lets a button shrink below
 * 46. A 36 high button centred in the bar of 48 has 6 below it, so a count hanging down by 5 stays
 * inside.
 */
const styles = StyleSheet.create({
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 48,
    paddingHorizontal: 6,
    borderRadius: 24,
    backgroundColor: semantic.trayOnVelvet,
    boxShadow: boxShadows.tray,
  },
  place: { flex: 1, alignItems: 'center' },
  powerUp: { width: 46, maxWidth: '100%', height: 36, alignItems: 'center' },
  picture: { width: 34, height: 35 },
  count: {
    position: 'absolute',
    right: 0,
    bottom: -5,
    minWidth: 20,
    height: 20,
    paddingHorizontal: 4,
    borderWidth: 1.5,
    borderRadius: 10,
    borderColor: NeutralColors.white,
  },
  coins: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 10, paddingRight: 8 },
  coin: { width: 31, height: 33 },
  balance: { fontFamily: FontNames.museo700, fontSize: 18, color: NeutralColors.white },
});
