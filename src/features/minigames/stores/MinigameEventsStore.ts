import { action, compareShallow, computed, observable, observableRef } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { ApplicationState } from '@/core/life-cycle/ApplicationState';
import { list, map, raw, serialisable } from '@/core/model';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { Amounts } from '@/features/challenges';
import type { GameModel } from '@/features/games';
import { Outbox } from '@/net/request/Outbox';
import { type MinigameBalance, type PendingPoints, PointClaims } from '../earning/PointClaims';
import { type TileEventPoints, TilePoints } from '../earning/TilePoints';
import { type BoardTile, type RollResult, type TileEventPointsResult, TileRolls } from '../earning/TileRolls';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameResourceEvent } from '../models/MinigameResourceEvent';
import type { EarningsByPoint } from '../models/TileDooberEarnings';
import { Buythroughs } from './Buythroughs';
import { DeveloperAids, type RollLedgerEntry } from './DeveloperAids';
import { EventGoods } from './EventGoods';
import { EventLogs } from './EventLogs';
import { challengeSorter, eventOf, latestOf, minigameSorterEarliest } from './eventOrder';
import { EventRefresh } from './EventRefresh';
import { MinigameRules } from './MinigameRules';

/** How long the app waits after the network has returned before it sends what has waited for it. */
const kSettling = 3 * kSecondInMillis;

/** Points of one kind that the player has earned since a day began. */
interface ThrottlingWindow {
  readonly earnedSinceTime: number;
  readonly pointsEarned: number;
}

/** The marks that all of the player's devices share. */
interface Marks {
  readonly hasSeenGameboardCapFTUETooltipOne?: boolean;
  readonly hasSeenGameboardCapFTUETooltipTwo?: boolean;
}

/** Which minigame events run, what the player has of them, and the points on tiles that feed them. */
export class MinigameEventsStore extends InjectableBase {
  @serialisable(map(raw())) readonly eventPointsThrottlingData = observable.map<string, ThrottlingWindow>([], {
    deep: false,
  });
  /** By game, tiles whose points the server has yet to hear of. */
  @serialisable(map(raw(), Number)) readonly pendingGameModelUpdateRequests = observable.map<number, TileEventPoints>(
    [],
    { deep: false },
  );
  /** The oldest first. */
  @serialisable(list(raw())) @observableRef accessor pendingDoobersEarnedRequests: readonly PendingPoints[] = [];
  @serialisable() @observable accessor lastTrackedSessionAnalytics = 0;
  @serialisable() @observable accessor hasSeenGameboardCapFTUETooltipOne = false;
  @serialisable() @observable accessor hasSeenGameboardCapFTUETooltipTwo = false;
  /** Developers are told of each roll. The latest is the first of the ledger. */
  @observable accessor debugDooberAlerts = false;
  @observableRef accessor debugDooberRollLedger: readonly RollLedgerEntry[] | undefined;

