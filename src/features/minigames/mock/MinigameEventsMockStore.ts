import { action, observable, observableRef } from 'mobx';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { raw, serialisable } from '@/core/model';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import type { IChallengeResponse, IChallengesResponse } from '@/features/challenges';
import { mockEvents } from './mockEvents';

const kDuration = 14 * kDayInMillis - kMinuteInMillis;
/** Universal time. */
const kStartHour = 8;

const isForDevelopers = (): boolean => DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu === true;

/** A record whose configuration is not yet the text that servers send. */
interface PlainRecord extends Pick<IChallengeResponse, 'id' | 'type'> {
  readonly challenge_config_data: object;
}

/** Prepared events for developers, who need no server then. Players' builds have none, whatever was stored. */
export class MinigameEventsMockStore extends InjectableBase {
  @serialisable() @observable private accessor isSwitchedOn = false;
  /** Handed out once. */
  @serialisable(raw()) @observableRef accessor nextMinigameEventMockResponse: IChallengesResponse | null = null;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
  ) {
    super(DomainStoreTypes.MinigameEventsMock);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    // The challenges that a developers' build has stored are still there: players would collect for them.
    this.follow(
      'leftovers',
      () => !isForDevelopers() && mockEvents.some(({ id }) => this.challengesStore.getChallengeById(id)),
      areLeft => areLeft && mockEvents.forEach(({ id }) => this.challengesStore.pruneChallenge(id)),
    );
  }

  get isMockDataEnabled(): boolean {
    return this.isSwitchedOn && isForDevelopers();
  }

  /** Switched on once more it starts over. The menu asks for a restart then. */
  @action toggleMock(isOn: boolean): void {
    if (this.isMockDataEnabled) this.removeEvents();
    this.nextMinigameEventMockResponse = isOn ? this.createNewEventResponse() : null;
    this.isSwitchedOn = isOn;
  }

  private removeEvents(): void {
    const { challengesStore } = this;
    const { minigameEvents, minigameResourceEvents } = challengesStore;
    for (const { id } of [...minigameResourceEvents, ...minigameEvents]) challengesStore.pruneChallenge(id);
    const screens = DependencyContainer.find(ScreenStoreTypes.MinigameEvents);
    screens?.debugClearMinigameEventsData();
    screens?.debugClearMinigameEventsTypeData();
  }

  @action fetchAndConsumeNextResponse(): IChallengesResponse | null {
    const response = this.nextMinigameEventMockResponse;
    this.nextMinigameEventMockResponse = null;
    return response;
  }

  createNewEventResponse(): IChallengesResponse {
    const challenges = mockEvents.map(record => this.loadChallengeAndAlignDates({ ...record }));
    return { challenges, challenge_types: {}, coin_balance: this.economyStore.coinBalance };
  }

  /** From this week's Monday on. On a Sunday that is tomorrow: weeks begin with it here. */
  loadChallengeAndAlignDates(record: PlainRecord, offset = 0, duration = kDuration): IChallengeResponse {
    const today = new Date();
    const monday = Date.UTC(today.getFullYear(), today.getMonth(), today.getDate() - today.getDay() + 1);
    const start = monday + kStartHour * kHourInMillis + offset;
    return {
      ...record,
      challenge_config_data: JSON.stringify(record.challenge_config_data),
      started_at: new Date(start).toISOString(),
      ended_at: new Date(start + duration).toISOString(),
    };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MinigameEventsMockStore: MinigameEventsMockStore;
  }
}
