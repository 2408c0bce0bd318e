import { action, compareShallow, computed, observable, observableRef, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { list, raw, serialisable } from '@/core/model';
import type { UserModel } from '@/features/players';
import { LoginState } from '@/net/login/LoginState';
import { WhirraCommandiPubType } from '@/net/realtime/WhirraCommand';
import { GamePollSubType } from '../models/gameFetches';
import { GameFlavor, kStandardFlavor } from '../models/GameFlavor';
import type { GameModel } from '../models/GameModel';
import type { CreateGameParams } from '../services/GameService';
import { FirstWeek } from './FirstWeek';
import { GameChanges } from './GameChanges';
import { GameCopies } from './GameCopies';
import { GameFetches } from './GameFetches';
import { GameRecords } from './GameRecords';
import { NativeGameList } from './NativeGameList';
import { NewGames } from './NewGames';
import { PlayerHistory } from './PlayerHistory';
import { restoreGames } from './restoreGames';
import { copiedGames, runningGames } from './storedGames';

type Test = (game: GameModel) => boolean;

/** The games of the signed-in player and those that live on this device alone. */
export class GameStore extends InjectableBase {
  // Kept on the device

  /** By id. Those in play are stored here, `FinishedGames` stores the others. */
  @serialisable(runningGames(), { serverCopy: copiedGames }) @observable accessor gameMap = new Map<
    number,
    GameModel
  >();
  /** The native list holds these otherwise than the server. */
  @serialisable(list()) @observableRef accessor outOfSyncGameIds: readonly number[] = [];
  /** Kept with the games: the server never sends older moves again. */
  @serialisable(undefined, { serverCopy: 'proof' }) @observable accessor highestMoveId = 0;
  @serialisable() @observable accessor hasFetchedGamesSinceInstall = false;
  /** New games whose request has no answer so far. The server may have made them. */
  @serialisable(raw()) @observableRef accessor openWishes: readonly CreateGameParams[] = [];

  // Known for this launch only

  /** A games list has been merged since the app started, for this player. */
  @observable accessor hasFetchedGamesSinceColdLaunch = false;
  /** The native list has had it, too. */
  @observable accessor initialGamesFetchEventComplete = false;
  /** The player has signed in since the app started. */
  @observable accessor isLoginSession = false;
  /** The players whom the server has banned, by user id. Undefined until it has told. */
  @observableRef accessor bannedOpponents: readonly number[] | undefined;
  @observableRef accessor gameFlavor = kStandardFlavor;

  // What the store is made of

  private readonly records = new GameRecords(this);
  private readonly copies = new GameCopies(this, this.records);
  private readonly fetches = new GameFetches(this, this.records, this.copies);
  private readonly newGames = new NewGames(this, this.records, this.fetches);
  private readonly changes = new GameChanges(this, this.records);
  private readonly nativeList = new NativeGameList(this);
  private readonly history = new PlayerHistory(this);
  readonly firstWeek = new FirstWeek(this);

  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly whirraService = inject(ServiceTypes.Whirra),
    private readonly gameService = inject(ServiceTypes.Game),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {
    super(DomainStoreTypes.Game);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const { changes, copies, fetches, nativeList, newGames } = this;
    this.eventEmitterService.addListeners({
      [PyxoEvent.GetHubixGames]: fetches.handleGamesFetchEvent,
      [PyxoEvent.GetHubixGamesShowMultiple]: copies.handleResyncGamesFetchEvent,
      [PyxoEvent.PostHubixGames]: newGames.addOrUpdateGameFromResponse,
      [PyxoEvent.PostHubixInventoryItemsUse]: changes.handleItemUsed,
      [HybridAppEvents.SetOutOfSyncGameIds]: nativeList.handleOutOfSyncGames,
      [HybridAppEvents.LocalGameDataUpdated]: nativeList.handleLocalGameData,
      [HybridAppEvents.GamesFetchRequested]: nativeList.handleFetchRequest,
      [HybridAppEvents.GameCreateRequested]: nativeList.handleCreateRequest,
      [HybridAppEvents.ResyncGamesRequested]: nativeList.handleResyncRequest,
      [HybridAppEvents.UpdateGameDataRequested]: nativeList.handleDataRequest,
    });
    const type = WhirraCommandiPubType.hubixGameMessage;
    const { fetchMissedMoves: afterGap } = fetches;
    this.whirraService.registeriPubListener({ object: this, type, onResponse: changes.handleGameMessage, afterGap });
  }

  override async init(): Promise<void> {
    runInAction(() => (this.gameFlavor = GameFlavor.from(this.configStore)));
    await restoreGames(this);
    this.markInitialized();
    const { loginStore, userStore } = this;
    const isKnown = () => userStore.loggedInUser !== null && this.hasFetchedGamesSinceColdLaunch;
    this.follow('currentUser', isKnown, isNow => isNow && this.updateCurrentUserType());
    this.follow('handleLoginStateChanged', () => loginStore.loginStateTransition, this.handleLoginStateChanged);
    this.follow('handlePlayer', () => userStore.loggedInUser?.id, this.handlePlayer);
  }

  override forgetPlayer(): void {
    this.hasFetchedGamesSinceColdLaunch = false;
    this.initialGamesFetchEventComplete = false;
    this.isLoginSession = false;
    this.bannedOpponents = undefined;
    for (const part of [this.records, this.copies, this.fetches, this.newGames]) part.forgetPlayer();
  }

  private updateCurrentUserType(): void {
    const { hasMadeMove, lastGameActionDate } = this.history;
    const lapserDays = this.configStore.getNumber('UsersLapserDays');
    this.userStore.loggedInUser?.updateCurrentUserType(lastGameActionDate, lapserDays, hasMadeMove);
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

  // Looking up

  @computed get games(): readonly GameModel[] {
    return [...this.gameMap.values()];
  }

  @computed({ equals: compareShallow }) get runningGames(): readonly GameModel[] {
    return this.games.filter(game => game.isActive);
  }

  @computed({ equals: compareShallow }) get finishedGames(): readonly GameModel[] {
    return this.games.filter(game => game.isGameOver);
  }

  /** Those of the finished games of whose end the server has yet to hear. */
  @computed({ equals: compareShallow }) get unsettledGames(): readonly GameModel[] {
    return this.finishedGames.filter(game => game.id > 0 && game.hasPendingMove);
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

  /** For clubs: the account ids of the people in the games list. */
  @computed get gamesListRealOpponentPlids(): readonly number[] {
    const people = this.getOpponents(game => !game.isHiddenByUser).filter(({ isBot }) => !isBot);
    return people.map(user => user.vantrel_account_id).filter(Boolean);
  }

  hasActiveGameWithUser(userId: number): boolean {
    return this.runningGames.some(({ opponent }) => opponent?.id === userId);
  }

  @computed get isAtMaxGames(): boolean {
    return this.runningGames.filter(({ id }) => id > 0).length >= this.configStore.getNumber('MaxActiveGames');
  }

  isGameOutOfSync(game: GameModel): boolean {
    return this.outOfSyncGameIds.includes(game.id);
  }

  /** Whether this version of the app can show the game. */
  isGameSupported(game: GameModel): boolean {
    return (game.game_data.game_version ?? 0) <= this.highestSupportGameVersion;
  }

  @computed get highestSupportGameVersion(): number {
    const bundleVersion = Number.parseFloat(String(AppInfoService.hubixBundleVersion()));
    const versions = [...this.configStore.getValue('SupportedGameVersions')];
    return Math.max(0, ...versions.flatMap(([from, version]) => (Number(from) <= bundleVersion ? version : [])));
  }

  // The player

  /** The player is on their first day, or in their first games. */
  get isBeginner(): boolean {
    return this.firstWeek.isBeginner;
  }

  get hasMadeMove(): boolean {
    return this.history.hasMadeMove;
  }

  get numRecentMovesMadeByLocalPlayer(): number {
    return this.history.numRecentMovesMadeByLocalPlayer;
  }

  get numLifetimePvpMovesMadeByLocalPlayer(): number {
    return this.history.numLifetimePvpMovesMadeByLocalPlayer;
  }

  // From and to the server. Nothing here fails but the creation of games.

  /** Answers what has come, once it has been merged. Nothing after a failure, and when the games are fresh. */
  readonly fetchGames = this.fetches.fetchGames;
  /** The server only names games that are not new. Settles when those of the last answer are here, too. */
  get whenChecked(): Promise<void> {
    return this.fetches.whenChecked;
  }
  /** Fetches games by their ids and hands them to the native list. */
  readonly resyncGames = this.copies.resyncGames;
  /** Fails when the server refuses: with 412 the player has too many games, with 409 the opponent. */
  readonly createGame = this.newGames.createGame;
  readonly createStandardGame = this.newGames.createStandardGame;
  /** Takes a game over that another store has got from the server. */
  readonly addOrUpdateGameFromResponse = this.newGames.addOrUpdateGameFromResponse;
  /** Changes a game's data, on the server where it knows the game. The answer says what came of it. */
  readonly updateGameData = this.changes.updateGameData;
  /** Reminds the opponent that it is their turn. False where the server has not taken it. */
  readonly nudgeGame = this.changes.nudgeGame;

  /** Settles when all answers that came so far are merged. */
  get whenMerged(): Promise<unknown> {
    return this.records.whenMerged;
  }

  // On this device

  /** Opens a game on the native board, unless the player would rather stay where they are. */
  readonly openGame = this.nativeList.openGame;

  @action hideGame(game: GameModel): void {
    game.isHiddenByUser = true;
  }

  /** Keeps a game that lives on this device alone. */
  @action cacheLocalGame(game: GameModel): void {
    game.flavor = this.gameFlavor;
    this.gameMap.set(game.id, game);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameStore: GameStore;
  }
}
