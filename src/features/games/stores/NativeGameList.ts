import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { action, runInAction } from 'mobx';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { isObject } from '@/core/utils/isObject';
import { UserGroup } from '@/features/players';
import { GamePollSubType } from '../models/gameFetches';
import type { CreateGameParams } from '../services/GameService';
import { mayLeaveForGame } from '../slots';
import { gameListBridge } from './gameListBridge';
import type { GameStore } from './GameStore';

/** There are news, or live messages may have been missed. */
const newsReasons: readonly unknown[] = [GamePollSubType.Notif, GamePollSubType.OnlineStatusChange];

const isId = (value: unknown): value is number => Number.isSafeInteger(value) && value !== 0;
const idsIn = (payload: unknown): readonly number[] => (Array.isArray(payload) ? payload.filter(isId) : []);

/** Opens games on the native board, and does what the native list of games asks for. */
export class NativeGameList {
  constructor(
    private readonly store: GameStore,
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  readonly openGame = (gameId: number): void => {
    const mayLeave = mayLeaveForGame.ask();
    if (mayLeave === true) this.showGame(gameId);
    else void mayLeave.then(isFree => isFree && this.showGame(gameId));
  };

  /** The board needs all its moves. */
  private showGame(gameId: number): void {
    if (this.store.getGame(gameId)?.isAbridged) void this.store.resyncGames([gameId]);
    gameListBridge()?.showGame?.(gameId);
    DependencyContainer.find(ServiceTypes.Navigation)?.uncoverGameboard();
  }

  readonly handleOutOfSyncGames = action((ids: unknown): void => {
    this.store.outOfSyncGameIds = idsIn(ids);
  });

  readonly handleLocalGameData = async (records: unknown): Promise<void> => {
    await this.store.whenInitialized;
    if (!Array.isArray(records)) return;
    runInAction(() => {
      for (const record of records) {
        if (isObject(record)) this.store.getGame(record.id as number)?.updateLocalData(record);
      }
    });
  };

  readonly handleFetchRequest = (reason: unknown): void => {
    const pollSubType = Object.values(GamePollSubType).find(known => known === reason);
    void this.store.fetchGames({ pollSubType, forceRefresh: newsReasons.includes(pollSubType) });
  };

  readonly handleResyncRequest = (ids: unknown): Promise<void> => this.store.resyncGames(idsIn(ids));

  readonly handleCreateRequest = async (request: CreateGameParams): Promise<void> => {
    const isSamePlayer = samePlayer();
    await this.store.whenInitialized;
    const { opponent_id, previous_game_id, ...rest } = request;
    const opponentId = isId(opponent_id) ? await this.findPlayer(opponent_id) : undefined;
    const previousGame = isId(previous_game_id) ? this.store.getGame(previous_game_id) : undefined;
    if (!isSamePlayer()) return;
    try {
      const game = await this.store.createGame({
        ...rest,
        ...(opponentId && { opponent_id: opponentId }),
        ...(previousGame && { previous_game_id: previousGame.id }),
      });
      if (game) gameListBridge()?.showGame?.(game.id);
    } catch (failure) {
      if (isSamePlayer()) DependencyContainer.find(ScreenStoreTypes.UserGame)?.tellFailure(failure);
    }
  };

  private async findPlayer(id: number): Promise<number | undefined> {
    if (!this.userStore.getUser(id)) {
      await this.userStore.fetchUsersAndProfilesByHubixIds([id], UserGroup.Miscellaneous);
    }
    return this.userStore.getUser(id)?.id;
  }

  readonly handleDataRequest = async (request: unknown): Promise<void> => {
    const { callbackId, gameData, gameId } = request as { callbackId?: string; gameData?: object; gameId?: number };
    if (isId(gameId) && isObject(gameData)) await this.store.updateGameData({ id: gameId, game_data: gameData });
    if (callbackId) nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, '');
  };
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.SetOutOfSyncGameIds]: [ids: unknown];
    [HybridAppEvents.LocalGameDataUpdated]: [records: unknown];
    [HybridAppEvents.GamesFetchRequested]: [reason: unknown];
    [HybridAppEvents.GameCreateRequested]: [request: CreateGameParams];
    [HybridAppEvents.ResyncGamesRequested]: [ids: unknown];
    [HybridAppEvents.UpdateGameDataRequested]: [change: { readonly gameId?: number }];
  }
}
