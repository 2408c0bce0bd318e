import { action, runInAction } from 'mobx';
import type { GameDifferences } from '@/core/bridge/RNGameListBridge';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { getHubixCreateType } from '../models/createTypes';
import { GameMapSnapshot } from '../models/GameMapSnapshot';
import type { GameModel } from '../models/GameModel';
import type { GamesResponse } from '../services/GameService';
import { GameComparison } from './GameComparison';
import { gameListBridge, kNativePatience } from './gameListBridge';
import type { GameRecords } from './GameRecords';
import type { GameStore } from './GameStore';

/** How long a game is left alone that fetching did not mend. */
const kPause = 5 * kMinuteInMillis;

/** Keeps three copies of the games alike: the server's, the script's and the native list's. */
export class GameCopies {
  /** When fetching a game by its id did not mend it. */
  private readonly unmended = new Map<number, number>();
  private readonly resyncing = new Set<number>();

  constructor(
    private readonly store: GameStore,
    private readonly records: GameRecords,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameService = inject(ServiceTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly comparison = new GameComparison(store),
  ) {}

  forgetPlayer(): void {
    this.unmended.clear();
  }

  readonly resyncGames = async (gameIds: readonly number[], fromFailedMove = false): Promise<void> => {
    const ids = gameIds.filter(id => Number.isSafeInteger(id) && id > 0);
    if (ids.length === 0) return;
    const isSamePlayer = samePlayer();
    for (const id of ids) this.resyncing.add(id);
    try {
      await Promise.all([this.store.whenInitialized, this.userStore.whenLoggedInUser]);
      if (!isSamePlayer()) return;
      this.loggingService.leaveBreadcrumb('Attempting to resync games', { gameIds: JSON.stringify(ids) });
      const games = await this.gameService.fetchGamesWithIds(ids, 0);
      await this.records.whenMerged;
      if (!isSamePlayer()) return;
      gameListBridge()?.handleResyncGamesResponse?.(games, ...(isAndroid() ? [fromFailedMove] : []));
    } catch (error) {
      this.loggingService.error('GameStore resyncGames', error);
    } finally {
      for (const id of ids) this.resyncing.delete(id);
    }
  };

  readonly handleResyncGamesFetchEvent = async (records: unknown): Promise<void> => {
    if (!Array.isArray(records) || records.length === 0) return;
    await this.records.inOrder(() => {
      const games = this.records.merge(records);
      this.nameKinds(games);
      this.loggingService.leaveBreadcrumb('Resynced games', { games: JSON.stringify(games.map(({ id }) => id)) });
    });
  };

  /** A game that comes without a kind also when it is asked for alone is an ordinary one. */
  @action private nameKinds(games: readonly GameModel[]): void {
    for (const game of games) game.create_type ||= getHubixCreateType();
  }

  /** Compares the three copies after an answer, and fetches the games on which they disagree. */
  async ensureGamesIntegrity(response: GamesResponse): Promise<void> {
    const isSamePlayer = samePlayer();
    const findDifferent = () => this.comparison.getOOSGameIds(response);
    await this.syncFromNative(response.user?.server_game_ids);
    await this.dropLostMoves();
    if (!isSamePlayer()) return;
    const ids = findDifferent().filter(id => this.isWorthFetching(id));
    if (ids.length === 0 || !this.connectivityStore.isOnline) return;
    await this.resyncGames(ids);
    const unmended = isSamePlayer() ? findDifferent().filter(id => ids.includes(id)) : [];
    if (unmended.length === 0) return;
    this.markUnmended(unmended);
    this.comparison.reportUnrecoverable(unmended);
  }

  /** Fetches what the last answer has left incomplete or past its time. */
  async resyncStaleGames(answered: ReadonlySet<number | undefined>): Promise<void> {
    const isWanted = (game: GameModel) =>
      !answered.has(game.id) && this.comparison.isGameTypeEligibleForResync(game) && isStale(game);
    const ids = this.store.games.filter(isWanted).flatMap(({ id }) => (this.isWorthFetching(id) ? id : []));
    if (ids.length === 0) return;
    await this.resyncGames(ids);
    this.markUnmended(this.store.games.filter(game => ids.includes(game.id) && isStale(game)).map(({ id }) => id));
  }

  /** False while the game is on its way, while it is ahead of the server, and after fetching it did not help. */
  private isWorthFetching(id: number): boolean {
    const isPaused = TimeUtils.isRecent(this.unmended.get(id) ?? -Infinity, kPause);
    return !isPaused && !this.resyncing.has(id) && !this.store.getGame(id)?.hasPendingMove;
  }

  private markUnmended(ids: readonly number[]): void {
    for (const id of ids) this.unmended.set(id, Date.now());
  }

  /** The native list may know more: moves made without network, and which practice games there are. */
  async syncFromNative(serverGameIds?: readonly number[]): Promise<void> {
    const isSamePlayer = samePlayer();
    const snapshot = GameMapSnapshot.build(this.store.games, serverGameIds);
    const comparison = gameListBridge()?.detectDiffInGames?.(snapshot);
    const answer = comparison && (await promiseWithTimeout(comparison, kNativePatience));
    if (!answer || !isSamePlayer()) return;
    try {
      this.takeOverFromNative(JSON.parse(answer) as GameDifferences);
    } catch (error) {
      this.loggingService.error('GameStore syncFromNative', error);
    }
  }

  @action private takeOverFromNative({ games = [], offlineGameIds = [] }: GameDifferences): void {
    for (const game of this.store.games) {
      if (game.isPracticeMode && !offlineGameIds.includes(game.id)) this.store.gameMap.delete(game.id);
    }
    for (const { id } of games) this.store.getGame(id)?.deleteMoves();
    this.records.merge(games);
  }

  /** The native part alone sends moves: one that waits in a game which it no longer has would wait for ever. */
  private async dropLostMoves(): Promise<void> {
    const isSamePlayer = samePlayer();
    const waiting = this.store.games.filter(game => game.id > 0 && game.hasPendingMove);
    for (const game of waiting) {
      const answer = gameListBridge()?.isGameIdAvailable?.(game.id);
      const isLost = answer && (await promiseWithTimeout(answer, kNativePatience));
      if (!isSamePlayer()) return;
      if (isLost) runInAction(() => (game.moves = game.moves.filter(move => !move?.isPending)));
    }
  }
}

/** Moves are missing, or the time for the next one has run out and the server must have ended the game. */
const isStale = (game: GameModel): boolean =>
  game.isActive && (game.hasMissingMoves || game.moveExpirationTime < TimeUtils.serverTime);
