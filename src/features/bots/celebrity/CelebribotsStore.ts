import { action, computed, observable, observableRef, runInAction, when } from 'mobx';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { GameType } from '@/core/bridge/GameType';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { serialisable, set } from '@/core/model';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import type { CoinProductModel } from '@/features/economy';
import { GameUtils, type GameModel } from '@/features/games';
import { UserGroup, type UserModel } from '@/features/players';
import { PracticePartnersGameContext } from '../partners/PracticePartnersTaxonomy';
import { CelebribotsTaxonomy } from './CelebribotsTaxonomy';
import { CelebrityEvent } from './CelebrityEvent';

type NewGame = Promise<GameModel | undefined>;

/** How long a link waits for the games, of which one may be the bot's. */
const kGamesPatience = 5 * kSecondInMillis;

/**
 * A famous bot is here for some days: it asks for a game by itself, and enough wins bring a reward. Everything that is
 * said of the event is observable.
 */
export class CelebribotsStore extends InjectableBase {
  /** Games won against the bot of the event. */
  @serialisable(set()) @observableRef accessor victorySet: ReadonlySet<number> = new Set();
  @serialisable() @observable accessor victoriesStoredAgainstBotId: number | undefined;
  /** On the server's clock, in milliseconds. */
  @serialisable() @observable accessor timeOfLastGameDecline: number | undefined;
  private readonly event = new CelebrityEvent();
  private readonly joinedFlows = new JoinedFlows<GameModel>();

  constructor(
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly playerStatsStore = inject(DomainStoreTypes.Stats),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly loggingService = inject(ServiceTypes.Logging),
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
    await this.localStorageService.hydrate(this.name, this);
    const endedGames = () => (this.isReady && this.isEventActive ? this.gameStore.finishedGames : undefined);
    this.follow('gatherVictories', endedGames, games => games && this.gatherVictories());
    // Newcomers find their way first.
    const isTime = () =>
      this.isReady && this.isEventActive && this.isPastFirstMoveCooldown && !this.gameStore.isBeginner;
    this.follow('init', isTime, isTimeNow => isTimeNow && void this.invite());
  }

  override forgetPlayer(): void {
    this.joinedFlows.forget();
  }

  // The event

  get isEnabled(): boolean {
    return this.event.isEnabled;
  }

  get isWithinTimeframe(): boolean {
    return this.event.isNow;
  }

  get isEventActive(): boolean {
    return this.isEnabled && this.isWithinTimeframe;
  }

  get requiredWins(): number {
    return this.event.requiredWins;
  }

  /** In milliseconds; 0 while nobody is here. */
  get remainingTimeMillis(): number {
    return this.isEventActive ? this.event.timeLeft : 0;
  }

  get startedAt(): number {
    return this.event.startedAt;
  }

  get celebribotHubixId(): number | undefined {
    return this.event.botId;
  }

  get activeCelebribot(): UserModel | undefined {
    return this.celebribotHubixId === undefined ? undefined : this.userStore.getUser(this.celebribotHubixId);
  }

  get rewardProduct(): CoinProductModel | undefined {
    return this.economyStore.productMap.get(this.event.rewardId);
  }

  /** The last invitation that was declined, on whichever device. */
  @computed private get lastDecline(): number {
    const { celebribotHubixId: botId } = this;
    const declined = this.gameStore.finishedGames.filter(
      game => game.opponent?.id === botId && game.isDeclinedByLocalPlayer,
    );
    return Math.max(this.timeOfLastGameDecline ?? 0, ...declined.map(game => game.lastGameActionTime));
  }

  get isPastFirstMoveCooldown(): boolean {
    return TimeUtils.timeUntil(this.lastDecline + this.event.pauseAfterDecline) === 0;
  }

  // Players and games

  isCelebribot(userId: number): boolean {
    return this.userStore.getUser(userId)?.isCelebribot ?? false;
  }

  isActiveCelebribot(userId: number | undefined): boolean {
    return userId !== undefined && userId === this.celebribotHubixId && this.isEventActive;
  }

  isCelebribotGame(game: GameModel | undefined): boolean {
    return game?.isAgainstCelebribot ?? false;
  }

