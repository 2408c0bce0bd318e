import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type MysteryBoxModel, MysteryBoxRewardsDialog } from '@/features/rewards';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { PersonalGoalsTaxonomy } from '../PersonalGoalsTaxonomy';

/** The same key for all milestones, so that one shows at a time. */
export const kPersonalGoalsMilestoneClaimPopupId = 'PersonalGoalsMilestoneClaim';

/** Opens the boxes that the full bar has paid. */
export function showMilestone(isAutoClaimed: boolean, boxes: readonly MysteryBoxModel[], onDone: () => void): void {
  const show = async () => {
    try {
      await MysteryBoxRewardsDialog.load();
      const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
      const dialog = dialogs.show(() => <MysteryBoxRewardsDialog mysteryBoxes={boxes} flowType="default" />);
      await dialog.whenDismissed;
      // After a failed claim the boxes still wait.
      if (!dialog.result) return;
      const boxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
      for (const { id, packageId } of boxes) {
        PersonalGoalsTaxonomy.trackMysteryBoxClicked(isAutoClaimed, packageId);
        boxStore.markMysteryBoxAsAcknowledged(id);
      }
      void DependencyContainer.get(ScreenStoreTypes.PersonalGoals).refreshSeasonEventProgress();
    } finally {
      onDone();
    }
  };
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    group: PopupGroup.Owed,
    uniqueKey: kPersonalGoalsMilestoneClaimPopupId,
    force: true,
    show,
    endsWithShow: true,
  });
}
