import { computed, computedStruct } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, UtilTypes } from '@/core/container';

/** Whether the player has ever played, and how well. */
export class GameboardCurrentUserDataModel extends InjectableBase {
  constructor(
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly statsStore = inject(DomainStoreTypes.Stats),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(UtilTypes.GameboardCurrentUserDataModel);
    this.awaitDependenciesAndInit();
  }

  @computed get hasMadeMove(): boolean {
    if (!this.userStore.loggedInUser) return false;
    return this.gameStore.hasMadeMove || (this.statsStore.loggedInUserStats?.totalMoves ?? 0) > 0;
  }

  /** Nothing while the statistics are not there. */
  @computed get averageMoveScore(): number | undefined {
    return this.userStore.loggedInUser ? this.statsStore.loggedInUserStats?.averageMoveScore : 0;
  }

  /** Nothing while the statistics are not there. */
  @computed get hasWon(): boolean | undefined {
    const { winLossCount } = this.statsStore.loggedInUserStats ?? {};
    return winLossCount && winLossCount.winCount > 0;
  }

  @computedStruct get serializedModel(): object {
    return { averageMoveScore: this.averageMoveScore, hasMadeMove: this.hasMadeMove, hasWon: this.hasWon };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameboardCurrentUserDataModel: GameboardCurrentUserDataModel;
  }
}
