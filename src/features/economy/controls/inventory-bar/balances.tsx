import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useRef } from 'react';
import { type HostInstance, Image, type ImageSourcePropType, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import {
  kGuildsCoin,
  kGuildsDailyPuzzlePowerupProductIds,
  kMysteryBoxCoinProductId,
  kSoloSeriesEnergyProductId,
  kStoreForesightPowerupProductId,
  kStoreTileBoostPowerupProductId,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { motionTiming } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { Bubble } from '@/ui/controls/Bubble';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import type { CollectionCoinInfo, InventoryBarProps } from '@/ui/dialog/DialogInventoryBar';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import { CountingBalance } from '@/ui/progress/CountingBalance';
import type { CountingTextHandle } from '@/ui/progress/CountingText';
import { AccentColors, FontNames, semantic } from '@/ui/theme/tokens';
import { ProductThumbnail, ProductThumbnailContext } from '../ProductThumbnail';
import { spokenBalance } from '../spokenBalance';
import { useAnchor, useArrived } from './barContext';
import { debugCollectionCoinBalance, isForesightEnabled, isTileBoostEnabled, maxPowerupsToShow } from './barNeighbours';
import { soloSeriesEnergy } from '../../slots';

const useHeld = (productId: string): number =>
  DependencyContainer.get(DomainStoreTypes.Economy).inventoryItemMap.get(productId)?.uses ?? 0;

const PowerUp = observer(({ productId }: { productId: string }) => {
  const uses = useArrived(productId, useHeld(productId));
  const most = maxPowerupsToShow();
  return (
    <View accessible role="img" aria-label={spokenBalance(productId, uses)} style={styles.cell}>
      <View style={styles.powerUp}>
        <View ref={useAnchor(productId)} style={styles.powerUpPicture}>
          <ProductThumbnail productIdentifier={productId} context={ProductThumbnailContext.Inventory} />
        </View>
        <ZoomInView key={uses} animationConfig={motionTiming('badgePop')} style={styles.count}>
          <Bubble
            value={uses > most ? `${most}+` : uses}
            fontSize={12}
            style={[styles.bubble, { backgroundColor: uses ? AccentColors.azure : AccentColors.scarlet }]}
          />
        </ZoomInView>
      </View>
    </View>
  );
});

/** The board's power-ups. */
export const PowerUps = observer(() => {
  const { powerupInventory, productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  return powerupInventory
    .map(item => item.product_identifier)
    .filter(id => productMap.has(id) && (id !== kStoreTileBoostPowerupProductId || isTileBoostEnabled()))
    .map(id => <PowerUp key={id} productId={id} />);
});

/** Those of the clubs' daily puzzle. */
export const PuzzlePowerUps = observer(() => {
  const { inventoryItemMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  return kGuildsDailyPuzzlePowerupProductIds
    .filter(id => inventoryItemMap.has(id) && (id !== kStoreForesightPowerupProductId || isForesightEnabled()))
    .map(id => <PowerUp key={id} productId={id} />);
});

interface CurrencyProps {
  productId: string;
  balance: number;
  image: ImageSourcePropType;
  /** Receives the picture, if rewards may land on it. */
  anchor?: Ref<HostInstance> | undefined;
}

/** A currency and how much of it. The number counts to what it becomes. */
function Currency({ productId, balance, image, anchor }: CurrencyProps) {
  const counting = useRef<CountingTextHandle>(null);
  const arrived = useArrived(productId, balance);
  const isNarrow = useIsNarrow();
  useEffect(() => counting.current?.startAnimation(arrived), [arrived]);
  return (
    <View accessible role="img" aria-label={spokenBalance(productId, arrived)} style={styles.currency}>
      <Image
        ref={anchor}
        source={getFastImageSourceWithWebCacheControl(image)}
        resizeMode="contain"
        style={styles.currencyPicture}
      />
      <CountingBalance
        ref={counting}
        balance={balance}
        maxFontSizeMultiplier={isNarrow ? 1 : 1.3}
        textStyle={styles.amount}
      />
    </View>
  );
}

export const Coins = observer(() => {
  const { coinBalance } = DependencyContainer.get(DomainStoreTypes.Economy);
  return <Currency productId={kMysteryBoxCoinProductId} balance={coinBalance} image={Images.icon_coin_small} />;
});

export const ClubCoins = observer(() => (
  <Currency
    productId={kGuildsCoin}
    balance={useHeld(kGuildsCoin)}
    image={Images.icon_clubcoin_medium}
    anchor={useAnchor(kGuildsCoin)}
  />
));

/** Tickets of the solo series. */
export const Energy = observer(() => (
  <Currency productId={kSoloSeriesEnergyProductId} balance={soloSeriesEnergy.get()()} image={Images.sc_ticket_small} />
));

/** Those of one collection. */
export const CollectionCoins = observer(({ collectionCoinInfo }: InventoryBarProps) =>
  collectionCoinInfo ? <CollectionCoin {...collectionCoinInfo} /> : null,
);

const CollectionCoin = observer((coin: CollectionCoinInfo) => {
  const held = useHeld(coin.product_identifier);
  const balance = debugCollectionCoinBalance() || held;
  return <Currency productId={coin.product_identifier} balance={balance} image={{ uri: coin.imageSource }} />;
});

const styles = StyleSheet.create({
  cell: { flex: 1, alignItems: 'center' },
  /** Its count stands over the lower right, and never over the next picture. */
  powerUp: { width: 46, maxWidth: '100%', alignItems: 'center' },
  powerUpPicture: { width: 34, height: 35 },
  count: { position: 'absolute', right: 0, bottom: -5 },
  bubble: { minWidth: 20, height: 20, paddingHorizontal: 4, paddingBottom: 0, borderRadius: 10, borderWidth: 1.5 },
  currency: { flexDirection: 'row', alignItems: 'center', gap: 6, paddingLeft: 12, paddingRight: 8 },
  currencyPicture: { width: 31, height: 33 },
  amount: { fontFamily: FontNames.museo700, fontSize: 18, color: semantic.textOnVelvet },
});
