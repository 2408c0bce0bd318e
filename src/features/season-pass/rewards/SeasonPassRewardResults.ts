import type { SeasonLevelReward } from '@/features/challenges';
import type { ClaimAnswer } from '@/features/economy';

/** What a claim has brought, for the dialog that shows it. */
export interface SeasonPassRewardResults {
  readonly rewards: ClaimAnswer;
  /** The highest of the claimed levels, from 0. */
  readonly level?: number | undefined;
  readonly isBonus?: boolean | undefined;
  /** The first and the last level, when several are claimed at once. Levels count from 1. */
  readonly claimAllTiersFromTo?: readonly [first: number, last: number] | undefined;
  /** The level whose VIP reward is offered afterwards. */
  readonly vipUpsellPackage?: SeasonLevelReward | null | undefined;
  /** The box that opens before one's eyes. */
  readonly mysteryBoxOpenAnimation?: string | undefined;
}