  private readonly rules = new MinigameRules(this);
  private readonly goods = new EventGoods(this);
  private readonly eventRefresh = new EventRefresh(this);
  private readonly buythroughs = new Buythroughs(this);
  private readonly tilePoints = new TilePoints(this.pendingGameModelUpdateRequests);
  private readonly tileRolls = new TileRolls(this, this.tilePoints);
  private readonly claims = new PointClaims(this, this.tilePoints);
  private readonly logs = new EventLogs(this);
  private readonly aids = new DeveloperAids(this);
  private readonly pointsOutbox = new Outbox({
    isEmpty: () => !this.claims.isAnythingToSend,
    sendFirst: () => this.claims.sendFirst(),
    onFailure: this.logs.pointsFailed,
  });
  private readonly tilesOutbox = new Outbox({
    isEmpty: () => this.pendingGameModelUpdateRequests.size === 0,
    sendFirst: () => this.tilePoints.sendFirst(),
    onFailure: this.logs.tilesFailed,
  });

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
  ) {
    super(DomainStoreTypes.MinigameEvents);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.markInitialized();
    this.loginStore.beforeSignOut.add(() => this.flushAll());
    this.follow(
      'shouldFetchChallenges',
      () => this.shouldFetchChallenges,
      isWanted => isWanted && void this.listed.refresh(),
    );
    this.follow(
      'connectivityStore.isOnline',
      () => this.connectivityStore.isOnline,
      isOnline => isOnline && void this.flushAll(),
      { delay: kSettling },
    );
    this.follow('minigameEvents missing stages', () => this.idsWithoutStages, this.eventRefresh.fetchMissingStages, {
      delay: kSettling,
    });
  }

  override forgetPlayer(): void {
    this.listed.forget();
    this.pointsOutbox.forget();
    this.tilesOutbox.forget();
    this.debugDooberRollLedger = undefined;
  }

  // Which events there are

  get isEnabled(): boolean {
    return this.initialized && this.rules.surfacing.getVariable('events_enabled');
  }

  /** By their start, with complete ones and those that are over. */
  @computed({ equals: compareShallow }) get minigameEvents(): readonly MinigameEvent[] {
    return this.offeredEvents.filter(({ hasUnknownStages }) => !hasUnknownStages);
  }
  @computed({ equals: compareShallow }) get minigameEventsEndingEarliest(): readonly MinigameEvent[] {
    return this.minigameEvents.toSorted(minigameSorterEarliest);
  }
  private get offeredEvents(): readonly MinigameEvent[] {
    if (!this.isEnabled) return [];
    return this.challengesStore.minigameEvents
      .toSorted(challengeSorter)
      .map(eventOf)
      .filter(event => this.isEventTypeEnabled(event.eventType) && !event.isInEarlyAccess);
  }
  /** Finds events that do not show, too. */
  getMinigameEvent(challengeId: number): MinigameEvent | undefined {
    const challenge = this.challengesStore.minigameEvents.find(({ id }) => id === challengeId);
    return challenge && eventOf(challenge);
  }
  /** The running event that ends last. When none runs, the one that ended last. */
  @computed get minigameResourceEvent(): MinigameResourceEvent | undefined {
    const challenge = latestOf(this.challengesStore.minigameResourceEvents);
    return challenge && new MinigameResourceEvent(challenge);
  }

  readonly challengeSorter = challengeSorter;
  readonly minigameSorterEarliest = minigameSorterEarliest;

  // Asking for them

  readonly listed = this.eventRefresh.listed;
  /** The events of the server's last list; null until one has come. */
  get challengesFetched(): readonly number[] | null {
    return this.listed.or(null);
  }

  private get isOnlinePlayerHere(): boolean {
    return this.userStore.loggedInUser !== null && this.connectivityStore.isOnline;
  }
  get shouldFetchChallenges(): boolean {
    const isActive = this.appLifeCycleStore.appState === ApplicationState.Active;
    return isActive && this.isOnlinePlayerHere && this.optimizationStore.isAvailableFromNetwork && this.isEnabled;
  }

  /** Fails where no answer comes. */
  refreshMinigameEvents(force?: boolean) {
    return this.eventRefresh.refresh(force);
  }
  /** The app has heard of a balance by itself: a list that is on its way may lack it. */
  noteBalanceChange(): void {
    this.eventRefresh.noteBalanceChange();
  }

  private get idsWithoutStages(): string {
    if (!this.isOnlinePlayerHere) return '';
    const unknown = this.offeredEvents.filter(event => event.hasUnknownStages && !event.isComplete && !event.isExpired);
    return unknown.map(({ challengeId }) => challengeId).join();
  }

  // What is configured

  get optimizationMinigameEventsDoober() {
    return this.rules.doobers;
  }
  readonly getEventTypeOptimization = this.rules.getEventTypeOptimization;
  readonly isEventTypeEnabled = this.rules.isEventTypeEnabled;
  readonly isBoardBuythroughEnabled = this.rules.isBoardBuythroughEnabled;
  readonly getTileEventPointsProbability = this.rules.getTileEventPointsProbability;
  readonly getEventPointsRequiredConfig = this.rules.getEventPointsRequiredConfig;
  readonly getResourceEarnedConfig = this.rules.getResourceEarnedConfig;
  readonly getThrottlingMultipler = this.rules.getThrottlingMultipler;
  readonly isBuythroughEnabled = this.rules.isBuythroughEnabled;
  readonly getDooberBuythroughCost = this.rules.getDooberBuythroughCost;
  readonly getStaticAssetUrl = this.rules.getStaticAssetUrl;
  readonly getConfigByType = this.rules.getConfigByType;
  /** In hours. */
  get atuxBuythroughDefaultCooldown(): number {
    return this.configStore.getNumber('MinigameEventsBuythroughCooldownInHours');
  }

  readonly getEventPointCoinProduct = this.goods.getEventPointCoinProduct;
  readonly getResourceCoinProduct = this.goods.getResourceCoinProduct;
  readonly getMinigameStageReward = this.goods.getMinigameStageReward;
  readonly getCollectionTokenIdsFromReward = this.goods.getCollectionTokenIdsFromReward;

  // What the player has

  /** With points that are still on their way to the server. */
  balanceOf(event: MinigameEvent): MinigameBalance {
    return this.claims.balanceOf(event);
  }
  hasEnoughResourcesToPlayMinigame(event: MinigameEvent): boolean {
    return event.hasEnoughResourcesToPlay;
  }
  readonly buythroughResource = this.buythroughs.buy;
  readonly trackMemoryMatchFTUEGrant = this.buythroughs.trackGrant;

  readonly hasSeenGameboardCapFTUEOne = (): boolean => this.hasSeenGameboardCapFTUETooltipOne;
  readonly hasSeenGameboardCapFTUETwo = (): boolean => this.hasSeenGameboardCapFTUETooltipTwo;
  readonly markSeenGameboardCapFTUEOne = action(() => void (this.hasSeenGameboardCapFTUETooltipOne = true));
  readonly markSeenGameboardCapFTUETwo = action(() => void (this.hasSeenGameboardCapFTUETooltipTwo = true));

  buildLocalData(): Marks {
    const { hasSeenGameboardCapFTUETooltipOne, hasSeenGameboardCapFTUETooltipTwo } = this;
    return { hasSeenGameboardCapFTUETooltipOne, hasSeenGameboardCapFTUETooltipTwo };
  }
  /** What was seen once, on any device, stays so. */
  @action mergeStorageBlobWithLocal(marks: Marks): void {
    if (marks.hasSeenGameboardCapFTUETooltipOne) this.markSeenGameboardCapFTUEOne();
    if (marks.hasSeenGameboardCapFTUETooltipTwo) this.markSeenGameboardCapFTUETwo();
  }

  // Points on tiles

  gameOf(gameId: number): GameModel | undefined {
    return this.gameStore.getGame(gameId);
  }
  getTileEventPointsFromGameModel(game: GameModel): TileEventPoints | undefined {
    return this.tilePoints.of(game);
  }
  /** Decides which of the drawn tiles carry points. They do from then on, also where the server cannot be reached. */
  async calculateTileEventPointsAndPersist(
    gameId: number,
    drawn: readonly BoardTile[],
    guaranteed = 0,
  ): Promise<RollResult | TileEventPointsResult> {
    return this.tileRolls.roll(gameId, drawn, guaranteed);
  }
  /** What a word of the player's has earned. The points are on their way by then. */
  async calculateResourceEarnedAndNotifyServer(
    gameId: number,
    played: readonly BoardTile[],
  ): Promise<EarningsByPoint | undefined> {
    return this.claims.claim(gameId, played);
  }
  /** Settles once the server has the points, or cannot be reached: then they wait. */
  sendTileDoobersToServerAndSync(doobers: Amounts, isDebug = false): Promise<void> {
    return this.claims.send({ doobers, isDebug });
  }
  /** Once a player and event, whatever this device has forgotten. */
  sendFreePoints({ challengeId, eventDooberId = '' }: MinigameEvent, count: number): Promise<void> {
    return this.claims.send({ doobers: { [eventDooberId]: count }, key: String(challengeId) });
  }
  /** Takes effect at once, and brings it to the server in the background. */
  updateGameData(tiles: TileEventPoints, gameId: number): void {
    this.tilePoints.change(gameId, tiles);
    void this.flushPendingGameUpdatesRequests();
  }

  readonly flushPendingDooberEarnRequests = this.pointsOutbox.flush;
  readonly flushPendingGameUpdatesRequests = this.tilesOutbox.flush;
  private flushAll(): Promise<unknown> {
    return Promise.all([this.flushPendingDooberEarnRequests(), this.flushPendingGameUpdatesRequests()]);
  }

  // Logs, and what developers do

  readonly logToCentral = this.logs.log;
  get isSamplingTileDrawnLog(): boolean {
    return this.logs.isSamplingTileDrawn;
  }
  readonly debugDooberShowAlerts = this.aids.showAlert;
  readonly debugGrantResources = this.aids.grantResources;
  readonly debugUpdateAllMinigameEventEndTimes = this.aids.endEventsIn;
}

declare module '@/core/container/Token' {
  interface Bound {
    MinigameEventsStore: MinigameEventsStore;
  }
}
