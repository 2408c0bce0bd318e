import { computed, observable, reaction, runInAction } from 'mobx';
import { inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ExplainedValue } from '@/core/explained/ExplainedValue';
import { serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import type { EventsNews } from '@/shell/tabs/badges/badgeSources';
import './texts/homeTexts';

/** There are no events yet, but a note from Otto, which counts as new until the player has been there. */
export class InGameEventsUIStore extends InjectableBase implements EventsNews {
  @serialisable() @observable accessor hasSeenNote = false;
  @serialisable() @observable accessor hasAnnouncedNote = false;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.InGameEvents);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    const isThere = () => this.navigationService.currentRoute === NavigationRouteName.InGameEvents;
    reaction(isThere, isNow => isNow && runInAction(() => (this.hasSeenNote = true)), {
      name: 'InGameEventsUIStore.init',
    });
  }

  @computed get badgeCount(): ExplainedValue<number> {
    const isNew = this.initialized && !this.hasSeenNote;
    return new ExplainedValue(isNew ? 1 : 0, 'Otto’s note, until it has been read');
  }

  get badgeText(): string {
    return loc('placeholder_events_badge');
  }

  get shouldAnimateBadge(): boolean {
    return this.badgeCount.value > 0 && !this.hasAnnouncedNote && this.navigationService.isOnHomeScreen();
  }

  acknowledgeBadgeAnimation(): void {
    runInAction(() => (this.hasAnnouncedNote = true));
  }
}
