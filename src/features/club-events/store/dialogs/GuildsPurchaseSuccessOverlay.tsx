/*
 * Tells the player that a purchase worked and offers the next step. nextStepWith turns the item
 * into a button text and an action, or into nothing, and the overlay builds its buttons from that:
 * with a step there is also a way to the inventory, without one a single OK. The large button
 * tells the caller through onPress and then runs the step.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { GuildsLeaderboardFeatureTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardFeatureTaxonomy';
import { GuildsLeaderboardTaxonomy } from '../../leagues/taxonomy/GuildsLeaderboardTaxonomy';
import { GuildsStoreItemThumbnail, LockPosition } from '../controls/GuildsStoreItemThumbnail';
import { inventoryBarFor } from '../models/inventoryBar';
import { canWear, kindOfItem, StoreItemKind } from '../models/itemKinds';
import { subtextOfItem, titleOfItem } from '../models/itemTexts';
import { playNow, wearItem } from '../models/itemUses';
import type { StoreItemRecord } from '../models/storeItems';
import '../texts/storeTexts';

const { purchaseOverlay } = GuildsLeaderboardFeatureTaxonomy;

interface SuccessOverlayProps {
  itemData: StoreItemRecord;
  /** It ends the first visit of the store, which goes on by itself. */
  isFirstUse: boolean;
  /** Pressed on the large button. */
  onPress: () => unknown;
}

/** What leads on with a thing: to wear it, or to send it. */
function nextStepWith(item: StoreItemRecord): { readonly text: string; readonly run: () => void } | undefined {
  const { product_identifier: id } = item;
  // Tested before the sticker, so a thing that can be worn is offered for wearing whatever its
  // kind.
  if (canWear(item))
    return { text: loc('guilds_store_item_dialog_purchased_equip_cta'), run: () => wearItem(item, purchaseOverlay) };
  // Boxes and other things without a use of their own end here, which leaves the overlay with its
  // plain OK.
  if (kindOfItem(item) !== StoreItemKind.Sticker) return undefined;
  const run = () => {
    GuildsLeaderboardTaxonomy.trackPurchaseOverlayPlayToTryOut(id);
    playNow();
  };
  return { text: loc('guilds_store_item_dialog_purchased_cta'), run };
}

/** The player has bought something in the clubs' store. */
export const GuildsPurchaseSuccessOverlay = observer(function GuildsPurchaseSuccessOverlay({
  isFirstUse,
  itemData,
  onPress,
}: SuccessOverlayProps) {
  const store = DependencyContainer.get(ScreenStoreTypes.GuildsStoreScreen);
  const { product_identifier: id } = itemData;
  // Sent from the mount effect, so a rerender adds no second view. First visits and later
  // purchases are counted as different events.
  useMountEffect(() => {
    if (isFirstUse) GuildsLeaderboardTaxonomy.trackStorePurchaseOverlayFTUEViewed();
    else GuildsLeaderboardTaxonomy.trackPurchaseOverlayView(id);
  });
  // A sticker bought later gives the play button and the inventory button; the same sticker on the
  // first visit gives OK alone, so the player is not led out of the guided flow.
  const use = isFirstUse ? undefined : nextStepWith(itemData);
  // onPress is called before the step, so the caller has its turn before the player is sent on to
  // wear or play. Its result is not awaited: if it returns a promise, the step starts before that
  // settles.
  const press = () => {
    if (isFirstUse) GuildsLeaderboardTaxonomy.trackStorePurchaseOverlayFTUEClicked();
    onPress();
    use?.run();
  };
  const isBox = kindOfItem(itemData) === StoreItemKind.Box;
  return (
    <StandardOverlay
      title={loc('store_purchased')}
      // The box has been opened, and the answer that said what was in it is lost.
      subtext={isBox ? loc('guilds_store_mb_opened') : subtextOfItem(itemData)}
      middleContent={
        <GuildsStoreItemThumbnail
          item={itemData}
          unlocked
          purchased
          lockPosition={LockPosition.BottomRight}
          avatarSize={150}
          tileSize={140}
          style={{ width: 150, height: 150 }}
          showQuantity
        />
      }
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
      message={isFirstUse ? loc('guilds_store_ftue_purchase_success') : titleOfItem(itemData)}
      buttonText={use?.text ?? loc('dialog_ok')}
      onPress={press}
      secondaryButtonText={use && loc('guilds_store_item_dialog_go_to_inventory')}
      onPressSecondary={use && (() => void store.navigateToInventoryScreen(id, false, purchaseOverlay))}
      inventoryBarType={inventoryBarFor(itemData)}
      forceFlow={isFirstUse}
      onClosePress={() => GuildsLeaderboardTaxonomy.trackPurchaseOverlayDismiss(id)}
    />
  );
});
