/*
 * Shows the dialogs that go with a purchase, all through the shared dialog store. The box and the
 * success overlay wait until they are dismissed and then answer with a boolean. A failure only
 * reports that it has been dismissed, and the loading page hands back what `show` returns without
 * waiting.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { ReceivedProduct } from '@/features/economy';
import { LeaderboardsRewardsDialog } from '@/features/leaderboards';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import type { StoreItemRecord } from '../models/storeItems';
import type { PurchaseFailure } from '../stores/Purchases';
import '../texts/storeTexts';
import { GuildsPurchaseSuccessOverlay } from './GuildsPurchaseSuccessOverlay';

export { showHowToEarnCoins } from './explanations';

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showLoading = () => dialogs().show(() => <LoadingPageDialog />);

/**
 * The failure value becomes part of the text keys, so a new `PurchaseFailure` needs both a
 * `_title` and a `_message` text.
 */
export const showFailure = (failure: PurchaseFailure): Promise<void> =>
  dialogs().show(() => (
    <StandardDialog
      title={loc(`guilds_store_${failure}_title`)}
      message={loc(`guilds_store_${failure}_message`)}
      buttonText={loc('dialog_ok')}
    />
  )).whenDismissed;

// These answer whether the player has gone on with the button. Links and notices close dialogs, too.

/** Opens the box. */
export async function showBox(
  assetName: string | undefined,
  package_products: readonly ReceivedProduct[],
): Promise<boolean> {
  // The press handler uses `dialog` before this assignment is complete. That works because it runs
  // only on a press, when `show` has already returned.
  const dialog = dialogs().show<boolean>(() => (
    <LeaderboardsRewardsDialog
      title={loc('guilds_store_mb_dialog_title')}
      rewards={{ package_products }}
      mysteryBoxAssetName={assetName}
      onClick={() => dialog.setResult(true)}
    />
  ));
  await dialog.whenDismissed;
  return dialog.result === true;
}

export async function showSuccess(itemData: StoreItemRecord, isFirstUse: boolean): Promise<boolean> {
  const dialog = dialogs().show<boolean>(() => (
    <GuildsPurchaseSuccessOverlay itemData={itemData} isFirstUse={isFirstUse} onPress={() => dialog.setResult(true)} />
  ));
  await dialog.whenDismissed;
  // Only the overlay's button sets true, so a dismissal by other means answers false.
  return dialog.result === true;
}
