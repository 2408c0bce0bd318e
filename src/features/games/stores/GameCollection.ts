import { action, computed, observable, observableRef } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import type { ConfigStore } from '@/core/config/ConfigStore';
import { DependencyContainer, DomainStoreTypes, InjectableBase } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { list, serialisable } from '@/core/model';
import type { UserModel } from '@/features/players';
import type { PlayerStatsStore } from '@/features/players/stores/PlayerStatsStore';
import type { UserStore } from '@/features/players/stores/UserStore';
import { UserGroup } from '@/features/players';
import { GameFlavor, kStandardFlavor } from '../models/GameFlavor';
import type { GameRecord, PlayerRecord } from '../models/GameFields';
import { GameModel } from '../models/GameModel';
import { MoveUtils } from '../models/MoveUtils';
import { FirstWeek } from './FirstWeek';
import { runningGames } from './storedGames';

type Players = ReadonlyMap<number, UserModel>;
type Test = (game: GameModel) => boolean;

/** Of the games that live on this device alone, so many stay once they are over. */
const kKeptLocalGames = 5;

/** Every game the device knows, by id. */
export abstract class GameCollection extends InjectableBase {
  /** Kept on the device in two parts: these fields with the games in play, and the finished ones apart. */
  @serialisable(runningGames()) @observable accessor gameMap = new Map<number, GameModel>();
  /** The native list holds these otherwise than the server. */
  @serialisable(list()) @observableRef accessor outOfSyncGameIds: readonly number[] = [];
  @observableRef accessor gameFlavor = kStandardFlavor;

  protected abstract readonly configStore: ConfigStore;
  protected abstract readonly loggingService: LoggingService;
  protected abstract readonly playerStatsStore: PlayerStatsStore;
  protected abstract readonly userStore: UserStore;

  readonly firstWeek = new FirstWeek(
    () => this.userStore.loggedInUser,
    () => this.finishedGames,
    () => this.playerStatsStore.loggedInUserStats,
  );

  /** Games the server has just made: a list that was asked for before does not know them. */
  protected readonly newGameIds = new Set<number>();

  @computed get games(): readonly GameModel[] {
    return [...this.gameMap.values()];
  }

  @computed get runningGames(): readonly GameModel[] {
    return this.games.filter(game => game.isActive);
  }

  @computed get finishedGames(): readonly GameModel[] {
    return this.games.filter(game => game.isGameOver);
  }

  /** Whoever is on their first day, or in their first games. */
  get isBeginner(): boolean {
    return this.firstWeek.isBeginner;
  }

  getGame(id: number | undefined): GameModel | undefined {
    return id === undefined ? undefined : this.gameMap.get(id);
  }

  getActiveGames(isWanted?: Test): readonly GameModel[] {
    return isWanted ? this.runningGames.filter(isWanted) : this.runningGames;
  }

  getOpponents(isWanted: Test = () => true): readonly UserModel[] {
    const players = new Map<number, UserModel>();
    for (const game of this.games.filter(isWanted)) {
      for (const user of game.users) if (user.id && !user.isCurrentUser) players.set(user.id, user);
    }
    return [...players.values()];
  }

  hasActiveGameWithUser(userId: number): boolean {
    return this.runningGames.some(({ opponent }) => opponent?.id === userId);
  }

  @computed get isAtMaxGames(): boolean {
    return this.runningGames.filter(({ id }) => id > 0).length >= this.configStore.getNumber('MaxActiveGames');
  }

  /** Whether this version of the app can show the game. */
  isGameSupported(game: GameModel): boolean {
    return (game.game_data.game_version ?? 0) <= this.highestSupportGameVersion;
  }

  isGameOutOfSync(game: GameModel): boolean {
    return this.outOfSyncGameIds.includes(game.id);
  }

  @computed get highestSupportGameVersion(): number {
    const bundleVersion = Number.parseFloat(String(AppInfoService.hubixBundleVersion()));
    const versions = [...this.configStore.getValue('SupportedGameVersions')];
    return Math.max(0, ...versions.flatMap(([from, version]) => (Number(from) <= bundleVersion ? version : [])));
  }

  /** For clubs: the account ids of the people with whom the player has games. */
  @computed get gamesListRealOpponentPlids(): readonly number[] {
    const people = this.getOpponents(game => !game.isHiddenByUser).filter(({ isBot }) => !isBot);
    return people.map(user => user.vantrel_account_id).filter(Boolean);
  }

  // What the player has done

  @computed get hasMadeMove(): boolean {
    return this.numLifetimePvpMovesMadeByLocalPlayer > 0 || this.games.some(game => game.moveCountByLocalUser > 0);
  }

  @computed get lastGameActionDate(): Date | undefined {
    const latest = Math.max(0, ...this.games.map(game => game.lastGameActionTime));
    return latest > 0 ? new Date(latest) : undefined;
  }

