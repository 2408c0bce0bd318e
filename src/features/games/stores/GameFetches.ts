import { compareStructural, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { recordsOf } from '@/core/utils/isObject';
import { UserGroup } from '@/features/players';
import { abridged } from '../models/abridged';
import { GamePollSubType, GamePollType } from '../models/gameFetches';
import type { GameRecord } from '../models/GameFields';
import type { GameModel } from '../models/GameModel';
import { MoveUtils } from '../models/MoveUtils';
import type { FetchGamesParams, GamesResponse } from '../services/GameService';
import type { GameCopies } from './GameCopies';
import { gameListBridge, kNativePatience } from './gameListBridge';
import type { GameRecords } from './GameRecords';
import type { GameStore } from './GameStore';

interface FetchGamesOptions {
  readonly pollSubType?: GamePollSubType | undefined;
  /** Also when the games have only just been fetched. */
  readonly forceRefresh?: boolean;
}

/** How little the server may send: what this version of the app needs. */
const kMinimizeDataVersion = 1;

/** Fetches the list of the player's games. */
export class GameFetches {
  private fetching: Promise<GamesResponse | undefined> | undefined;
  private fetchedAt = -Infinity;
  private checking: Promise<void> = Promise.resolve();

  constructor(
    private readonly store: GameStore,
    private readonly records: GameRecords,
    private readonly copies: GameCopies,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameService = inject(ServiceTypes.Game),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.fetching = undefined;
    this.fetchedAt = -Infinity;
  }

  /** Settles when the last answer has been merged and compared with the native list. */
  get whenChecked(): Promise<void> {
    return this.checking;
  }

  readonly fetchGames = async (options: FetchGamesOptions = {}): Promise<GamesResponse | undefined> => {
    const isSamePlayer = samePlayer();
    // As soon as the player is known, all features ask at once. On a slow line home's games would wait behind the others.
    if (!this.store.initialized || !this.userStore.loggedInUser) {
      await Promise.all([this.store.whenInitialized, this.userStore.whenLoggedInUser]);
    }
    // An answer on its way may lack the latest moves. Behind it only those are left to ask for: at a first sign-in it brings
    // thousands of games.
    if (options.pollSubType === GamePollSubType.OnlineStatusChange) await this.fetching;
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
  };

  /**
   * Asks for the moves between the answer that a launch or a return begins with and the opening of the line. That answer
   * cannot wait for the line: home would rearrange itself seconds later. Fails where the server does not answer.
   */
  readonly fetchMissedMoves = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    const answer = await this.fetchGames({ forceRefresh: true, pollSubType: GamePollSubType.OnlineStatusChange });
    if (!answer && isSamePlayer()) throw new Error('The server has not told of the games');
  };

  private async fetchAndMerge({ forceRefresh = false, pollSubType }: FetchGamesOptions) {
    const isSamePlayer = samePlayer();
    try {
      const response = await this.fetchUnlessFresh(forceRefresh, pollSubType);
      await this.records.whenMerged;
      if (!isSamePlayer()) return undefined;
      void this.copies.resyncStaleGames(new Set(recordsOf(response?.games).map(({ id }) => id)));
      return response;
    } catch (error) {
      this.loggingService.warn('GameStore fetchGames', error);
      return undefined;
    }
  }

  private fetchUnlessFresh(forceRefresh: boolean, pollSubType: GamePollSubType | undefined) {
    const freshness = forceRefresh ? 0 : this.configStore.getNumber('GameListFreshnessIntervalInSec');
    if (TimeUtils.isRecent(this.fetchedAt, freshness * kSecondInMillis)) return undefined;
    return this.gameService.fetchGames(this.paramsFor(pollSubType), freshness);
  }

  private paramsFor(pollSubType: GamePollSubType | undefined): FetchGamesParams {
    const opponents = this.store.getOpponents(game => game.isActive);
    return {
      minimize_data_version: kMinimizeDataVersion,
      moves_since: this.store.highestMoveId,
      poll_type: this.pollTypeOf(pollSubType),
      presence_user_ids: opponents.map(({ id }) => id).join(),
      ...(pollSubType && { poll_sub_type: pollSubType }),
      ...(this.shouldFetchGamesWithNoInventory(pollSubType) && { no_inventory: true as const }),
    };
  }

  private pollTypeOf(pollSubType: GamePollSubType | undefined): GamePollType {
    if (this.store.gameMap.size === 0) return GamePollType.EmptyDb;
    if (!this.store.hasFetchedGamesSinceColdLaunch) return GamePollType.Load;
    return pollSubType === GamePollSubType.Timer ? GamePollType.Timer : GamePollType.Poll;
  }

  shouldFetchGamesWithNoInventory(pollSubType?: GamePollSubType): boolean {
    const reasons = this.configStore.getValue('FetchGamesNoInventoryPollSubType');
    return !this.store.isLoginSession && pollSubType !== undefined && reasons.includes(pollSubType);
  }

  readonly handleGamesFetchEvent = (response: GamesResponse): void => {
    // What an earlier check is fetching, this one leaves to it. That may fail.
    const earlier = this.checking.catch(() => {});
    this.checking = this.takeAnswer(response, this.pyxoService.askedAt).then(() => earlier);
  };

  private async takeAnswer(response: GamesResponse, askedAt: number): Promise<void> {
    if (!(await this.records.inOrder(() => this.handleGamesFetchSuccess(response, askedAt)))) return;
    const isSamePlayer = samePlayer();
    const taken = gameListBridge()?.handleFetchGamesResponse?.(this.withNewerGames(response, askedAt));
    if (taken) await promiseWithTimeout(taken, kNativePatience);
    if (!isSamePlayer()) return;
    const checked = this.copies.ensureGamesIntegrity(response);
    runInAction(() => (this.store.initialGamesFetchEventComplete = true));
    await checked;
  }

  /** The native list lets go of every game that an answer does not list, also of those that are newer than it. */
  private withNewerGames(response: GamesResponse, askedAt: number): GamesResponse {
    const { user } = response;
    const ids = user?.server_game_ids;
    if (!Array.isArray(ids)) return response;
    const isMissing = (game: GameModel) =>
      game.id > 0 && this.records.isNewerThan(askedAt, game) && !ids.includes(game.id);
    const missing = this.store.games.filter(isMissing).map(({ id }) => id);
    return missing.length === 0 ? response : { ...response, user: { ...user, server_game_ids: [...ids, ...missing] } };
  }

  private handleGamesFetchSuccess(response: GamesResponse, askedAt: number): void {
    const { games: list, user, banned_opponents: banned } = response;
    const { records, store, userStore } = this;
    const games = recordsOf(list);
    if (Array.isArray(banned) && !compareStructural(banned, store.bannedOpponents)) store.bannedOpponents = banned;
    records.merge(games.map(abridged), askedAt);
    this.updateHighestMoveId(games);
    if (user) userStore.updateCurrentUserFromGames(user);
    if (Array.isArray(user?.server_game_ids)) records.prune(user.server_game_ids, askedAt);
    this.updateOpponents();
    store.hasFetchedGamesSinceColdLaunch = true;
    store.hasFetchedGamesSinceInstall = true;
    this.fetchedAt = Date.now();
  }

  private updateOpponents(): void {
    const ids = this.store.getOpponents().map(({ id }) => id);
    this.userStore.pruneGroup(UserGroup.CurrentOpponents, ids);
    void this.userStore.fetchUsersAndProfilesByHubixIds(ids, UserGroup.CurrentOpponents);
  }

  private updateHighestMoveId(games: readonly GameRecord[]): void {
    for (const { moves } of games) {
      for (const { id = 0 } of recordsOf(moves)) {
        if (id > this.store.highestMoveId && MoveUtils.isValidServerMoveId(id)) this.store.highestMoveId = id;
      }
    }
  }
}
