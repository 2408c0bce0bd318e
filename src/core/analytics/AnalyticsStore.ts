import { observable, runInAction, when } from 'mobx';
import type { RequestFailure } from '@/net/request/RequestFailure';
import { HybridAppEvents } from '../bridge/HybridAppEvents';
import { AppInfoService } from '../build/AppInfoService';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { DeviceInfoService } from '../device/DeviceInfoService';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import { crashReporter } from '../logging/CrashReporter';
import { serialisable } from '../model';
import { DateUtils } from '../time/DateUtils';
import { TimeUtils } from '../time/TimeUtils';
import { isObject } from '../utils/isObject';
import { AnalyticsCounter, deviceFacts, immediateCounters } from './AnalyticsCounter';
import { AnalyticsFilter } from './AnalyticsFilter';
import type { AssociateRecord, EncryptAssociateRecord } from './AssociateRecord';
import type { CountRecord, StampedRecord } from './CountRecord';
import { isValidPlid } from './isValidPlid';
import { newAppLoadIds } from './newAppLoadIds';
import { TrackMethod } from './TrackMethod';
import { maskedRecord } from './maskedRecord';

/** How many records fill a batch, and beyond how many waiting ones the next is dropped. */
export class AnalyticsFlavor {
  constructor(
    public maxBatchSize = 15,
    public maxQueueSize = 100,
  ) {}
}

/** The player has followed a message: a notification, a mail, a link. */
type MessageClickRecord = {
  readonly clickType1?: string;
  readonly overrideChannel?: string;
  readonly overrideKey1?: string;
  readonly overrideKey2?: string;
  readonly overrideKey3?: string;
};

/** The app id under which the servers file what developers do. */
const kDebugAppId = '2199';

/**
 * The way of every analytics record to the server: in batches, under the player's account. Recording answers at once and
 * never fails; what cannot be kept or sent is lost without a word.
 */
export class AnalyticsStore extends InjectableBase {
  /** The id of this launch; while the store starts, that of the last one. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor coldLaunchAppId: string | undefined;
  /** The id of the latest return to the app. */
  warmLaunchAppId: string | undefined;

  /** The records that wait, in the order in which they came. */
  batchedTrackCalls: StampedRecord[] = [];
  /** True while a batch is on its way: there is never a second one. */
  @observable accessor sendBatchedCallsMutex = false;
  /** Set by the remote configuration. */
  readonly flavor = new AnalyticsFlavor();
  countSamplingFilter = new AnalyticsFilter();

  isOnline = true;
  playerId: number | undefined;
  connectionType: string | undefined;
  debugMode = false;

