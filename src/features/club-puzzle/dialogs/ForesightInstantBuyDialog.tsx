/*
 * Sells a single foresight for coins in a dialog that stays open until the purchase has succeeded.
 * A press runs buy, which waits for buyOne; that checks the product and the coin balance before it
 * starts the purchase. Price and letter count are read from the stores during render, so the
 * observer redraws when they change.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { kStoreForesightPowerupProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { GuildsDailyPuzzleFeatureTaxonomy } from '../taxonomy/GuildsDailyPuzzleTaxonomy';

const { clubsDailyPuzzleInstantBuy: kContext } = GuildsDailyPuzzleFeatureTaxonomy;
/** Most purchases are over by then, in milliseconds. */
const kSpinnerDelay = 500;

/** Answers whether the player has one more now. They are told what goes wrong. */
async function buyOne(): Promise<boolean> {
  const store = DependencyContainer.get(ScreenStoreTypes.Store);
  const single = store.getSingleMinistoreProductPackage(kStoreForesightPowerupProductId);
  if (!single) return false;
  // A product without a coin cost counts as costing 0. With a cost of 50, a balance of 30 leads to
  // showCoinsFor and the answer false, while a balance of exactly 50 goes on to the purchase.
  if (DependencyContainer.get(DomainStoreTypes.Economy).coinBalance < (single.coin_cost ?? 0)) {
    store.showCoinsFor(single, kContext);
    return false;
  }
  return store.purchasePackageDirectly(single, kContext, kSpinnerDelay);
}

/** Sells one foresight, for now. */
export const ForesightInstantBuyDialog = observer(function ForesightInstantBuyDialog() {
  const controller = useDialogController();
  // The method is taken off its store and called without it, so it must not depend on being called
  // as a member.
  const { getSingleMinistoreProductPackage } = DependencyContainer.get(ScreenStoreTypes.Store);
  // An absent product shows a price of 0, but nothing is sold at that price, as buyOne looks the
  // product up again and answers false.
  const price = getSingleMinistoreProductPackage(kStoreForesightPowerupProductId)?.coin_cost ?? 0;
  const { currentGame } = DependencyContainer.get(DomainStoreTypes.GuildsDailyPuzzle);
  // The number is used twice in the message: loc gets it as count, and sprintf fills it into the
  // text.
  const count = currentGame?.power_ups.foresight.number_of_letters ?? 0;
  const buy = async () => {
    // keepOpenOnPress leaves the closing to this line. After a false answer the dialog stays, so
    // the player can try again.
    if (await buyOne()) void controller?.dismiss(true);
  };
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="ForesightInstantBuyDialog"
      topOverflowContent={<Image source={Images.icon_foresight_clubsdailypuzzle_large} style={styles.art} />}
      title={loc('guilds_daily_puzzle_foresight_instant_buy_title')}
      message={sprintf(loc('guilds_daily_puzzle_foresight_instant_buy_message', { count }), count)}
      buttonText={<PriceLabel text={loc('guilds_daily_puzzle_foresight_buy')} price={price} />}
      buttonProps={{ keepOpenOnPress: true }}
      onPress={buy}
      inventoryBarType={InventoryBarType.GuildsDailyPuzzlePowerups}
    />
  );
});

const styles = StyleSheet.create({ art: { width: 112, height: 116 } });
