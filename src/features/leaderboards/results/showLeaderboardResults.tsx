import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { BoxPicture, MysteryBoxRewardsData, MysteryBoxRewardsDialog } from '@/features/rewards';
import { productsIn } from '../models/leaderboardAnswers';
import { LeaderboardsResultsDialog, type LeaderboardsResultsDialogProps } from './LeaderboardsResultsDialog';

export interface LeaderboardResultsRequest extends Omit<LeaderboardsResultsDialogProps, 'onClick'> {
  readonly onClick?: () => unknown;
  /** Called by the page that opens the box. Both get the package that was won. */
  readonly onRewardsMount?: (packageId: string) => unknown;
  readonly onRewardsClick?: (packageId: string) => unknown;
}

/** Boxes can be drawn at once afterwards. */
export const loadBoxes = () => Promise.all([BoxPicture.load(), MysteryBoxRewardsDialog.load()]);

/** Shows how the player did last week, and then what was won. Ends when all of it has closed, however that came. */
export async function showLeaderboardResults(request: LeaderboardResultsRequest): Promise<void> {
  const { onClick, onRewardsClick, onRewardsMount, ...dialogProps } = request;
  const { rewardResponse = {} } = request;
  const { package_products: products, reward_package: packageId = '' } = rewardResponse;
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const rewardsData = new MysteryBoxRewardsData();
  // What the rewards fill up is asked for meanwhile.
  const filling = DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsData(
    rewardsData,
    productsIn(rewardResponse),
  );
  if (packageId) await loadBoxes();
  let hasPressed = false;
  const press = () => {
    hasPressed = true;
    onClick?.();
  };
  await dialogs.show(() => <LeaderboardsResultsDialog {...dialogProps} onClick={press} />).whenDismissed;
  if (!hasPressed || !products) return;
  await filling;
  const assetName = DependencyContainer.get(DomainStoreTypes.Economy).getPackageModel(packageId)?.thumbnail_image;
  const opening = dialogs.show(() => <MysteryBoxRewardsDialog rewardsData={rewardsData} assetName={assetName} />);
  onRewardsMount?.(packageId);
  await opening.whenDismissed;
  if (opening.result) onRewardsClick?.(packageId);
}
