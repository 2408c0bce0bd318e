import { compareStructural, computed, observable, runInAction } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { onReturn } from '@/core/events/onReturn';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { map, raw, serialisable } from '@/core/model';
import type { ChallengeModel } from '@/features/challenges';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { CasualGameEvent } from '../models/CasualGameEvent';
import { CasualGameEventState } from '../models/CasualGameEventState';
import { CasualGameStatus, isGameData, opensAt } from '../models/gameData';
import type { ProgressRecord } from './CasualGameService';
import { sendCasualGameEventInboxMessage } from './leaveInboxMessage';
import { ProgressRecords } from './ProgressRecords';
import { PuzzleSets } from './PuzzleSets';
import { puzzleConfigFrom } from './puzzleConfig';
import { generatePricingSchedule, type PricingInfo } from './puzzlePrices';
import { WheelNotices } from './WheelNotices';

const { BasicUnlocked, BonusForSale, BonusUnlocked, Completed, Locked, UnlockForSale } = CasualGameEventState;

interface SyncedPuzzles {
  readonly numBonusPuzzleCompleted?: number;
  readonly paidEvents?: readonly string[];
}

/** Events whose puzzles are played on a web page: which ones there are, and what opens their puzzles. */
export class CasualGameEventStore extends InjectableBase {
  @serialisable() @observable accessor numBonusPuzzleCompleted = 0;
  /** Ids of events for whose next puzzles the player has paid. They are still to open. */
  @serialisable(raw()) @observable accessor paidEvents: readonly string[] = [];
  @serialisable(map(raw())) readonly unsentRecords = observable.map<string, ProgressRecord>([], { deep: false });

