import { observable, runInAction, when } from 'mobx';
import type { AnalyticsStore } from '@/core/analytics/AnalyticsStore';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { InjectableBase } from '@/core/container';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import type { LoggingService } from '@/core/logging/LoggingService';
import { newUuid } from '@/core/utils/identifiers';
import { mayTellOthers } from '@/features/compliance';
import type { LoginStore } from '@/net/login/LoginStore';
import { type AppsFlyerEvent, countedEvents, type EventTriple, tripleOf } from '../models/milestones';
import { InstallTrackingTaxonomy } from '../InstallTrackingTaxonomy';
import { appsFlyer, facebookAppEvents, firebaseAnalytics } from '../services/marketingServices';
import { startAppsFlyer, tellNativePartThatAppsFlyerStarted } from '../services/startAppsFlyer';

export type EventValues = Readonly<Record<string, unknown>>;

/** Events may wait for good: the age gate may stay closed. */
const kMaxWaitingEvents = 50;

/** Starts the attribution service, and tells it and two others what has happened. */
export abstract class MarketingEvents extends InjectableBase {
  @observable accessor isAppsFlyerEnabled = true;
  @observable accessor isAppsFlyerInitialized = false;
  @observable accessor isAppsFlyerInitializedOrFailed = false;
  /** Players who have gone since the launch. */
  @observable private accessor departures = 0;

  private waitingEvents = 0;

  protected abstract readonly analyticsStore: AnalyticsStore;
  protected abstract readonly eventEmitterService: EventEmitterService;
  protected abstract readonly loggingService: LoggingService;
  protected abstract readonly loginStore: LoginStore;

  /** The services start only then, and hear of each player only once it is true. */
  get isAgeGateClear(): boolean {
    return mayTellOthers();
  }

  override forgetPlayer(): void {
    this.departures += 1;
    this.waitingEvents = 0;
  }

  protected trackMilestone(name: AppsFlyerEvent | undefined): void {
    if (name) void this.trackAllAggregatedEvents(tripleOf(name));
  }

  protected async trackAllAggregatedEvents(
    { appsFlyer: name, facebook, firebase }: EventTriple,
    values: EventValues = {},
  ): Promise<void> {
    if (name) void this.trackAppsFlyerEvent(name, values);
    if (!(facebook || firebase) || !(await this.whenOthersMayHear())) return;
    if (facebook) facebookAppEvents()?.logEvent?.(facebook);
    if (firebase) firebaseAnalytics()?.logEvent?.(firebase, values);
  }

  protected async trackAppsFlyerEvent(name: string, values: EventValues = {}): Promise<void> {
    if (!(await this.whenAppsFlyerStarted())) return;
    if (countedEvents.includes(name)) InstallTrackingTaxonomy.trackAppsFlyerEvent(name, this.isAppsFlyerInitialized);
    if (!this.isAppsFlyerInitialized) return;
    try {
      appsFlyer()?.setAdditionalData?.(this.additionalData);
      await appsFlyer()?.logEvent?.(name, values);
    } catch (error) {
      this.loggingService.warn('InstallTrackerStore.trackAppsFlyerEvent', error);
    }
  }

  /** Settles when the start has ended, well or not. False when the event can never be sent. */
  protected async whenAppsFlyerStarted(): Promise<boolean> {
    if (!this.isAppsFlyerEnabled) return false;
    const isOver = () => !this.isAppsFlyerEnabled || (this.initialized && this.isAppsFlyerInitializedOrFailed);
    return (await this.whenOthersMayHear(isOver)) && this.isAppsFlyerEnabled;
  }

  /** False when too many events wait already, and when the player has gone before. */
  private async whenOthersMayHear(isReady = () => true): Promise<boolean> {
    if (this.waitingEvents >= kMaxWaitingEvents) return false;
    this.waitingEvents += 1;
    const { departures } = this;
    await when(() => this.departures !== departures || (this.isAgeGateClear && isReady()));
    if (this.departures !== departures) return false;
    this.waitingEvents -= 1;
    return true;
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

  protected async startAppsFlyer(): Promise<void> {
    await when(() => this.isAgeGateClear, { name: 'InstallTrackerStore.isAgeGateClear' });
    let isStarted = false;
    try {
      const followLink = (url: string) => this.eventEmitterService.emit(HybridAppEvents.DeepLinkReceived, url);
      isStarted = await startAppsFlyer(this.loggingService, followLink);
    } catch (error) {
      this.loggingService.error('InstallTrackerStore Could not initialize AppsFlyer', error);
    }
    runInAction(() => {
      this.isAppsFlyerInitialized = isStarted;
      this.isAppsFlyerInitializedOrFailed = true;
    });
    tellNativePartThatAppsFlyerStarted();
  }
}
