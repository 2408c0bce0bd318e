import { loc } from '@/core/text/loc';
import { NeutralColors } from '@/ui/theme/tokens';
import { SoloChallengeStripeColors, SoloChallengeTierColors } from '../featureColours';
import type { SoloGoal } from './goals';

const difficulties = ['very_easy', 'easy', 'medium', 'hard', 'very_hard', 'expert'] as const;

/** How tiers and bots look. Tiers and difficulties count from 1. */
export class SoloChallengeUIUtils {
  /** White for a goal that the player has tried. */
  static getTierColorForIndex = (tier: number, { attempt_meta }: Pick<SoloGoal, 'attempt_meta'>): string | null =>
    attempt_meta ? NeutralColors.white : (SoloChallengeTierColors[tier - 1] ?? null);

  /** The stripe beside the goal to play next. */
  static getStripeColor = (tier: number): string => SoloChallengeStripeColors[tier - 1] ?? SoloChallengeStripeColors[2];

  static getBotDifficultyText(difficulty: number | undefined): string | null {
    const word = difficulties[(difficulty ?? 0) - 1];
    return word ? loc(`lrm3_solo_series_difficulty_${word}`) : null;
  }
}
