/*
 * Holds the state of a famous bot's visit: whether it is on, which game counts as the current one,
 * which invitations stay hidden and how many wins the player has. The visit supplies dates, bot
 * and reward, the game store supplies the games, and most answers are derived from these on
 * reading. Only the wins, the bot they belong to and the time of the last decline are stored. Once
 * those are hydrated, init follows finished games to gather wins and the moment when the bot may
 * invite. Move, accept and decline events wait for that initialisation before they touch anything.
 */
import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { serialisable, set } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { CoinProductModel } from '@/features/economy';
import type { GameModel } from '@/features/games';
import type { UserModel } from '@/features/players';
import { CelebribotsTaxonomy } from './CelebribotsTaxonomy';
import { CelebribotVisit } from './CelebribotVisit';
import { CelebribotGames } from './CelebribotGames';

/**
 * A famous bot is here for some days: it asks for a game by itself, and enough wins bring a reward. Everything that is
 * said of the event is observable.
 */
export class CelebribotsStore extends InjectableBase {
  /** Games won against the bot of the event. */
  @serialisable(set()) @observableRef accessor victorySet: ReadonlySet<number> = new Set();
  /**
   * Names the bot that victorySet belongs to. While it differs from the present bot, victories
   * reads 0 whatever the set holds.
   */
  @serialisable() @observable accessor victoriesStoredAgainstBotId: number | undefined;
  /** On the server's clock, in milliseconds. */
  @serialisable() @observable accessor timeOfLastGameDecline: number | undefined;
  private readonly visit = new CelebribotVisit();
  /**
   * Must stay above createGame, startGame and startRematchFlow: fields are initialised from top to
   * bottom, and those three read this one.
   */
  private readonly games = new CelebribotGames(this);

  constructor(
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(DomainStoreTypes.Celebribots);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(PyxoEvent.PostHubixMoves, this.handleMove);
    this.eventEmitterService.addListener(HybridAppEvents.OnPlayerAccepted, this.handleAccepted);
    this.eventEmitterService.addListener(HybridAppEvents.OnPlayerDeclined, this.handleDeclined);
  }

  override async init(): Promise<void> {
    // Comes before both followers, because they build on the stored wins and the stored decline.
    // Without it an invitation could be made during the pause.
    await this.localStorageService.hydrate(this.name, this);
    // Gives undefined until the games are here and the visit is on, so wins are not gathered from
    // a half-loaded list.
    const endedGames = () => (this.isReady && this.isEventActive ? this.gameStore.finishedGames : undefined);
    this.follow('gatherVictories', endedGames, games => games && this.gatherVictories());
    // Newcomers find their way first.
    const isTime = () =>
      this.isReady && this.isEventActive && this.isPastFirstMoveCooldown && this.gameStore.firstWeek.hasMet('News');
    // The condition turns false with a decline and true again when the pause is over, which is
    // what brings the next invitation.
    this.follow('init', isTime, isTimeNow => isTimeNow && this.games.invite());
  }

  override forgetPlayer(): void {
    this.games.forgetPlayer();
  }

  // The event

  get isEnabled(): boolean {
    return this.visit.isEnabled;
  }

  get isWithinTimeframe(): boolean {
    return this.visit.isNow;
  }

  get isEventActive(): boolean {
    return this.isEnabled && this.isWithinTimeframe;
  }

  get requiredWins(): number {
    return this.visit.requiredWins;
  }

  /** In milliseconds; 0 while nobody is here. */
  get remainingTimeMillis(): number {
    return this.isEventActive ? this.visit.timeLeft : 0;
  }

  get startedAt(): number {
    return this.visit.startedAt;
  }

  get celebribotHubixId(): number | undefined {
    return this.visit.botId;
  }

  get activeCelebribot(): UserModel | undefined {
    return this.celebribotHubixId === undefined ? undefined : this.userStore.getUser(this.celebribotHubixId);
  }

  get rewardProduct(): CoinProductModel | undefined {
    return this.economyStore.productMap.get(this.visit.rewardId);
  }

