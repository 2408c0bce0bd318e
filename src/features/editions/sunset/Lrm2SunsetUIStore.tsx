import { computed, observable, runInAction, when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isAndroid } from '@/core/build/isAndroid';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { LocUtils } from '@/core/text/LocUtils';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NotificationBlockReason } from '@/shell/notifications/local/LocalNotificationStore';
import {
  canOpenApp,
  kLatestURLOpenDeeplink,
  kLatestURLOpenDeeplinkUnityIOS,
  openApp,
  openStorePage,
} from '../appLinks';
import { dateOf } from './dateOf';
import {
  type Lrm2SunsetInstallActionSource,
  Lrm2SunsetPassthroughContext,
  screensWithPassthrough,
} from './passthrough';

const { DailyChallengeGameboard, PvpGameboard, SoloChallengeGameboard } = Lrm2SunsetPassthroughContext;
/** Popups rest while the overlay is up. */
const kHoldReason = 'Lrm2Sunset';

/** Gives a board the time to ask first whether its game is to begin. */
const kQuestionsFirst = kSecondInMillis;

const loadDialogs = () => loadedWithTexts(import('./dialogs'));

/** Leads the players of `lrm2` to its successor while it is being retired. In the other editions it does nothing. */
export class Lrm2SunsetUIStore extends InjectableBase {
  @observable accessor isLatestSKUInstalled = false;
  /** Only the alternative link opens the successor. */
  @observable accessor isUnityAppInstalled = false;

