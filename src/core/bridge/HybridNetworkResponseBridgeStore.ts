import { when } from 'mobx';
import { isAndroid } from '../build/isAndroid';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { inject } from '../container/inject';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { nativeEmitter } from '../native/nativeEmitter';
import { nativeModule } from '../native/nativeModule';
import { tryStringify } from '../utils/tryStringify';
import { type HybridAppEvent, HybridAppEvents } from './HybridAppEvents';
import { createHybridEventMap, eventsWithoutBreadcrumb } from './hybridEventMap';
import { kBatchedEvents, type NativeEventRecord, type RNAppBridge } from './RNAppBridge';

const kLongestPayload = 100;

const kHeardAtOnce = HybridAppEvents.UpdateVessikPreAuthExperiment;

/** Breadcrumbs hold short texts, no objects. */
const breadcrumbText = (payload: unknown): string => {
  const text = tryStringify(payload, '');
  return text.length > kLongestPayload ? `${text.slice(0, kLongestPayload)}...` : text;
};

/** The only one that hears the native part: it puts each of its events on the event bus, under the same name. */
export class HybridNetworkResponseBridgeStore extends InjectableBase {
  private readonly appBridgeEmitter = nativeEmitter('RNAppBridge');
  private readonly hybridEventMap = createHybridEventMap(isAndroid());

  constructor(
    private readonly appLifeCycleStore = inject(DomainStoreTypes.AppLifeCycle),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly hybridAppStore = inject(DomainStoreTypes.HybridApp),
  ) {
    super(DomainStoreTypes.HybridNetworkResponseBridge);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    void this.startListeningToNative();
  }

  /** Begins when cold launch has ended: before that, no screen could answer. Only the sign-in is drawn by what it hears. */
  async startListeningToNative(): Promise<void> {
    this.addAppBridgeListener(kHeardAtOnce);
    const name = 'HybridNetworkResponseBridge.whenListenToNativeEvents';
    await when(() => !this.appLifeCycleStore.isColdLaunching, { name });
    for (const key of this.hybridEventMap.keys()) if (key !== kHeardAtOnce) this.addAppBridgeListener(key);
    this.appBridgeEmitter?.addListener(kBatchedEvents, this.handleBatchedEvents);
    try {
      await nativeModule<RNAppBridge>('RNAppBridge')?.onListenersRegistered?.();
    } catch (error) {
      this.loggingService.error(`${this.name} startListeningToNative`, error);
    }
    this.hybridAppStore.markListenersRegistered();
  }

  addAppBridgeListener(key: HybridAppEvent): void {
    this.appBridgeEmitter?.addListener(key, payload => this.handleEvent({ key, payload }));
  }

  readonly handleBatchedEvents = (records: readonly NativeEventRecord[]): void => {
    for (const record of records) this.handleEvent(record);
  };

  /** Publishes one event. Unknown ones are dropped, and those that lack the payload they need. */
  readonly handleEvent = ({ key, payload }: NativeEventRecord): void => {
    const entry = this.hybridEventMap.get(key);
    if (!entry || (payload == null && !entry.allowNull)) return;
    const shown = entry.logPayload && payload != null ? breadcrumbText(payload) : undefined;
    try {
      this.leaveBreadcrumb(key, shown);
      this.eventEmitterService.emit(key, entry.parse(payload));
    } catch (error) {
      const { message } = error as Error;
      const details = [`${message} while emitting payload: `, `${shown ?? ''} `, tryStringify(error, '')];
      this.loggingService.error(`HybridNetworkResponseBridge handleEvent ${key}`, details.join('\n        '));
    }
  };

  private leaveBreadcrumb(key: HybridAppEvent, payload: string | undefined): void {
    if (eventsWithoutBreadcrumb.has(key)) return;
    const metadata = payload === undefined ? { key } : { key, payload };
    this.loggingService.leaveBreadcrumb('HybridNetworkResponseBridge Event', metadata);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HybridNetworkResponseBridgeStore: HybridNetworkResponseBridgeStore;
  }
}