  /** In the games that the device knows. */
  @computed get numRecentMovesMadeByLocalPlayer(): number {
    const moves = this.games.filter(isPvpGame).map(game => game.moveCountByLocalUser);
    return moves.reduce((sum, count) => sum + count, 0);
  }

  /** The statistics know of older games, the games of the latest moves. */
  @computed get numLifetimePvpMovesMadeByLocalPlayer(): number {
    const { totalMoves = 0 } = this.playerStatsStore.loggedInUserStats ?? {};
    return Math.max(totalMoves, this.numRecentMovesMadeByLocalPlayer);
  }

  get numPvpMovesMadeByLocalPlayerToday(): number {
    const moves = this.games
      .filter(isPvpGame)
      .flatMap(game => game.movesByLocalUserToday.filter(move => MoveUtils.isValidLocalPlayerPvpMove(move, game)));
    return moves.length;
  }

  // Changes

  @action hideGame(game: GameModel): void {
    game.isHiddenByUser = true;
  }

  /** Keeps a game that lives on this device alone. */
  @action cacheLocalGame(game: GameModel): void {
    game.flavor = this.gameFlavor;
    this.gameMap.set(game.id, game);
  }

  protected mergeGameResponse(record: GameRecord | null | undefined): GameModel | undefined {
    return record ? this.mergeGameResponses([record])[0] : undefined;
  }

  /** One record that cannot be read costs only its own game. */
  @action protected mergeGameResponses(records: unknown): readonly GameModel[] {
    if (!Array.isArray(records)) return [];
    const players = this.mergePlayers(records as readonly (GameRecord | null)[]);
    return (records as readonly GameRecord[]).flatMap(record => {
      try {
        return this.mergeGame(record, players) ?? [];
      } catch (error) {
        this.loggingService.error('GameStore mergeGameResponse', error);
        return [];
      }
    });
  }

  /** By id. Most players are in several games of an answer, the signed-in one is in all: each is merged once. */
  private mergePlayers(records: readonly (GameRecord | null)[]): Players {
    const found = new Map<number, PlayerRecord>();
    for (const user of records.flatMap(record => record?.users ?? [])) if (user) found.set(user.id, user);
    const users = this.userStore.mergeUserResponses([...found.values()], UserGroup.CurrentOpponents);
    return new Map(users.map(user => [user.id, user]));
  }

  private mergeGame(record: GameRecord, players: Players): GameModel | undefined {
    if (!Number.isSafeInteger(record.id) || record.id === 0) {
      const metadata = { 'all game ids': JSON.stringify([...this.gameMap.keys()]) };
      this.loggingService.leaveBreadcrumb('null game id', metadata);
      return undefined;
    }
    const game = this.gameMap.get(record.id) ?? new GameModel();
    game.flavor = this.gameFlavor;
    // Moves belong to a game that has its id already.
    game.id = record.id;
    this.seatPlayers(game, record.users, players);
    game.update(record);
    if (!this.gameMap.has(game.id)) this.gameMap.set(game.id, game);
    return game;
  }

  /** Records without players, such as those of a change to the game's data, leave the known ones. */
  private seatPlayers(game: GameModel, records: GameRecord['users'], players: Players): void {
    if (!Array.isArray(records) || records.length === 0) return;
    const present = (records as readonly PlayerRecord[]).filter(Boolean);
    const users = present.flatMap(({ id }) => players.get(id) ?? []);
    const isNew = users.length !== game.users.length || users.some((user, place) => user !== game.users[place]);
    if (isNew) game.users = users;
    for (const { id, custom_tileset_id_for_game: tileset } of present) {
      if (tileset === undefined) continue;
      if (id === this.userStore.currentUserId) game.localPlayerTileset = tileset;
      else game.opponentTileset = tileset;
    }
  }

  /** Lets go of the games that the server no longer lists, and of old ones that only this device had. */
  @action protected prune(serverGameIds: readonly number[]): void {
    const listed = new Set(serverGameIds);
    const isGone = ({ id }: GameModel) => id > 0 && !listed.has(id) && !this.newGameIds.has(id);
    const oldLocalGames = this.finishedGames
      .filter(({ id }) => id < 0)
      .toSorted((a, b) => b.lastGameActionTime - a.lastGameActionTime)
      .slice(kKeptLocalGames);
    const wordRivals = DependencyContainer.find(DomainStoreTypes.WordRivals);
    for (const game of [...this.games.filter(isGone), ...oldLocalGames]) {
      if (game.id !== wordRivals?.game?.id) this.gameMap.delete(game.id);
    }
  }
}

const isPvpGame: Test = game => game.users.length > 0 && (game.isAgainstPracticePartner || !game.isAgainstBot);

export const flavorFrom = (configStore: ConfigStore): GameFlavor =>
  new GameFlavor(
    configStore.getNumber('ClassicModeExpirationTimeInSeconds'),
    configStore.getNumber('FastModeTimeBetweenMovesInSeconds'),
    configStore.getNumber('NudgeCooldownTimeInSec') * 1000,
  );
