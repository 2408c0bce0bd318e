import type { ComponentType, Ref } from 'react';
import type { StyleProp, TextStyle } from 'react-native';
import { slot } from '@/core/slots/slot';
import type { PersonalChallengeModel, PersonalGoalModel } from '@/features/challenges';

/** What the goal's row asks of the coins beside its points. */
export interface GoalCoinsHandle {
  /** The player has claimed the goal: the balance changes. */
  updateCollectionCoinBalance(): void;
  /** Flies the coins to where they are counted. Settles as they take off, or cannot. Works where the row has gone, too. */
  sendCollectionCoinAnimationEvent(): Promise<void>;
}

export interface GoalCoinsProps {
  goal: PersonalGoalModel;
  challenge: PersonalChallengeModel;
  /** The style of the number. */
  textStyle?: StyleProp<TextStyle>;
  ref?: Ref<GoalCoinsHandle>;
}

interface GoalCoins {
  /** Observable. */
  readonly isPaidBy: (goal: PersonalGoalModel, challenge: PersonalChallengeModel) => boolean;
  /** The coins and their number, 24 points high. */
  readonly Component: ComponentType<GoalCoinsProps>;
}

/** Coins of a collection that goals pay besides their points. */
export const goalCoins = slot<GoalCoins | undefined>('goalCoins', undefined);
