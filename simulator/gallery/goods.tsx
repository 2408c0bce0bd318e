/*
 * Shows how goods, balances and rewards look, and lets rewards fly. Most sections simply map a
 * list of ids to thumbnails or bars, while the buttons at the top look up a function in dialogs
 * and give it the dialog store. A collected reward is both animated and added to the sample purse.
 * Purse and economy controls are set up when the module loads, before anything here is rendered.
 */
import { useRef } from 'react';
import { type HostInstance, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import CoinWallet from '@/features/economy/controls/CoinWallet';
import ConfirmationInventoryBar from '@/features/economy/controls/inventory-bar/ConfirmationInventoryBar';
import PackageThumbnail from '@/features/economy/controls/PackageThumbnail';
import ProductRewardCell from '@/features/economy/controls/ProductRewardCell';
import { ProductThumbnail } from '@/features/economy/controls/ProductThumbnail';
import { registerEconomyControls } from '@/features/economy/controls/registerControls';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { InsufficientCoinsDialog } from '@/features/economy/dialogs/InsufficientCoinsDialog';
import { OptimizedStoreBundleCell } from '@/features/store/cells/bundles/OptimizedStoreBundleCell';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { type InventoryBarProps, InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import type { IDialogUIStore } from '@/ui/dialog/stack/DialogUIStore';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { Doobers, type DoobersHandle } from '@/ui/rewards/Doobers';
import { flyIntoInventoryBar } from '@/ui/rewards/flyIntoInventoryBar';
import { semantic } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { addToPurse, bindPurse, setShopOpen } from './frame/samplePurse';
import { State, States } from './frame/States';

bindPurse();
registerEconomyControls();

/**
 * The ids double as React keys and labels, so each may occur just once. The last one is no
 * catalogue id and shows what the thumbnail draws for a product it is not told about.
 */
const products = [
  ids.kMysteryBoxCoinProductId,
  ids.kStoreWordFinderProductId,
  ids.kStoreHindsightProductId,
  ids.kStoreHeatMapProductId,
  ids.kStoreSwapPlusProductId,
  ids.kStoreTileBoostPowerupProductId,
  ids.kStoreForesightPowerupProductId,
  ids.kSoloSeriesEnergyProductId,
  ids.kQuickPlayEventsEnergyProductId,
  ids.kGuildsCoin,
  ids.kGuildsTrophy,
  ids.kPGLDooberProductId,
  ids.kStoreNoAdsProductId,
  'something new',
];
/**
 * Names are put together from kind and size: "wf" and "small" give pack_wf_small. That makes 6
 * packs of coins, 15 of the five other kinds, 8 boxes and 3 single names, 32 in all. They serve as
 * keys too and must stay distinct.
 */
const packages = [
  ...['small', 'medium', 'large', 'xlarge', 'xxlarge', 'xxxlarge'].map(size => `pack_coins_${size}`),
  ...['wf', 'hs', 'hm', 'sw', 'tb'].flatMap(kind => ['small', 'medium', 'large'].map(size => `pack_${kind}_${size}`)),
  ...['bronze_01', 'bronze_02', 'bronze_03', 'bronze_04', 'silver_05', 'gold_06', 'platinum_07', 'silver_08'].map(
    box => `mystery_box_${box}`,
  ),
  'store_bundles_powerpack',
  'store_bundles_adfree',
  'something new',
];
const shells = { product_identifier: 'sample_shells', imageSource: Images.icon_level_gem.uri };
/**
 * Every bar gets the same shells, so the list needs no special case for the type that shows
 * collection coins. The type is also the React key, which is why none is listed twice.
 */
const bars: InventoryBarProps[] = [
  InventoryBarType.Full,
  InventoryBarType.CoinsOnly,
  InventoryBarType.Energy,
  InventoryBarType.GuildsDailyPuzzlePowerups,
  InventoryBarType.GuildsCoinsFull,
  InventoryBarType.CollectionCoinsOnly,
].map(inventoryBarType => ({ inventoryBarType, collectionCoinInfo: shells }));

/** What the player gets flies from the dialog into its bar. */
function Reward({ productId, inventoryBarType }: { productId: string; inventoryBarType: InventoryBarType }) {
  // The flight starts from this view. The ref is filled once the dialog is mounted and is read on
  // the press, not during render.
  const picture = useRef<HostInstance>(null);
  const collect = () => {
    // The flight is started before the purse grows, and its result is returned to the dialog as
    // the result of the press. The quantity here and the amount added below have to agree, or the
    // bar would gain a different number than flew in.
    const landed = flyIntoInventoryBar({ productId, quantity: 5, componentRef: picture.current });
    addToPurse(productId, 5);
    return landed;
  };
  // The dialog is told to stay open on the press because the bar that the picture flies into is
  // its own; closing at once would take the target away.
  return (
    <StandardDialog
      title="Five for you"
      middleContent={
        <View ref={picture} style={styles.reward}>
          <ProductThumbnail productIdentifier={productId} />
        </View>
      }
      inventoryBarType={inventoryBarType}
      buttonText="Collect"
      buttonProps={{ keepOpenOnPress: true }}
      onPress={collect}
    />
  );
}

/**
 * The keys are the labels of the buttons as well as the names they are looked up by. The store
 * comes in as an argument, so this table can be built at load without asking the container.
 */
const dialogs: Record<string, (dialogStore: IDialogUIStore) => unknown> = {
  'word finders': store =>
    store.show(() => <Reward productId={ids.kStoreWordFinderProductId} inventoryBarType={InventoryBarType.Full} />),
  'club coins': store =>
    store.show(() => <Reward productId={ids.kGuildsCoin} inventoryBarType={InventoryBarType.GuildsCoinsOnly} />),
  coins: store =>
    store.show(() => <Reward productId={ids.kMysteryBoxCoinProductId} inventoryBarType={InventoryBarType.CoinsOnly} />),
  'in an overlay': store =>
    store.show(() => (
      <StandardOverlay
        title="Look what was inside!"
        subtext="Daily mystery box"
        middleContent={<ProductRewardCell productIdentifier={ids.kStoreHeatMapProductId} count={3} />}
        inventoryBarType={InventoryBarType.Full}
        buttonText="Collect"
      />
    )),
  'too few coins': store => {
    // Set before the dialog is shown, so its first render already finds the shop open. The setting
    // outlasts the dialog, which is why both entries set it and neither relies on what was pressed
    // before.
    setShopOpen(true);
    store.show(() => <InsufficientCoinsDialog />);
  },
  'too few coins, none for sale': store => {
    // The same dialog with the shop closed; without this call it would show whatever the last
    // press left behind.
    setShopOpen(false);
    store.show(() => <InsufficientCoinsDialog />);
  },
};

function FlyOut() {
  const doobers = useRef<DoobersHandle>(null);
  // Shared by the scale path below: the coins keep their full size for the first three quarters,
  // 525 of the 700 of the animation, and shrink to nothing in the last 175. Each list of times
  // needs as many entries as the list of values beside it.
  const time = [0, 0.75, 1];
  // On the vertical path the value goes from 0 to -0.4 before it reaches 1, so the coins first
  // swing away from their goal. The press uses optional chaining because the handle is null until
  // Doobers is mounted.
  return (
    <View style={styles.sky}>
      <Doobers
        ref={doobers}
        count={8}
        source={Images.icon_coin_small}
        width={30}
        height={32}
        to={{ x: 270, y: 60 }}
        pathY={{ time: [0, 0.3, 1], path: [0, -0.4, 1] }}
        scalePath={{ time, scale: [1, 1, 0] }}
        animationDuration={700}
      />
      <StandardSecondaryButton buttonSize="small" onPress={() => doobers.current?.startAnimation()}>
        Fly
      </StandardSecondaryButton>
    </View>
  );
}

export default function Goods() {
  // Fetched during render, not at load, and passed on to the entry that is pressed. The names of
  // the buttons are the keys of dialogs, so the lookup finds an entry for each of them.
  const dialogStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return (
    <>
      <States title="Rewards on their way">
        <FlyOut />
        <Openers names={Object.keys(dialogs)} onOpen={name => dialogs[name]!(dialogStore)} />
      </States>
      <States title="Balances of dialogs" background={semantic.velvet[0]}>
        {bars.map(bar => (
          <ConfirmationInventoryBar key={bar.inventoryBarType} {...bar} style={styles.bar} />
        ))}
      </States>
      <States title="Wallets" background={semantic.velvet[0]}>
        <CoinWallet />
        <CoinWallet disabled />
      </States>
      <States title="Reward cells" background={semantic.velvet[0]}>
        <ProductRewardCell productIdentifier={ids.kMysteryBoxCoinProductId} count={250} />
        <ProductRewardCell productIdentifier={ids.kStoreWordFinderProductId} count={2} />
        <ProductRewardCell productIdentifier={ids.kStoreNoAdsProductId} />
        <ProductRewardCell
          productIdentifier={ids.kGuildsCoin}
          count={50}
          badgeStyle={styles.largeBadge}
          badgeTextStyle={styles.largeCount}
        />
      </States>
      <States title="Bundles">
        <OptimizedStoreBundleCell
          titleText="Tides pack"
          timeRemaining={6 * kHourInMillis}
          imageUri={Images.store_bundles_powerpack}
          buyButtonText="$4.99"
        />
      </States>
      <States title="Products">
        {products.map(id => (
          <State key={id} name={id}>
            <View style={styles.product}>
              <ProductThumbnail productIdentifier={id} />
            </View>
          </State>
        ))}
      </States>
      <States title="Packages">
        {packages.map(name => (
          <View key={name} style={styles.package}>
            <PackageThumbnail thumbnailImage={name} />
          </View>
        ))}
      </States>
    </>
  );
}

/**
 * The sky lines its button up at the bottom left and leaves the rest of its 100 points to the
 * coins. The large badge and count belong together and are used for the cell with 50 club coins.
 */
const styles = StyleSheet.create({
  sky: { width: '100%', height: 100, justifyContent: 'flex-end', alignItems: 'flex-start' },
  bar: { width: '100%', height: 58, paddingHorizontal: 0 },
  reward: { width: 90, height: 90, alignSelf: 'center' },
  largeBadge: { left: 49, width: 41, padding: 0 },
  largeCount: { fontSize: 19 },
  product: { width: 60, height: 60 },
  package: { width: 84, height: 72 },
});
