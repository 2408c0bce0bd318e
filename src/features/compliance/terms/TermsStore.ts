import { observable, runInAction, when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';

declare module '@/core/container/Token' {
  interface Bound {
    TermsStore: TermsStore;
  }
}
export const kTerms = tokenOf('TermsStore');

/** The longest that players wait for the server after they have accepted. */
const kPatience = 10 * kSecondInMillis;
/** The longest that the other popups of a start wait for what the server says of the terms. */
const kPopupsWait = 3 * kSecondInMillis;

/** Whether the player has to accept new terms of service. */
export class TermsStore extends InjectableBase {
  /** In this run of the app. If the server has not heard of it, the player is asked once more at the next start. */
  @observable private accessor hasAccepted = false;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly userService = inject(ServiceTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly ageGateUIStore = inject(ScreenStoreTypes.AgeGate),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(kTerms);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow(
      'isPopupDue',
      () => this.isPopupDue,
      isDue => isDue && void this.surfacePopup(),
    );
  }

  override forgetPlayer(): void {
    this.hasAccepted = false;
  }

  /** Whether the player has something to answer before they play on: the terms, or their age. */
  get isPopupDue(): boolean {
    const { shouldShowAgeGate, shouldShowAgeGateAccessDenied } = this.ageGateUIStore;
    return this.shouldShowDialog || shouldShowAgeGateAccessDenied || shouldShowAgeGate;
  }

  /** On a device's first start the other popups may be found sooner than the server answers. Never fails. */
  async whenKnown(): Promise<void> {
    await promiseWithTimeout(
      when(() => this.isKnown || !this.connectivityStore.isOnline),
      kPopupsWait,
    );
  }

  /** What the device has kept may be old: only what the server has told in this run counts. */
  private get isKnown(): boolean {
    return 'accepted_eula' in this.userStore.userData;
  }

  get shouldShowDialog(): boolean {
    const { loggedInUser } = this.userStore;
    if (!loggedInUser || this.hasAccepted || !this.isKnown) return false;
    return !loggedInUser.accepted_eula?.[AppInfoService.hubixBundleName()];
  }

  /** Settles when the server knows, or cannot be told now. Never fails. */
  async accept(): Promise<void> {
    const isSamePlayer = this.localStorageService.samePlayer();
    const answer = this.userService.acceptEula().catch(error => this.loggingService.warn('TermsStore accept', error));
    await promiseWithTimeout(answer, kPatience);
    if (isSamePlayer()) runInAction(() => (this.hasAccepted = true));
  }

  /** The servers may tell of it after the popups of the start have been looked for, and while another one is up. */
  private async surfacePopup(): Promise<void> {
    const popupStore = DependencyContainer.find(ScreenStoreTypes.Popup);
    await when(() => popupStore?.hearsEvents === true || !this.isPopupDue);
    if (this.isPopupDue) await popupStore?.triggerPopupSurfacingEvent(PopupSurfacingEvent.NavigateToGameList);
  }

  /** For developers: on this device alone. */
  askAgain(): void {
    runInAction(() => (this.hasAccepted = false));
    this.userStore.updateCurrentUserFieldLocally('accepted_eula', {});
  }
}
