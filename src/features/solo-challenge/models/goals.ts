import { isObject } from '@/core/utils/isObject';
import type { ChallengeGoalModel } from '@/features/challenges';

/** One bot of a ladder. */
export type SoloGoal = ChallengeGoalModel;

/** What the server configures for a goal, in all languages. */
export interface SoloGoalConfig {
  /** In tickets. */
  readonly energy_cost?: number;
  /** From 1 to 6. */
  readonly difficulty?: number;
  /** The name of a board of its own. */
  readonly custom_gameboard?: string;
}

/** A goal's bot, in one language. */
export interface SoloBot {
  readonly bot_name?: string;
  readonly bot_picture_url?: string;
  readonly bot_profile_frame_id?: string | number;
  /** What the bot says before the game. */
  readonly bot_versus_copy?: string;
}

export const configOf = (goal: SoloGoal | null | undefined): SoloGoalConfig => {
  const config = goal?.goal_config_data?.['config'];
  return isObject(config) ? config : {};
};

export const botOf = (goal: SoloGoal | null | undefined): SoloBot => (goal?.localizedConfigData ?? {}) as SoloBot;

export const starsOf = ({ attempt_meta }: SoloGoal): number => attempt_meta?.stars ?? 0;

/** The stars for a game that is won with `points`. */
export const starsFor = (points: number, { star_thresholds = [] }: Pick<SoloGoal, 'star_thresholds'>): number =>
  star_thresholds.filter(threshold => points >= threshold).length;

/** The next game has to wait, or be paid for. A wait without a price holds nobody up. */
export const hasToWait = (goal: SoloGoal): boolean =>
  (goal.bypass_attempt_wait_coin_cost ?? 0) > 0 && goal.nextAttemptRemainingTimeInMillis > 0;

export const tokenCostOf = (goal: SoloGoal): number => goal.bypass_attempt_wait_token_cost ?? 1;
