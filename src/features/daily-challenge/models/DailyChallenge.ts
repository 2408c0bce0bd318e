import { action, computed, observable, observableRef } from 'mobx';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import type { ChallengeGoalModel, ChallengeModel } from '@/features/challenges';
import '../texts/dailyTexts';

/** The day's challenge, as the app shows it. */
export class DailyChallenge {
  @observableRef accessor challengeModel: ChallengeModel | null = null;
  /** The player has played all boards of the day. */
  @observable accessor limitReached = false;

  constructor(challengeModel: ChallengeModel | null = null) {
    this.init(challengeModel);
  }

  @action init(challengeModel: ChallengeModel | null): void {
    this.challengeModel = challengeModel;
    this.limitReached = false;
  }

  /** Takes news of the same day. */
  @action takeRecord(challengeModel: ChallengeModel): void {
    this.challengeModel = challengeModel;
  }

  private get goal(): ChallengeGoalModel | undefined {
    return this.challengeModel?.progress[0];
  }

  @computed get isValid(): boolean {
    return this.goal?.progress != null && Boolean(this.goal.goal_value);
  }

  get dailyChallengeProgress(): number {
    return this.isValid ? this.goal!.progress : 0;
  }

  get dailyChallengeGoal(): number {
    return this.isValid ? this.goal!.goal_value : 0;
  }

  get isChallengeComplete(): boolean {
    return this.isValid && this.challengeModel!.isCompleted;
  }

  get goalDescription(): string | undefined {
    return this.isValid
      ? sprintf(loc('daily_challenge_cell_description'), numberText(this.dailyChallengeGoal))
      : undefined;
  }

  /** In milliseconds. */
  get timeLeft(): number {
    return this.challengeModel?.timeLeft ?? 0;
  }
}
