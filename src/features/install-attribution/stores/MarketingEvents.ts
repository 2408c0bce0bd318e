import { runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { newUuid } from '@/core/utils/identifiers';
import { type AppsFlyerEvent, countedEvents, type EventTriple, tripleOf } from '../models/milestones';
import { InstallTrackingTaxonomy } from '../InstallTrackingTaxonomy';
import { appsFlyer, facebookAppEvents, firebaseAnalytics } from '../services/marketingServices';
import { startAppsFlyer, tellNativePartThatAppsFlyerStarted } from '../services/startAppsFlyer';
import type { InstallTrackerStore } from './InstallTrackerStore';

export type EventValues = Readonly<Record<string, unknown>>;

/** Events may wait for good: the age gate may stay closed. */
const kMaxWaitingEvents = 50;

/** Starts the attribution service, and tells it and two others what has happened. */
export class MarketingEvents {
  private waitingEvents = 0;

  constructor(
    private readonly store: InstallTrackerStore,
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  readonly trackMilestone = (name: AppsFlyerEvent | undefined): void => {
    if (name) void this.trackAllAggregatedEvents(tripleOf(name));
  };

  readonly trackAllAggregatedEvents = async (
    { appsFlyer: name, facebook, firebase }: EventTriple,
    values: EventValues = {},
  ): Promise<void> => {
    if (name) void this.trackAppsFlyerEvent(name, values);
    if (!(facebook || firebase) || !(await this.whenOthersMayHear())) return;
    if (facebook) facebookAppEvents()?.logEvent?.(facebook);
    if (firebase) firebaseAnalytics()?.logEvent?.(firebase, values);
  };

  readonly trackAppsFlyerEvent = async (name: string, values: EventValues = {}): Promise<void> => {
    if (!(await this.whenAppsFlyerStarted())) return;
    const { isAppsFlyerInitialized } = this.store;
    if (countedEvents.includes(name)) InstallTrackingTaxonomy.trackAppsFlyerEvent(name, isAppsFlyerInitialized);
    if (!isAppsFlyerInitialized) return;
    try {
      appsFlyer()?.setAdditionalData?.(this.additionalData);
      await appsFlyer()?.logEvent?.(name, values);
    } catch (error) {
      this.loggingService.warn('InstallTrackerStore.trackAppsFlyerEvent', error);
    }
  };

  /** Settles when the start has ended, well or not. False when the event can never be sent. */
  async whenAppsFlyerStarted(): Promise<boolean> {
    const { store } = this;
    if (!store.isAppsFlyerEnabled) return false;
    const isOver = () => !store.isAppsFlyerEnabled || (store.initialized && store.isAppsFlyerInitializedOrFailed);
    return (await this.whenOthersMayHear(isOver)) && store.isAppsFlyerEnabled;
  }

  /** False when too many events wait already, and when the player has gone before. */
  private async whenOthersMayHear(isReady = () => true): Promise<boolean> {
    if (this.waitingEvents >= kMaxWaitingEvents) return false;
    this.waitingEvents += 1;
    const isSamePlayer = samePlayer();
    await when(() => !isSamePlayer() || (this.store.isAgeGateClear && isReady()));
    this.waitingEvents -= 1;
    return isSamePlayer();
  }

  private get additionalData(): EventValues {
    const { currentUserAnonymousId, currentUserId, currentUserPlid } = this.loginStore;
    const playerId = currentUserPlid ?? currentUserAnonymousId;
    return {
      app_load_id: this.analyticsStore.currentAppLoadId,
      client_id: String(AppInfoService.clientId()),
      dedup_id: newUuid(),
      environment: 'production',
      game_id: AppInfoService.appId(),
      ua_sdk: 'direct',
      ...(currentUserId && { hubix: String(currentUserId) }),
      ...(playerId && { player_id: String(playerId), plid: String(playerId) }),
    };
  }

  async startAppsFlyer(): Promise<void> {
    await when(() => this.store.isAgeGateClear, { name: 'InstallTrackerStore.isAgeGateClear' });
    let isStarted = false;
    try {
      const followLink = (url: string) => this.eventEmitterService.emit(HybridAppEvents.DeepLinkReceived, url);
      isStarted = await startAppsFlyer(this.loggingService, followLink);
    } catch (error) {
      this.loggingService.error('InstallTrackerStore Could not initialize AppsFlyer', error);
    }
    runInAction(() => {
      this.store.isAppsFlyerInitialized = isStarted;
      this.store.isAppsFlyerInitializedOrFailed = true;
    });
    tellNativePartThatAppsFlyerStarted();
  }
}
