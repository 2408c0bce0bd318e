/*
 * Decides when a player is asked about tracking, leads them through an explanation to the system's
 * question or the settings, and keeps the last known status and the time of refusal. A refresh at
 * the start and on warm launches compares the system's status with the kept one and counts a
 * difference. Whether to ask is judged by the kept status, whereas showing reads it from the
 * system again. While the system's question is open, `asking` holds its promise, and refreshes
 * wait for it so that one answer is not counted twice.
 */
import { observable, runInAction } from 'mobx';
import { Linking } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { AppTrackingConsentTaxonomy as taxonomy } from './AppTrackingConsentTaxonomy';
import {
  ATTrackingManagerAuthorizationStatus as Status,
  trackingPermission,
} from './ATTrackingManagerAuthorizationStatus';

const {
  ATTrackingManagerAuthorizationStatusNotDetermined: NotDetermined,
  ATTrackingManagerAuthorizationStatusDenied: Denied,
} = Status;

/** The first system that asks. */
const kFirstSystem = 14;
/** How long a refusal holds before the app mentions it, also for the next player. */
const kPauseAfterRefusal = 30 * kDayInMillis;

const loadDialogs = () => loadedWithTexts(import('./trackingDialogs'));

/** Explains the system's question about tracking before it comes, and shows who has refused where to change that. iOS only. */
export class AppTrackingConsentUIStore extends InjectableBase {
  /** As the system last told it. It belongs to the phone, as the answer does. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor iosAppTrackingConsent: Status | undefined;
  /** When the answer became no, or the player stayed with it; 0 for never. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor lastRefusalTime = 0;

  /** The system's question is open. */
  private asking: Promise<void> | undefined;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.AppTrackingConsent);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    this.eventEmitterService.addListener(AppLifeCycleEvent.WarmLaunch, this.refresh);
  }

  override async init(): Promise<void> {
    // Has to come before the refresh: with no kept status to compare with, each start would count
    // as a first capture.
    await this.localStorageService.hydrate(this.name, this);
    // Not awaited, as the refresh itself waits for whenInitialized and init could end up waiting
    // for itself.
    void this.refresh();
  }

  get enabled(): boolean {
    return this.experiment.getVariable('enabled');
  }
  get prePromptEnabled(): boolean {
    return this.experiment.getVariable('show_preprompt');
  }
  get postPromptEnabled(): boolean {
    return this.experiment.getVariable('show_postprompt');
  }

  /**
   * Waits for the kept values first. Until a refresh has stored a status it is undefined, and the
   * answer is no.
   */
  async shouldShowConsentPrompt(): Promise<boolean> {
    await this.whenInitialized;
    return this.enabled && !isAndroid() && !this.isTooYoung && this.shouldShowIOSConsentPrompt();
  }

  /** Settles when the player has answered, or wants no question. */
  async showConsentPrompt(): Promise<void> {
    // Checks platform and age once more, because a deep link comes here without
    // shouldShowConsentPrompt. `enabled` is not checked, so a link works with the experiment off,
    // too.
    if (!isAndroid() && !this.isTooYoung) await this.showIOSConsentPrompt();
  }

  /** For developers: players would take it for the system's question, and their answer changes nothing. */
  async shouldShowFakeConsentPrompt(): Promise<boolean> {
    return !isAndroid() && DependencyContainer.get(DomainStoreTypes.Debug).supportsDebugMenu;
  }

  async showFakeConsentPrompt(): Promise<void> {
    if (await this.shouldShowFakeConsentPrompt()) await this.showIOSFakeConsentPrompt();
  }

  async executeDeepLink({ info }: Pick<DeepLinkInfo, 'info'>): Promise<void> {
    await this.whenInitialized;
    if (info.qv_screen === DeepLinkScreen.AppTrackingConsentDialog) await this.showConsentPrompt();
    if (info.qv_screen === DeepLinkScreen.AppTrackingFakeConsentDialog) await this.showFakeConsentPrompt();
  }

  async updateConsentStatus(): Promise<void> {
    if (!isAndroid()) await this.updateIOSConsentStatus();
  }

  /**
   * An arrow property, so that `this` holds when the emitter calls it. Its callers do not await
   * it, hence a failure is logged here instead of becoming an unhandled rejection.
   */
  private readonly refresh = async (): Promise<void> => {
    try {
      await this.updateConsentStatus();
    } catch (error) {
      this.loggingService.warn(`${this.name} updateConsentStatus`, error);
    }
  };

  private async updateIOSConsentStatus(): Promise<void> {
    await this.whenInitialized;
    // The system's question sends the app to the background, too: its answer is counted there.
    await this.asking?.catch(() => {});
    const status = await trackingPermission().getAppleAppTrackingAuthorizationStatus();
    // The question may have opened while the status was being read. Starting over lets ask() count
    // and keep the answer first.
    if (this.asking) return this.updateIOSConsentStatus();
    // Taken before keepStatus overwrites it. No kept status counts as a capture, 0 followed by 3
    // as an update to 'authorized', 3 followed by 3 not at all.
    const previous = this.iosAppTrackingConsent;
    this.keepStatus(status);
    if (previous === undefined) taxonomy.trackConsentCapture(status);
    else if (previous !== status) taxonomy.trackConsentStatusUpdate(status, false);
  }

  private shouldShowIOSConsentPrompt(): boolean {
    if (DeviceInfoService.majorSystemVersion() < kFirstSystem) return false;
    if (this.iosAppTrackingConsent !== Denied) return this.iosAppTrackingConsent === NotDetermined;
    // With the postprompt enabled, a refusal on day 0 gives false on day 29 and true from day 30
    // on.
    return this.postPromptEnabled && TimeUtils.serverTime - this.lastRefusalTime >= kPauseAfterRefusal;
  }

  private async showIOSConsentPrompt(): Promise<void> {
    const status = await trackingPermission().getAppleAppTrackingAuthorizationStatus();
    // show_preprompt can only skip the explanation before a first question; with any other status
    // the dialog comes regardless.
    const isExplained = status !== NotDetermined || this.prePromptEnabled;
    if (!isExplained || (await this.explain(status))) await this.showNativeIOSConsentPrompt();
  }

  /** Whether the player goes on to the system. */
  private async explain(status: Status): Promise<boolean> {
    const { AppTrackingConsentDialog, AppTrackingPostConsentDialog } = await loadDialogs();
    const Explanation = status === NotDetermined ? AppTrackingConsentDialog : AppTrackingPostConsentDialog;
    const dialog = this.dialogUIStore.show<boolean>(() => <Explanation />);
    await dialog.whenDismissed;
    // Restarts the pause whichever button was pressed, so a player who opens the settings and
    // changes nothing is left alone for 30 days, too.
    if (status === Denied) runInAction(() => (this.lastRefusalTime = TimeUtils.serverTime));
    // A dialog dismissed without a result counts as no.
    return dialog.result ?? false;
  }

  private async showNativeIOSConsentPrompt(): Promise<void> {
    const status = await trackingPermission().getAppleAppTrackingAuthorizationStatus();
    taxonomy.trackConsentUpdateView(status);
    // iOS puts its question only once, so a refusal is reversed in the settings. The refresh at
    // the next warm launch notices a change made there.
    if (status === Denied) await Linking.openSettings();
    // Callers that come while the question is open share its promise instead of asking again.
    if (status === NotDetermined) await (this.asking ??= this.ask());
  }

  private async ask(): Promise<void> {
    try {
      const answer = await trackingPermission().requestTrackingAuthorization();
      taxonomy.trackConsentStatusUpdate(answer, true);
      // Kept before `asking` is cleared, so that a waiting refresh finds the same status and
      // counts nothing.
      this.keepStatus(answer);
    } finally {
      // Cleared after a rejected request, too; otherwise `??=` would hand the failed promise to
      // later callers.
      this.asking = undefined;
    }
  }

  /**
   * Sets the time only on the change to Denied; a refresh that finds Denied again would otherwise
   * push the 30 days ahead. The comparison has to come before the status is overwritten.
   */
  private keepStatus(status: Status): void {
    runInAction(() => {
      if (status === Denied && this.iosAppTrackingConsent !== Denied) this.lastRefusalTime = TimeUtils.serverTime;
      this.iosAppTrackingConsent = status;
    });
  }

  private async showIOSFakeConsentPrompt(): Promise<void> {
    const status = await trackingPermission().getAppleAppTrackingAuthorizationStatus();
    if (this.prePromptEnabled && !(await this.explain(status))) return;
    const { showFakeNativeIOSConsentPrompt } = await loadDialogs();
    showFakeNativeIOSConsentPrompt();
  }

  private get isTooYoung(): boolean {
    return DependencyContainer.get(ScreenStoreTypes.AgeGate).isTooYoung;
  }

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.AppTrackingConsent);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AppTrackingConsentUIStore: AppTrackingConsentUIStore;
  }
}
