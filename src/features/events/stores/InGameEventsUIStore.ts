import { compareStructural, computed, observable, observableRef, runInAction } from 'mobx';
import type { CountRecord } from '@/core/analytics/CountRecord';
import { isAndroid } from '@/core/build/isAndroid';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import type { ExplainedValue } from '@/core/explained/ExplainedValue';
import { list, serialisable } from '@/core/model';
import { loc } from '@/core/text/loc';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { InGameEventsTaxonomy } from '../InGameEventsTaxonomy';
import { type InGameEventsSection, InGameEventsSectionStatus } from '../models/InGameEventsSection';
import { smartOrder } from '../models/smartOrder';
import { eventsOnTab } from '../slots';
import '../texts/eventTexts';
import { countEventsBadge } from './countEventsBadge';

/** Which events run, and which of them are new to the player. */
export class InGameEventsUIStore extends InjectableBase {
  /** On the server's clock, in milliseconds: 0 until the first visit. */
  @serialisable() @observable accessor lastViewedTimeMs = 0;
  /** The events that the badge has named in a word already. */
  @serialisable(list()) @observableRef accessor previousSectionIdentifiers: readonly string[] = [];
  private wasBadgedWhenOpened = false;
  private isOpen = false;
  private visibleIdentifiers: readonly string[] = [];

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly featureCarouselStore = inject(ScreenStoreTypes.FeatureCarousel),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly navigationService = inject(ServiceTypes.Navigation),
  ) {
    super(ScreenStoreTypes.InGameEvents);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    this.eventEmitterService.addListener(AppLifeCycleEvent.Background, () => {
      // A player who closes the app on the tab has been there, too.
      if (!this.isOpen) return;
      this.markAllSeen();
      void this.localStorageService.flush();
    });
  }

  override forgetPlayer(): void {
    this.isOpen = false;
    this.wasBadgedWhenOpened = false;
    this.visibleIdentifiers = [];
  }

  // What runs now

  /** In the order in which the features have come. */
  @computed get ivraSortedSections(): readonly InGameEventsSection[] {
    return eventsOnTab.all().flatMap(({ sections }) => sections());
  }
  /** The order of kinds of events, where nothing else decides. */
  get contentOrdering(): readonly string[] {
    return this.featureCarouselStore.contentOrdering;
  }
  @computed get smartOrderedSections(): readonly InGameEventsSection[] {
    return smartOrder(this.ivraSortedSections, this.contentOrdering);
  }
  /** As the tab lists it. */
  get sections(): readonly InGameEventsSection[] {
    return this.smartOrderedSections;
  }

  // The tab's badge. Durations are in milliseconds.

  /** It counts new events. Otherwise it only reminds players who have stayed away for a day. */
  get useNewBadging(): boolean {
    return this.configStore.getBoolean('EventsTabCountsNewEvents');
  }
  /** How long after its start an event counts. */
  get badgeTTL(): number {
    return this.configStore.getNumber('EventsTabBadgeTTLInHours') * kHourInMillis;
  }
  /** How old an account must be. */
  get newUserBadgeCoolDown(): number {
    return this.configStore.getNumber('EventsTabNewUserBadgeCoolDownInHours') * kHourInMillis;
  }
  /** Nothing while nobody is signed in. */
  get accountStart(): number | undefined {
    return this.userStore.loggedInUser?.startDate.getTime();
  }

  @computed get badgeCount(): ExplainedValue<number> {
    return countEventsBadge(this);
  }

  get badgeText(): string {
    if (this.sections.some(({ status }) => status === InGameEventsSectionStatus.ViewResult))
      return loc('lrm3_quick_play_event_results');
    return loc(isAndroid() ? 'fifth_tab_badge_text_android' : 'fifth_tab_badge_text');
  }

  @computed({ equals: compareStructural }) get currentSectionIdentifiers(): readonly string[] {
    return this.sections.map(({ identifier }) => identifier).toSorted();
  }

  /** The badge says in a word what is new before it counts. */
  get shouldAnimateBadge(): boolean {
    const isSeen = this.navigationService.isOnHomeScreen() && !this.dialogUIStore.isShowingDialog;
    if (!isSeen || !this.useNewBadging || this.badgeCount.value === 0) return false;
    const named = this.previousSectionIdentifiers;
    if (compareStructural(this.currentSectionIdentifiers, named)) return false;
    return this.sections.some(
      ({ identifier, status }) => status === InGameEventsSectionStatus.ViewResult || !named.includes(identifier),
    );
  }

  acknowledgeBadgeAnimation(): void {
    runInAction(() => (this.previousSectionIdentifiers = this.currentSectionIdentifiers));
  }

  /** For developers: all that runs is new again. */
  resetBadging(): void {
    runInAction(() => {
      this.previousSectionIdentifiers = [];
      for (const { localState } of this.challengesStore.challenges) localState.isSeenInEventsTab = false;
    });
  }

  // Visits

  inGameEventsOpened(): void {
    const { value } = this.badgeCount;
    this.isOpen = true;
    this.wasBadgedWhenOpened = value > 0;
    InGameEventsTaxonomy.trackInGameEventsOpen(value);
    runInAction(() => (this.lastViewedTimeMs = TimeUtils.serverTime));
    this.trackSectionsViewed(this.visibleIdentifiers);
  }

  inGameEventsClosed(): void {
    this.isOpen = false;
    this.markAllSeen();
  }

  private markAllSeen(): void {
    runInAction(() => {
      for (const section of this.sections) section.markAsSeen();
    });
  }

  /** Called with the identifiers of the events that the list shows nearly whole. */
  readonly onViewableItemsChanged = (identifiers: readonly string[]): void => {
    const appeared = identifiers.filter(identifier => !this.visibleIdentifiers.includes(identifier));
    this.visibleIdentifiers = identifiers;
    this.trackSectionsViewed(appeared);
  };

  private trackSectionsViewed(identifiers: readonly string[]): void {
    for (const [index, { carouselSectionData, identifier, taxonomyInfo }] of this.sections.entries()) {
      if (!identifiers.includes(identifier)) continue;
      const { section } = carouselSectionData;
      InGameEventsTaxonomy.trackCellView(section, index + 1, this.wasBadgedWhenOpened, taxonomyInfo);
    }
  }

  readonly getOnClickTaxonomy = (section: string, index: number): CountRecord =>
    InGameEventsTaxonomy.getCellTaxonomyParameters(section, index + 1, true, this.wasBadgedWhenOpened);
}

declare module '@/core/container/Token' {
  interface Bound {
    InGameEventsUIStore: InGameEventsUIStore;
  }
}
