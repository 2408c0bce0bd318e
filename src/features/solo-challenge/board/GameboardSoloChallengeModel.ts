import { computedStruct } from 'mobx';
import { inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { starsOf } from '../models/goals';
import { findSoloGame } from './findSoloGame';

export interface SoloChallengeOnBoard {
  /** Points for each star, the lowest first. */
  readonly starThresholds: readonly number[];
  /** Earned before this game. */
  readonly stars: number;
}

/** What the board knows of the goal that its game is played for. */
export class GameboardSoloChallengeModel extends InjectableBase {
  constructor(private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard)) {
    super(UtilTypes.GameboardSoloChallengeModel);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): SoloChallengeOnBoard | null {
    const goal = this.initialized && findSoloGame(this.gameboardStore.attachedGameId)?.goal;
    return goal ? { starThresholds: goal.star_thresholds ?? [], stars: starsOf(goal) } : null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardSoloChallengeModel: GameboardSoloChallengeModel;
  }
}
