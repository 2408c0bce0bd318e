import { compareStructural, observableRef, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes, type Token } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { object, serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { JoinedFlows } from '@/core/utils/JoinedFlows';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { getChallengeGoalKey } from '@/features/challenges';
import type { GameModel } from '@/features/games';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { SoloChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import { hasToWait, type SoloGoal } from '../models/goals';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeCreateGameSource as Source } from '../models/SoloChallengeCreateGameSource';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { SoloLadderCellStatus } from '../models/SoloLadderCellStatus';
import { BotNotice } from '../notices/BotNotice';
import { NewLadderMessage } from '../notices/NewLadderMessage';
import { ticketsNoticeConfig } from '../notices/ticketsNoticeConfig';
import { LadderProgress } from '../progress/LadderProgress';
import { BotTurns } from './BotTurns';
import { EndPageRequests } from './EndPageRequests';
import { followLadderLink } from './followLadderLink';
import { followOffer } from './followOffer';
import { GameCreation } from './GameCreation';
import { GoalOffers } from './GoalOffers';
import { markFree, PaidGames } from './PaidGames';
import { soloBots } from './soloBots';
import { soloDialogs } from './soloDialogs';
import type { SoloChallengeStore } from './SoloChallengeStore';
import { SurfacedGoals } from './SurfacedGoals';

type Created = Promise<GameModel | null>;
type Ladder = SoloChallenge | null | undefined;

/** Players who want tickets do not wait long for news of other devices. */
const kPatienceForGames = 1.5 * kSecondInMillis;

/**
 * How players come to games on the ladders of one kind. Everybody who offers a goal goes by `ctaStatusOf`, and hands it
 * to `handleGameCreateCTAPress`. At most one game begins at a time.
 */
export class SoloChallengeUIStore extends InjectableBase {
  @serialisable(object(LadderProgress)) @observableRef accessor progress = new LadderProgress();
  readonly surfacing: SurfacedGoals;
  readonly botNotice: BotNotice;
  private readonly newLadderMessage = new NewLadderMessage(this);
  isGameCreationInProgress = false;
  private readonly joinedFlows = new JoinedFlows<GameModel | undefined>();
  private readonly creation: GameCreation;
  private readonly offers: GoalOffers;
  private readonly paidGames: PaidGames;
  private readonly botTurns: BotTurns;
  private readonly endPageRequests = new EndPageRequests(this);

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
  ) {
    super(name);
    this.surfacing = new SurfacedGoals(soloChallengeStore);
    this.creation = new GameCreation(soloChallengeStore);
    this.offers = new GoalOffers(soloChallengeStore, this.creation);
    this.paidGames = new PaidGames(this.creation);
    this.botTurns = new BotTurns(soloChallengeStore);
    this.botNotice = new BotNotice(this);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.follow(
      'newLadders',
      () => this.soloChallengeStore.currentChallengeSequence,
      sequence => sequence && this.progress.setupProgressionDataForChallenges(sequence),
    );
    this.eventEmitterService.addListener(PyxoEvent.GetHubixGames, this.automateBotMoves);
    this.follow('botTurn', () => this.botTurns.gameToPlay?.moves.length, this.automateBotMoves);
    this.follow('inbox', () => this.newLadderMessage.due, this.newLadderMessage.sendNewLadderInboxMessage);
    // The native part has one notice of a bot, for the main ladders.
    if (this.soloChallengeStore.multiSoloChallengeType === SoloChallengeMultiType.MAIN) this.setupNotifications();
  }

  /** For developers: leaves the message in the inbox again. */
  readonly sendNewLadderInboxMessage = (): void =>
    this.newLadderMessage.sendNewLadderInboxMessage(this.soloChallengeStore.currentChallengeSequence ?? null);

  private setupNotifications(): void {
    const { tryAgain, updateBotAvailableNotif } = this.botNotice;
    this.follow('botNotice', () => this.botNotice.occasion, updateBotAvailableNotif, { equals: compareStructural });
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, updateBotAvailableNotif);
    this.eventEmitterService.addListener(AppLifeCycleEvent.Background, tryAgain);
  }

  override forgetPlayer(): void {
    this.joinedFlows.forget();
    this.endPageRequests.forgetPlayer();
    this.creation.forgetPlayer();
    this.offers.goalBeingPaid = undefined;
    this.botNotice.cancel();
  }

  /** Has the native board play the bot's turn where nobody sees it. */
  readonly automateBotMoves = (): void => void this.botTurns.automate();

  // What a goal offers

  /** What a press on a goal does now. Observable. `cellStatus` is that of a row that moves on the ladder's screen. */
  ctaStatusOf(goal: SoloGoal, ladder: SoloChallenge, cellStatus?: SoloLadderCellStatus): Status {
    return this.offers.statusOf(goal, ladder, cellStatus);
  }
  /** Another game runs, or the last one has yet to be booked. */
  tellWhyOccupied(): void {
    this.offers.tellWhyOccupied();
  }

  canWatchToEarnForGoal(goal: SoloGoal): boolean {
    return hasToWait(goal) && this.offers.isFilmOffered;
  }
  isChallengeLocked(ladder: SoloChallenge): boolean {
    return this.offers.isLocked(ladder);
  }
  relevantGoalIndex(ladder: Ladder): number {
    return this.offers.relevantGoalIndex(ladder);
  }

  /** Whether waits are bought without a question: on the ladder, in lists of games and after a game. */
  get shouldUseBatch3LadderCTANoConfirm(): boolean {
    return this.soloChallengeStore.settings.getVariable('no_confirm_ladder');
  }
  get shouldUseBatch3GamesListNoConfirm(): boolean {
    return this.soloChallengeStore.settings.getVariable('no_confirm_games_list');
  }
  get shouldUseBatch3EOGCTANoConfirm(): boolean {
    return this.soloChallengeStore.settings.getVariable('no_confirm_eog');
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

  /**
   * Does what a goal's button says. `done` hears whether there is a new game; not at all for a locked goal. Where the
   * button says no price nothing is paid without a question.
   */
  async handleGameCreateCTAPress(
    status: Status,
    goal: SoloGoal,
    ladder: SoloChallenge,
    skipsQuestion = false,
    done: (isCreated: boolean, game?: GameModel) => void = () => {},
    isPriceHidden = false,
  ): Promise<void> {
    if (status === Status.Locked) return;
    const { game, isCreated } = await followOffer(this, status, { goal, ladder }, { isPriceHidden, skipsQuestion });
    done(isCreated, game ?? undefined);
  }

  createGame(goalIndex: number, source: Source, shouldOpen = true, ladder: Ladder = this.currentLadder): Created {
    return this.begin(goalIndex, ladder, (own, goal) => this.creation.begin({ ladder: own, goal, source, shouldOpen }));
  }

  createGameAfterPayToPlay(goalIndex: number, ladder: Ladder = this.currentLadder, skipsQuestion = false): Created {
    return this.begin(goalIndex, ladder, async (own, goal) => {
      runInAction(() => (this.offers.goalBeingPaid = getChallengeGoalKey(own.challengeModel, goal)));
      try {
        return await this.paidGames.withCoins(own, goal, skipsQuestion);
      } finally {
        runInAction(() => (this.offers.goalBeingPaid = undefined));
      }
    });
  }

  createGameAfterTokenSpend(goalIndex: number, ladder: Ladder = this.currentLadder, asksFirst = false): Created {
    return this.begin(goalIndex, ladder, (own, goal) => this.paidGames.withToken(own, goal, asksFirst));
  }

  createGameAfterWatchToEarn(goalIndex: number, ladder: Ladder = this.currentLadder): Created {
    return this.begin(goalIndex, ladder, (own, goal) => this.paidGames.withFilm(own, goal));
  }

  /** Leads players with too few tickets to more. True when there are enough, and the player still wants to play. */
  async getTicketsFor(goal: SoloGoal, ladder: SoloChallenge, taxonomyFrom: string): Promise<boolean> {
    if (!this.checkNetwork()) return false;
    if (this.creation.hasTicketsFor(goal, ladder)) return true;
    const isSamePlayer = samePlayer();
    // Another device may have spent them on a game that still runs: more of them would be of no use.
    await promiseWithTimeout(this.gameStore.fetchGames({ forceRefresh: true }), kPatienceForGames);
    if (!isSamePlayer()) return false;
    if (!this.offers.isOccupied) return (await this.creation.refill(goal, ladder, taxonomyFrom)) && isSamePlayer();
    this.offers.tellWhyOccupied();
    return false;
  }

  /** Players with too few tickets are led to more first. */
  createGameAfterEnergySpend(goalIndex: number, taxonomyFrom: string, ladder: Ladder = this.currentLadder): Created {
    return this.begin(goalIndex, ladder, async (own, goal) => {
      if (!(await this.getTicketsFor(goal, own, taxonomyFrom))) return undefined;
      return this.creation.begin({ ladder: own, goal, source: Source.Energy });
    });
  }

  /** Players who have no network are told so. */
  checkNetwork(): boolean {
    const { isOnline } = this.connectivityStore;
    if (!isOnline) this.userGameUIStore.tellFailure(new Error('There is no network'));
    return isOnline;
  }

  /** The flow holds on to its ladder: the server may list others before the game begins. */
  private async begin(
    goalIndex: number,
    ladder: Ladder,
    create: (ladder: SoloChallenge, goal: SoloGoal) => Promise<GameModel | undefined>,
  ): Created {
    const goal = ladder?.getGoalForIndex(goalIndex);
    if (!ladder || !goal) return null;
    if (!this.checkNetwork()) return null;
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

  /** Features that give tokens call it. Settles once the dialog is open. `source` is for the analytics. */
  showTokensRechargeDialog(_forPurchase: boolean, _hasMoreDialogsInFlow: boolean, source: string) {
    return soloDialogs.tellOfNewTokens(source);
  }

  readonly executeDeepLink = (): Promise<void> => followLadderLink(this);

  // Notices

  getLocalNotificationConfig({ type }: LocalNotificationIdentifier): LocalNotificationConfig | null {
    if (type === SoloChallengeNotificationType.BotUnlock) return this.botNotice.soloChallengeBotUnlockConfig;
    return type === SoloChallengeNotificationType.EnergyRefilled ? ticketsNoticeConfig : null;
  }

  getEnergyRefillNotifMessage(goalIndex: number, ladder: Ladder): string {
    const what = this.soloChallengeStore.hasActiveCurrentChallengeGame ? 'continue' : 'start';
    return this.textOfTickets(`notification_${what}`, goalIndex, ladder);
  }

  /** For players who have the app open. */
  getEnergyRefillInlineNotifMessage(goalIndex: number, ladder: Ladder): string {
    return this.textOfTickets('inline_notification', goalIndex, ladder);
  }

  private textOfTickets(
    kind: 'inline_notification' | 'notification_continue' | 'notification_start',
    goalIndex: number,
    ladder: Ladder,
  ): string {
    const isFlash = this.soloChallengeStore.multiSoloChallengeType === SoloChallengeMultiType.FLASH;
    const text = loc(`${isFlash ? 'flash_solo' : 'solo'}_challenge_tickets_refilled_${kind}`);
    return sprintf(text, this.getSoloBotDisplayName(goalIndex, ladder));
  }

  /** The board's end page asks for the next bot, and for the same again. */
  readonly handleAdvanceRequested = (): Created => this.endPageRequests.playNext();
  readonly handleRematchRequested = (): Created => this.endPageRequests.playAgain();

  readonly handleCreateSoloChallengeGameEvent = ({ goalIndex }: { readonly goalIndex: number }): Created =>
    this.createGame(goalIndex, Source.AppEvent);

  /** The board has skipped the wait for the next bot. */
  readonly handleSCBypassTimeRemainingForGoalEvent = (): void => {
    const goal = this.currentLadder?.latestPlayableGoal;
    if (this.currentLadder && goal) markFree(this.currentLadder, goal);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    SoloChallengeUIStore: SoloChallengeUIStore;
  }
}
