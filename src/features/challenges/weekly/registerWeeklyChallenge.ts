import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { featureSections, GameListConstants } from '@/features/games-list';
import { featurePart } from '@/ui/featurePart';
import { loadedAtHome } from '@/ui/popups/loadedAtHome';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { PopupFrequency } from '@/ui/popups/ScheduledPopupConfig';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { showWeeklyChallenge } from './showWeeklyChallenge';
import { WeeklyChallengeScreenStore } from './WeeklyChallengeScreenStore';

const store = () => DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
const challenges = () => DependencyContainer.get(DomainStoreTypes.Challenges);
const isBeginner = () => DependencyContainer.get(DomainStoreTypes.Game).isBeginner;

const WeeklyChallengeCell = featurePart('WeeklyChallengeCell', () => import('./WeeklyChallengeCell'));

/** The challenge that a new week brings. */
export function registerWeeklyChallenge(): void {
  DependencyContainer.bind(ScreenStoreTypes.WeeklyChallenge, WeeklyChallengeScreenStore);
  featureSections.register({
    type: 'WeeklyChallenge',
    isShown: () => store().canShowWeeklyChallengeContent && !isBeginner(),
    isWaiting: () => challenges().currentWeeklyChallenge?.isWaitingForPlayer === true,
    Cell: WeeklyChallengeCell,
    height: GameListConstants.WeeklyChallengeHeight,
  });
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.WeeklyChallenge,
      // Each challenge introduces itself once: opening the dialog marks it as seen.
      config: { Frequency: PopupFrequency.Session, ViewCap: 1 },
      isIntroduction: true,
      shouldShow: async () => {
        await store().whenInitialized;
        return store().shouldShowIntroPopup && !isBeginner();
      },
      show: async () => ((await loadedAtHome(import('./WeeklyChallengeDialog'))) ? showWeeklyChallenge() : false),
    }),
  );
}