  private isOverlayUp = false;
  /** Places where the player has said "not now". The app asks there again at the next launch. */
  private readonly askedIn = new Set<Lrm2SunsetPassthroughContext>();

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly gameboardStore = inject(ScreenStoreTypes.Gameboard),
    private readonly finalSunsetStore = inject(DomainStoreTypes.Lrm2Sunset),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.Lrm2Sunset);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    if (!AppInfoService.isLorimo2()) return;
    void this.checkIfLatestSKUInstalled();
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.checkIfLatestSKUInstalled);
    this.follow('shouldBlockNotifications', () => this.shouldBlockNotifications, this.blockNotifications);
    this.follow(
      'mustBlockAccess',
      () => this.mustBlockAccess,
      isBlocked => isBlocked && this.displayAccessBlockedOverlay(),
    );
    const freeContext = () => (this.dialogUIStore.isShowingDialog ? undefined : this.passthroughContext);
    this.follow('passthroughContext', freeContext, this.offerPassthrough, { delay: kQuestionsFirst });
  }

  override forgetPlayer(): void {
    this.askedIn.clear();
  }

  readonly checkIfLatestSKUInstalled = async (): Promise<void> => {
    if (!AppInfoService.isLorimo2()) return;
    const isUsual = await canOpenApp(kLatestURLOpenDeeplink);
    const isUnity = !isUsual && !isAndroid() && (await canOpenApp(kLatestURLOpenDeeplinkUnityIOS));
    runInAction(() => {
      this.isUnityAppInstalled = isUnity;
      this.isLatestSKUInstalled = isUsual || isUnity;
    });
  };

  // How far it has come

  private get optimization() {
    return this.optimizationStore.getOptimization(WarmLaunchOptimizations.Lrm2Sunset);
  }

  get enabled(): boolean {
    return AppInfoService.isLorimo2() && this.optimization.getVariable('enabled');
  }

  /** Nothing where no date is known. */
  @computed get sunsetDate(): Date | undefined {
    return this.enabled ? dateOf(this.optimization.getVariable('sunset_date')) : undefined;
  }

  /** Only developers see these texts without a date. */
  get formattedSunsetDate(): string {
    return LocUtils.getFormattedDate(this.sunsetDate ?? this.finalSunsetStore.finalSunsetDate ?? TimeUtils.serverDate);
  }

  /** In milliseconds. */
  get timeToSunset(): number | undefined {
    return this.sunsetDate && this.sunsetDate.getTime() - TimeUtils.serverNow(kMinuteInMillis);
  }

  get secondsToSunset(): number | undefined {
    const { timeToSunset } = this;
    return timeToSunset === undefined ? undefined : Math.floor(timeToSunset / kSecondInMillis);
  }

  get urgencyState(): 'normal' | 'soon' | 'last_day' {
    const { timeToSunset = Number.POSITIVE_INFINITY } = this;
    if (timeToSunset < kDayInMillis) return 'last_day';
    return timeToSunset < kWeekInMillis ? 'soon' : 'normal';
  }

  get hasLorimo3(): boolean {
    return this.isLatestSKUInstalled;
  }

  @computed get shouldDisplayAccessBlocked(): boolean {
    if (this.finalSunsetStore.isLorimo2Sunsetting) return true;
    const { timeToSunset } = this;
    return timeToSunset !== undefined && timeToSunset <= 0 && TimeUtils.hasServerTime;
  }

  get shouldBlockNotifications(): boolean {
    return this.shouldDisplayAccessBlocked;
  }

  get shouldDisplayGameslistCell(): boolean {
    return this.sunsetDate !== undefined && !this.shouldDisplayAccessBlocked;
  }

  get shouldDisplayIAD(): boolean {
    return this.shouldDisplayGameslistCell;
  }

  get shouldPerformPassthrough(): boolean {
    return this.enabled && this.hasLorimo3;
  }

  private readonly blockNotifications = (isBlocked: boolean): void => {
    const { Lrm2Sunset } = NotificationBlockReason;
    if (isBlocked) this.localNotificationStore.addBlockingReasons(Lrm2Sunset);
    else this.localNotificationStore.removeBlockingReasons(Lrm2Sunset);
  };

  // Nobody gets past

  /** The sign-in screen asks for the overlay by itself. */
  private get mustBlockAccess(): boolean {
    const isPlayerHere = DependencyContainer.get(DomainStoreTypes.Login).isLoggedInToHubix;
    const { isColdLaunching } = DependencyContainer.get(DomainStoreTypes.AppLifeCycle);
    return this.shouldDisplayAccessBlocked && isPlayerHere && !isColdLaunching;
  }

  /** Links and the like close every dialog: it comes back until access is free again. One at a time. */
  async displayAccessBlockedOverlay(): Promise<void> {
    if (this.isOverlayUp) return;
    this.isOverlayUp = true;
    const popupStore = DependencyContainer.get(ScreenStoreTypes.Popup);
    popupStore.suppressPopups(true, kHoldReason);
    try {
      const { Lrm2SunsetBlockedOverlay } = await loadDialogs();
      do {
        const overlay = this.dialogUIStore.show(() => <Lrm2SunsetBlockedOverlay />);
        // The day may be put off, or have been a mistake.
        const isFree = () => !this.shouldDisplayAccessBlocked;
        const stopWaiting = isFree() ? () => {} : when(isFree, () => void overlay.dismiss());
        await overlay.whenDismissed;
        stopWaiting();
      } while (this.shouldDisplayAccessBlocked);
    } finally {
      this.isOverlayUp = false;
      popupStore.suppressPopups(false, kHoldReason);
    }
  }

  // On the way to the successor

  async displayIAD(): Promise<void> {
    const { Lrm2SunsetDialog } = await loadDialogs();
    this.dialogUIStore.show(() => <Lrm2SunsetDialog />);
  }

  /** Offers to go on in the successor. */
  async displayPassthruDialog(onContinue: () => unknown, context: Lrm2SunsetPassthroughContext): Promise<void> {
    this.askedIn.add(context);
    const { Lrm2SunsetPassthroughDialog } = await loadDialogs();
    this.dialogUIStore.show(() => <Lrm2SunsetPassthroughDialog onContinue={onContinue} />);
  }

  readonly openOrInstallLrm3 = (source: Lrm2SunsetInstallActionSource): void => {
    this.loggingService.leaveBreadcrumb('openOrInstallLrm3', { source });
    if (this.hasLorimo3) this.openLrm3();
    else void openStorePage();
  };

  readonly openLrm3 = (): void => this.openLrm3At();
  readonly debugOpenLrm3 = this.openLrm3;
  readonly debugInstallLrm3 = (): void => void openStorePage();

  private openLrm3At(query?: string): void {
    void openApp(this.isUnityAppInstalled ? kLatestURLOpenDeeplinkUnityIOS : kLatestURLOpenDeeplink, query);
  }

  // The same place there

  @computed get gameboardPassthroughContext(): Lrm2SunsetPassthroughContext | undefined {
    const { isAttachedToClassic, isAttachedToDailyChallenge, isAttachedToSoloChallenge } = this.gameboardStore;
    if (isAttachedToClassic) return PvpGameboard;
    if (isAttachedToSoloChallenge) return SoloChallengeGameboard;
    return isAttachedToDailyChallenge ? DailyChallengeGameboard : undefined;
  }

  /** The place from which the player could go on in the successor. */
  private get passthroughContext(): Lrm2SunsetPassthroughContext | undefined {
    if (!this.shouldPerformPassthrough || this.shouldDisplayAccessBlocked) return undefined;
    return this.gameboardPassthroughContext ?? screensWithPassthrough.get(this.currentRoute)?.[0];
  }

  private get currentRoute() {
    return DependencyContainer.get(ServiceTypes.Navigation).currentRoute;
  }

  private readonly offerPassthrough = (context: Lrm2SunsetPassthroughContext | undefined): void => {
    if (!context || this.askedIn.has(context)) return;
    const [, query] = screensWithPassthrough.get(this.currentRoute) ?? [];
    const goOn = this.gameboardPassthroughContext
      ? () => this.executeGameboardPassthrough()
      : () => this.openLrm3At(query);
    void this.displayPassthruDialog(goOn, context);
  };

  executeGameboardPassthrough(): void {
    switch (this.gameboardPassthroughContext) {
      case PvpGameboard:
        return this.executePvPPassthrough();
      case SoloChallengeGameboard:
        return this.executeSoloSeriesPassthrough();
      case DailyChallengeGameboard:
        return this.executeDailyChallengePassthrough();
      default:
        return this.openLrm3();
    }
  }

  executePvPPassthrough(): void {
    const { attachedGameId } = this.gameboardStore;
    this.openLrm3At(attachedGameId ? `?qv_action=game&qv_game_id=${Number(attachedGameId)}` : undefined);
  }

  executeDailyChallengePassthrough(): void {
    this.openLrm3At('?qv_action=navigate&qv_screen=gameboard_daily_challenge');
  }

  executeSoloSeriesPassthrough(): void {
    this.openLrm3();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    Lrm2SunsetUIStore: Lrm2SunsetUIStore;
  }
}
