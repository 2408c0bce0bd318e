import { action, observable, observableRef, reaction, runInAction, when } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ServiceTypes, UtilTypes } from '@/core/container';
import { deviceOwned, list, serialisable } from '@/core/model';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { mayTellOthers, mustOthersForget } from '@/features/compliance';
import type { CurrentUserModel, UserModel } from '@/features/players';
import type { DeepLinkParameters } from '@/shell/links/vocabulary/DeepLinkParameters';
import {
  adRevenueEventTokens,
  coinsOutEventTokens,
  type EventTriple,
  interstitialEventTokens,
  lastMilestoneBetween,
  milestoneAt,
  pvpMovesEventTokens,
  reactEventTokens,
  tripleOf,
  w2eEventTokens,
} from '../models/milestones';
import { deviceAssociation } from '../services/deviceAssociation';
import { InstallTrackingTaxonomy } from '../InstallTrackingTaxonomy';
import {
  adNetworkAttribution,
  appsFlyer,
  attributionSwitch,
  firebaseAnalytics,
  forgetServicesUser,
} from '../services/marketingServices';
import { ConversionValuePolling, deviceSupportsConversionValue } from './ConversionValuePolling';
import { type EventValues, MarketingEvents } from './MarketingEvents';

/**
 * Tells the services behind the maker's campaigns what this installation is worth: when it began, when players sign in
 * and come back, and which milestones they reach.
 */
@deviceOwned
export class InstallTrackerStore extends InjectableBase {
  /** Starts of the app. */
  @serialisable() @observable accessor oneTimeEventSessionCount = 0;
  @serialisable(list()) @observableRef accessor trackedOneTimeEvents: readonly string[] = [];
  /** Milliseconds of the device's clock. */
  @serialisable() @observable accessor installDate: number | undefined;
  /** Ad networks have yet to hear of the installation: they wait for a player of whom they may. */
  @serialisable() @observable accessor isRegistrationDue = false;
  @serialisable() @observable accessor lastVersion: string | undefined;
  @serialisable() @observable accessor mostRecentConversionValue = -1;

  @serialisable() @observable accessor cumulativeAdRevenue = 0;
  /** The sum at the last milestone. */
  @serialisable() @observable accessor trackedAdRevenue = 0;
  @serialisable() @observable accessor trackedRewardedAdImpressions = 0;
  @serialisable() @observable accessor trackedInterstitialAdImpressions = 0;
  @serialisable() @observable accessor trackedCoinsSpent = 0;

  /** The services know who plays, maybe since an earlier start. */
  @serialisable() @observable accessor isPlayerTold: boolean | undefined;

  @observable accessor isAppsFlyerEnabled = true;
  @observable accessor isAppsFlyerInitialized = false;
  @observable accessor isAppsFlyerInitializedOrFailed = false;

  private readonly events = new MarketingEvents(this);
  private wasUserLoggedIn = false;
  private hasTrackedDeviceForAppsFlyer = false;

  constructor(
    remoteStorageStore = inject(DomainStoreTypes.RemoteStorage),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly analyticsStore = inject(DomainStoreTypes.Analytics),
    private readonly loginStore = inject(DomainStoreTypes.Login),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly taskScheduler = inject(UtilTypes.TaskScheduler),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly gameStore = inject(DomainStoreTypes.Game),
  ) {
    super(DomainStoreTypes.InstallTracker);
    const stores = [remoteStorageStore, analyticsStore, loginStore, optimizationStore, userStore, gameStore];
    this.awaitDependenciesAndInit([localStorageService, ...stores]);
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListeners({
      [HybridAppEvents.TrackAdImpression]: this.handleAdImpression,
      [HybridAppEvents.RewardedAdDidDisplay]: this.handleRewardedAd,
      [HybridAppEvents.InterstitialAdDidDisplay]: this.handleInterstitialAd,
      [HybridAppEvents.TrackMovePlayed]: this.handleMovePlayed,
    });
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const isEnabled = (await attributionSwitch()?.isAppsFlyerTrackingEnabled?.()) ?? false;
    runInAction(() => {
      this.oneTimeEventSessionCount += 1;
      this.isAppsFlyerEnabled = isEnabled;
      // Earlier versions have told them without a note.
      this.isPlayerTold ??= this.lastVersion !== undefined;
    });
    this.setUpConversionValue();
    if (isEnabled) void this.events.startAppsFlyer();
    this.checkOnNewVersionInstall();
    this.follow(
      'anonymousSessionEstablished',
      () => this.loginStore.currentUserAnonymousId,
      this.handleAnonymousSession,
    );
    this.wasUserLoggedIn = this.userStore.loggedInUser !== null;
    this.follow('handleLoginLogout', () => this.userStore.loggedInUser, this.handleLoginLogout);
    const account = () => (mayTellOthers() ? this.userStore.loggedInUser?.vantrel_account_id : undefined);
    this.follow('setServicesUser', account, this.setServicesUser);
    const isToldOfChild = () => this.isPlayerTold === true && mustOthersForget();
    this.follow('isToldOfChild', isToldOfChild, isDue => isDue && this.forgetPlayerElsewhere());
    reaction(() => this.gameStore.numLifetimePvpMovesMadeByLocalPlayer, this.handlePvpMoves, {
      name: 'InstallTrackerStore.pvpMoves',
    });
  }