  /** Games that ended before the bot came belong to an earlier visit. */
  isActiveCelebribotGame(game: GameModel | undefined): boolean {
    if (!game || !this.isActiveCelebribot(game.opponent?.id)) return false;
    return !game.isGameOver || game.lastGameActionTime >= this.event.startedAt;
  }

  /** Two devices may both have let the bot begin: both take the same game, and the other one waits behind it. */
  @computed get activeGame(): GameModel | undefined {
    const games = this.gameStore.getActiveGames(game => this.isActiveCelebribotGame(game));
    const isBegun = (game: GameModel) => Number(game.moveCountByLocalUser > 0);
    return games.toSorted((a, b) => isBegun(b) - isBegun(a) || a.id - b.id)[0];
  }

  get hasActiveGame(): boolean {
    return this.activeGame !== undefined;
  }

  /** An invitation whose time is over, or that is not the only one. */
  shouldHideGame(game: GameModel): boolean {
    if (!game.isAgainstCelebribot || game.moveCountByLocalUser > 0) return false;
    if (!this.isActiveCelebribot(game.opponent?.id)) return true;
    return game.isActive && game !== this.activeGame;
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
    this.keepVictoriesOfThisVisit();
    const isWon = (game: GameModel) => this.isActiveCelebribotGame(game) && game.isLocalPlayerWinner;
    this.countVictories(this.gameStore.finishedGames.filter(isWon).map(({ id }) => id));
  }

  @action ensureVictoryIsCounted(gameId: number): void {
    this.keepVictoriesOfThisVisit();
    this.countVictories([gameId]);
  }

  private keepVictoriesOfThisVisit(): void {
    const isSameBot = this.victoriesStoredAgainstBotId === this.celebribotHubixId;
    const isOld = (id: number) => {
      const game = this.gameStore.getGame(id);
      return game !== undefined && game.lastGameActionTime < this.event.startedAt;
    };
    const kept = isSameBot ? [...this.victorySet].filter(id => !isOld(id)) : [];
    if (kept.length < this.victorySet.size) this.victorySet = new Set(kept);
    this.victoriesStoredAgainstBotId = this.celebribotHubixId;
  }

  private countVictories(gameIds: readonly number[]): void {
    const isNew = gameIds.some(id => !this.victorySet.has(id));
    if (isNew) this.victorySet = new Set([...this.victorySet, ...gameIds]);
  }

  /** Whether the player has ever answered the bot. */
  hasUserStarted(): boolean {
    if ((this.activeGame?.moves_count ?? 0) > 1 || this.victories > 0) return true;
    const { currentUserId } = this.userStore;
    if (!currentUserId || !this.celebribotHubixId) return false;
    const { winLossCount } = this.playerStatsStore.getHeadToHeadStats(currentUserId, this.celebribotHubixId) ?? {};
    return Object.values(winLossCount ?? {}).some(count => count > 0);
  }

  async refreshCelebribotStats(): Promise<void> {
    const { activeCelebribot } = this;
    if (activeCelebribot) await this.playerStatsStore.fetchUserRivalriesStats([activeCelebribot]);
  }

  // New games

  /** Answers nothing where the bot plays no such game, or the server refuses. */
  async createGame(
    opponentId = this.celebribotHubixId,
    reason: PracticePartnersGameContext = PracticePartnersGameContext.Autostart,
    createType = GameCreateType.ManualBotMatched,
    gameType: GameType = GameType.Classic,
    language = this.userStore.loggedInUser?.defaultLocale,
  ): NewGame {
    try {
      return await this.create(opponentId, reason, createType, gameType, language);
    } catch (error) {
      const message = `Failed to create Celebribot game with error: ${String(error)}`;
      this.loggingService.error('CelebribotsStore createGame', message);
      return undefined;
    }
  }

  /** Opens the bot's game, or begins one. The player is told where that fails. */
  async startGame(opponentId: number | undefined, reason: PracticePartnersGameContext): NewGame {
    await when(() => this.gameStore.hasFetchedGamesSinceColdLaunch, { timeout: kGamesPatience }).catch(() => {});
    const botId = opponentId ?? this.celebribotHubixId;
    if (!this.isActiveCelebribot(botId)) return undefined;
    return this.openOrBegin(() => this.create(botId, reason));
  }

