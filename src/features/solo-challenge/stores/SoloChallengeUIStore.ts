import { compareStructural, computed, observable, runInAction, when } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
  type Token,
} from '@/core/container';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { getChallengeGoalKey } from '@/features/challenges';
import { EnergyFeatureTaxonomy, EnergyType } from '@/features/energy';
import type { GameModel } from '@/features/games';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { configOf, hasToWait, type SoloGoal, starsOf } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCreateGameSource as Source } from '../models/SoloChallengeCreateGameSource';
import { SoloChallengeCtaStatus as Status, type SoloPayment } from '../models/SoloChallengeCtaStatus';
import { kStarsPerGoal } from '../models/soloConstants';
import { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { BotTurns } from './BotTurns';
import { EndPageRequests } from './EndPageRequests';
import { GameCreation } from './GameCreation';
import { markFree, PaidGames } from './PaidGames';
import { soloBots } from './soloBots';
import '../neighbours';
import { soloDialogs } from './soloDialogs';
import type { SoloChallengeStore } from './SoloChallengeStore';

type Created = Promise<GameModel | null>;
type Ladder = SoloChallenge | null | undefined;
type Tickets = { readonly count: number; readonly playerId: number | undefined };

const { AboutToComplete, AboutToCompleteMastery, Completed, Unlocked } = SoloLadderCellStatus;
const openStatuses: readonly SoloLadderCellStatus[] = [AboutToComplete, AboutToCompleteMastery, Completed, Unlocked];

/** A link can be faster than the server's list of ladders. In milliseconds. */
const kPatience = 5 * kSecondInMillis;
/** Players who want tickets do not wait long for news of other devices. */
const kPatienceForGames = 1.5 * kSecondInMillis;

/**
 * How players come to games on the ladders of one kind. Everybody who offers a goal goes by `ctaStatusOf`, and hands it
 * to `handleGameCreateCTAPress`. At most one game begins at a time.
 */
export class SoloChallengeUIStore extends InjectableBase {
  /** The player has pressed a price, which stays on the button until the game is there. */
  @observable private accessor goalBeingPaid: string | undefined;

  private isGameCreationInProgress = false;
  private readonly joinedFlows = new JoinedFlows<GameModel>();
  private readonly creation: GameCreation;
  private readonly paidGames: PaidGames;
  private readonly botTurns: BotTurns;

  constructor(
    name: Token<SoloChallengeUIStore> = ScreenStoreTypes.SoloChallenge,
    readonly soloChallengeStore: SoloChallengeStore = inject(DomainStoreTypes.SoloChallenge),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userGameUIStore = inject(ScreenStoreTypes.UserGame),
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {
    super(name);
    this.creation = new GameCreation(soloChallengeStore);
    this.paidGames = new PaidGames(this.creation);
    this.botTurns = new BotTurns(soloChallengeStore);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.eventEmitterService.addListener(PyxoEvent.GetHubixGames, this.automateBotMoves);
    this.eventEmitterService.addListener(
      HybridAppEvents.SoloChallengeBypassTimeRemainingForGoal,
      this.handleSCBypassTimeRemainingForGoalEvent,
    );
    this.follow('botTurn', () => this.botTurns.gameToPlay?.moves.length, this.automateBotMoves);
    this.follow('tickets', () => this.tickets, this.noticeSpending, { equals: compareStructural });
  }

  override forgetPlayer(): void {
    this.joinedFlows.forget();
    this.creation.forgetPlayer();
    this.goalBeingPaid = undefined;
  }

  private get tickets() {
    return { count: this.energyStore.energy(EnergyType.SoloSeriesEnergy), playerId: this.userStore.loggedInUser?.id };
  }

  /** Tickets that go without a press here have paid for a game on another device. */
  private readonly noticeSpending = (now: Tickets, before: Tickets | undefined): void => {
    const isSpent = before !== undefined && now.playerId === before.playerId && now.count < before.count;
    if (isSpent && now.playerId && !this.isGameCreationInProgress)
      void this.gameStore.fetchGames({ forceRefresh: true });
  };

  /** Has the native board play the bot's turn where nobody sees it. */
  readonly automateBotMoves = (): void => void this.botTurns.automate();

  // What a goal offers

  /** What a press on a goal does now. Observable. A row that takes part in a movement tells its own status. */
  ctaStatusOf(goal: SoloGoal, ladder: SoloChallenge, cellStatus: SoloLadderCellStatus = Unlocked): Status {
    const { soloChallengeStore } = this;
    const sequence = soloChallengeStore.currentChallengeSequence;
    if (this.goalBeingPaid === getChallengeGoalKey(ladder.challengeModel, goal)) return Status.Pay;
    if (!sequence || !openStatuses.includes(cellStatus)) return Status.Locked;
    const ownGame = soloChallengeStore.getGameForGoal(goal, ladder);
    if (ownGame && !soloChallengeStore.isGameOverOnHubix(ownGame)) return Status.Continue;
    if (!sequence.isMasteryCompleted && starsOf(goal) === kStarsPerGoal) return Status.MasteryCompleted;
    const payment = this.paymentFor(goal, ladder);
    return this.isOccupied ? Status[`${payment}Occupied`] : payment;
  }

  /** At most one game runs on the ladders of one kind. */
  private get isOccupied(): boolean {
    const { mostRecentGame } = this.soloChallengeStore;
    return mostRecentGame !== undefined && !this.soloChallengeStore.isGameOverOnHubix(mostRecentGame);
  }

  /** A game that is over holds the others back, too, until the server has booked it. */
  private tellWhyOccupied(): void {
    const { mostRecentGame } = this.soloChallengeStore;
    if (!mostRecentGame?.isGameOver) return void soloDialogs.tellOfRunningGame();
    void this.soloChallengeStore.refreshChallenge({ challengeId: mostRecentGame.game_data.challenge_id });
    void soloDialogs.tellOfCounting();
  }

  private paymentFor(goal: SoloGoal, ladder: SoloChallenge): SoloPayment {
    if (this.soloChallengeStore.isSoloSeriesEnergyEnabled && configOf(goal).energy_cost) return Status.Energy;
    const hasSeenFilm = this.creation.filmsSeen.has(getChallengeGoalKey(ladder.challengeModel, goal));
    if (!hasToWait(goal) || hasSeenFilm) return Status.Free;
    if (DependencyContainer.find(DomainStoreTypes.SeasonPass)?.canSpendSoloChallengeTokens) return Status.Tokens;
    return this.isFilmOffered ? Status.WatchToEarn : Status.Pay;
  }

  canWatchToEarnForGoal(goal: SoloGoal): boolean {
    return hasToWait(goal) && this.isFilmOffered;
  }

  /** The films' store counts each time that it says no: all goals share one answer. */
  @computed({ keepAlive: true }) private get isFilmOffered(): boolean {
    return DependencyContainer.find(ScreenStoreTypes.WatchToEarn)?.isSoloChallengeAdvanceEnabled ?? false;
  }

  isChallengeLocked({ challengeModel }: SoloChallenge): boolean {
    const sequence = this.soloChallengeStore.currentChallengeSequence;
    return !sequence || sequence.latestUnlockedLadderIndex < sequence.getChallengeIndexInSequence(challengeModel.id);
  }

  /** The goal that matters now: of the running game, or the next one, or the weakest bot that still has stars. */
  relevantGoalIndex(ladder: Ladder): number {
    const { activeCurrentChallengeGame: game } = this.soloChallengeStore;
    if (!ladder) return 0;
    if (game?.game_data.challenge_id === ladder.challengeModel.id) return game.game_data.goal_index ?? 0;
    const [weakest] = ladder.isChallengeCompleted ? ladder.incompleteMasteryGoalsSortedByLowestBot : [];
    return weakest?.index ?? ladder.latestPlayableGoalIndex;
  }

  /** Whether waits are bought without a question: on the ladder, in lists of games and after a game. */
  get shouldUseBatch3LadderCTANoConfirm(): boolean {
    return this.soloChallengeStore.optimization.getVariable('no_confirm_ladder');
  }
  get shouldUseBatch3GamesListNoConfirm(): boolean {
    return this.soloChallengeStore.optimization.getVariable('no_confirm_games_list');
  }
  get shouldUseBatch3EOGCTANoConfirm(): boolean {
    return this.soloChallengeStore.optimization.getVariable('no_confirm_eog');
  }

  // The bots. The player's own ladder unless another is given.

  getSoloBotDisplayName(goalIndex: number, ladder: Ladder = this.currentLadder): string {
    return soloBots.nameOf(goalIndex, ladder);
  }
  getSoloBotTruncatedDisplayName(goalIndex: number, ladder: Ladder = this.currentLadder): string {
    return soloBots.shortNameOf(goalIndex, ladder);
  }
  getSoloBotImageUrl(goalIndex: number, ladder: Ladder = this.currentLadder): string {
    return soloBots.pictureOf(goalIndex, ladder);
  }
  getSoloBotProfileFrameUrl(goalIndex: number | undefined, ladder: Ladder = this.currentLadder): string | undefined {
    return goalIndex === undefined ? undefined : soloBots.frameOf(goalIndex, ladder);
  }

  private get currentLadder(): SoloChallenge | null {
    return this.soloChallengeStore.currentChallenge;
  }

  // Beginning a game. None of these fail: they answer null where no game has come, and have said why.

  /** Does what a goal's button says. `done` hears whether there is a new game; not at all for a locked goal. */
  async handleGameCreateCTAPress(
    status: Status,
    goal: SoloGoal,
    ladder: SoloChallenge,
    skipsQuestion = false,
    done: (isCreated: boolean, game?: GameModel) => void = () => {},
  ): Promise<void> {
    if (status === Status.Locked) return;
    if (status === Status.Continue) {
      const game = this.soloChallengeStore.getGameForGoal(goal, ladder);
      if (game) this.checkSupportedGameAndShow(game);
      return done(false, game ?? undefined);
    }
    if (status.endsWith('Occupied')) this.tellWhyOccupied();
    const game = await this.pressed(status, goal.index, ladder, skipsQuestion);
    done(game !== null, game ?? undefined);
  }

  private async pressed(status: Status, index: number, ladder: SoloChallenge, skipsQuestion: boolean): Created {
    if (status === Status.Free) return this.createGame(index, Source.LadderFree, true, ladder);
    if (status === Status.WatchToEarn) return this.createGameAfterWatchToEarn(index, ladder);
    if (status === Status.Pay) return this.createGameAfterPayToPlay(index, ladder, skipsQuestion);
    if (status === Status.Tokens) return this.createGameAfterTokenSpend(index, ladder);
    if (status === Status.Energy)
      return this.createGameAfterEnergySpend(index, EnergyFeatureTaxonomy.playButton, ladder);
    return null;
  }

  createGame(goalIndex: number, source: Source, shouldOpen = true, ladder: Ladder = this.currentLadder): Created {
    return this.begin(goalIndex, ladder, (own, goal) => this.creation.begin({ ladder: own, goal, source, shouldOpen }));
  }

  createGameAfterPayToPlay(goalIndex: number, ladder: Ladder = this.currentLadder, skipsQuestion = false): Created {
    return this.begin(goalIndex, ladder, async (own, goal) => {
      runInAction(() => (this.goalBeingPaid = getChallengeGoalKey(own.challengeModel, goal)));
      try {
        return await this.paidGames.withCoins(own, goal, skipsQuestion);
      } finally {
        runInAction(() => (this.goalBeingPaid = undefined));
      }
    });
  }

  createGameAfterTokenSpend(goalIndex: number, ladder: Ladder = this.currentLadder, asksFirst = false): Created {
    return this.begin(goalIndex, ladder, (own, goal) => this.paidGames.withToken(own, goal, asksFirst));
  }

  createGameAfterWatchToEarn(goalIndex: number, ladder: Ladder = this.currentLadder): Created {
    return this.begin(goalIndex, ladder, (own, goal) => this.paidGames.withFilm(own, goal));
  }

  /** Leads whoever has too few tickets to more. True when there are enough, and the player still wants to play. */
  async getTicketsFor(goal: SoloGoal, ladder: SoloChallenge, taxonomyFrom: string): Promise<boolean> {
    if (this.creation.hasTicketsFor(goal, ladder)) return true;
    const isSamePlayer = this.localStorageService.samePlayer();
    // Another device may have spent them on a game that still runs: more of them would be of no use.
    await promiseWithTimeout(this.gameStore.fetchGames({ forceRefresh: true }), kPatienceForGames);
    if (!isSamePlayer()) return false;
    if (!this.isOccupied) return (await this.creation.refill(goal, ladder, taxonomyFrom)) && isSamePlayer();
    this.tellWhyOccupied();
    return false;
  }

  /** Whoever has too few tickets is led to more first. */
  createGameAfterEnergySpend(goalIndex: number, taxonomyFrom: string, ladder: Ladder = this.currentLadder): Created {
    return this.begin(goalIndex, ladder, async (own, goal) => {
      if (!(await this.getTicketsFor(goal, own, taxonomyFrom))) return undefined;
      return this.creation.begin({ ladder: own, goal, source: Source.Energy });
    });
  }

  /** The flow holds on to its ladder: the server may list others before the game begins. */
  private async begin(
    goalIndex: number,
    ladder: Ladder,
    create: (ladder: SoloChallenge, goal: SoloGoal) => Promise<GameModel | undefined>,
  ): Created {
    const goal = ladder?.getGoalForIndex(goalIndex);
    if (!ladder || !goal) return null;
    if (!this.connectivityStore.isOnline) {
      this.userGameUIStore.tellFailure(new Error('There is no network'));
      return null;
    }
    this.isGameCreationInProgress = true;
    try {
      return (await this.joinedFlows.run('game', () => create(ladder, goal))) ?? null;
    } catch (error) {
      this.loggingService.error('SoloChallengeUIStore createGame', error);
      this.userGameUIStore.tellFailure(error);
      return null;
    } finally {
      this.isGameCreationInProgress = false;
    }
  }

  // Other ways to games

  checkSupportedGameAndShow(game: GameModel): void {
    if (this.gameStore.isGameSupported(game)) this.gameStore.openGame(game.id);
    else this.showUnsupportedGameDialog();
  }

  showUnsupportedGameDialog(): void {
    void soloDialogs.tellOfNewerGame();
  }

  navigateToLadder(params: object = {}): void {
    const { multiSoloChallengeType } = this.soloChallengeStore;
    void this.navigationService.navigate({
      routeName: NavigationRouteName.SoloChallengeLadder,
      params: { multiType: multiSoloChallengeType, ...params },
    });
  }

  /**
   * Leads to the game that runs, else to the next one. Any web page can write such a link: only a free game begins by
   * itself, and a token is spent after a question.
   */
  async executeDeepLink(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const { currentRoute } = this.navigationService;
    await when(() => this.currentLadder !== null, { timeout: kPatience }).catch(() => {});
    const ladder = this.currentLadder;
    const goal = ladder?.latestPlayableGoal;
    if (!ladder || !goal || !isSamePlayer() || this.navigationService.currentRoute !== currentRoute) return;
    const { activeCurrentChallengeGame: game } = this.soloChallengeStore;
    const status = this.ctaStatusOf(goal, ladder);
    if (game) this.checkSupportedGameAndShow(game);
    else if (status === Status.Free) await this.createGame(goal.index, Source.DeepLink, true, ladder);
    else if (status === Status.Tokens) await this.createGameAfterTokenSpend(goal.index, ladder, true);
    else this.navigateToLadder();
  }

  /** The board's end page asks for the next bot, and for the same again. */
  readonly handleAdvanceRequested = (): Created => new EndPageRequests(this).playNext();
  readonly handleRematchRequested = (): Created => new EndPageRequests(this).playAgain();

  readonly handleCreateSoloChallengeGameEvent = ({ goalIndex }: { readonly goalIndex: number }): Created =>
    this.createGame(goalIndex, Source.AppEvent);

  private readonly handleSCBypassTimeRemainingForGoalEvent = (): void => {
    const goal = this.currentLadder?.latestPlayableGoal;
    if (this.currentLadder && goal) markFree(this.currentLadder, goal);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    SoloChallengeUIStore: SoloChallengeUIStore;
  }
}
