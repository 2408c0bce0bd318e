import { action, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loadedWithTexts } from '@/core/text/translations';
import { TimeUtils } from '@/core/time/TimeUtils';
import { UserGroup, type UserModel } from '@/features/players';
import type { GameRecord, PlayerRecord } from '../models/GameFields';
import { GameModel } from '../models/GameModel';
import type { GameStore } from './GameStore';

type Players = ReadonlyMap<number, UserModel>;

/** How many finished games are kept among those that live on this device alone. */
const kKeptLocalGames = 5;

const findBoard = () => DependencyContainer.find(ScreenStoreTypes.Gameboard);

/** The screen in front is about it, as a chat is. */
function isInFront({ id }: GameModel): boolean {
  const { currentRoute, navigator } = DependencyContainer.get(ServiceTypes.Navigation);
  // Only the name of the route is observable.
  const route = currentRoute && navigator?.getCurrentRoute();
  const { gameId } = Object(route?.params) as { readonly gameId?: unknown };
  return gameId === id;
}

/** The player looks at it, or it lies on the board below another screen. */
function isOnScreen(game: GameModel): boolean {
  const { isGameboardScreenMounted } = DependencyContainer.get(ServiceTypes.Navigation);
  return isInFront(game) || (isGameboardScreenMounted && findBoard()?.attachedGameId === game.id);
}

/** Waits until the player is back from what lies over the board: it may be a report about the opponent. */
async function leaveGame(game: GameModel): Promise<void> {
  const isSamePlayer = samePlayer();
  const navigation = DependencyContainer.get(ServiceTypes.Navigation);
  const name = 'GameRecords leaveGame';
  await when(() => isInFront(game) || navigation.isOnGameboard || !navigation.isGameboardScreenMounted, { name });
  // Another game may lie there by then, also one that only the native part knows.
  const isOnEmptyBoard = navigation.isOnGameboard && findBoard()?.attachedGameType === undefined;
  if (!isInFront(game) && !isOnEmptyBoard) return;
  const { leaveGoneGame } = await loadedWithTexts(import('../create/dialogs/leaveGoneGame'));
  if (isSamePlayer()) await leaveGoneGame(game);
}

/** Takes the server's records over into the store's games. */
export class GameRecords {
  /** Since when the device knows of games, by id: a list that was asked for before may lack them. */
  private readonly heardAt = new Map<number, number>();
  private merging: Promise<unknown> = Promise.resolve();

  constructor(
    private readonly store: GameStore,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.heardAt.clear();
  }

  /** Answers arrive as events and are merged one after another. Settles when all that came so far are. */
  get whenMerged(): Promise<unknown> {
    return this.merging;
  }

  /**
   * Does the work of an answer after that of earlier ones and once the player's record is here, or never: waiting may
   * take until the next player. Answers whether it was done.
   */
  inOrder(work: () => void): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const merged = Promise.all([this.merging, this.store.whenInitialized, this.userStore.whenLoggedInUser])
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

  /** One record that cannot be read costs only its own game. */
  @action merge(records: unknown, heardAt = Date.now()): readonly GameModel[] {
    if (!Array.isArray(records)) return [];
    const players = this.mergePlayers(records as readonly (GameRecord | null)[]);
    return (records as readonly GameRecord[]).flatMap(record => {
      try {
        return this.mergeGame(record, players, heardAt) ?? [];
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

  private mergeGame(record: GameRecord, players: Players, heardAt: number): GameModel | undefined {
    const { gameFlavor, gameMap } = this.store;
    if (!Number.isSafeInteger(record.id) || record.id === 0) {
      this.loggingService.leaveBreadcrumb('null game id', { 'all game ids': JSON.stringify([...gameMap.keys()]) });
      return undefined;
    }
    const game = gameMap.get(record.id) ?? new GameModel();
    game.flavor = gameFlavor;
    // Moves belong to a game that has its id already.
    game.id = record.id;
    this.seatPlayers(game, record.users, players);
    game.update(record);
    if (!gameMap.has(game.id)) {
      gameMap.set(game.id, game);
      this.heardAt.set(game.id, heardAt);
    }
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

  /** Whether a list that was asked for then may lack the game, though the server has it. */
  isNewerThan(askedAt: number, { id }: GameModel): boolean {
    return TimeUtils.isOutdated(askedAt, this.heardAt.get(id) ?? -Infinity);
  }

  /** Lets go of the games that the server did not list when it was asked, and of old ones that only this device had. */
  @action prune(serverGameIds: readonly number[], askedAt: number): void {
    const { finishedGames, gameMap, games } = this.store;
    const listed = new Set(serverGameIds);
    const isGone = (game: GameModel) => game.id > 0 && !listed.has(game.id) && !this.isNewerThan(askedAt, game);
    const oldLocalGames = finishedGames
      .filter(({ id }) => id < 0)
      .toSorted((a, b) => b.lastGameActionTime - a.lastGameActionTime)
      .slice(kKeptLocalGames);
    const wordRivals = DependencyContainer.find(DomainStoreTypes.WordRivals);
    const isKept = (game: GameModel) => game.id === wordRivals?.game?.id || (game.id < 0 && isOnScreen(game));
    const gone = [...games.filter(isGone), ...oldLocalGames].filter(game => !isKept(game));
    const shown = gone.find(isOnScreen);
    for (const { id } of gone) gameMap.delete(id);
    if (shown) void leaveGame(shown);
  }
}
