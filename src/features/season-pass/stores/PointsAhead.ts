import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { levelAfterPoints } from './levelAfterPoints';

/** By then the server has heard of points that come from elsewhere than a goal. */
const kUntilHeard = 10 * kSecondInMillis;

/** Points count at once, and the server hears of them a moment later. Until then its records cannot take them back. */
export class PointsAhead {
  private heldSince = 0;

  add(season: PersonalDooberEventChallengeModel, points: number): void {
    if (!this.isGoalUnconfirmed) this.heldSince = Date.now();
    const { level, levelProgress, levelTarget } = levelAfterPoints(season, points);
    const standing = { level, level_progress: levelProgress, level_target: levelTarget };
    season.personalChallengeModel.moveAhead(standing, () => this.isGoalUnconfirmed || this.isHeld);
  }

  /** Observable. */
  get isGoalUnconfirmed(): boolean {
    return DependencyContainer.find(DomainStoreTypes.PersonalGoals)?.hasUnconfirmedPoints === true;
  }

  private get isHeld(): boolean {
    return TimeUtils.isRecent(this.heldSince, kUntilHeard);
  }

  /** Where another device had claimed a goal first, its points have counted twice. */
  correct(season: PersonalDooberEventChallengeModel | null): void {
    if (!this.isHeld) season?.personalChallengeModel.followServer();
  }

  forgetPlayer(): void {
    this.heldSince = 0;
  }
}
