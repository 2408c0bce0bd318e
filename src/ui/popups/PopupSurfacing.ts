import { action, observable, runInAction, when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { isAsking } from './askOpenQuestion';
import { greetings } from './greetings';
import type { PopupOccasions } from './PopupOccasions';
import type { PopupQueue } from './PopupQueue';
import { PopupSurfacingEvent } from './PopupSurfacingEvent';

/** Looks for the scheduled popups that are due when something happens in the app. */
export class PopupSurfacing {
  /** Until the popups of the start have been looked for, where the player goes belongs to the start. */
  isColdLaunch = true;
  /** The popups of the launch have yet to be found. */
  @observable private accessor isLaunching = true;
  /** Events whose popups are still being looked for. */
  @observable private accessor openEvents = 0;

  constructor(
    private readonly popups: PopupQueue,
    private readonly occasions: PopupOccasions,
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly navigationService = inject(ServiceTypes.Navigation),
    private readonly hybridAppStore = inject(DomainStoreTypes.HybridApp),
    private readonly scheduledPopupStore = inject(ScreenStoreTypes.ScheduledPopup),
  ) {}

  get looksForPopups(): boolean {
    return this.isLaunching || this.openEvents > 0;
  }

  /** The next player begins like after a start. */
  @action forgetPlayer(): void {
    if (this.isColdLaunch) return;
    this.isColdLaunch = this.isLaunching = true;
    void this.surfaceColdLaunch();
  }

  /** Waits until it is known whether first-use popups come before all others: an event while popups are held is lost. */
  async surfaceColdLaunch(): Promise<void> {
    await this.hybridAppStore.whenListenersRegistered;
    const popupEventsUIStore = DependencyContainer.get(ScreenStoreTypes.PopupEvents);
    await when(() => !popupEventsUIStore.isStartingUp);
    this.isColdLaunch = false;
    await this.triggerPopupSurfacingEvent(PopupSurfacingEvent.ColdLaunch);
    runInAction(() => (this.isLaunching = false));
  }

  readonly triggerPopupSurfacingEvent = async (event: PopupSurfacingEvent): Promise<void> => {
    const count = action((change: number) => (this.openEvents += change));
    count(1);
    try {
      await this.surface(event);
    } finally {
      count(-1);
    }
  };

  private async surface(event: PopupSurfacingEvent): Promise<void> {
    await this.hybridAppStore.whenListenersRegistered;
    // What comes by itself waits for it. On a board nobody asks.
    await when(() => this.occasions.isPlaying || !isAsking(this.popups));
    if (greetings.all().length > 0) await Promise.allSettled(greetings.all().map(greeting => greeting()));
    if (!this.popups.isFree) return;
    const { currentRoute, isNavigatorAvailable } = this.navigationService;
    if (isNavigatorAvailable && !currentRoute) {
      const message = 'Unable to trigger popup due to unknown screen';
      return this.loggingService.error('PopupStore triggerPopupSurfacingEvent', message);
    }
    const due = await this.scheduledPopupStore.getPopupsForEvent(event, currentRoute);
    // The player went on while features were asked: these were found for the screen before.
    if (this.navigationService.currentRoute !== currentRoute) return;
    const { isRNPopupEventsEnabled, allPopupKeys } = DependencyContainer.get(DomainStoreTypes.PopupEvents);
    const popups = isRNPopupEventsEnabled ? due.filter(({ uniqueKey }) => !allPopupKeys.includes(uniqueKey)) : due;
    this.popups.endWaitForEvent();
    this.popups.queuePopups(popups, true, false);
  }
}