  /** For the developers' menu. */
  private trackCallsList: StampedRecord[] = [];
  /** The player of each waiting record. Records from before a sign-in belong to the next player. */
  private readonly owners = new WeakMap<StampedRecord, number>();
  private nextFlush: Promise<void> | undefined;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly trackService = inject(ServiceTypes.Track),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(DomainStoreTypes.Analytics);
    this.awaitDependenciesAndInit([localStorageService]);
  }

  override initDefaultValues(): void {
    const { eventEmitterService } = this;
    eventEmitterService.addListener(AppLifeCycleEvent.Background, this.flush);
    eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.handleWarmLaunch);
    eventEmitterService.addListener(HybridAppEvents.TrackFlushQueue, this.flush);
    eventEmitterService.addListener(HybridAppEvents.TrackCount, (record: CountRecord) => this.count(record));
    eventEmitterService.addListener(HybridAppEvents.TrackAssociate, (record: object) => this.associate(record));
    eventEmitterService.addListener(HybridAppEvents.TrackMessageClick, (record: object) => this.messageClick(record));
  }

  /** Configuration and sign-in wait for this, and sending waits for them: nothing here may wait for a send. */
  override async init(): Promise<void> {
    const isOnline = () => this.connectivityStore.isOnline;
    this.follow('isOnline', isOnline, online => this.setIsOnline(online));
    const connectionType = () => this.connectivityStore.connectionType;
    this.follow('connectionType', connectionType, type => type && this.learnConnectionType(type));
    await this.localStorageService.hydrate(this.name, this);
    const lastLaunch = this.coldLaunchAppId;
    const [appLoadId, serverAppLoadId] = await newAppLoadIds();
    runInAction(() => (this.coldLaunchAppId = appLoadId));
    crashReporter.addMetadata('metadata', { appLoadId });
    this.pyxoService.setAppLoadId(serverAppLoadId);
    this.count({ counter: AnalyticsCounter.coldAppLoadId, value: lastLaunch ?? appLoadId });
    this.count({ counter: AnalyticsCounter.serverAppLoadId, value: serverAppLoadId });
    for (const [counter, kingdom] of deviceFacts()) this.count({ counter, kingdom });
    void this.flush();
  }

  override forgetPlayer(): void {
    this.trackCallsList = [];
  }

  get currentAppLoadId(): string | undefined {
    return this.warmLaunchAppId ?? this.coldLaunchAppId;
  }

  /** The latest records, newest first. */
  get trackCallsLedger(): readonly StampedRecord[] {
    return [...this.trackCallsList].reverse();
  }

  get isDebugModeActive(): boolean {
    return this.debugMode && AppInfoService.buildType() !== 'release';
  }

  count(record: CountRecord): void {
    if (!isObject(record)) return;
    const { counter, kingdom, phylum } = record;
    if (this.countSamplingFilter.has(counter, kingdom, phylum ?? undefined)) return;
    this.add(record, TrackMethod.count, immediateCounters.has(counter));
  }

  session(record: object): void {
    const device = {
      class: AppInfoService.appVersion(),
      kingdom: DeviceInfoService.advertisingIdentifier(),
      phylum: DeviceInfoService.uniqueID(),
    };
    this.add({ ...record, ...device }, TrackMethod.session);
  }

  auth(record: object): void {
    this.add(record, TrackMethod.auth);
  }

  associate(record: AssociateRecord): void {
    this.add(record, TrackMethod.associate);
  }

  encryptAssociate(record: EncryptAssociateRecord): void {
    this.add(record, TrackMethod.encryptAssociate);
  }

  milestone(record: object): void {
    this.add(record, TrackMethod.milestone);
  }

  messageClick(record: MessageClickRecord, sendNow = true): void {
    this.add(record, TrackMethod.messageClick, sendNow);
  }

  /** Tells which build runs where. */
  sku(): void {
    this.count({
      counter: AnalyticsCounter.sku,
      kingdom: AppInfoService.appVersion(),
      phylum: DeviceInfoService.systemVersion(),
      class: DeviceInfoService.model(),
      family: DeviceInfoService.getCarrier(),
      genus: this.connectionType,
    });
  }

  /**
   * Names the account under which batches travel from now on. For another player, what the last one has left goes first
   * if it can go at once, and else never. After a sign-out it waits: that player may return.
   */
  async setPlayerId(playerId: number | null): Promise<void> {
    if (playerId === this.playerId) return;
    const farewell = isValidPlid(playerId) && !this.isBusy ? this.sendBatch() : undefined;
    this.playerId = playerId ?? undefined;
    if (isValidPlid(playerId)) this.handOver(playerId);
    await farewell;
  }

  setIsOnline(isOnline: boolean): void {
    this.isOnline = isOnline;
    if (isOnline) void this.flush();
  }

  /** It comes after the other facts of the device, and may change. */
  private learnConnectionType(connectionType: string): void {
    this.setConnectionType(connectionType);
    this.count({ counter: AnalyticsCounter.clientNetworkConnection, kingdom: connectionType });
  }

  setConnectionType(connectionType: string): void {
    this.connectionType = connectionType;
  }

  /** In development builds, files what is sent apart from what players do. */
  setDebugMode(debugMode: boolean): void {
    this.debugMode = debugMode;
  }

  /** The counters that are not to be counted. Experiments may hold anything: what is no list changes nothing. */
  setCounterSamplingList(counters: readonly string[]): void {
    if (Array.isArray(counters)) this.countSamplingFilter = new AnalyticsFilter(counters);
  }

  /** Sends what waits, after the batch that is on its way if there is one. Resolves when that is over; never fails. */
  readonly flush = (): Promise<void> => {
    if (!this.isBusy) return this.sendBatch();
    this.nextFlush ??= when(() => !this.isBusy).then(() => {
      this.nextFlush = undefined;
      return this.flush();
    });
    return this.nextFlush;
  };

  private get isBusy(): boolean {
    return !this.initialized || this.sendBatchedCallsMutex;
  }

  /** The native part may leave out what it wanted to say. */
  private add(fields: object, tallyoEvent: TrackMethod, sendNow = true): void {
    if (!isObject(fields)) return;
    const clientDeviceTs = DateUtils.secondsFromEpochAsFloat(TimeUtils.serverDate);
    const { maxBatchSize, maxQueueSize } = this.flavor;
    if (this.batchedTrackCalls.length <= maxQueueSize) this.append({ ...fields, clientDeviceTs, tallyoEvent });
    if (sendNow || this.batchedTrackCalls.length >= maxBatchSize) void this.flush();
  }

  private append(record: StampedRecord): void {
    if (this.playerId) this.owners.set(record, this.playerId);
    this.batchedTrackCalls.push(record);
    this.trackCallsList.push(maskedRecord(record));
    while (this.trackCallsList.length >= this.flavor.maxBatchSize) this.trackCallsList.shift();
  }

  /** Everything that waits, in one batch. Its first part runs at once, so that it leaves with the present credentials. */
  private async sendBatch(): Promise<void> {
    const { playerId, batchedTrackCalls: records } = this;
    if (records.length === 0 || !this.isOnline || !isValidPlid(playerId)) return;
    this.batchedTrackCalls = [];
    runInAction(() => (this.sendBatchedCallsMutex = true));
    const appId = this.isDebugModeActive ? kDebugAppId : AppInfoService.appId();
    try {
      await this.trackService.logMulti(records, playerId, this.currentAppLoadId, appId);
    } catch (failure) {
      const { status = 0 } = failure as RequestFailure;
      if (status >= 500 && status <= 599) this.takeBack(records);
    }
    runInAction(() => (this.sendBatchedCallsMutex = false));
  }

  /** The server was out of order: as many as there is room for try again with the next batch. */
  private takeBack(records: readonly StampedRecord[]): void {
    const room = this.flavor.maxQueueSize + 1 - this.batchedTrackCalls.length;
    this.batchedTrackCalls.push(...records.slice(0, Math.max(0, room)));
    if (this.playerId) this.handOver(this.playerId);
  }

  /** What waits is now this player's, except what belongs to another one. */
  private handOver(playerId: number): void {
    this.batchedTrackCalls = this.batchedTrackCalls.filter(record => {
      const owner = this.owners.get(record) ?? playerId;
      this.owners.set(record, owner);
      return owner === playerId;
    });
  }

  private readonly handleWarmLaunch = async (): Promise<void> => {
    await this.whenInitialized;
    const [appLoadId, serverAppLoadId] = await newAppLoadIds();
    this.warmLaunchAppId = appLoadId;
    this.pyxoService.setAppLoadId(serverAppLoadId);
    this.count({ counter: AnalyticsCounter.warmAppLoadId, value: this.coldLaunchAppId });
    this.count({ counter: AnalyticsCounter.serverAppLoadId, value: serverAppLoadId });
    await this.flush();
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    AnalyticsStore: AnalyticsStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.TrackCount]: [record: CountRecord];
    [HybridAppEvents.TrackAssociate]: [record: object];
    [HybridAppEvents.TrackMessageClick]: [record: object];
  }
}
