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

/** These settle when the player has gone on. */

export const showFailure = (failure: PurchaseFailure): Promise<void> =>
  dialogs().show(() => (
    <StandardDialog
      title={loc(`guilds_store_${failure}_title`)}
      message={loc(`guilds_store_${failure}_message`)}
      buttonText={loc('dialog_ok')}
    />
  )).whenDismissed;

/** Opens the box. */
export const showBox = (assetName: string | undefined, package_products: readonly ReceivedProduct[]): Promise<void> =>
  dialogs().show(() => (
    <LeaderboardsRewardsDialog
      title={loc('guilds_store_mb_dialog_title')}
      rewards={{ package_products }}
      mysteryBoxAssetName={assetName}
    />
  )).whenDismissed;

export const showSuccess = (itemData: StoreItemRecord, isFirstUse: boolean): Promise<void> =>
  dialogs().show(() => <GuildsPurchaseSuccessOverlay itemData={itemData} isFirstUse={isFirstUse} />).whenDismissed;
