import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import type { ChallengeModel, ChallengeRewardsModel } from '@/features/challenges';
import { type SoloGoal, starsFor, starsOf } from '../models/goals';
import { type IntervalReward, placeOfNextReward } from '../models/intervalRewards';
import type { SoloChallenge } from '../models/SoloChallenge';
import { findSoloGame } from '../stores/findSoloGame';

export interface SoloChallengeOnBoard {
  /** Points for each star, the lowest first. */
  readonly starThresholds: readonly number[];
  /** Earned before this game. */
  readonly stars: number;
  /** Winning brings a box or a badge. */
  readonly hasReward: boolean;
  /** At how many stars of the whole event its boxes come, and the last one that was reached before this game: -1 for none. */
  readonly starBoxes: readonly number[];
  readonly reachedStarBox: number;
}

const isWorthIt = ({ badges, claimables, packages }: ChallengeRewardsModel): boolean =>
  badges.length + claimables.length + packages.length > 0;

/** The last goal of a ladder also brings the ladder's own rewards. */
export const doesGoalGrantRewards = (
  { index, rewards }: Pick<SoloGoal, 'index' | 'rewards'>,
  ladder: Pick<ChallengeModel, 'progress' | 'rewards'>,
): boolean => isWorthIt(rewards) || (index === ladder.progress.length - 1 && isWorthIt(ladder.rewards));

/** What the board knows of the goal that its game is played for. */
export class GameboardSoloChallengeModel extends InjectableBase {
  constructor(
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly soloChallengeCommonStore = inject(DomainStoreTypes.SoloChallengeCommon),
  ) {
    super(UtilTypes.GameboardSoloChallengeModel);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): SoloChallengeOnBoard | null {
    const played = this.initialized ? findSoloGame(this.gameboardStore.attachedGameId) : undefined;
    if (!played) return null;
    const { goal, ladder, sequence } = played;
    return {
      starThresholds: goal.star_thresholds ?? [],
      stars: starsOf(goal),
      hasReward: !goal.completed && doesGoalGrantRewards(goal, ladder.challengeModel),
      starBoxes: sequence.intervalRewards.map(({ starGoal }) => starGoal),
      reachedStarBox: this.getPreviousMasteryThresholdCompleted(sequence, ladder, goal, goal.index),
    };
  }

  /** The last reward for stars that had been reached before the game on the board counted: its place, or -1. */
  readonly getPreviousMasteryThresholdCompleted = (
    { intervalRewards }: { readonly intervalRewards: readonly IntervalReward[] },
    ladder: SoloChallenge,
    goal: SoloGoal,
    goalIndex: number,
  ): number => {
    const store = this.soloChallengeCommonStore.getStoreByChallengeId(ladder.challengeModel.id);
    const sequence = store.currentChallengeSequence;
    if (!sequence) return -1;
    const earlier = store
      .getGamesForChallenge(ladder)
      .filter(game => game.game_data.goal_index === goalIndex && game.id !== this.gameboardStore.attachedGameId)
      .filter(({ isGameOver, isLocalPlayerWinner }) => isGameOver && isLocalPlayerWinner)
      .map(({ playersScore }) => starsFor(playersScore, goal));
    const stars = sequence.masteryProgress - starsOf(goal) + Math.max(0, ...earlier);
    return placeOfNextReward(intervalRewards, stars) - 1;
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardSoloChallengeModel: GameboardSoloChallengeModel;
  }
}
