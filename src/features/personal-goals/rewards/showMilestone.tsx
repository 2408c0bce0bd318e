import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type MysteryBoxModel, MysteryBoxRewardsDialog } from '@/features/rewards';

/** One at a time. */
export const kPersonalGoalsMilestoneClaimPopupId = 'PersonalGoalsMilestoneClaim';

/** Opens the boxes that the full bar has paid. */
export function showMilestone(_isAutoClaimed: boolean, boxes: readonly MysteryBoxModel[], onDone: () => void): void {
  const show = async () => {
    try {
      await MysteryBoxRewardsDialog.load();
      const dialogs = DependencyContainer.get(ScreenStoreTypes.Dialog);
      await dialogs.show(() => <MysteryBoxRewardsDialog mysteryBoxes={boxes} flowType="default" />).whenDismissed;
      const boxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
      for (const { id } of boxes) boxStore.markMysteryBoxAsAcknowledged(id);
      void DependencyContainer.get(ScreenStoreTypes.PersonalGoals).refreshSeasonEventProgress();
    } finally {
      onDone();
    }
  };
  DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
    uniqueKey: kPersonalGoalsMilestoneClaimPopupId,
    force: true,
    show,
    endsWithShow: true,
  });
}
