import { action, computed, observableRef } from 'mobx';
import { DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { PersonalDailyGoalChallengeModel } from '@/features/challenges';
import { PersonalDailyGoalsStreaksStatus as Status } from './PersonalDailyGoalsStreaksStatus';

interface Row {
  readonly days: number;
  /** When the last one was counted, by the server's clock. */
  readonly countedAt: string;
}
const kNoRow: Row = { days: 0, countedAt: '' };
const timeOf = ({ countedAt }: Row): number => Date.parse(countedAt) || 0;

/** For how many days in a row the player has claimed a daily goal, and how far that is from the next keys. */
export class DaysInRow {
  /** With the day that was just counted here. */
  @observableRef private accessor ownRow = kNoRow;

  constructor(
    private readonly personalGoalsStore = inject(DomainStoreTypes.PersonalGoals),
    private readonly personalGoalsUIStore = inject(ScreenStoreTypes.PersonalGoals),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {}

  get settings() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.PersonalGoalList);
  }

  /** Today's goals. */
  get challenge(): PersonalDailyGoalChallengeModel | null {
    return this.personalGoalsUIStore.activeDailyGoalChallenge;
  }

  /**
   * The goals of each day carry the count as it was when they were asked for, tomorrow's too: the latest one holds.
   * Answers that were on their way when a day was counted here do not take it back.
   */
  @computed private get row(): Row {
    const rows = this.personalGoalsStore.personalChallenges
      .filter(challenge => challenge instanceof PersonalDailyGoalChallengeModel)
      .map(({ currentStreak, lastStreakTimestamp }): Row => ({ days: currentStreak, countedAt: lastStreakTimestamp }));
    if (this.personalGoalsStore.hasUnconfirmedPoints) rows.push(this.ownRow);
    return rows.reduce((latest, row) => (timeOf(row) > timeOf(latest) ? row : latest), kNoRow);
  }

  @computed get todayStatus(): Status {
    const { challenge, row } = this;
    if (!challenge) return Status.InProgress;
    if (challenge.startTime < timeOf(row) && timeOf(row) <= challenge.endTime) return Status.Completed;
    const [lastMinutes = 0] = this.settings.getVariable('days_reminder_minutes');
    return challenge.timeLeft < lastMinutes * kMinuteInMillis ? Status.Expiring : Status.InProgress;
  }

  /** With today once it counts. A row that was not kept up until yesterday is over. */
  @computed get currentCumulativeStreak(): number {
    const { challenge, row } = this;
    return challenge && timeOf(row) > challenge.startTime - kDayInMillis ? row.days : 0;
  }

  // Milestones

  /** In days. Without it there is nothing to show. */
  get milestoneLength(): number {
    return this.challenge?.milestoneLength ?? 0;
  }

  /** The place of today among the days to the next milestone, from 0. */
  get todayStreakSegment(): number {
    const daysBefore = this.currentCumulativeStreak - (this.todayStatus === Status.Completed ? 1 : 0);
    return daysBefore % this.milestoneLength;
  }

  /** How many days the milestone after `days` asks for. Milestones begin anew after the last one. */
  readonly getMilestoneTargetForStreakValue = (days: number): number => {
    const { challenge, milestoneLength } = this;
    if (!challenge || !milestoneLength) return 0;
    return milestoneLength * ((Math.floor(days / milestoneLength) % (challenge.numMilestones || 1)) + 1);
  };

  // Counting a day

  readonly optimisticallyIncrement = (challenge: PersonalDailyGoalChallengeModel | null): void => {
    if (!challenge) return;
    // After a missed day, or in goals that came a day ahead, the challenge itself has another count.
    challenge.optimisticallyIncrementStreak(this.currentCumulativeStreak + 1 - challenge.currentStreak);
    this.ownRow = { days: challenge.currentStreak, countedAt: challenge.lastStreakTimestamp };
  };

  /** The server has yet to tell of the day that was counted here, and of the keys that it pays. */
  get isAheadOfServer(): boolean {
    return this.personalGoalsStore.hasUnconfirmedPoints && this.row.countedAt === this.ownRow.countedAt;
  }

  /** The server counts by itself again, or another player has come. */
  readonly forgetOwnDay = action((): void => {
    this.ownRow = kNoRow;
  });
}
