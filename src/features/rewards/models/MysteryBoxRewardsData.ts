import type { ReactNode } from 'react';
import type { ClaimAnswer } from '@/features/economy';

/** A reward that stands in the grid with all others. */
export interface MysteryBoxNormalReward {
  readonly productIdentifier: string;
  readonly grantedCount: number;
  /** A picture of its own, where the product has none in the app. */
  readonly dooberFastImageSource?: { readonly uri: string } | null | undefined;
}

/** A reward that has a page of its own: it fills something up. */
export interface MysteryBoxSpecialReward extends MysteryBoxNormalReward {
  /** The player takes part in what it fills up. */
  readonly isActive: boolean;
  /** Before the reward, from 0 to 1. */
  readonly percentComplete: number;
  renderProgressBar(): ReactNode;
}

/** What a player has been given: every flow of rewards shows such a record. */
export class MysteryBoxRewardsData {
  normalRewards: MysteryBoxNormalReward[] = [];
  specialRewards: MysteryBoxSpecialReward[] = [];
  /** Callers that show these apart bring the lists; without them such rewards are normal ones. */
  badgeRewards?: MysteryBoxNormalReward[];
  profileFrameRewards?: MysteryBoxNormalReward[];
  stickerRewards?: MysteryBoxNormalReward[];
  /** The server's answer, where the rewards have been claimed. */
  claimResponse?: ClaimAnswer | null;
  /** The player's coins before the claim: the new balance can come later than the rewards. */
  coinBalanceBefore?: number;
}

export type ShownRewards = Pick<MysteryBoxRewardsData, 'normalRewards' | 'specialRewards'>;

export const allRewards = ({ normalRewards, specialRewards }: ShownRewards) => [...normalRewards, ...specialRewards];
