import { inject, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { valuesOf } from '@/core/utils/isObject';
import { GameTaxonomy } from '../GameTaxonomy';
import { GameListOOSType } from '../models/gameFetches';
import type { GameModel } from '../models/GameModel';
import type { GamesResponse } from '../services/GameService';
import type { GameStore } from './GameStore';

/** The parts of the games list, as analytics call them. */
type Section = 'YourTurn' | 'TheirTurn' | 'CompletedGames';

const kMissingGame = 'missing_game_from_client';

/** An answer came without what every game has, and the next ones tell only of new moves. */
const isUnclear = ({ create_type, created_at }: GameModel): boolean => !create_type || !created_at;

/** Finds the games that the device lacks, or holds otherwise than the server. */
export class GameComparison {
  constructor(
    private readonly store: GameStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** Which games are compared, and fetched by their ids. Those in real time change too fast. */
  isGameTypeEligibleForResync(game: GameModel): boolean {
    return game.id > 0 && !game.isWordRivals && !game.isLightningRound && !game.isLightningDuel;
  }

  getOOSGameIds({ user }: GamesResponse): readonly number[] {
    const games = this.store.games.filter(game => this.isGameTypeEligibleForResync(game));
    const unclear = games.filter(isUnclear).map(({ id }) => id);
    const broken = [...this.withMissingUsers(games), ...this.withMissingMoves(games), ...unclear];
    if (!user) return [...new Set(broken)];

    const [yourTurn, theirTurn] = [valuesOf(user.your_turn_server_game_ids), valuesOf(user.their_turn_server_game_ids)];
    const running = new Set([...yourTurn, ...theirTurn]);
    const idsIn = (section: Section) => games.flatMap(game => (this.sectionOf(game) === section ? game.id : []));
    const finished = valuesOf(user.server_game_ids).filter(id => !running.has(id));
    const ids = new Set([
      ...broken,
      ...this.scanForDifferences(yourTurn, idsIn('YourTurn'), 'YourTurn'),
      ...this.scanForDifferences(theirTurn, idsIn('TheirTurn'), 'TheirTurn'),
      ...this.scanForDifferences(finished, idsIn('CompletedGames'), 'CompletedGames'),
    ]);
    return [...ids].filter(id => {
      const game = this.store.getGame(id);
      return !game || this.isGameTypeEligibleForResync(game);
    });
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

  reportUnrecoverable(ids: readonly number[]): void {
    const message = `Unable to recover from resyncing games: ${JSON.stringify(ids)}}.`;
    this.loggingService.error('GameStore - ensureGameIntegrity', message);
    for (const id of ids) GameTaxonomy.trackGamesUnrecoverable(id, this.familyOf(id));
  }

  private familyOf(id: number): string {
    return this.store.getGame(id)?.create_type ?? kMissingGame;
  }

  private sectionOf(game: GameModel): Section {
    if (game.isGameOver) return 'CompletedGames';
    return game.turnUserId === this.userStore.currentUserId ? 'YourTurn' : 'TheirTurn';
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
}
