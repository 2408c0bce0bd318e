import { computed, observable, runInAction, when } from 'mobx';
import { AppInfoService } from '@/core/build/AppInfoService';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { openAppPage } from '@/shell/links/openAppPage';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { findBoard } from '@/ui/popups/boardMoments';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { ForcedUpdate } from '@/ui/popups/PopupQueue';
import { isOlderVersion } from '../isOlderVersion';
import { ForceUpdateTaxonomy } from './ForceUpdateTaxonomy';

const loadDialogs = () => loadedWithTexts(import('./updateDialogs'));

/** Tells players on home of a newer version, and stops those whose version no longer does. */
export class ForceUpdateStore extends InjectableBase implements ForcedUpdate {
  /** In this run of the app, a dialog has told of a newer version. */
  @observable accessor hasSeenForcedUpdateForSession = false;
  @observable private accessor isDialogUp = false;

  /** To the page in the platform's shop. Answers whether it has opened. */
  readonly showPlatformUpdateStore = openAppPage;

  constructor(
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.ForceUpdate);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    this.follow(
      'sessionStart',
      () => this.configStore.updatedFromServer,
      isKnown => {
        if (isKnown)
          ForceUpdateTaxonomy.trackForceUpdateFiresOnSessionStart(this.isBlockedForForceUpdate || this.isOffered);
      },
    );
    this.follow(
      'needed',
      () => this.isBlockedForForceUpdate && this.isAtHome && !this.isDialogUp,
      isDue => isDue && void this.insist(),
    );
    this.follow(
      'offered',
      () => this.isOfferDue,
      isDue => isDue && void this.queueOffer(),
    );
  }

  /** Popups and links wait. A game on the board may be played to its end: the dialog comes on home. */
  @computed get isBlockedForForceUpdate(): boolean {
    return this.isOlderThan('NeededAppVersion');
  }
  @computed private get isOffered(): boolean {
    return this.isOlderThan('OfferedAppVersion');
  }

  private isOlderThan(key: 'NeededAppVersion' | 'OfferedAppVersion'): boolean {
    const limit = this.configStore.getValue(key)[AppInfoService.hubixBundleName()];
    return limit !== undefined && isOlderVersion(AppInfoService.hubixBundleVersion(), limit);
  }

  private get isAtHome(): boolean {
    // On tablets the way to a board leads over the games list.
    const isPlaying = findBoard()?.attachedGameId !== undefined;
    const isOnList = this.navigationService.currentRoute === NavigationRouteName.GameList;
    return this.userStore.loggedInUser !== null && isOnList && !isPlaying;
  }

  /** Whatever closes the dialog, a sign-out for instance: it comes again as long as the version is too old. */
  private async insist(): Promise<void> {
    runInAction(() => (this.isDialogUp = true));
    const { showUpdateNeeded } = await loadDialogs();
    if (this.isBlockedForForceUpdate && this.isAtHome) {
      const dialog = showUpdateNeeded();
      runInAction(() => (this.hasSeenForcedUpdateForSession = true));
      // The makers may take it back.
      void when(() => !this.isBlockedForForceUpdate || dialog.isDismissed).then(() => dialog.dismiss());
      await dialog.whenDismissed;
    }
    runInAction(() => (this.isDialogUp = false));
  }

  /** Not right after another popup: the game comes first. */
  private get isOfferDue(): boolean {
    if (this.hasSeenForcedUpdateForSession || this.isBlockedForForceUpdate || !this.isOffered || !this.isAtHome)
      return false;
    const popups = DependencyContainer.find(ScreenStoreTypes.Popup);
    return popups?.isWayFree === true && !popups.hasJustInterrupted && popups.mayInterrupt(PopupGroup.Request);
  }

  private async queueOffer(): Promise<void> {
    const { showUpdateOffered } = await loadDialogs();
    // It may have been due twice meanwhile.
    if (!this.isOfferDue) return;
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      uniqueKey: 'AppUpdate',
      group: PopupGroup.Request,
      endsWithShow: true,
      show: async () => {
        // By its turn the player may have gone on, or need the update.
        if (this.hasSeenForcedUpdateForSession || this.isBlockedForForceUpdate || !this.isAtHome) return;
        const dialog = showUpdateOffered();
        runInAction(() => (this.hasSeenForcedUpdateForSession = true));
        await dialog.whenDismissed;
      },
    });
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ForceUpdateStore: ForceUpdateStore;
  }
}