  /** Another game against the same bot. One that runs already is opened instead. */
  async startRematchFlow(
    game: GameModel | undefined,
    createType: GameCreateType,
    gameType: GameType,
    language: LocaleCode,
  ): NewGame {
    if (!game || !this.isEventActive) return undefined;
    runInAction(() => (game.hasPlayerSeenGameOver = true));
    const opponentId = game.opponent?.id;
    return this.openOrBegin(async () => {
      try {
        return await this.create(opponentId, PracticePartnersGameContext.Rematch, createType, gameType, language);
      } catch (error) {
        const kind = `type ${createType} game against ${opponentId}`;
        const message = `Failed to create rematch celebribot game of ${kind} with error: ${String(error)}`;
        this.loggingService.error('CelebribotsStore startCreateGameFlow', message);
        throw error;
      }
    });
  }

  private async openOrBegin(begin: () => NewGame): NewGame {
    if (this.activeGame) {
      this.gotoGame(this.activeGame);
      return undefined;
    }
    const flows = DependencyContainer.get(ScreenStoreTypes.UserGame);
    return this.joinedFlows.run('game', () =>
      flows.create('celebrity', {}, async () => {
        await this.invitation;
        return this.activeGame ?? begin();
      }),
    );
  }

  private async create(
    opponentId: number | undefined,
    reason: PracticePartnersGameContext,
    createType = GameCreateType.ManualBotMatched,
    gameType: GameType = GameType.Classic,
    language = this.userStore.loggedInUser?.defaultLocale,
  ): NewGame {
    if (opponentId === undefined || !this.isValidBot(opponentId, language)) return undefined;
    const game = await this.gameStore.createGame({
      create_type: GameUtils.getHubixCreateType(createType, gameType),
      game: {
        game_data: {
          game_lang: language,
          ignore_practice_partner_invite_limit: true,
          max_practice_partner_games: 999,
          open_practice_partner: true,
          playback_seconds: 0,
          practice_partner: true,
          suppress_gameboard_notification_dialogs: false,
        },
      },
      opponent_id: opponentId,
      swap_creator: true,
    });
    CelebribotsTaxonomy.trackCreateCelebribotsGame(opponentId, game?.id, reason);
    return game;
  }

  private isValidBot(opponentId: number, language: LocaleCode | undefined): language is LocaleCode {
    const isPlayable = language !== undefined && LocUtils.supportedLocales.includes(language);
    return isPlayable && this.isActiveCelebribot(opponentId) && !this.userStore.getUser(opponentId)?.isBlockedUser;
  }

  // What happens

  /** The player is here, and so are their games. */
  private get isReady(): boolean {
    return this.userStore.loggedInUser !== null && this.gameStore.hasFetchedGamesSinceColdLaunch;
  }

  /** Settles when no game is being begun for the player. */
  private invitation: Promise<unknown> = Promise.resolve();

  private invite(): Promise<unknown> {
    this.invitation = this.beginFirstGame().catch(error => this.loggingService.warn('CelebribotsStore invite', error));
    return this.invitation;
  }

  private async beginFirstGame(): Promise<void> {
    const { celebribotHubixId: botId } = this;
    if (botId === undefined) return;
    const isSamePlayer = this.localStorageService.samePlayer();
    await this.userStore.fetchUsersAndProfilesByHubixIds([botId], UserGroup.PracticePartners);
    if (!isSamePlayer()) return;
    if (!this.hasActiveGame && !this.gameStore.isAtMaxGames) await this.createGame();
    if (isSamePlayer()) await this.refreshCelebribotStats();
  }

  private readonly handleMove = async ({ move }: { readonly move?: { readonly game_id?: number } }): Promise<void> => {
    await this.whenInitialized;
    const game = this.gameStore.getGame(move?.game_id);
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
    runInAction(() => (this.timeOfLastGameDecline = TimeUtils.serverTime));
    CelebribotsTaxonomy.trackDeclineCelebribotsGame(game);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    CelebribotsStore: CelebribotsStore;
  }
}