  /** The last invitation that was declined, on whichever device. */
  @computed private get lastDecline(): number {
    // Two sources are joined: the stored time covers a decline made here that the game list may
    // not show yet, the finished games cover other devices. A stored 5000 with declined games at
    // 3000 and 9000 gives 9000; with neither the result is 0.
    const { celebribotHubixId: botId } = this;
    const declined = this.gameStore.finishedGames.filter(
      game => game.opponent?.id === botId && game.isDeclinedByLocalPlayer,
    );
    return Math.max(this.timeOfLastGameDecline ?? 0, ...declined.map(game => game.lastGameActionTime));
  }

  get isPastFirstMoveCooldown(): boolean {
    // Without any decline the sum is only the pause counted from 0, a time long past, so the first
    // invitation need not wait.
    return TimeUtils.timeUntil(this.lastDecline + this.visit.pauseAfterDecline) === 0;
  }

  // Players and games

  isCelebribot(userId: number): boolean {
    return this.userStore.getUser(userId)?.isCelebribot ?? false;
  }

  isActiveCelebribot(userId: number | undefined): boolean {
    // The check for undefined comes first, since a missing opponent would otherwise equal a
    // missing bot.
    return userId !== undefined && userId === this.celebribotHubixId && this.isEventActive;
  }

  isCelebribotGame(game: GameModel | undefined): boolean {
    return game?.isAgainstCelebribot ?? false;
  }

  /** Games that ended before the bot came belong to an earlier visit. */
  isActiveCelebribotGame(game: GameModel | undefined): boolean {
    if (!game || !this.isActiveCelebribot(game.opponent?.id)) return false;
    // A running game counts whatever its age. A finished one needs its last action at or after the
    // start: with a start at 1000, 999 is out and 1000 is in.
    return !game.isGameOver || game.lastGameActionTime >= this.visit.startedAt;
  }

  /** Two devices may both have let the bot begin: both take the same game, and the other one waits behind it. */
  @computed get activeGame(): GameModel | undefined {
    const games = this.gameStore.getActiveGames(game => this.isActiveCelebribotGame(game));
    const isBegun = (game: GameModel) => Number(game.moveCountByLocalUser > 0);
    // Games the player has moved in come first, then the lowest id, so every device picks alike.
    // Of untouched games 12 and 15 it is 12; once the player has moved in 15 it is 15. An empty
    // list gives undefined.
    return games.toSorted((a, b) => isBegun(b) - isBegun(a) || a.id - b.id)[0];
  }

  get hasActiveGame(): boolean {
    return this.activeGame !== undefined;
  }

  /** An invitation whose time is over, that is not the only one, or that stands behind one that was declined. */
  shouldHideGame(game: GameModel): boolean {
    // A game the player has moved in is never hidden, not even after the visit.
    if (!game.isAgainstCelebribot || game.moveCountByLocalUser > 0) return false;
    if (!this.isActiveCelebribot(game.opponent?.id)) return true;
    // Finished games against the present bot stay visible; the rules below are for open
    // invitations.
    if (!game.isActive) return false;
    const isOlderThanDecline = Date.parse(game.created_at) < this.lastDecline;
    // An invitation made at 9:00 stays hidden after a no at 10:00 until the pause ends, even as
    // the only one left. Then it shows again if it is the active game.
    return game !== this.activeGame || (isOlderThanDecline && !this.isPastFirstMoveCooldown);
  }

  gotoGame(game: GameModel): void {
    this.gameStore.openGame(game.id);
  }

  // Wins

  get victories(): number {
    return this.victoriesStoredAgainstBotId === this.celebribotHubixId ? this.victorySet.size : 0;
  }

  /** The player may have won on another device, too. */
  @action gatherVictories(): void {
    // Has to run before the counting: when the bot has changed it empties the set, and wins added
    // earlier would be lost.
    this.keepVictoriesOfThisVisit();
    const isWon = (game: GameModel) => this.isActiveCelebribotGame(game) && game.isLocalPlayerWinner;
    this.countVictories(this.gameStore.finishedGames.filter(isWon).map(({ id }) => id));
  }

  /**
   * The caller vouches that the game was won, as nothing here checks it. Counting the same id
   * twice changes nothing.
   */
  @action ensureVictoryIsCounted(gameId: number): void {
    this.keepVictoriesOfThisVisit();
    this.countVictories([gameId]);
  }