  /** The services start only then, and hear of each player only once it is true. */
  get isAgeGateClear(): boolean {
    return mayTellOthers();
  }

  /** Called when the player has paid with coins. */
  @action coinsSpent(amount: number): void {
    const before = this.trackedCoinsSpent;
    this.trackedCoinsSpent += amount;
    this.events.trackMilestone(lastMilestoneBetween(coinsOutEventTokens, before, this.trackedCoinsSpent));
  }

  /** Called for every link that the app has followed: campaigns bring players back. */
  trackDeepLink({ qv_phylum, qv_class }: DeepLinkParameters): void {
    const { loggedInUser } = this.userStore;
    const isOfCampaign = typeof qv_phylum === 'string' && qv_phylum.startsWith('appsflyer_link');
    if (!isOfCampaign || !loggedInUser || !this.isReactForAdjustTracking(loggedInUser)) return;
    const days = (TimeUtils.serverTime - loggedInUser.reactivatedTime!) / kDayInMillis;
    const bracket = reactEventTokens.findLast(([from]) => days >= from);
    if (bracket) this.trackReactEvent(tripleOf(bracket[1]), qv_class);
  }

  dailyGoalCompleted(): void {
    const { appsFlyer: name, facebook, firebase } = tripleOf('dailyGoalCompleted');
    void this.logOneTimeEvent(name!, facebook, firebase);
  }

  /** Sent once, and not at the first start of the app: what is reached there counts as sent. */
  private async logOneTimeEvent(appsFlyerName: string, facebook?: string, firebase?: string): Promise<void> {
    await when(() => this.isReadyToTrackOneTimeEvents);
    if (this.trackedOneTimeEvents.includes(appsFlyerName)) return;
    runInAction(() => (this.trackedOneTimeEvents = [...this.trackedOneTimeEvents, appsFlyerName]));
    if (this.oneTimeEventSessionCount > 1) {
      void this.events.trackAllAggregatedEvents({ appsFlyer: appsFlyerName, facebook, firebase });
    }
  }

  private get isReadyToTrackOneTimeEvents(): boolean {
    return this.initialized;
  }

  private isReactForAdjustTracking({ reactivatedTime }: UserModel): boolean {
    return reactivatedTime !== undefined;
  }

  private trackReactEvent({ appsFlyer: name }: EventTriple, campaign?: string): void {
    if (name) void this.events.trackAppsFlyerEvent(name, { campaign });
  }

  private setUpConversionValue(): void {
    if (this.installDate === undefined) {
      runInAction(() => {
        this.installDate = Date.now();
        this.isRegistrationDue = true;
      });
    }
    when(() => this.isRegistrationDue && deviceSupportsConversionValue(), this.registerInstallation);
    const polling = new ConversionValuePolling(this, this.optimizationStore, this.taskScheduler);
    void polling.begin(() => this.userStore.loggedInUser !== null);
  }

  private readonly registerInstallation = action(() => {
    this.isRegistrationDue = false;
    adNetworkAttribution()?.registerAppForAdNetworkAttribution?.();
    InstallTrackingTaxonomy.trackAttributionRegistration(this.installDate!);
  });

  readonly updateConversionValue = (value: number): void => {
    adNetworkAttribution()?.updateConversionValue?.(value);
    InstallTrackingTaxonomy.trackConversionValueUpdate(this.mostRecentConversionValue, value);
  };