  /** Each event stays the same object as long as the server lists it. */
  private readonly events = new WeakMap<ChallengeModel, CasualGameEvent>();
  readonly eventListenerDisposable = new Map<number, () => void>();
  private readonly records = new ProgressRecords(this.unsentRecords);
  readonly sendUnsentRecords = this.records.resend;
  private readonly puzzleSets = new PuzzleSets(this, this.records);
  private readonly notices = new WheelNotices(this);

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly casualGameService = inject(ServiceTypes.CasualGame),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.CasualGameEvent);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    onReturn(this.handleLaunchEvent);
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, () =>
      this.runningChallenges.forEach(this.scheduleLocalNotification),
    );
    this.follow('events', () => this.runningChallenges, this.listenTo);
    // An answer that was under way may know less than the player has solved since.
    this.follow(
      'unsent',
      () => this.currentChallenges.map(event => [event, event.gameData, this.unsentOf(event)] as const),
      events => {
        for (const [event, , record] of events) if (record) event.updateGameData(record.game_data);
      },
    );
    const isOnline = () => this.connectivityStore.isOnline;
    this.follow('online', isOnline, isOn => isOn && void this.records.resend());
    this.follow(
      'player',
      () => this.userStore.loggedInUser?.id,
      id => id && void this.handleLaunchEvent(),
    );
  }

  override forgetPlayer(): void {
    this.records.forgetPlayer();
    for (const dispose of this.eventListenerDisposable.values()) dispose();
    this.eventListenerDisposable.clear();
  }

  // What is switched on

  private get optimization() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.CasualGameEvent);
  }
  get isEnabled(): boolean {
    return this.initialized && this.optimization.getVariable('enabled');
  }
  get isBonusPuzzleEnabled(): boolean {
    return this.optimization.getVariable('bonus_puzzles_enabled');
  }
  get isAdvancePurchaseEnabled(): boolean {
    return this.optimization.getVariable('advance_purchase_enabled');
  }
  get isRNDialogEnabled(): boolean {
    return this.optimization.getVariable('rn_dialog_enabled');
  }
  get isBannerAdsEnabled(): boolean {
    return this.optimization.getVariable('banner_ads_enabled');
  }
  @computed get ivraPuzzleConfig() {
    return puzzleConfigFrom(this.optimization.getVariable('ivra_puzzle_config'));
  }
  get numBonusPuzzlesPerSet(): number {
    return this.ivraPuzzleConfig.bonusSetDifficulty.length;
  }

  readonly generatePricingSchedule = generatePricingSchedule;
  @computed get advancePuzzlePricingSchedule(): readonly PricingInfo[] {
    return generatePricingSchedule(this.optimization.getVariable('advance_puzzle_pricing'));
  }
  @computed get bonusPuzzlePricingSchedule(): readonly PricingInfo[] {
    return generatePricingSchedule(this.optimization.getVariable('bonus_puzzle_pricing'));
  }
  @computed get backUpW2EPricingInfo(): PricingInfo | undefined {
    return generatePricingSchedule([this.optimization.getVariable('back_up_pricing')])[0];
  }

  // The events

  /** Also those that are over, as long as their reward waits. */
  @computed get currentChallenges(): readonly CasualGameEvent[] {
    if (!this.isEnabled) return [];
    return this.challengesStore.currentCasualGameEventChallenges
      .filter(({ configData, localizedConfigData }) => configData && Object.keys(localizedConfigData ?? {}).length > 0)
      .map(this.eventOf)
      .filter(({ gameData }) => gameData !== undefined);
  }

  private readonly eventOf = (challenge: ChallengeModel): CasualGameEvent => {
    const event = this.events.get(challenge) ?? new CasualGameEvent(challenge);
    this.events.set(challenge, event);
    return event;
  };

  @computed({ equals: compareStructural }) private get runningIds(): readonly number[] {
    return this.currentChallenges.filter(({ challengeModel }) => challengeModel.isActive).map(event => event.id);
  }
  @computed get runningChallenges(): readonly CasualGameEvent[] {
    return this.runningIds.flatMap(id => this.getCasualGameEventById(id) ?? []);
  }
  get currentActiveChallenges(): readonly CasualGameEvent[] {
    const resting: readonly CasualGameEventState[] = [Locked, Completed];
    return this.runningChallenges.filter(event => !resting.includes(this.casualGameEventState(event)));
  }
  get currentNewChallenges(): readonly CasualGameEvent[] {
    return this.runningChallenges.filter(({ challengeModel }) => challengeModel.isNew);
  }

  getCasualGameEventById(id: unknown): CasualGameEvent | undefined {
    return this.currentChallenges.find(event => event.id === id);
  }

  casualGameEventState(event: CasualGameEvent): CasualGameEventState {
    const { challengeModel, isCompleted, isNextPuzzleAvailable } = event;
    if (challengeModel.isExpired) return isCompleted ? Completed : Locked;
    if (isNextPuzzleAvailable) return isCompleted ? BonusUnlocked : BasicUnlocked;
    if (isCompleted) return this.isBonusPuzzleEnabled ? BonusForSale : Completed;
    return this.isAdvancePurchaseEnabled ? UnlockForSale : Locked;
  }

  isInBonusState(event: CasualGameEvent): boolean {
    return [BonusForSale, BonusUnlocked].some(state => state === this.casualGameEventState(event));
  }

  // What the event's page tells

  private unsentOf = ({ id }: CasualGameEvent) => this.unsentRecords.get(String(id));

  /** What was solved shows at once. Answers nothing where the server could not be told: it will be later. */
  async recordProgress(
    challengeId: unknown,
    goalNumber: unknown,
    status: unknown,
    score: unknown,
    gameData: unknown,
  ): Promise<unknown> {
    const isSamePlayer = samePlayer();
    try {
      const known = Object.values(CasualGameStatus).find(each => each === status);
      if (typeof challengeId !== 'number' || !isGameData(gameData) || !known) throw new TypeError('This is no record');
      const event = this.getCasualGameEventById(challengeId);
      const isSolved = known === CasualGameStatus.Complete;
      event?.updateGameData(gameData);
      if (event && isSolved) this.updateBonusPuzzleCompleted(event);
      const answer = await this.records.keep({
        challenge_id: challengeId,
        game_data: event?.gameData ?? gameData,
        goal_number: Number(goalNumber) || 0,
        score: Number(score) || 0,
        status: known,
      });
      if (event && isSolved && isSamePlayer()) void this.unlockFreeBonusPuzzles(event);
      return answer;
    } catch (error) {
      this.loggingService.error('CasualGameEventStore recordProgress', error);
      return undefined;
    }
  }

  /** Answers the coins that are left, or -1. */
  async usePowerup(challengeId: unknown): Promise<number> {
    const ask = () => this.casualGameService.usePowerup({ challenge_id: Number(challengeId) });
    const isSamePlayer = samePlayer();
    const answer = await this.economyStore.deal(ask);
    if (!isSamePlayer()) return -1;
    // The coins may be spent, and only the answer lost.
    if (!answer) void this.economyStore.syncCoins();
    else this.economyStore.updateFromCasualGameUsePowerup(answer);
    return answer?.coin_balance ?? -1;
  }

  updateBonusPuzzleCompleted({ goal, progress }: CasualGameEvent): void {
    runInAction(() => (this.numBonusPuzzleCompleted = Math.max(progress - goal, 0)));
  }

  // Opening puzzles

  isPaid({ id }: CasualGameEvent): boolean {
    return this.paidEvents.includes(String(id));
  }

  /** Kept until the puzzles are open: the player pays once, however often it takes. */
  markPaid({ id }: CasualGameEvent, isPaid: boolean): void {
    const others = this.paidEvents.filter(each => each !== String(id));
    runInAction(() => (this.paidEvents = isPaid ? [...others, String(id)] : others));
  }

  readonly unlockNextPuzzleSet = this.puzzleSets.openPaid;
  readonly unlockFreeBonusPuzzles = this.puzzleSets.openFree;
  readonly unlockBonusPuzzles = this.puzzleSets.openBonus;
  readonly nextFreeSetAt = this.puzzleSets.nextFreeSetAt;

  private readonly handleLaunchEvent = async (): Promise<void> => {
    const isSamePlayer = samePlayer();
    await Promise.all([this.whenInitialized, this.userStore.whenLoggedInUser, this.economyStore.whenPackagesValidated]);
    if (!isSamePlayer()) return;
    await this.sendUnsentRecords();
    if (isSamePlayer()) for (const event of this.runningChallenges) void this.unlockFreeBonusPuzzles(event);
  };

  // Notices

  readonly sendCasualGameEventInboxMessage = sendCasualGameEventInboxMessage;
  readonly scheduleLocalNotification = (event: CasualGameEvent): void => this.notices.schedule(event);
  scheduleEndingSoonNotification = (event: CasualGameEvent): void => this.notices.scheduleEndingSoon(event);
  cancelEndingSoonNotification = (event: CasualGameEvent): void => this.notices.cancelEndingSoon(event);
  scheduleFreePuzzleNotification = (event: CasualGameEvent): void => this.notices.scheduleFreePuzzles(event);
  scheduleBonusPuzzleNotification = (event: CasualGameEvent): void => this.notices.scheduleBonus(event);

  private readonly listenTo = (events: readonly CasualGameEvent[]): void => {
    for (const event of events) {
      if (!this.eventListenerDisposable.has(event.id)) this.addChallengeListeners(event);
    }
    for (const [id, dispose] of this.eventListenerDisposable) {
      if (events.some(event => event.id === id)) continue;
      dispose();
      this.eventListenerDisposable.delete(id);
      this.notices.cancel(events);
    }
  };

  /** The notices follow what is solved, and what has opened early. */
  private addChallengeListeners(event: CasualGameEvent): void {
    const read = () => ({
      hasBegun: event.progress > 0,
      isCompleted: event.isCompleted,
      times: event.puzzles.map(opensAt),
    });
    const name = `challengeListener_${event.id}`;
    const schedule = () => this.scheduleLocalNotification(event);
    this.eventListenerDisposable.set(event.id, this.follow(name, read, schedule, { equals: compareStructural }));
  }

  // The same on every device

  buildLocalData(): Required<SyncedPuzzles> {
    const { numBonusPuzzleCompleted, paidEvents } = this;
    return { numBonusPuzzleCompleted, paidEvents };
  }

  mergeStorageBlobWithLocal({ numBonusPuzzleCompleted = 0, paidEvents = [] }: SyncedPuzzles): void {
    runInAction(() => {
      this.numBonusPuzzleCompleted = numBonusPuzzleCompleted;
      this.paidEvents = paidEvents;
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CasualGameEventStore: CasualGameEventStore;
  }
}
