import { observable, runInAction } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { tokenOf } from '@/core/container/Token';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { CurrentUserModel } from '@/features/players';

declare module '@/core/container/Token' {
  interface Bound {
    TermsStore: TermsStore;
  }
}
export const kTerms = tokenOf('TermsStore');

/** The longest that players wait for the servers: after they have accepted, and new ones for whether there is a question. */
const kPatience = 10 * kSecondInMillis;
/** The longest that the other popups of a start wait for what the server says of the terms. */
const kPopupsWait = 3 * kSecondInMillis;

const hasAcceptedTerms = ({ accepted_eula }: CurrentUserModel): boolean =>
  Boolean(accepted_eula?.[AppInfoService.hubixBundleName()]);

/** Whether the player has to accept new terms of service. */
export class TermsStore extends InjectableBase {
  /** In this run of the app. If the server has not heard of it, the player is asked once more at the next start. */
  @observable private accessor hasAccepted = false;
  /** A developer wants to be asked, whatever the server says. */
  private isAskedAgain = false;
  /** The player who has waited long enough. What the servers say later is asked all the same. */
  @observable private accessor impatientPlayer: number | undefined;

  constructor(
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly userService = inject(ServiceTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly ageGateUIStore = inject(ScreenStoreTypes.AgeGate),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
  ) {
    super(kTerms);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow('patience', () => this.userStore.loggedInUser?.id, this.waitForServers);
  }

  override forgetPlayer(): void {
    this.hasAccepted = this.isAskedAgain = false;
    this.impatientPlayer = undefined;
  }

  /** Whether the player has something to answer before they play on: the terms, or their age. */
  get isPopupDue(): boolean {
    const { shouldShowAgeGate, shouldShowAgeGateAccessDenied } = this.ageGateUIStore;
    return this.shouldShowDialog || shouldShowAgeGateAccessDenied || shouldShowAgeGate;
  }

  /**
   * The same for the signed-in player. Nothing while the device has yet to tell what it has kept, or the servers of a
   * player who is new on it.
   */
  get isAnswerDue(): boolean | undefined {
    const { loggedInUser } = this.userStore;
    if (loggedInUser && !this.initialized) return undefined;
    if (!loggedInUser || this.isPopupDue) return loggedInUser !== null;
    const isImpatient = this.impatientPlayer === loggedInUser.id;
    const isTold = this.ageGateUIStore.isTold && (this.isKnown || hasAcceptedTerms(loggedInUser));
    return isTold || isImpatient || !this.connectivityStore.isOnline ? false : undefined;
  }

  private readonly waitForServers = (id: number | undefined): void => {
    setTimeout(() => runInAction(() => (this.impatientPlayer = id)), kPatience);
  };

  /** On a device's first start the other popups may be found sooner than the server answers. Never fails. */
  async whenKnown(): Promise<void> {
    await comesTrue(() => this.isKnown || !this.connectivityStore.isOnline, kPopupsWait);
  }

  /** What the device has kept may be old: only what the server has told in this run counts. */
  private get isKnown(): boolean {
    return 'accepted_eula' in this.userStore.userData;
  }

  get shouldShowDialog(): boolean {
    const { loggedInUser } = this.userStore;
    if (!loggedInUser || this.hasAccepted || !this.isKnown) return false;
    return !hasAcceptedTerms(loggedInUser);
  }

  /** Asks the server first: the player may have accepted them on another device. Never fails. */
  async isDialogDue(): Promise<boolean> {
    if (this.shouldShowDialog && !this.isAskedAgain) {
      const fetched = this.userStore.fetchUserData({ force: true, fields: ['accepted_eula'] });
      await promiseWithTimeout(fetched, kPopupsWait);
    }
    return this.shouldShowDialog;
  }

  /** Settles when the server knows, or cannot be told now. Never fails. */
  async accept(): Promise<void> {
    const isSamePlayer = samePlayer();
    const answer = this.userService.acceptEula().catch(error => this.loggingService.warn('TermsStore accept', error));
    await promiseWithTimeout(answer, kPatience);
    if (isSamePlayer()) runInAction(() => (this.hasAccepted = true));
  }

  /** For developers: on this device alone. */
  askAgain(): void {
    runInAction(() => (this.hasAccepted = false));
    this.isAskedAgain = true;
    this.userStore.updateCurrentUserFieldLocally('accepted_eula', {});
  }
}