  @action private checkOnNewVersionInstall(): void {
    const version = AppInfoService.appVersion();
    if (this.lastVersion && this.lastVersion !== version) this.events.trackMilestone('newVersion');
    this.lastVersion = version;
  }

  private readonly handleAnonymousSession = (anonymousId: string | undefined): void => {
    if (!anonymousId) return;
    this.trackAnonymousSessionEstablished();
    void this.trackDeviceForAppsFlyer(anonymousId);
  };

  private trackAnonymousSessionEstablished(): void {
    this.events.trackMilestone('anonymousSession');
  }

  private async trackDeviceForAppsFlyer(anonymousId: string): Promise<void> {
    if (!(await this.events.whenAppsFlyerStarted()) || !this.isAppsFlyerInitialized) return;
    if (this.hasTrackedDeviceForAppsFlyer || this.loginStore.currentUserAnonymousId !== anonymousId) return;
    this.hasTrackedDeviceForAppsFlyer = true;
    try {
      const appsFlyerId = (await appsFlyer()?.getAppsFlyerUID?.()) ?? '';
      this.events.trackMilestone('deviceTracking');
      this.analyticsStore.associate(deviceAssociation(anonymousId, appsFlyerId));
    } catch (error) {
      this.hasTrackedDeviceForAppsFlyer = false;
      this.loggingService.error('InstallTrackerStore Could not getAppsFlyerUID', error);
    }
  }

  private readonly handleLoginLogout = (player: CurrentUserModel | null): void => {
    if (player) this.handleLogin(player);
    else if (this.wasUserLoggedIn) this.handleLogout();
  };

  private handleLogin(player: CurrentUserModel): void {
    if (this.wasUserLoggedIn) this.trackLogin();
    else this.trackRegistration(player);
    this.wasUserLoggedIn = true;
  }

  private handleLogout(): void {
    this.forgetPlayerElsewhere();
    this.wasUserLoggedIn = false;
    this.hasTrackedDeviceForAppsFlyer = false;
  }

  @action private forgetPlayerElsewhere(): void {
    forgetServicesUser();
    this.isPlayerTold = false;
  }

  private readonly setServicesUser = (id: number | undefined): void => {
    if (id === undefined) return;
    this.isPlayerTold = true;
    firebaseAnalytics()?.setUserId?.(String(id));
    appsFlyer()?.setCustomerUserId?.(String(id));
  };

  private trackLogin(): void {
    this.events.trackMilestone('login');
  }

  /** A sign-in on this device. Only players with a new account have registered. */
  private trackRegistration({ startDate }: UserModel): void {
    const isNewAccount = TimeUtils.serverTime - startDate.getTime() < kDayInMillis;
    this.events.trackMilestone(isNewAccount ? 'registration' : 'login');
  }

  /** One more is a move. All else the device has learned of earlier ones. */
  private readonly handlePvpMoves = (count: number, before: number): void => {
    if (count === before + 1) this.events.trackMilestone(milestoneAt(pvpMovesEventTokens, count));
  };

  private readonly handleAdImpression = action(({ publisher_revenue: revenue }: { publisher_revenue?: number }) => {
    if (!revenue) return;
    this.cumulativeAdRevenue += revenue;
    const reached = adRevenueEventTokens.find(
      ([figure]) => this.trackedAdRevenue < figure && figure <= this.cumulativeAdRevenue,
    );
    if (!reached) return;
    this.trackedAdRevenue = this.cumulativeAdRevenue;
    this.events.trackMilestone(reached[1]);
  });

  private readonly handleRewardedAd = action(() => {
    this.trackedRewardedAdImpressions += 1;
    this.events.trackMilestone(milestoneAt(w2eEventTokens, this.trackedRewardedAdImpressions));
  });

  private readonly handleInterstitialAd = action(() => {
    this.trackedInterstitialAdImpressions += 1;
    this.events.trackMilestone(milestoneAt(interstitialEventTokens, this.trackedInterstitialAdImpressions));
  });

  private readonly handleMovePlayed = (values: EventValues): void =>
    void this.events.trackAllAggregatedEvents(tripleOf('movesPlayed'), values);
}

declare module '@/core/container/Token' {
  interface Bound {
    InstallTrackerStore: InstallTrackerStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.TrackAdImpression]: [ad: { readonly publisher_revenue?: number }];
    [HybridAppEvents.TrackMovePlayed]: [move: EventValues];
  }
}
