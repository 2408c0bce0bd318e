import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { headsUpCards } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { kHangingCardRoom } from '@/ui/layout/HangingCard';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';

const PersonalGoalsHudCellPart = featurePart('PersonalGoalsHudCell', () => import('./PersonalGoalsHudCell'));

/** Where a season runs, its tour shows them. Players who have had one know them. */
function shouldIntroduceGoals(): boolean {
  const goals = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
  const season = DependencyContainer.find(DomainStoreTypes.SeasonPass);
  const knowsSeasons = season?.isEnabled === true && season.ftueSeen;
  return goals?.isEnabled === true && goals.hasHydratedChallenges && season?.runningSeason === null && !knowsSeasons;
}

/** The card that leads from home to the goals. */
export function registerGoalsOnHome(): void {
  headsUpCards.register({
    rank: 2,
    // What held for the player at the last launch holds until the native part says something else.
    isEnabled: () => {
      const store = DependencyContainer.find(DomainStoreTypes.PersonalGoals);
      return store?.initialized ? store.isEnabled : undefined;
    },
    Card: PersonalGoalsHudCellPart,
    ...kHangingCardRoom,
  });
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.PersonalGoalsGameListFTUE,
      config: { Frequency: PopupFrequency.LifeTime, ViewCap: 1 },
      isIntroduction: true,
      shouldShow: shouldIntroduceGoals,
      show: () => DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showGameListFTUE(),
    }),
  );
}
