import { reaction } from 'mobx';
import { AppInfoService } from '../build/AppInfoService';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { DeviceInfoService } from '../device/DeviceInfoService';
import { ApplicationState } from '../life-cycle/ApplicationState';
import { isObject } from '../utils/isObject';
import type { LogRecord } from './LogService';
import { LogServiceLevel } from './LogServiceLevel';
import type { LogSource } from './LogSource';

const kBatchSize = 5;

/** Follows chosen players on the server: the configuration says of whom, and how many, each source is written. */
export class LogStore extends InjectableBase {
  private eventList: LogRecord[] = [];
  /** Written for every player until the app is closed. */
  private readonly debugEnabledSources = new Set<LogSource>();

  constructor(
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
    private readonly logService = inject(ServiceTypes.Log),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {
    super(DomainStoreTypes.Log);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    const sendIf = (isTime: boolean) => void (isTime && this.sendBatch());
    const isInBackground = () => this.appLifeCycleStore.appState === ApplicationState.Background;
    reaction(isInBackground, sendIf, { name: `${this.name} appLifecycle` });
    reaction(() => this.connectivityStore.isOnline, sendIf, { name: `${this.name} isOnline` });
  }

  override forgetPlayer(): void {
    this.eventList = [];
  }

  /** A payload that takes work to build is given as a function: it is called only if the record is written. */
  log(source: LogSource, level: LogServiceLevel, payload: unknown, sendNow = false): void {
    if (!this.isLogAllowed(source)) return;
    try {
      this.eventList.push({ level, source, ...fieldsOf(typeof payload === 'function' ? payload() : payload) });
    } catch (error) {
      return this.loggingService.error(`${this.name} log`, error);
    }
    if (sendNow || this.eventList.length >= kBatchSize) void this.sendBatch();
  }

  logDebug(source: LogSource, payload: unknown, sendNow?: boolean): void {
    this.log(source, LogServiceLevel.Debug, payload, sendNow);
  }

  logInfo(source: LogSource, payload: unknown, sendNow?: boolean): void {
    this.log(source, LogServiceLevel.Info, payload, sendNow);
  }

  logWarning(source: LogSource, payload: unknown, sendNow?: boolean): void {
    this.log(source, LogServiceLevel.Warning, payload, sendNow);
  }

  logError(source: LogSource, payload: unknown, sendNow?: boolean): void {
    this.log(source, LogServiceLevel.Error, payload, sendNow);
  }

  setDebugEnabled(source: LogSource, isEnabled: boolean): void {
    if (isEnabled) this.debugEnabledSources.add(source);
    else this.debugEnabledSources.delete(source);
  }

  /** Whether this player's records of a source are written: the same answer at every launch and on every device. */
  isLogAllowed(source: LogSource): boolean {
    try {
      const { playerId } = this;
      if (!source || !playerId) return false;
      if (this.configStore.getValue('LogServiceAllowListedPlids').includes(playerId)) return true;
      if (this.debugEnabledSources.has(source)) return true;
      return playerId % 100 < (this.configStore.getValue('LogServiceSampleRates').get(source) ?? 0);
    } catch (error) {
      this.loggingService.warn(`${this.name} allow log failed`, error);
      return false;
    }
  }

  /** Sends what waits, if the servers would take it. */
  async sendBatch(): Promise<void> {
    const { eventList, playerId } = this;
    const canSend = playerId && this.connectivityStore.isOnline && this.pyxoService.isNetworkTokenValid;
    if (!canSend || eventList.length === 0) return;
    try {
      const origin = {
        appLoadId: this.analyticsStore.coldLaunchAppId,
        appVersion: AppInfoService.appVersion(),
        model: DeviceInfoService.model(),
      };
      this.eventList = [];
      await this.logService.log(eventList.map(record => ({ ...record, ...origin })));
    } catch (error) {
      this.loggingService.error(`${this.name} sendBatch`, error);
    }
  }

  /** The account id outlives a sign-out, the right to write does not. */
  private get playerId(): number | undefined {
    return this.loginStore.isLoggedInToHubix ? this.loginStore.currentUserPlid : undefined;
  }
}

const fieldsOf = (payload: unknown): object => {
  if (isObject(payload)) return payload;
  return typeof payload === 'string' || typeof payload === 'number' || Array.isArray(payload) ? { data: payload } : {};
};

declare module '@/core/container/Token' {
  interface Bound {
    LogStore: LogStore;
  }
}
