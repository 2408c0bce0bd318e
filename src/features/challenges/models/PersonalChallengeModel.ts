import { action, compareStructural } from 'mobx';
import { alias, lazyObservable, list, object, raw, serialisable, takeFields } from '@/core/model';
import { ChallengeGoalModel } from './ChallengeGoalModel';
import { ChallengeModel } from './ChallengeModel';
import type { IChallengeResponse } from './ChallengeRecord';
import { seasonLevelsFrom, type SeasonLevelRecord, type SeasonLevelReward } from './seasonLevels';
import type { Settings } from './ServerSettings';

export { kActiveRefreshRateInMillis } from './ChallengeModel';

/** A goal that one player has. */
export class PersonalGoalModel extends ChallengeGoalModel {
  /** The configuration for all languages. */
  get configData(): Settings | undefined {
    return this.goal_config_data?.['configData'] as Settings | undefined;
  }

  /** Leads to where the goal is reached. */
  get deeplink(): string | undefined {
    return this.configData?.['deeplink'] as string | undefined;
  }

  get valid_for_progress(): boolean | undefined {
    return this.configData?.['valid_for_progress'] as boolean | undefined;
  }
}

const standingFields = ['level', 'level_progress', 'level_target'] as const;
/** Where the player is in a season. */
type SeasonStanding = Pick<PersonalChallengeModel, (typeof standingFields)[number]>;

/** A challenge that one player has. */
export class PersonalChallengeModel extends ChallengeModel {
  @serialisable(list(object(PersonalGoalModel)))
  @lazyObservable
  override accessor progress: readonly PersonalGoalModel[] = [];

  // Only seasons have these

  /** The highest one reached, from 0. Points that the server has yet to hear of may carry it beyond `serverLevel`. */
  @serialisable() @lazyObservable accessor level = 0;
  @serialisable(alias('server_level')) @lazyObservable accessor serverLevel = 0;
  /** Points since that level, and how many the next one takes. */
  @serialisable() @lazyObservable accessor level_progress = 0;
  @serialisable() @lazyObservable accessor level_target = 0;
  /** Players who own it have the season's VIP side. */
  @serialisable() @lazyObservable accessor season_pass_product_identifier: string | undefined;
  @serialisable(raw()) @lazyObservable private accessor level_rewards: readonly SeasonLevelRecord[] = [];
  private levelsOf: readonly SeasonLevelRecord[] = [];
  private levels: readonly SeasonLevelReward[] = [];

  private told: SeasonStanding | undefined;
  private isAhead = (): boolean => false;

  /** In order, each at its `level`. The same objects as long as the server says the same. */
  get levelRewards(): readonly SeasonLevelReward[] {
    const records = this.level_rewards;
    if (records !== this.levelsOf) {
      this.levels = seasonLevelsFrom(records);
      this.levelsOf = records;
    }
    return this.levels;
  }

  /** As players read it: from 1. */
  get displayLevel(): number {
    return this.level + 1;
  }

  @action override update(record: Partial<IChallengeResponse>): void {
    super.update(record);
    const levels = record['level_rewards'] as readonly SeasonLevelRecord[] | undefined;
    if (levels && !compareStructural(levels, this.level_rewards)) this.level_rewards = levels;
    takeFields(this, record, ['season_pass_product_identifier']);
    this.takeStanding(record);
  }

  private takeStanding(record: Partial<IChallengeResponse>): void {
    if (typeof record['level'] !== 'number') return;
    this.serverLevel = record['level'];
    const { level, level_progress, level_target } = this;
    this.told = { level, level_progress, level_target, ...(record as Partial<SeasonStanding>) };
    if (!this.isAhead() || this.pointsAt(this.told) >= this.pointsAt(this)) this.followServer();
  }

  /** Points from the season's start. */
  private pointsAt({ level, level_progress }: SeasonStanding): number {
    return (this.levelRewards[level]?.cumulativePointsToLevel ?? 0) + level_progress;
  }

  /** Shows points that the server has yet to hear of. As long as `isAhead`, its records take none of them back. */
  @action moveAhead(standing: SeasonStanding, isAhead: () => boolean): void {
    this.isAhead = isAhead;
    takeFields(this, standing, standingFields);
  }

  /** Shows what the server has last said. */
  @action followServer(): void {
    if (this.told) takeFields(this, this.told, standingFields);
  }

  protected override createGoal(): PersonalGoalModel {
    return new PersonalGoalModel();
  }
}
