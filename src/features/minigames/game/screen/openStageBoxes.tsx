import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { isBoxAssetName, type MysteryBoxModel, MysteryBoxRewardsDialog } from '@/features/rewards';
import { rewardsOf } from '../../event/landing/stageOf';
import type { MinigameEvent } from '../../models/MinigameEvent';

/** The newest box of this kind that the player has not seen come. */
function newestBox(assetName: string): MysteryBoxModel | undefined {
  const store = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  return [...store.mysteryBoxMap.values()]
    .filter(box => !box.isAcknowledged && store.getMysteryBoxAssetName(box.packageId) === assetName)
    .sort((a, b) => b.id - a.id)[0];
}

/** What a won stage has promised. A box that comes later waits in the drawer on home. */
export async function openStageBoxes(event: MinigameEvent, stage: number): Promise<void> {
  const assetNames = rewardsOf(event, stage).map(({ product }) => product.product_identifier);
  const mysteryBoxes = assetNames.filter(isBoxAssetName).flatMap(name => newestBox(name) ?? []);
  if (mysteryBoxes.length === 0) return;
  for (const box of mysteryBoxes) box.markAcknowledged();
  await MysteryBoxRewardsDialog.load();
  const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
  await dialogs.show(() => <MysteryBoxRewardsDialog mysteryBoxes={mysteryBoxes} />).whenDismissed;
}
