import { action } from 'mobx';
import { alias, lazyObservable, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { IChallengeResponse } from './ChallengeRecord';
import { PersonalChallengeModel } from './PersonalChallengeModel';

/** What the server says of days in a row on which the daily goals were reached. */
interface StreakRecord {
  readonly current_streak: number;
  readonly last_streak_timestamp: string;
  readonly tuning?: {
    readonly milestone_length: number;
    readonly number_of_milestones: number;
    readonly keys_rewarded: number;
  };
}

/** The goals of a day, and for how many days in a row the player has reached them. */
export class PersonalDailyGoalChallengeModel extends PersonalChallengeModel {
  /** Whether the latest record has told of the streak. */
  @serialisable(alias('has_streak_data')) @lazyObservable accessor hasStreakData = false;
  @serialisable(alias('current_streak')) @lazyObservable accessor currentStreak = 0;
  /** When the streak last grew, in ISO form. */
  @serialisable(alias('last_streak_timestamp')) @lazyObservable accessor lastStreakTimestamp = '';
  /** In days. */
  @serialisable(alias('milestone_length')) @lazyObservable accessor milestoneLength: number | undefined;
  /** The milestones of one cycle. */
  @serialisable(alias('number_of_milestones')) @lazyObservable accessor numMilestones: number | undefined;
  /** Points at a milestone. */
  @serialisable(alias('keys_rewarded')) @lazyObservable accessor keysRewarded: number | undefined;

  @action override update(record: Partial<IChallengeResponse>): void {
    super.update(record);
    const streaks = record['daily_goal_streaks'] as StreakRecord | null | undefined;
    this.hasStreakData = Boolean(streaks);
    if (!streaks) return;
    this.currentStreak = streaks.current_streak;
    this.lastStreakTimestamp = streaks.last_streak_timestamp;
    this.milestoneLength = streaks.tuning?.milestone_length;
    this.numMilestones = streaks.tuning?.number_of_milestones;
    this.keysRewarded = streaks.tuning?.keys_rewarded;
  }

  /** Shows a grown streak before the server tells of it. */
  @action optimisticallyIncrementStreak(count = 1): void {
    this.currentStreak += count;
    this.lastStreakTimestamp = TimeUtils.serverDateString;
  }
}
