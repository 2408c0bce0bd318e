import { GameCreateType } from '@/core/bridge/GameCreateType';
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { getNetworkError } from '@/core/utils/getNetworkError';

/** Begins several games without a word. */
export class MultiOpponentSelectorUIStore extends InjectableBase {
  constructor(
    private readonly userGameUIStore = inject(ScreenStoreTypes.UserGame),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.MultiOpponentSelector);
    this.awaitDependenciesAndInit();
  }

  /**
   * Answers the ids of the new games, in the order of the opponents. It begins one game after the other. An opponent
   * with whom no game begins is left out, and `onFailure` hears why.
   */
  async startGames(
    opponentIds: readonly number[],
    createType: GameCreateType,
    onFailure: (failure: unknown) => void = () => {},
  ): Promise<readonly number[]> {
    if (!nativeModule<RNGameListBridge>('RNGameListBridge')) return [];
    const isSamePlayer = samePlayer();
    const gameIds: number[] = [];
    for (const opponentId of opponentIds) {
      if (!isSamePlayer()) break;
      const details = { createType: GameCreateType[createType], opponentId };
      this.loggingService.leaveBreadcrumb('MultiOpponentSelectorUIStore startGames', details);
      try {
        const options = { createType, opponentId, suppressGameNavigation: true, onFailure };
        const game = await this.userGameUIStore.startCreateGameWithPracticePartnerCheckFlow(options);
        if (game) gameIds.push(game.id);
      } catch (error) {
        onFailure(error);
        const message = `Unable to create game against ${opponentId} ${getNetworkError(error)}`;
        this.loggingService.error(`${this.name} startGames`, message);
      }
    }
    return gameIds;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MultiOpponentSelectorUIStore: MultiOpponentSelectorUIStore;
  }
}
