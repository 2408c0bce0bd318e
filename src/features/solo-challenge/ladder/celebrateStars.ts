import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { LadderRun } from './LadderRun';

/** New stars bring the player's club trophies. Those that were won without one are passed over. */
export async function celebrateStars(run: LadderRun): Promise<void> {
  const trophies = DependencyContainer.find(ScreenStoreTypes.GuildsTrophy);
  if (!trophies?.hasUserProgressedOnSoloChallengeLadder) return;
  const isDue = trophies.shouldShowSoloChallengeMasteryTrophyMoment;
  const flight =
    isDue &&
    trophies.showHUD({
      sourceType: 'TrophySourceSoloChallengeGameCumulativeMasteryStars',
      trophyInfo: trophies.soloChallengeMasteryTrophyReward,
      hudVerticalPosition: 'Middle',
      trophyHorizontalPosition: 'Left',
    });
  trophies.updateSoloChallengeMasteryTrophyProgress();
  if (flight) await run.stay(flight.whenDismissed);
}
