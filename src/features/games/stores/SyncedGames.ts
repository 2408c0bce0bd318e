import { action, runInAction } from 'mobx';
import type { GameDifferences, RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { isAndroid } from '@/core/build/isAndroid';
import type { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { nativeModule } from '@/core/native/nativeModule';
import type { LocalStorageService } from '@/core/storage/LocalStorageService';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { GameTaxonomy } from '../GameTaxonomy';
import { GameListOOSType } from '../models/gameFetches';
import { GameMapSnapshot } from '../models/GameMapSnapshot';
import type { GameModel } from '../models/GameModel';
import type { GameService, GamesResponse } from '../services/GameService';
import { GameCollection } from './GameCollection';

/** The parts of the games list, as analytics call them. */
type Section = 'YourTurn' | 'TheirTurn' | 'CompletedGames';

const kMissingGame = 'missing_game_from_client';

/** A game that fetching did not mend is left alone for so long. */
const kPause = 5 * kMinuteInMillis;

/** The script goes on after so long, whatever the native list does. */
export const kNativePatience = 5 * kSecondInMillis;

export const gameListBridge = () => nativeModule<RNGameListBridge>('RNGameListBridge');

/** Keeps three copies of the games alike: the server's, the script's and the native list's. */
export abstract class SyncedGames extends GameCollection {
  protected abstract readonly connectivityStore: ConnectivityStore;
  protected abstract readonly gameService: GameService;
  protected abstract readonly localStorageService: LocalStorageService;

  /** When fetching a game by its id did not mend it. */
  private readonly unmended = new Map<number, number>();
  private readonly resyncing = new Set<number>();
  private merging: Promise<unknown> = Promise.resolve();

  override forgetPlayer(): void {
    this.newGameIds.clear();
    this.unmended.clear();
  }

  /** Answers arrive as events and are merged one after another. Settles when all that came so far are. */
  get whenMerged(): Promise<unknown> {
    return this.merging;
  }

  /**
   * Merges an answer once the player's record is here, or never: waiting may take until the next player. Answers
   * whether it has.
   */
  protected merge(work: () => void): Promise<boolean> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const merged = Promise.all([this.merging, this.whenInitialized, this.userStore.whenLoggedInUser])
      .then(() => {
        if (isSamePlayer()) runInAction(work);
        return isSamePlayer();
      })
      .catch((error: unknown) => {
        this.loggingService.error('GameStore merge', error);
        return false;
      });
    this.merging = merged;
    return merged;
  }

  /** Fetches games by their ids and hands them to the native list. Never fails. */
  async resyncGames(gameIds: readonly number[], fromFailedMove = false): Promise<void> {
    const ids = gameIds.filter(id => Number.isSafeInteger(id) && id > 0);
    if (ids.length === 0) return;
    const isSamePlayer = this.localStorageService.samePlayer();
    for (const id of ids) this.resyncing.add(id);
    try {
      await Promise.all([this.whenInitialized, this.userStore.whenLoggedInUser]);
      if (!isSamePlayer()) return;
      this.loggingService.leaveBreadcrumb('Attempting to resync games', { gameIds: JSON.stringify(ids) });
      const games = await this.gameService.fetchGamesWithIds(ids, 0);
      await this.whenMerged;
      if (!isSamePlayer()) return;
      gameListBridge()?.handleResyncGamesResponse?.(games, ...(isAndroid() ? [fromFailedMove] : []));
    } catch (error) {
      this.loggingService.error('GameStore resyncGames', error);
    } finally {
      for (const id of ids) this.resyncing.delete(id);
    }
  }

  readonly handleResyncGamesFetchEvent = async (records: unknown): Promise<void> => {
    if (!Array.isArray(records) || records.length === 0) return;
    await this.merge(() => {
      const games = JSON.stringify(this.mergeGameResponses(records).map(({ id }) => id));
      this.loggingService.leaveBreadcrumb('Resynced games', { games });
    });
  };

  /** Which games are compared, and fetched by their ids. Those in real time change too fast. */
  isGameTypeEligibleForResync(game: GameModel): boolean {
    return game.id > 0 && !game.isWordRivals && !game.isLightningRound && !game.isLightningDuel;
  }

  /** Compares the three copies after an answer, and fetches the games on which they disagree. */
  async ensureGamesIntegrity(response: GamesResponse): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    await this.syncFromNative(response.user?.server_game_ids);
    await this.dropLostMoves();
    if (!isSamePlayer()) return;
    const ids = this.getOOSGameIds(response).filter(id => this.isWorthFetching(id));
    if (ids.length === 0 || !this.connectivityStore.isOnline) return;
    await this.resyncGames(ids);
    if (isSamePlayer()) this.reportUnrecoverable(this.getOOSGameIds(response).filter(id => ids.includes(id)));
  }

  /** False while the game is on its way, while it is ahead of the server, and after fetching it did not help. */
  protected isWorthFetching(id: number): boolean {
    const isPaused = Date.now() - (this.unmended.get(id) ?? -Infinity) < kPause;
    return !isPaused && !this.resyncing.has(id) && !this.getGame(id)?.hasPendingMove;
  }

  protected markUnmended(ids: readonly number[]): void {
    for (const id of ids) this.unmended.set(id, Date.now());
  }

  private reportUnrecoverable(ids: readonly number[]): void {
    if (ids.length === 0) return;
    this.markUnmended(ids);
    const message = `Unable to recover from resyncing games: ${JSON.stringify(ids)}}.`;
    this.loggingService.error('GameStore - ensureGameIntegrity', message);
    for (const id of ids) GameTaxonomy.trackGamesUnrecoverable(id, this.familyOf(id));
  }

  private familyOf(id: number): string {
    return this.getGame(id)?.create_type ?? kMissingGame;
  }

  /** The native list may know more: moves made without network, and which practice games there are. */
  async syncFromNative(serverGameIds?: readonly number[]): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const snapshot = GameMapSnapshot.build(this.games, serverGameIds);
    const comparison = gameListBridge()?.detectDiffInGames?.(snapshot);
    const answer = comparison && (await promiseWithTimeout(comparison, kNativePatience));
    if (!answer || !isSamePlayer()) return;
    try {
      this.takeOverFromNative(JSON.parse(answer) as GameDifferences);
    } catch (error) {
      this.loggingService.error('GameStore syncFromNative', error);
    }
  }

  /** The native part alone sends moves: one that waits in a game which it no longer has would wait for ever. */
  private async dropLostMoves(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const waiting = this.games.filter(game => game.id > 0 && game.hasPendingMove);
    for (const game of waiting) {
      const answer = gameListBridge()?.isGameIdAvailable?.(game.id);
      const isLost = answer && (await promiseWithTimeout(answer, kNativePatience));
      if (!isSamePlayer()) return;
      if (isLost) runInAction(() => (game.moves = game.moves.filter(move => !move?.isPending)));
    }
  }

  @action private takeOverFromNative({ games = [], offlineGameIds = [] }: GameDifferences): void {
    for (const game of this.games) {
      if (game.isPracticeMode && !offlineGameIds.includes(game.id)) this.gameMap.delete(game.id);
    }
    for (const { id } of games) this.getGame(id)?.deleteMoves();
    this.mergeGameResponses(games);
  }

  getOOSGameIds({ user }: GamesResponse): readonly number[] {
    const games = this.games.filter(game => this.isGameTypeEligibleForResync(game));
    const broken = [...this.withMissingUsers(games), ...this.withMissingMoves(games)];
    if (!user) return [...new Set(broken)];

    const { server_game_ids = [], their_turn_server_game_ids = [], your_turn_server_game_ids = [] } = user;
    const running = new Set([...your_turn_server_game_ids, ...their_turn_server_game_ids]);
    const sectionOf = (game: GameModel): Section => {
      if (game.isGameOver) return 'CompletedGames';
      return game.turnUserId === this.userStore.currentUserId ? 'YourTurn' : 'TheirTurn';
    };
    const idsIn = (section: Section) => games.filter(game => sectionOf(game) === section).map(({ id }) => id);
    const finished = server_game_ids.filter(id => !running.has(id));
    const ids = new Set([
      ...broken,
      ...this.scanForDifferences(your_turn_server_game_ids, idsIn('YourTurn'), 'YourTurn'),
      ...this.scanForDifferences(their_turn_server_game_ids, idsIn('TheirTurn'), 'TheirTurn'),
      ...this.scanForDifferences(finished, idsIn('CompletedGames'), 'CompletedGames'),
    ]);
    return [...ids].filter(id => {
      const game = this.getGame(id);
      return !game || this.isGameTypeEligibleForResync(game);
    });
  }

  private withMissingUsers(games: readonly GameModel[]): readonly number[] {
    const ids = games.filter(game => game.users.length < 2 && !game.isMatchMakingInProgress).map(({ id }) => id);
    if (ids.length > 0) this.loggingService.leaveBreadcrumb('Game with missing users', { 'game ids': ids.join() });
    return ids;
  }

  private withMissingMoves(games: readonly GameModel[]): readonly number[] {
    const broken = games.filter(game => game.hasMissingMoves);
    const ids = broken.map(({ id }) => id);
    for (const game of broken) GameTaxonomy.trackGamesWithMissingMoves(game.id, game.create_type);
    if (ids.length > 0) this.loggingService.leaveBreadcrumb('Game with missing moves', { 'game ids': ids.join() });
    return ids;
  }

  /** The ids that the server has in a section and the device has not. */
  scanForDifferences(
    serverIds: readonly number[],
    localIds: readonly number[],
    sectionType: Section,
  ): readonly number[] {
    const known = new Set(localIds);
    const ids = serverIds.filter(id => !known.has(id));
    if (ids.length === 0) return [];
    const gameIds = JSON.stringify(ids);
    this.loggingService.leaveBreadcrumb('Game ids from Hubix not in local list', { gameIds, sectionType });
    for (const id of ids) {
      GameTaxonomy.trackGamesOOS(GameListOOSType.OOSNotOnClient, sectionType, id, this.familyOf(id));
    }
    return ids;
  }
}
