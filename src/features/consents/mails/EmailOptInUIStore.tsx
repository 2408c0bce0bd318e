import { computed, observable, runInAction, when } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { serialisable } from '@/core/model';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { mayAskPlayer } from '../mayAskPlayer';
import { EmailOptInTaxonomy } from './EmailOptInTaxonomy';

export const kUniqueKeyEmailOptInDialog = 'EmailOptInDialog';

/** Decides once a launch whether to ask the player about mails, and asks on home. */
export class EmailOptInUIStore extends InjectableBase {
  /** When the question was last put among the popups, in milliseconds by the server's clock; 0 for never. */
  @serialisable() @observable accessor lastSeenEmailOptInDialog = 0;
  private isDecided = false;

  constructor(
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly popupStore = inject(ScreenStoreTypes.Popup),
    private readonly deepLinkStore = inject(ScreenStoreTypes.DeepLink),
    private readonly emailOptInStore = inject(DomainStoreTypes.EmailOptIn),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {
    super(ScreenStoreTypes.EmailOptIn);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const player = () => this.userStore.loggedInUser?.id;
    this.follow('player', player, id => id && void this.checkIfShouldShowEmailOptInDialog());
  }

  override forgetPlayer(): void {
    this.isDecided = false;
  }

  /** Ends without a question when the player leaves meanwhile: the next one has a decision of their own. */
  async checkIfShouldShowEmailOptInDialog(): Promise<void> {
    await this.userStore.whenLoggedInUser;
    if (this.isDecided) return;
    const isSamePlayer = samePlayer();
    // A group that is only remembered does not say yet from which age on players may be asked.
    const isKnown = () => this.optimizationStore.isAvailableFromNetwork && this.emailOptInStore.optimizationFetched;
    await when(() => !isSamePlayer() || isKnown(), { name: `${this.name}.experiment` });
    if (!isSamePlayer()) return;
    const shouldShow = await this.calculateShouldShowEmailOptInDialog();
    if (!isSamePlayer()) return;
    this.isDecided = true;
    if (shouldShow) await this.showEmailOptInDialog();
  }

  /** The cheap tests come first, and spare the service its questions. */
  async calculateShouldShowEmailOptInDialog(): Promise<boolean> {
    const { emailOptInStore, userStore } = this;
    if (!emailOptInStore.isEnabled || !userStore.loggedInUser || !this.hasCooldownBeenSatisfied) return false;
    if (!mayAskPlayer() || !this.popupStore.mayInterrupt(PopupGroup.Request)) return false;
    if (!(await emailOptInStore.isConsentNeeded())) return false;
    return this.lastSeenEmailOptInDialog === 0 || emailOptInStore.isOptoutEnabled();
  }

  @computed get hasCooldownBeenSatisfied(): boolean {
    if (this.lastSeenEmailOptInDialog === 0) return true;
    const elapsed = TimeUtils.serverTime - this.lastSeenEmailOptInDialog;
    return elapsed > this.emailOptInStore.cooldownTime * kSecondInMillis;
  }

  /** A player who is elsewhere by then is not asked in this launch. */
  async showEmailOptInDialog(): Promise<void> {
    const isSamePlayer = samePlayer();
    await when(() => !isSamePlayer() || this.deepLinkStore.isLaunchDeeplinkHandled, {
      name: `${this.name}.launchLink`,
    });
    if (!isSamePlayer() || this.navigationService.currentRoute !== NavigationRouteName.GameList) return;
    const show = async () => {
      const { EmailOptInDialog } = await loadedWithTexts(import('./EmailOptInDialog'));
      // Meanwhile the age gate may have had its answer.
      if (isSamePlayer() && mayAskPlayer()) await this.dialogUIStore.show(() => <EmailOptInDialog />).whenDismissed;
    };
    const popup = { uniqueKey: kUniqueKeyEmailOptInDialog, group: PopupGroup.Request, show, endsWithShow: true };
    this.popupStore.queueDynamicPopup(popup);
    EmailOptInTaxonomy.trackViewedEmailOptInDialog();
    this.markLastSeenEmailOptInDialog();
  }

  markLastSeenEmailOptInDialog(): void {
    runInAction(() => (this.lastSeenEmailOptInDialog = TimeUtils.serverTime));
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    EmailOptInUIStore: EmailOptInUIStore;
  }
}
