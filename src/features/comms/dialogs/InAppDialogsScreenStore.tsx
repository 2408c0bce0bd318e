import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { featurePart } from '@/ui/featurePart';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import type { InAppDialogConfig, InAppDialogHooks } from './InAppDialogConfig';
import type { InAppDialogsDialogProps } from './InAppDialogsDialog';
import { loadPicture } from './pictureOf';

/** Its code and its picture come first. */
export const InAppDialogsLoadingDialog = featurePart<InAppDialogsDialogProps>('InAppDialogsLoadingDialog');

/** Marks players who have been told of their edition's end. */
const kSunset = 'lrm2_sunset';

/** Puts the makers' dialogs before the player. */
export class InAppDialogsScreenStore extends InjectableBase {
  constructor(
    private readonly inAppDialogsStore = inject(DomainStoreTypes.InAppDialogs),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {
    super(ScreenStoreTypes.InAppDialogs);
    this.awaitDependenciesAndInit();
  }

  /** Whatever feature has put it together. */
  showDialogForConfig(dialog: InAppDialogConfig, hooks?: InAppDialogHooks): ContentSurfacingController {
    return this.dialogUIStore.show(() => <InAppDialogsLoadingDialog dialog={dialog} additionalTaxonomyHooks={hooks} />);
  }

  /** Whether home has one for the player. The end of their edition comes before all news. */
  get hasNews(): boolean {
    return this.isSunsetDue || this.inAppDialogsStore.getDialogToDisplay() !== undefined;
  }

  /** Settles when the player has closed it. One whose picture does not come waits for another time. */
  async showNews(): Promise<void> {
    if (this.isSunsetDue) return this.showSunset();
    const dialog = this.inAppDialogsStore.getDialogToDisplay();
    if (!dialog || !(await loadPicture(dialog))) return;
    // The player may have gone on, or away.
    const isStillDue = this.inAppDialogsStore.getDialogToDisplay()?.identifier === dialog.identifier;
    if (!isStillDue || !this.navigationService.isOnGameList || this.dialogUIStore.isShowingDialog) return;
    await this.showDialogForConfig(dialog).whenDismissed;
  }

  navigateToWebView(uri: string, title = ''): void {
    if (!isSecureAddress(uri)) return this.loggingService.error(this.name, 'Only secure pages open inside the app');
    void this.navigationService.navigate({ routeName: NavigationRouteName.StandardWebView, params: { uri, title } });
  }

  private get isSunsetDue(): boolean {
    const isOn = DependencyContainer.find(ScreenStoreTypes.Lrm2Sunset)?.shouldDisplayIAD ?? false;
    return isOn && !this.inAppDialogsStore.dialogsDisplayed.includes(kSunset);
  }

  private async showSunset(): Promise<void> {
    this.inAppDialogsStore.markDialogAsShown(kSunset);
    await DependencyContainer.get(ScreenStoreTypes.Lrm2Sunset).displayIAD();
    await this.dialogUIStore.dialogsOnScreen.at(-1)?.whenDismissed;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    InAppDialogsScreenStore: InAppDialogsScreenStore;
  }
}
