import { action, compareStructural, observable, observableRef } from 'mobx';
import { serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { UserGroup } from '@/features/players';
import { abridged } from '../models/abridged';
import { GamePollSubType, GamePollType } from '../models/gameFetches';
import type { GameRecord } from '../models/GameFields';
import type { GameModel } from '../models/GameModel';
import { MoveUtils } from '../models/MoveUtils';
import type { FetchGamesParams, GamesResponse } from '../services/GameService';
import { gameListBridge, kNativePatience, SyncedGames } from './SyncedGames';

export interface FetchGamesOptions {
  readonly pollSubType?: GamePollSubType | undefined;
  /** Also when the games have only just been fetched. */
  readonly forceRefresh?: boolean;
}

/** How little the server may send: what this version of the app needs. */
const kMinimizeDataVersion = 1;

/** Fetches the games of the signed-in player. */
export abstract class FetchedGames extends SyncedGames {
  /** A games list has been merged since the app started, for this player. */
  @observable accessor hasFetchedGamesSinceColdLaunch = false;
  /** The native list has had it, too. */
  @observable accessor initialGamesFetchEventComplete = false;
  @serialisable() @observable accessor hasFetchedGamesSinceInstall = false;
  /** Kept with the games: the server never sends older moves again. */
  @serialisable() @observable accessor highestMoveId = 0;
  /** Whom the server has banned, by user id. Undefined until it has told. */
  @observableRef accessor bannedOpponents: readonly number[] | undefined;
  /** The player has signed in since the app started. */
  @observable accessor isLoginSession = false;

  private fetching: Promise<GamesResponse | undefined> | undefined;
  private fetchedAt = -Infinity;
  private checking: Promise<void> = Promise.resolve();

  override forgetPlayer(): void {
    super.forgetPlayer();
    this.hasFetchedGamesSinceColdLaunch = false;
    this.initialGamesFetchEventComplete = false;
    this.isLoginSession = false;
    this.bannedOpponents = undefined;
    this.fetching = undefined;
    this.fetchedAt = -Infinity;
  }

  /** Settles when the last answer has been merged and compared with the native list. */
  protected get whenChecked(): Promise<void> {
    return this.checking;
  }

  /** The answer, once it has been merged. Nothing after a failure, and when the games are fresh. */
  async fetchGames(options: FetchGamesOptions = {}): Promise<GamesResponse | undefined> {
    const isSamePlayer = this.localStorageService.samePlayer();
    await Promise.all([this.whenInitialized, this.userStore.whenLoggedInUser]);
    if (!isSamePlayer()) return undefined;
    const isUrgent = options.forceRefresh && options.pollSubType !== GamePollSubType.Timer;
    if (this.fetching && !isUrgent) return this.fetching;
    const fetching = this.fetchAndMerge(options);
    this.fetching = fetching;
    try {
      return await fetching;
    } finally {
      if (this.fetching === fetching) this.fetching = undefined;
    }
  }

  private async fetchAndMerge({ forceRefresh = false, pollSubType }: FetchGamesOptions) {
    const isSamePlayer = this.localStorageService.samePlayer();
    const knownBefore = [...this.newGameIds];
    try {
      const response = await this.fetchUnlessFresh(forceRefresh, pollSubType);
      await this.whenMerged;
      if (!isSamePlayer()) return undefined;
      if (response) for (const id of knownBefore) this.newGameIds.delete(id);
      const answered = new Set(response?.games?.map(({ id }) => id));
      void this.resyncStaleGames(game => !answered.has(game.id));
      return response;
    } catch (error) {
      this.loggingService.warn('GameStore fetchGames', error);
      return undefined;
    }
  }

  private fetchUnlessFresh(forceRefresh: boolean, pollSubType: GamePollSubType | undefined) {
    const freshness = forceRefresh ? 0 : this.configStore.getNumber('GameListFreshnessIntervalInSec');
    if (Date.now() - this.fetchedAt < freshness * kSecondInMillis) return undefined;
    return this.gameService.fetchGames(this.paramsFor(pollSubType), freshness);
  }

  private paramsFor(pollSubType: GamePollSubType | undefined): FetchGamesParams {
    return {
      minimize_data_version: kMinimizeDataVersion,
      moves_since: this.highestMoveId,
      poll_type: this.pollTypeOf(pollSubType),
      presence_user_ids: this.userIdsOfPresenceInterest.join(),
      ...(pollSubType && { poll_sub_type: pollSubType }),
      ...(this.shouldFetchGamesWithNoInventory(pollSubType) && { no_inventory: true as const }),
    };
  }

  private pollTypeOf(pollSubType: GamePollSubType | undefined): GamePollType {
    if (this.gameMap.size === 0) return GamePollType.EmptyDb;
    if (!this.hasFetchedGamesSinceColdLaunch) return GamePollType.Load;
    return pollSubType === GamePollSubType.Timer ? GamePollType.Timer : GamePollType.Poll;
  }

  private get userIdsOfPresenceInterest(): readonly number[] {
    return this.getOpponents(game => game.isActive).map(({ id }) => id);
  }

  shouldFetchGamesWithNoInventory(pollSubType?: GamePollSubType): boolean {
    const reasons = this.configStore.getValue('FetchGamesNoInventoryPollSubType');
    return !this.isLoginSession && pollSubType !== undefined && reasons.includes(pollSubType);
  }

  /** Moves are missing, or the time for the next one has run out and the server must have ended the game. */
  protected hasStaleGameData(game: GameModel): boolean {
    return game.isActive && (game.hasMissingMoves || game.moveExpirationTime < TimeUtils.serverTime);
  }

  private async resyncStaleGames(isWanted: (game: GameModel) => boolean): Promise<void> {
    const isStale = (game: GameModel) =>
      isWanted(game) && this.isGameTypeEligibleForResync(game) && this.hasStaleGameData(game);
    const ids = this.games.filter(isStale).flatMap(({ id }) => (this.isWorthFetching(id) ? id : []));
    if (ids.length === 0) return;
    await this.resyncGames(ids);
    this.markUnmended(ids.filter(id => this.gameMap.has(id) && this.hasStaleGameData(this.gameMap.get(id)!)));
  }

  protected readonly handleGamesFetchEvent = (response: GamesResponse): void => {
    this.checking = this.takeAnswer(response);
  };

  private async takeAnswer(response: GamesResponse): Promise<void> {
    if (!(await this.merge(() => this.handleGamesFetchSuccess(response)))) return;
    const isSamePlayer = this.localStorageService.samePlayer();
    const taken = gameListBridge()?.handleFetchGamesResponse?.(response);
    if (taken) await promiseWithTimeout(taken, kNativePatience);
    if (!isSamePlayer()) return;
    const checked = this.ensureGamesIntegrity(response);
    this.completeFirstFetch();
    await checked;
  }

  @action private completeFirstFetch(): void {
    this.initialGamesFetchEventComplete = true;
  }

  private handleGamesFetchSuccess({ games, user, banned_opponents: banned }: GamesResponse): void {
    if (Array.isArray(banned) && !compareStructural(banned, this.bannedOpponents)) this.bannedOpponents = banned;
    this.mergeGameResponses(Array.isArray(games) ? games.map(abridged) : []);
    this.updateHighestMoveId(games);
    if (user) this.userStore.updateCurrentUserFromGames(user);
    if (Array.isArray(user?.server_game_ids)) this.prune(user.server_game_ids);
    this.updateOpponents();
    this.hasFetchedGamesSinceColdLaunch = true;
    this.hasFetchedGamesSinceInstall = true;
    this.fetchedAt = Date.now();
  }

  private updateOpponents(): void {
    const ids = this.getOpponents().map(({ id }) => id);
    this.userStore.pruneGroup(UserGroup.CurrentOpponents, ids);
    void this.userStore.fetchUsersAndProfilesByHubixIds(ids, UserGroup.CurrentOpponents);
  }

  private updateHighestMoveId(games: readonly GameRecord[] | undefined): void {
    if (!Array.isArray(games)) return;
    for (const { moves } of games as readonly GameRecord[]) {
      for (const { id = 0 } of moves ?? []) {
        if (id > this.highestMoveId && MoveUtils.isValidServerMoveId(id)) this.highestMoveId = id;
      }
    }
  }
}
