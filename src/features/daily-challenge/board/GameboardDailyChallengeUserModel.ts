import { computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, UtilTypes } from '@/core/container';

/** What the small boards know of the day, by the names of their JSON. */
export interface DailyChallengeOnBoard {
  /** The number of boards from one ad to the next. */
  readonly interstitial_rate: number;
  /** The board tells how many are left, and asks for a film where none is. */
  readonly is_w2e_enabled: boolean;
  readonly limit_reached?: boolean;
  readonly num_moves_remaining: number;
}

export class GameboardDailyChallengeUserModel extends InjectableBase {
  constructor(private readonly dailyChallengeGameStore = inject(DomainStoreTypes.DailyChallenge)) {
    super(UtilTypes.GameboardDailyChallengeUserModel);
    this.awaitDependenciesAndInit();
  }

  @computedStruct get serializedModel(): DailyChallengeOnBoard {
    const { currentChallenge, freeBoardsRemaining, interstitialRate, shouldShowNumMovesUI } =
      this.dailyChallengeGameStore;
    return {
      interstitial_rate: interstitialRate,
      is_w2e_enabled: shouldShowNumMovesUI,
      ...(currentChallenge.challengeModel && { limit_reached: currentChallenge.limitReached }),
      num_moves_remaining: freeBoardsRemaining,
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardDailyChallengeUserModel: GameboardDailyChallengeUserModel;
  }
}
