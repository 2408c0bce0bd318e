import { action, observable } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { map, serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { EnergyType } from '@/features/energy';
import { GameListSectionType } from '@/features/games-list';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { LastWeek } from '../leaderboard/LastWeek';
import { QuickPlayEventsLeaderboardStatus } from '../leaderboard/QuickPlayEventsLeaderboardStatus';
import { assetsOf, localizedDataOf, stylesOf } from '../models/eventContents';
import { QuickPlayGame, type QuickPlayGameModel } from '../models/QuickPlayGame';
import { QuickPlayGameType, QuickPlayNavigationTarget } from '../models/quickPlayNames';
import { notices } from '../notices/notices';
import { QuickPlayEventsTaxonomy } from '../QuickPlayEventsTaxonomy';
import { GameStart, type StartOptions } from '../start/GameStart';
import { followQuickPlayLink } from './followQuickPlayLink';

export const IQuickPlayEventsSectionType = { Game: 'Game', ComingSoon: 'ComingSoon' } as const;

/** A card of the lobby. */
export type QuickPlayEventsSection =
  | { readonly sectionType: 'Game'; readonly quickPlayGameModel: QuickPlayGameModel }
  | { readonly sectionType: 'ComingSoon' };

/** The lobby announces this game until it can be played. */
export const kComingSoonGameType = QuickPlayGameType.WordRivals;

/** Players who are to go on in the app's successor hear of quick play there. */
const goesOnElsewhere = (): boolean =>
  DependencyContainer.find(ScreenStoreTypes.Lrm2Sunset)?.shouldPerformPassthrough ?? false;

const dialogs = () => loadedWithTexts(import('../dialogs/quickPlayDialogs'));

/** Leads players into quick play and into its games, and introduces both. */
export class QuickPlayEventsUIStore extends InjectableBase {
  @serialisable() @observable accessor hasSeenFTUEOverlay = false;
  @serialisable() @observable accessor hasSeenTicketTimerFTUEOverlay = false;
  /** The games whose rules the player has seen. */
  @serialisable(map()) readonly hasSeenRuleMapping = observable.map<string, boolean>();
  /** In this launch. */
  private hasSeenGameListCell = false;
  /** Quick play has just introduced itself. The lobby takes it back. */
  isFirstVisit = false;

  readonly lastWeek = new LastWeek();
  private readonly gameStart: GameStart;
  private readonly visits = new JoinedFlows<void>(0);

  /** The tab from which the player has come to quick play: the way back leads there, also after a game. */
  tabBefore: NavigationRouteName = NavigationRouteName.GameList;

  constructor(
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {
    super(ScreenStoreTypes.QuickPlayEvents);
    this.gameStart = new GameStart(this);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(
      AppEvents.GameListViewableItemsChanged,
      this.handleGameListViewableItemsChanged,
    );
  }

  override forgetPlayer(): void {
    this.tabBefore = NavigationRouteName.GameList;
    this.hasSeenGameListCell = false;
    this.isFirstVisit = false;
    this.visits.forget();
    this.lastWeek.forgetPlayer();
    this.gameStart.forgetPlayer();
  }

  // What shows

  /** The lobby's cards, from top to bottom. */
  get sections(): readonly QuickPlayEventsSection[] {
    const { minigameOrder, quickPlayGames } = this.quickPlayEventsStore;
    const games = minigameOrder
      .filter(type => this.quickPlayEventsStore.isGameTypeEnabled(type))
      .flatMap(type => quickPlayGames.get(type) ?? []);
    return [
      ...games.map(quickPlayGameModel => ({ sectionType: IQuickPlayEventsSectionType.Game, quickPlayGameModel })),
      { sectionType: IQuickPlayEventsSectionType.ComingSoon },
    ];
  }

  /** Where home's card leads: to the first game that there is, or to the lobby. */
  get gameListNavigationTarget(): QuickPlayNavigationTarget {
    const { Lobby } = QuickPlayNavigationTarget;
    const priority = this.quickPlayEventsStore.gameListNavigationPriority;
    const game = priority[0] === Lobby ? undefined : priority.find(this.isGameTypeEnabled);
    return (game as QuickPlayGameType | undefined) ?? Lobby;
  }

  private readonly isGameTypeEnabled = (type: string): boolean => this.quickPlayEventsStore.isGameTypeEnabled(type);

  get includeInEventsTab(): boolean {
    return this.quickPlayEventsStore.isEnabled;
  }

  /** Texts, colours and pictures that the event brings. */
  get localizedData() {
    return localizedDataOf(this.quickPlayEventsStore.currentChallenge, this.quickPlayEventsStore.configurationKey);
  }
  get styles() {
    return stylesOf(this.quickPlayEventsStore.currentChallenge, this.quickPlayEventsStore.configurationKey);
  }
  get assets() {
    return assetsOf(this.quickPlayEventsStore.currentChallenge, this.quickPlayEventsStore.configurationKey);
  }

  // Games

  /** The player can go on with it: on a tablet home stands beside the board. Observable. */
  get runningGame(): QuickPlayGameModel | undefined {
    const { isAgainstClock } = DependencyContainer.get(ScreenStoreTypes.Gameboard);
    return isAgainstClock ? undefined : this.gameStart.runningGame;
  }
  readonly eventListActionButtonType = (game: QuickPlayGameModel) => this.gameStart.buttonOf(game);
  readonly findRunningGames = (): void => void this.gameStart.findRunningGames();
  /** Answers whether the player is in a game now. */
  readonly startGame = (game: QuickPlayGameModel, options?: StartOptions): Promise<boolean> =>
    this.gameStart.begin(game, options);
  /** `kingdom` is for the analytics. */
  readonly refillAndStartGame = (kingdom: string, game: QuickPlayGameModel): Promise<void> =>
    this.gameStart.refillAndBegin(kingdom, game);
  /** True when there are enough tickets now and the player wants to play. */
  readonly showQuickPlayGetEnergyDialog = (
    taxonomyFrom: string,
    game: QuickPlayGameModel = QuickPlayGame.Duel,
  ): Promise<boolean> => this.gameStart.offerTickets(taxonomyFrom, game);

  /** True: the player has pressed its button to play, which only stands there with `startGameCTA`. */
  async showRulesDialog(game: QuickPlayGameModel, startGameCTA: boolean): Promise<boolean> {
    const isSamePlayer = samePlayer();
    const { showRules } = await dialogs();
    if (!isSamePlayer()) return false;
    const wantsToPlay = await showRules(game, startGameCTA);
    if (!isSamePlayer()) return false;
    this.markRulesSeen(game);
    return wantsToPlay;
  }

  @action private markRulesSeen({ gameType }: QuickPlayGameModel): void {
    this.hasSeenRuleMapping.set(gameType, true);
  }

  // The lobby

  /** The first time quick play introduces itself. `taxonomyFrom` is for the analytics. */
  async navigateToQuickPlayEventsScreen(taxonomyFrom = ''): Promise<void> {
    const { currentRoute } = this.navigationService;
    if (currentRoute && this.navigationService.isOnHomeScreen()) this.tabBefore = currentRoute;
    await this.visits.run('lobby', () => this.visitLobby(taxonomyFrom));
  }

  private async visitLobby(taxonomyFrom: string): Promise<void> {
    const isSamePlayer = samePlayer();
    const isNew = !this.hasSeenFTUEOverlay && this.quickPlayEventsStore.isEnabled;
    const leaderboardUIStore = DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
    // The lobby itself asks for running games, but what comes before it would hold up the player.
    const isHeldUp = isNew || leaderboardUIStore.shouldShowResults;
    const isBackInGame = isHeldUp ? await this.gameStart.isBackInGame() : this.gameStart.isGameRunning;
    if (!isSamePlayer()) return;
    if (isBackInGame) {
      await this.openLobby();
      return;
    }
    if (isNew) {
      this.quickPlayEventsStore.sendQuickPlayEventsFTUEInboxMessage();
      await this.showFTUEOverlay(taxonomyFrom);
      if (!isSamePlayer()) return;
      // That is enough for one visit: results wait in the lobby.
      this.isFirstVisit = true;
      await this.openLobby();
      return;
    }
    const hasResults = leaderboardUIStore.shouldShowResults;
    if (hasResults && !(await this.handleRewardFlow())) return;
    const { currentLeaderboardStatus: status } = DependencyContainer.get(DomainStoreTypes.QuickPlayEventsLeaderboard);
    const isWeekOver = status === QuickPlayEventsLeaderboardStatus.EndOfWeek;
    if (!hasResults || !isWeekOver) await this.openLobby();
    if (hasResults && isSamePlayer()) await this.leaveResults();
  }

  /** Claims what last week has brought, and shows how the player did. False: the player has gone elsewhere meanwhile. */
  readonly handleRewardFlow = (): Promise<boolean> => this.lastWeek.show();

  /**
   * Last week's result comes before a game. Before the player's first game of a kind it waits in the lobby's strip. False:
   * the player has gone elsewhere meanwhile.
   */
  async showResultsBefore({ gameType }: QuickPlayGameModel): Promise<boolean> {
    const { shouldShowResults } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
    const hasPlayed = this.hasSeenRuleMapping.get(gameType) === true;
    return !shouldShowResults || this.lastWeek.hasFailed || !hasPlayed || this.handleRewardFlow();
  }

  /** From the lobby. */
  readonly showResults = async (): Promise<void> => {
    if (await this.handleRewardFlow()) await this.leaveResults();
  };

  /** Also after a claim that has failed the leaderboard opens. The player hears that their box still waits. */
  private async leaveResults(): Promise<void> {
    await this.openLeaderboard();
    const { shouldShowResults } = DependencyContainer.get(ScreenStoreTypes.QuickPlayEventsLeaderboard);
    if (shouldShowResults) (await dialogs()).tellThatResultsWait();
  }

  readonly openLobby = (): Promise<unknown> =>
    this.navigationService.navigate({ routeName: NavigationRouteName.QuickPlayEvents });

  readonly openLeaderboard = (): Promise<unknown> =>
    this.navigationService.navigate({ routeName: NavigationRouteName.QuickPlayEventsLeaderboard });

  async showFTUEOverlay(taxonomyFrom: string): Promise<void> {
    if (goesOnElsewhere()) return;
    const isSamePlayer = samePlayer();
    const { showIntroduction } = await dialogs();
    if (!isSamePlayer()) return;
    QuickPlayEventsTaxonomy.trackFTUEIntroOverlayViewed(taxonomyFrom);
    await showIntroduction();
  }

  /** Explains tickets, unless the player has left the lobby meanwhile. */
  async showTicketTimerFTUEOverlay(taxonomyFrom: string): Promise<void> {
    if (goesOnElsewhere()) return;
    const { showTicketTimer } = await dialogs();
    if (this.navigationService.currentRoute !== NavigationRouteName.QuickPlayEvents) return;
    // A player who comes back to a game has no time for it.
    if (this.gameStart.isGameRunning) return;
    QuickPlayEventsTaxonomy.trackTicketTimerFTUEViewed(taxonomyFrom);
    await showTicketTimer();
  }

  readonly onSeenFTUEOverlay = action((): void => {
    this.hasSeenFTUEOverlay = true;
  });

  readonly onSeenTicketTimerFTUEOverlay = action((): void => {
    this.hasSeenTicketTimerFTUEOverlay = true;
  });

  async tellThatItIsOver(): Promise<void> {
    (await dialogs()).tellThatItIsOver();
  }

  // Ways to it from outside

  readonly executeDeepLink = (link: DeepLinkInfo): Promise<void> => followQuickPlayLink(this, link);

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    return notices[type] ?? null;
  }

  private readonly handleGameListViewableItemsChanged = (types: readonly unknown[]): void => {
    if (this.hasSeenGameListCell || !types.includes(GameListSectionType.QuickPlayEvents)) return;
    this.hasSeenGameListCell = true;
    const balance = this.energyStore.energy(EnergyType.QuickPlayEvent);
    QuickPlayEventsTaxonomy.trackGameListCellViewed(this.isEventOn, balance, this.gameListNavigationTarget);
  };

  /** For the analytics: last week's results do not wait for the player. */
  get isEventOn(): boolean {
    return !DependencyContainer.find(ScreenStoreTypes.QuickPlayEventsLeaderboard)?.shouldShowResults;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    QuickPlayEventsUIStore: QuickPlayEventsUIStore;
  }
}