  private keepVictoriesOfThisVisit(): void {
    const isSameBot = this.victoriesStoredAgainstBotId === this.celebribotHubixId;
    const isOld = (id: number) => {
      const game = this.gameStore.getGame(id);
      // A game that the store does not know is not taken for old, so its win is kept.
      return game !== undefined && game.lastGameActionTime < this.visit.startedAt;
    };
    const kept = isSameBot ? [...this.victorySet].filter(id => !isOld(id)) : [];
    // The set is observed by reference, so a new one would wake observers even with equal content.
    // It is replaced only if something dropped out: {4, 7} with 4 too old becomes {7}.
    if (kept.length < this.victorySet.size) this.victorySet = new Set(kept);
    this.victoriesStoredAgainstBotId = this.celebribotHubixId;
  }

  private countVictories(gameIds: readonly number[]): void {
    const isNew = gameIds.some(id => !this.victorySet.has(id));
    // Replaced and not added to, because a change inside the set would go unnoticed. {7} with [7,
    // 9] becomes {7, 9}; with [7] it stays the same object.
    if (isNew) this.victorySet = new Set([...this.victorySet, ...gameIds]);
  }

  /** Whether the player has ever answered the bot. */
  hasUserStarted(): boolean {
    // The bot's invitation already holds one move, so only a second one shows an answer.
    if ((this.activeGame?.moves_count ?? 0) > 1 || this.victories > 0) return true;
    const { currentUserId } = this.userStore;
    if (!currentUserId || !this.celebribotHubixId) return false;
    const { winLossCount } = this.playerStatsStore.getHeadToHeadStats(currentUserId, this.celebribotHubixId) ?? {};
    // Any counted result against the bot will do, a loss too; missing stats mean no.
    return Object.values(winLossCount ?? {}).some(count => count > 0);
  }

  async refreshCelebribotStats(): Promise<void> {
    const { activeCelebribot } = this;
    if (activeCelebribot) await this.playerStatsStore.fetchUserRivalriesStats([activeCelebribot]);
  }

  // New games. All answer the new game or nothing.

  readonly createGame = this.games.createGame;
  /**
   * These are called on the store, so the helper is not their "this"; they have to carry it
   * themselves.
   */
  readonly startGame = this.games.startGame;
  readonly startRematchFlow = this.games.startRematchFlow;

  // What happens

  /** The player is here, and so are their games. */
  private get isReady(): boolean {
    // Before the first fetch an invitation on the server would be unknown here, and the bot could
    // make another beside it.
    return this.userStore.loggedInUser !== null && this.gameStore.hasFetchedGamesSinceColdLaunch;
  }

  private readonly handleMove = async ({ move }: { readonly move?: { readonly game_id?: number } }): Promise<void> => {
    await this.whenInitialized;
    const game = this.gameStore.getGame(move?.game_id);
    // Stats are fetched only until the player is known to have answered the bot; later moves stop
    // here.
    if (!this.isCelebribotGame(game) || !this.isEventActive || this.hasUserStarted()) return;
    await this.refreshCelebribotStats();
  };

  private readonly handleAccepted = async ({ gameId }: { readonly gameId?: number }): Promise<void> => {
    await this.whenInitialized;
    const game = this.gameStore.getGame(gameId);
    if (game && this.isCelebribotGame(game)) CelebribotsTaxonomy.trackAcceptCelebribotsGame(game);
  };

  private readonly handleDeclined = async ({ gameId }: { readonly gameId?: number }): Promise<void> => {
    await this.whenInitialized;
    const game = this.gameStore.getGame(gameId);
    if (!game || !this.isCelebribotGame(game)) return;
    // After an await the code is outside any action, hence runInAction. The new time moves
    // lastDecline, which starts the pause and hides older invitations.
    runInAction(() => (this.timeOfLastGameDecline = TimeUtils.serverTime));
    CelebribotsTaxonomy.trackDeclineCelebribotsGame(game);
  };
}

/**
 * Merges the store into the container's types; nothing of it exists at run time.
 */
declare module '@/core/container/Token' {
  interface Bound {
    CelebribotsStore: CelebribotsStore;
  }
}
