import { computed, computedStruct } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  UtilTypes,
} from '@/core/container';
import type { GameModel } from '@/features/games';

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

  /** Before the game on the board. Nothing while neither games nor statistics tell. */
  @computed get hasWon(): boolean | undefined {
    const { attachedGameId } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    const isEarlierWin = ({ id, isLocalPlayerWinner }: GameModel) => id !== attachedGameId && isLocalPlayerWinner;
    if (this.gameStore.finishedGames.some(isEarlierWin)) return true;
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
