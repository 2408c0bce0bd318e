import { action, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import type { RNGameboardBridge } from '@/core/bridge/RNGameboardBridge';
import { kStoreSwapPlusProductId } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { nativeModule } from '@/core/native/nativeModule';
import { DateUtils } from '@/core/time/DateUtils';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { UserGroup } from '@/features/players';
import { LoginState } from '@/net/login/LoginState';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import { RequestFailure } from '@/net/request/RequestFailure';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { mayLeaveForGame } from '../slots';
import { GameDataFate } from '../models/GameDataFate';
import { GamePollSubType } from '../models/gameFetches';
import type { GameRecord } from '../models/GameFields';
import type { GameModel } from '../models/GameModel';
import type { MoveRecord } from '../models/MoveModel';
import type { CreateGameParams } from '../services/GameService';
import { CreatedGames } from './CreatedGames';
import { kFinishedGames } from './FinishedGames';
import { flavorFrom } from './GameCollection';
import { gameListBridge } from './SyncedGames';

/** There are news, or live messages may have been missed. */
const newsReasons: readonly unknown[] = [GamePollSubType.Notif, GamePollSubType.OnlineStatusChange];

const isId = (value: unknown): value is number => Number.isSafeInteger(value) && value !== 0;
const idsIn = (payload: unknown): readonly number[] => (Array.isArray(payload) ? payload.filter(isId) : []);

interface GameMessage {
  readonly event?: string;
  readonly data?: { readonly move?: MoveRecord };
}

/** The games of the signed-in player and those that live on this device alone. */
export class GameStore extends CreatedGames {
  constructor(
    protected readonly loggingService = inject(ServiceTypes.Logging),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    protected readonly localStorageService = inject(ServiceTypes.LocalStorage),
    protected readonly gameService = inject(ServiceTypes.Game),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    protected readonly configStore = inject(DomainStoreTypes.Config),
    protected readonly userStore = inject(DomainStoreTypes.User),
    protected readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly nudgeStore = inject(DomainStoreTypes.Nudge),
    protected readonly playerStatsStore = inject(DomainStoreTypes.Stats),
  ) {
    super(DomainStoreTypes.Game);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const listeners: Readonly<Record<string, (payload: never) => unknown>> = {
      [PyxoEvent.GetHubixGames]: this.handleGamesFetchEvent,
      [PyxoEvent.GetHubixGamesShowMultiple]: this.handleResyncGamesFetchEvent,
      [PyxoEvent.PostHubixGames]: (record: GameRecord) => this.addOrUpdateGameFromResponse(record),
      [PyxoEvent.PostHubixInventoryItemsUse]: this.handleItemUsed,
      [HybridAppEvents.SetOutOfSyncGameIds]: action((ids: unknown) => (this.outOfSyncGameIds = idsIn(ids))),
      [HybridAppEvents.LocalGameDataUpdated]: this.handleLocalGameData,
      [HybridAppEvents.GamesFetchRequested]: this.handleFetchRequest,
      [HybridAppEvents.GameCreateRequested]: this.handleCreateRequest,
      [HybridAppEvents.ResyncGamesRequested]: (ids: unknown) => this.resyncGames(idsIn(ids)),
      [HybridAppEvents.UpdateGameDataRequested]: this.handleDataRequest,
    };
    for (const [event, listener] of Object.entries(listeners)) this.eventEmitterService.addListener(event, listener);
    this.whirraService.registeriPubListener({
      object: this,
      type: WhirraCommandiPubType.hubixGameMessage,
      onResponse: this.handleGameMessage,
    });
  }

  override async init(): Promise<void> {
    runInAction(() => (this.gameFlavor = flavorFrom(this.configStore)));
    await this.restoreGames();
    this.markInitialized();
    this.follow(
      'currentUser',
      () => this.userStore.loggedInUser !== null && this.hasFetchedGamesSinceColdLaunch,
      isKnown => isKnown && this.updateCurrentUserType(),
    );
    this.follow('handleLoginStateChanged', () => this.loginStore.loginStateTransition, this.handleLoginStateChanged);
    this.follow('handlePlayer', () => this.userStore.loggedInUser?.id, this.handlePlayer);
  }

  private async restoreGames(): Promise<void> {
    const { localStorageService, userStore } = this;
    await localStorageService.hydrate(this.name, this, { userStore });
    const finishedGames = DependencyContainer.find(kFinishedGames);
    const isComplete =
      finishedGames && (await localStorageService.hydrate(kFinishedGames, finishedGames, { userStore }));
    runInAction(() => {
      for (const game of this.games) game.flavor = this.gameFlavor;
      // From 0 on the server sends all moves again.
      if (!isComplete) this.highestMoveId = 0;
    });
    const count = (isWanted: (game: GameModel) => boolean) => this.games.filter(isWanted).length;
    this.loggingService.leaveBreadcrumb('GameStore post-hydration data', {
      matchmaking: count(game => game.is_matchmaking),
      offlineGames: count(({ id }) => id < 0),
      onlineGames: count(({ id }) => id > 0),
      oosCount: this.outOfSyncGameIds.length,
      oosGameIds: this.outOfSyncGameIds.join(),
      rivalsGame: count(game => game.isWordRivals),
      totalGames: this.gameMap.size,
    });
  }

  private updateCurrentUserType(): void {
    const lapserDays = this.configStore.getNumber('UsersLapserDays');
    this.userStore.loggedInUser?.updateCurrentUserType(this.lastGameActionDate, lapserDays, this.hasMadeMove);
  }

  private readonly handleLoginStateChanged = action((transition = this.loginStore.loginStateTransition): void => {
    const { newState, oldState } = transition ?? {};
    const isSignedIn = newState === LoginState.LoggedIn || newState === LoginState.LoggedInAndFBConnected;
    if (oldState === LoginState.AttemptingLogIn && isSignedIn) this.isLoginSession = true;
  });

  /** The native list asks for games only once the first screen is there. */
  private readonly handlePlayer = (playerId: number | undefined): void => {
    if (!playerId) return;
    void this.fetchGames({ pollSubType: GamePollSubType.ColdLaunch });
    this.gameService
      .registerForPushNotifications()
      .catch(error => this.loggingService.warn('GameStore registerForPushNotifications', error));
  };

  private readonly handleFetchRequest = (reason: unknown): void => {
    const pollSubType = Object.values(GamePollSubType).find(known => known === reason);
    void this.fetchGames({ pollSubType, forceRefresh: newsReasons.includes(pollSubType) });
  };

  /** The opponent has moved. A move that does not follow the last one is left to the next fetch. */
  private readonly handleGameMessage = action(({ event, data }: GameMessage): void => {
    const move = event === 'moveAdd' ? data?.move : undefined;
    const game = this.getGame(move?.game_id);
    if (!move || !game || move.move_index !== game.currentMoveIndex) return;
    try {
      game.addMoves([move]);
      if (!game.isWordRivals) gameListBridge()?.handleNewMoveResponse?.(move);
    } catch (error) {
      this.loggingService.error('GameStore handleAddMove', error);
    }
  });

  private readonly handleItemUsed = action((answer: unknown): void => {
    if (!isObject(answer) || answer.product_identifier !== kStoreSwapPlusProductId || !isObject(answer.game_data))
      return;
    this.getGame(Number(answer.game_data.game_id))?.game_data.update(answer.game_data);
  });

  private readonly handleLocalGameData = async (records: unknown): Promise<void> => {
    await this.whenInitialized;
    if (!Array.isArray(records)) return;
    runInAction(() => {
      for (const record of records) if (isObject(record)) this.getGame(record.id as number)?.updateLocalData(record);
    });
  };

  private readonly handleCreateRequest = async (request: CreateGameParams): Promise<void> => {
    const isSamePlayer = this.localStorageService.samePlayer();
    await this.whenInitialized;
    const { opponent_id, previous_game_id, ...rest } = request;
    const opponentId = isId(opponent_id) ? await this.findPlayer(opponent_id) : undefined;
    const previousGame = isId(previous_game_id) ? this.getGame(previous_game_id) : undefined;
    if (!isSamePlayer()) return;
    try {
      const game = await this.createGame({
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

  private readonly handleDataRequest = async (request: unknown): Promise<void> => {
    const { callbackId, gameData, gameId } = request as { callbackId?: string; gameData?: object; gameId?: number };
    if (isId(gameId) && isObject(gameData)) await this.updateGameData({ id: gameId, game_data: gameData });
    if (callbackId) nativeModule<RNGameboardBridge>('RNGameboardBridge')?.callback?.(callbackId, '');
  };

  /** Opens a game on the native board, unless the player would rather stay where they are. */
  openGame(gameId: number): void {
    const mayLeave = mayLeaveForGame.ask();
    if (mayLeave === true) this.showGame(gameId);
    else void mayLeave.then(isFree => isFree && this.showGame(gameId));
  }

  /** The board needs all its moves. */
  private showGame(gameId: number): void {
    if (this.getGame(gameId)?.isAbridged) void this.resyncGames([gameId]);
    gameListBridge()?.showGame?.(gameId);
  }

  /** Changes a game's data, on the server where it knows the game. Never fails: the answer says what came of it. */
  async updateGameData({ id, game_data }: { readonly id: number; readonly game_data: object }): Promise<GameDataFate> {
    if (id < 0) {
      runInAction(() => this.getGame(id)?.game_data.updatePartially(game_data));
      return GameDataFate.Taken;
    }
    try {
      const record = await this.gameService.updateGameData(id, game_data);
      if (!record || !(await this.merge(() => void this.mergeGameResponse(record)))) return GameDataFate.Unheard;
      if (!this.getGame(id)?.isWordRivals) await gameListBridge()?.handleGameDataUpdateResponse?.(record);
      return GameDataFate.Taken;
    } catch (error) {
      this.loggingService.warn('GameStore updateGameData', error);
      return isRefusal(error) ? GameDataFate.Refused : GameDataFate.Unheard;
    }
  }

  /** Reminds the opponent that it is their turn. Never fails: false where the server has not taken it. */
  async nudgeGame(gameId: number): Promise<boolean> {
    const game = this.getGame(gameId);
    if (game?.isNudged && !this.nudgeStore.shouldBeNudgeable(game)) return true;
    if (game) this.updateGameWithNudgeTimestamp(game);
    try {
      this.handleNudgeSuccess(gameId, await this.gameService.nudgeGame(gameId));
      return true;
    } catch (error) {
      // Another of the player's devices has done it.
      if (error instanceof RequestFailure && error.status === HttpStatusCodes.Conflict409) return true;
      this.loggingService.error('GameStore nudgeGame', error);
      return false;
    }
  }

  /** The stamp stays when the nudge fails: better one too few than two. */
  @action private updateGameWithNudgeTimestamp({ game_data }: GameModel): void {
    const nudge_count = (game_data.nudge_count ?? 0) + 1;
    game_data.updatePartially({ nudge_count, nudged: DateUtils.secondsFromEpoch(TimeUtils.serverDate) });
  }

  @action private handleNudgeSuccess(gameId: number, answer: unknown): void {
    if (isObject(answer) && isObject(answer.game_data))
      this.getGame(gameId)?.game_data.updatePartially(answer.game_data);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameStore: GameStore;
  }
}
