/*
 * Shows what was in the box that a claim brought, either at once or later through the popup queue.
 * The same open function serves both ways: it loads, shows the dialog, waits for its end and
 * tracks how it was left.
 */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { MysteryBoxRewardsData, MysteryBoxRewardsDialog } from '@/features/rewards';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { GuildsSharedGoalsTaxonomy } from '../GuildsSharedGoalsTaxonomy';
import type { MilestoneClaim } from '../models/sharedGoal';
import '../texts/sharedGoalTexts';

/** Opens the box of the last milestone. Players who have gone on see it when they are at home. */
export function showMBRewardFlow(
  { package_products, package_thumbnail }: MilestoneClaim,
  isHere: boolean,
): Promise<void> {
  // Turns the list into a lookup by product: entries of 50 coins and 5 gems become one object with
  // the values 50 and 5.
  const products = Object.fromEntries(package_products.map(each => [each.product_identifier, each.quantity]));
  const open = async () => {
    const rewardsData = new MysteryBoxRewardsData();
    // Both must be through before the dialog is shown, as it is given rewardsData already filled.
    await Promise.all([
      MysteryBoxRewardsDialog.load(),
      DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsData(rewardsData, products),
    ]);
    const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
      <MysteryBoxRewardsDialog
        title={loc('guilds_shared_goal_mb_claim_title')}
        assetName={package_thumbnail}
        rewardsData={rewardsData}
      />
    ));
    GuildsSharedGoalsTaxonomy.trackMysteryBoxView();
    await dialog.whenDismissed;
    if (dialog.result) GuildsSharedGoalsTaxonomy.trackMysteryBoxContinue();
    else GuildsSharedGoalsTaxonomy.trackMysteryBoxDismiss();
  };
  // Here the caller waits until the dialog is dismissed. On the queued way the promise resolves at
  // once, so the claim can finish without the box.
  if (isHere) return open();
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: 'GuildsSharedGoalBox',
    show: open,
    endsWithShow: true,
  });
  return Promise.resolve();
}
