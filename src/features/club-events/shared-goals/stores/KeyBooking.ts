import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { TimeUtils } from '@/core/time/TimeUtils';
import { countPoints, kUntilPointsCount } from '@/features/personal-goals';

/** How far the player is in the season, or else with the bar that keys fill. */
function standing(): string {
  const season = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.currentSeasonPassChallenge;
  if (season) return `${season.level} ${season.levelProgress}`;
  return String(DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.currentSeasonChallenge?.progress);
}

/** Counts the keys of a claim once they reach the bar, unless the server has told of them by then. */
export class KeyBooking {
  private readonly before = standing();
  private readonly isSamePlayer = samePlayer();

  async book(keys: number): Promise<void> {
    await TimeUtils.sleep(kUntilPointsCount);
    if (this.isSamePlayer() && standing() === this.before) countPoints(keys);
  }
}
