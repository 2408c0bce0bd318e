import { action, compareStructural, observable, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import { wasGrantedBefore } from '@/features/economy';
import type { GameModel } from '@/features/games';
import type { ListedOpponent } from '@/features/games-list';
import { isLastingRefusal } from '@/net/request/isRefusal';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { kAutoStart } from '../auto-start/AutoStartStore';
import { kindNamed } from '../models/kindNames';
import type { SoloChallenge } from '../models/SoloChallenge';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { kSoloChallengeW2EEnergyPackage } from '../models/soloConstants';
import type { SoloChallengeUIStore } from './SoloChallengeUIStore';
import { soloBots } from './soloBots';
import { SpentTickets } from './SpentTickets';
import { TicketsNotice } from './TicketsNotice';

/** Finds the screen store that a game or a ladder belongs to, and hands it what the native part asks for. */
export class SoloChallengeCommonUIStore extends InjectableBase {
  /** The player has seen what home says of the ladders to those who have never climbed. */
  @serialisable() @observable accessor hasSeenFTUE = false;
  /** When the player has seen a film whose ticket is still to come. The server knows a repeated request by it. */
  @serialisable() @observable accessor unpaidFilm: string | undefined;
  /** Home has just led the player to a ladder for the first time: its next press is counted. */
  isFirstClimb = false;
  readonly ticketsNotice: TicketsNotice;
  private readonly spentTickets = new SpentTickets(() => this.isGameBeginning);
  private readonly knownLadders = new Map<number, SoloChallenge>();

  constructor(
    readonly mainSoloChallengeUIStore = inject(ScreenStoreTypes.SoloChallenge),
    readonly soloChallengeCommonStore = inject(DomainStoreTypes.SoloChallengeCommon),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {
    super(ScreenStoreTypes.SoloChallengeCommon);
    this.ticketsNotice = new TicketsNotice(this);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListeners({
      [HybridAppEvents.CreateSoloChallengeGame]: request =>
        this.storeOnBoard.handleCreateSoloChallengeGameEvent(request),
      [HybridAppEvents.SoloChallengeAdvanceRequested]: () => this.storeOnBoard.handleAdvanceRequested(),
      [HybridAppEvents.SoloChallengeRematchRequested]: () => this.storeOnBoard.handleRematchRequested(),
      [HybridAppEvents.SoloChallengeBypassTimeRemainingForGoal]: () =>
        this.storeOnBoard.handleSCBypassTimeRemainingForGoalEvent(),
    });
    const { schedule } = this.ticketsNotice;
    this.follow(
      'ticketsNotice',
      () => this.ticketsNotice.due,
      due => schedule(due),
      { equals: compareStructural },
    );
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, () => schedule());
    this.follow('tickets', () => this.spentTickets.purse, this.spentTickets.notice, { equals: compareStructural });
  }

  override forgetPlayer(): void {
    this.knownLadders.clear();
    this.isFirstClimb = false;
  }

  // Which ladders

  getStoreByMultiType(type: SoloChallengeMultiType): SoloChallengeUIStore {
    const isFlash = type === SoloChallengeMultiType.FLASH;
    return (isFlash && DependencyContainer.find(ScreenStoreTypes.FlashSoloChallenge)) || this.mainSoloChallengeUIStore;
  }

  getTypeByChallengeId(id: number): SoloChallengeMultiType {
    return this.soloChallengeCommonStore.getTypeByChallengeId(id);
  }

  selectStoreByChallengeId(id: number): SoloChallengeUIStore {
    return this.getStoreByMultiType(this.getTypeByChallengeId(id));
  }

  selectStoreByGame({ game_data, id }: GameModel): SoloChallengeUIStore {
    if (game_data.challenge_id) return this.selectStoreByChallengeId(game_data.challenge_id);
    const message = `Game [${id}] missing challengeId, cannot determine store to use`;
    this.loggingService.error('SoloChallengeCommonUIStore selectStoreByGame', message);
    return this.mainSoloChallengeUIStore;
  }

  selectStoreForAfterTurnCell(cellType: string): SoloChallengeUIStore {
    return this.getStoreByMultiType(this.getTypeByGameListSectionType(cellType));
  }

  getTypeByGameListSectionType(sectionType: string): SoloChallengeMultiType {
    return kindNamed(sectionType);
  }

  /** On any ladder. */
  private get isGameBeginning(): boolean {
    return Object.values(SoloChallengeMultiType).some(type => this.getStoreByMultiType(type).isGameCreationInProgress);
  }

  private get storeOnBoard(): SoloChallengeUIStore {
    const { attachedGame } = this.gameboardStore;
    return attachedGame?.isSoloSeries ? this.selectStoreByGame(attachedGame) : this.mainSoloChallengeUIStore;
  }
  get typeOnBoard(): SoloChallengeMultiType {
    return this.storeOnBoard.soloChallengeStore.multiSoloChallengeType;
  }

  /** The game in which something happened last, on any ladder. */
  get mostRecentGame(): GameModel | undefined {
    return this.storeByMostRecentlyPlayed.soloChallengeStore.mostRecentGame;
  }

  get storeByMostRecentlyPlayed(): SoloChallengeUIStore {
    const { flashSoloChallengeStore, mainSoloChallengeStore } = this.soloChallengeCommonStore;
    const [flash, main] = [flashSoloChallengeStore.mostRecentGame, mainSoloChallengeStore.mostRecentGame];
    const isFlashLater = flash !== undefined && flash.lastGameActionTime >= (main?.lastGameActionTime ?? 0);
    return this.getStoreByMultiType(isFlashLater ? SoloChallengeMultiType.FLASH : SoloChallengeMultiType.MAIN);
  }

  // What players see of them

  get shouldShowFTUE(): boolean {
    if (!this.connectivityStore.isOnline || this.hasSeenFTUE) return false;
    const { currentChallengeSequence: sequence, mostRecentGame: game } =
      this.storeByMostRecentlyPlayed.soloChallengeStore;
    const hasBegun = game !== undefined && !DependencyContainer.get(kAutoStart).isAutoStartGame(game);
    return sequence !== null && !sequence.hasAttempted && !hasBegun;
  }

  @action markFTUESeen(): void {
    this.hasSeenFTUE = true;
  }

  /** Tokens come with the season pass. */
  get shouldShowTokensUI(): boolean {
    return DependencyContainer.find(DomainStoreTypes.SeasonPass)?.passPerks.isSoloChallengeTokensEnabled ?? false;
  }

  get shouldShowEnergyFrictionAdjustments(): boolean {
    return this.experiment.getVariable('energy_friction');
  }
  get isCarouselOptimizationEnabled(): boolean {
    return this.experiment.getVariable('carousel_optimization');
  }
  private get experiment() {
    return this.soloChallengeCommonStore.optimizationMultiLadder;
  }

  /** Shows the second ladder, in its introduction. */
  get prestigeFTUEImageUrl(): string {
    return `${this.configStore.getString('SoloSeriesSharedBaseImageUrl')}sc_prestige_ftue.png`;
  }

  // Tickets

  get soloChallengeTypeForEnergyRefillNotification(): SoloChallengeMultiType | null {
    return this.ticketsNotice.typeToNotify;
  }
  shouldFireEnergyRefillNotificationForType(type: SoloChallengeMultiType, date: Date): boolean {
    return this.ticketsNotice.isWorthwhile(type, date);
  }
  tryScheduleEnergyRefillNotification(): void {
    this.ticketsNotice.schedule();
  }
  cancelEnergyRefillNotification(): void {
    this.ticketsNotice.cancel();
  }

  /** Shows a film and has its tickets given. One that has brought none counts for the next try. Never fails. */
  async showWatchToEarnRefillEnergy(): Promise<boolean> {
    const isSamePlayer = samePlayer();
    if (!this.soloChallengeCommonStore.isSoloSeriesEnergyEnabled) return false;
    const isRepeated = this.unpaidFilm !== undefined;
    const films = DependencyContainer.find(ScreenStoreTypes.WatchToEarn);
    if (!isRepeated && !(await films?.showWatchToEarn('SoloChallengeEnergy'))) return false;
    if (!isSamePlayer()) return false;
    const film = this.unpaidFilm ?? String(TimeUtils.serverTime);
    this.setUnpaidFilm(film);
    try {
      const granted = await this.economyStore.grantPackage(kSoloChallengeW2EEnergyPackage, film);
      if (granted) this.setUnpaidFilm(undefined);
      return granted !== null;
    } catch (error) {
      this.loggingService.error('SoloChallengeCommonUIStore.showWatchToEarnRefillEnergy', error);
      // What the server refuses twice it will never give: the player can watch another.
      const isLost = wasGrantedBefore(error) || (isRepeated && isLastingRefusal(error));
      if (isLost && isSamePlayer()) this.setUnpaidFilm(undefined);
      return false;
    }
  }

  private setUnpaidFilm(film: string | undefined): void {
    runInAction(() => (this.unpaidFilm = film));
  }

  // Games

  /** The ladder of a game. Once known it stays so, also when it ends before the game. */
  ladderById(challengeId: number): SoloChallenge | null {
    const { currentChallengeSequence } = this.selectStoreByChallengeId(challengeId).soloChallengeStore;
    const ladder = currentChallengeSequence?.findSoloChallengeById(challengeId);
    if (ladder) this.knownLadders.set(challengeId, ladder);
    return ladder ?? this.knownLadders.get(challengeId) ?? null;
  }

  /** The bot of a ladder's game, under its own name and with its own face. */
  botInGame(game: GameModel): ListedOpponent | undefined {
    const { challenge_id, goal_index } = game.game_data;
    const { opponent } = game;
    if (!opponent || !game.isSoloSeries || !challenge_id || goal_index === undefined) return undefined;
    const ladder = this.ladderById(challenge_id);
    const displayName = soloBots.nameOf(goal_index, ladder);
    if (!displayName) return undefined;
    return {
      id: opponent.id,
      displayName,
      firstInitial: displayName.charAt(0),
      isCurrentUser: false,
      isOpenPracticePartnerBot: false,
      isCelebribot: false,
      getImageUrl: () => soloBots.pictureOf(goal_index, ladder) || null,
    };
  }

  /** Games of ladders that are over show nowhere; the one on the board stays until it has ended. */
  isGameForAnyCurrentChallenge(game: GameModel): boolean {
    if (!game.isGameOver && game.id === this.gameboardStore.attachedGameId) return true;
    const { flashSoloChallengeStore, mainSoloChallengeStore } = this.soloChallengeCommonStore;
    return [mainSoloChallengeStore, flashSoloChallengeStore].some(({ currentChallengeSequence }) =>
      currentChallengeSequence?.getChallengeForGame(game),
    );
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    SoloChallengeCommonUIStore: SoloChallengeCommonUIStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.CreateSoloChallengeGame]: [goal: { readonly goalIndex: number }];
  }
}
