import { computed } from 'mobx';
import { sanitizeColor } from '@/core/utils/colours';
import type { ChallengeModel, ChallengeRewardsModel } from '@/features/challenges';
import { AccentColors } from '@/ui/theme/tokens';
import { botOf, configOf, hasToWait, type SoloBot, type SoloGoal, starsOf } from './goals';
import { type IntervalReward, intervalRewardsOf, placeOfNextReward } from './intervalRewards';
import { kStarsPerGoal } from './soloConstants';

/** A tier: its goals, and what waits at its top. */
export interface ISoloChallengeSection {
  /** From the top, from 0. */
  readonly sectionIndex: number;
  /** From the bottom, from 1. */
  readonly tierIndex: number;
  /** The highest first. */
  readonly data: readonly SoloGoal[];
  /** The packages of its boxes. None for goals above the last box. */
  readonly claimables: readonly string[];
  readonly badges: ChallengeRewardsModel['badges'];
  readonly isComplete: boolean;
  /** The bot at its top. */
  readonly localizedConfigData: SoloBot;
  readonly tierBackgroundImage: string | undefined;
}

interface LadderConfig {
  /** Under this id the bot's points stand in the scores. */
  readonly bot_id?: number;
  readonly is_sponsored?: boolean;
  readonly ladder_tab_selected_color?: string;
  readonly ladder_tab_deselected_color?: string;
}

interface LadderTexts {
  readonly name?: string;
}

const byDifficulty = (one: SoloGoal, other: SoloGoal): number =>
  (configOf(one).difficulty ?? 0) - (configOf(other).difficulty ?? 0) || one.index - other.index;
export const byStars = (one: SoloGoal, other: SoloGoal): number => starsOf(one) - starsOf(other);

const isTop = ({ rewards }: SoloGoal): boolean => rewards.claimables.length > 0;

/** A ladder of bots: players who beat one may play against the next. It keeps nothing itself. */
export class SoloChallenge {
  constructor(readonly challengeModel: ChallengeModel) {}

  private get goals(): readonly SoloGoal[] {
    return this.challengeModel.progress;
  }

  get configData(): LadderConfig {
    return (this.challengeModel.configData ?? {}) as LadderConfig;
  }

  get localizedConfigData(): LadderTexts {
    return (this.challengeModel.localizedConfigData ?? {}) as LadderTexts;
  }

  get numberOfGoals(): number {
    return this.goals.length;
  }

  getGoalForIndex(index: number): SoloGoal | undefined {
    return this.goals[index];
  }

  /** The tiers, the highest first. What stands above the last box is a tier, too. */
  @computed get sections(): readonly ISoloChallengeSection[] {
    const goals = this.goals.toReversed();
    const tops = goals.filter((goal, place) => place === 0 || isTop(goal));
    return tops.map((top, sectionIndex) => ({
      sectionIndex,
      tierIndex: tops.length - sectionIndex,
      data: goals.filter(({ index }) => index <= top.index && index > (tops[sectionIndex + 1]?.index ?? -1)),
      claimables: top.rewards.claimables,
      badges: top.rewards.badges,
      isComplete: top.completed,
      localizedConfigData: botOf(top),
      tierBackgroundImage: top.goal_config_data?.['tier_background_image'] as string | undefined,
    }));
  }

  // How far the player is

  /** -1 when none is completed. */
  @computed get latestCompletedGoalIndex(): number {
    return this.goals.findLastIndex(({ completed }) => completed);
  }

  /** The place of the goal to play next; of the last one when all are completed. */
  @computed get latestPlayableGoalIndex(): number {
    const open = this.goals.findIndex(({ completed }) => !completed);
    return open < 0 ? Math.max(this.numberOfGoals - 1, 0) : open;
  }

  get latestPlayableGoal(): SoloGoal | undefined {
    return this.getGoalForIndex(this.latestPlayableGoalIndex);
  }

  /** The latest goal that the player has tried. */
  get latestReplayGoal(): SoloGoal | null {
    return this.goals.slice(0, this.latestPlayableGoalIndex + 1).findLast(({ attempt_meta }) => attempt_meta) ?? null;
  }

  get isChallengeCompleted(): boolean {
    return this.challengeModel.isCompleted;
  }

  @computed get hasAttempted(): boolean {
    return this.goals.some(({ attempt_meta }) => attempt_meta);
  }

  get isFreePlayAvailable(): boolean {
    const goal = this.latestPlayableGoal;
    return goal !== undefined && !hasToWait(goal);
  }

  /** The goal that brings the player on. */
  get progressionGoal(): SoloGoal | undefined {
    return this.latestPlayableGoal;
  }

  /** Until that one is free. */
  get nextAttemptRemainingTimeInMillis(): number {
    return this.progressionGoal?.nextAttemptRemainingTimeInMillis ?? 0;
  }

  /** From 1; 0 before any tier is completed. */
  get lastCompletedProgressionTier(): number {
    return this.sections.find(({ isComplete }) => isComplete)?.tierIndex ?? 0;
  }

  // Stars

  @computed get masteryProgress(): number {
    return this.goals.reduce((sum, goal) => sum + starsOf(goal), 0);
  }

  get masteryStarTotal(): number {
    return kStarsPerGoal * this.numberOfGoals;
  }

  get isMasteryCompleted(): boolean {
    return this.numberOfGoals > 0 && !this.hasIncompleteMasteryGoals;
  }

  @computed get goalsWithIncompleteMastery(): readonly SoloGoal[] {
    return this.goals.filter(goal => starsOf(goal) < kStarsPerGoal);
  }

  get hasIncompleteMasteryGoals(): boolean {
    return this.goalsWithIncompleteMastery.length > 0;
  }

  @computed get incompleteMasteryGoalsSortedByLowestBot(): readonly SoloGoal[] {
    return this.goalsWithIncompleteMastery.toSorted(byDifficulty);
  }

  @computed get incompleteMasteryGoalsSortedByFewestStars(): readonly SoloGoal[] {
    return this.goalsWithIncompleteMastery.toSorted(byStars);
  }

  @computed get intervalRewards(): readonly IntervalReward[] {
    return intervalRewardsOf(this.challengeModel, this.masteryStarTotal);
  }

  /** The highest that is reached. */
  get currentIntervalReward(): IntervalReward | null {
    return this.intervalRewards[placeOfNextReward(this.intervalRewards, this.masteryProgress) - 1] ?? null;
  }

  // For the analytics

  get challengeInfo(): string {
    return `${this.challengeModel.id}-${this.latestPlayableGoalIndex}`;
  }
  /** Whether the next game is one more try. */
  get replays(): number {
    return this.latestPlayableGoal?.attempt_meta ? 1 : 0;
  }

  // Looks

  get usingSponsoredContent(): boolean {
    return this.configData.is_sponsored === true;
  }

  get ladderTabSelectedColor(): string {
    return sanitizeColor(this.configData.ladder_tab_selected_color, AccentColors.merlot, 'SoloChallenge');
  }

  get ladderTabDeselectedColor(): string {
    return sanitizeColor(this.configData.ladder_tab_deselected_color, this.ladderTabSelectedColor, 'SoloChallenge');
  }
}
