/*
 * Plans local notifications for running minigame events, and later supplies their words and their
 * action. Going to the background starts tryScheduleNotifications, which waits for the stores,
 * cancels this feature's notices and plans afresh, event by event. A planned notice carries only
 * an identifier, with type, event id and hour mark; getLocalNotificationConfig turns that back
 * into texts and a way into the event. Times are reckoned on the server's clock and become device
 * dates only in schedule.
 */
import { action, observable, observableRef, runInAction } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { onReturn } from '@/core/events/onReturn';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type {
  LocalNotificationConfig,
  LocalNotificationText,
} from '@/shell/notifications/local/LocalNotificationProvider';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { MinigameEventsNotificationType as Type } from '@/shell/notifications/local/notificationTypes';
import { awaitedEvent } from '../event/stores/awaitedEvent';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameEventType } from '../models/minigameNames';
import type { MinigameEventsUIStore } from '../stores/MinigameEventsUIStore';
import './texts/eventNoticeTexts';

type NoticeType = (typeof Type)[keyof typeof Type];
/**
 * Null where there is nothing to say about the event.
 */
type Texts = (event: MinigameEvent) => LocalNotificationText | null;

const feature = LocalNotificationFeature.MinigameEvents;
/** Between the event's id and the notice's hour mark. */
const kSeparator = '::';

const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);
const collectionOf = ({ collectionsId }: MinigameEvent) =>
  DependencyContainer.find(DomainStoreTypes.Collections)?.getCollectionById(collectionsId ?? '');

/** `hours` keeps notices of one type apart. */
export const noticeIdentifier = (
  type: NoticeType,
  challengeId: number,
  hours: number,
): LocalNotificationIdentifier => ({
  feature,
  type,
  contentIdentifier: `${challengeId}${kSeparator}${hours}`,
});
/**
 * The reverse of noticeIdentifier: "6936::24" gives 6936. The hour mark is dropped, as it only
 * serves to tell notices apart.
 */
const eventIdOf = (contentIdentifier: string): number => Number(contentIdentifier.split(kSeparator)[0]);

/**
 * Calls players who are away back to their events. Notices are planned as the app goes to the background, where little
 * time is left: from what is known, all in one go.
 */
export class EventNotices {
  /** For developers: hours pass as minutes. */
  @observable accessor debugNotifications = false;
  /** The first reminder that the event last planned for ends. */
  @observableRef accessor endingNotifScheduledDate: Date | null = null;

  constructor(
    private readonly store: MinigameEventsUIStore,
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  /** As long as the app runs. */
  listen(): void {
    // The handlers are arrow fields, so they keep their "this" when handed over as listeners.
    this.eventEmitterService.addListener(AppLifeCycleEvent.Background, this.handleBackground);
    onReturn(this.handleWarmLaunch);
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, this.handleBackground);
  }

  private readonly handleBackground = (): void => void this.tryScheduleNotifications();
  /**
   * Android plans anew on return, with the notices left standing. Elsewhere they are withdrawn
   * while the player is here, and the next move to the background plans them again.
   */
  private readonly handleWarmLaunch = (): void => {
    if (isAndroid()) void this.tryScheduleNotifications();
    else this.localNotificationStore.cancelLocalNotificationsByType(feature);
  };
  readonly toggleDebugNotifications = action((): void => {
    this.debugNotifications = !this.debugNotifications;
  });

  private get surfacing() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.MinigameEventsSurfacing);
  }
  get pnsEnabled(): boolean {
    return this.surfacing.getVariable('pns_enabled');
  }
  get reengagementCooldownHours(): Readonly<Partial<Record<MinigameEventType, number>>> {
    return this.surfacing.getVariable('reengagement_cooldown_hours');
  }
  /**
   * 0 for a kind that is not configured, which scheduleFor takes as no call back at all.
   */
  readonly reengagementCooldownHoursForType = (eventType: MinigameEventType): number =>
    this.reengagementCooldownHours[eventType] ?? 0;

  // When they come

  /** In place of all that were planned before. */
  readonly tryScheduleNotifications = async (): Promise<void> => {
    // Taken before the first wait and asked after the last. If the player changes in between, the
    // notices are left untouched, since they would be planned from another player's state.
    const isSamePlayer = samePlayer();
    await this.store.whenInitialized;
    await this.userStore.whenLoggedInUser;
    await this.optimizationStore.whenInitializedFromDisk;
    if (!isSamePlayer()) return;
    // Comes before the check of the switches, so that turning the feature off also clears what was
    // planned earlier.
    this.localNotificationStore.cancelLocalNotificationsByType(feature);
    // After an await the code no longer runs inside an action, hence the wrapper.
    runInAction(() => (this.endingNotifScheduledDate = null));
    if (!events().isEnabled || !this.pnsEnabled) return;
    for (const event of events().minigameEvents) {
      // Events that have not begun are passed over as well; they get notices from a later
      // planning, once they run.
      if (!event.isComplete && !event.isExpired && event.timeSinceStart > 0) this.scheduleFor(event);
    }
  };

  private scheduleFor(event: MinigameEvent): void {
    const { collectionEndingReminderHours, endOfEventReminderHours, endTime, eventType } = event;
    // Settled at planning time and fixed in the notice's type: paying or finishing a game later
    // does not change where a planned notice leads.
    const isPaidFor = event.hasPayToPlayMinigameInProgress;
    const endingType = this.getEndingLocalNotificationType(eventType, isPaidFor);
    const endings = this.scheduleBefore(endTime, endOfEventReminderHours, endingType, event);
    // The first mark in the configured order that still lies ahead, or null if none does.
    runInAction(() => (this.endingNotifScheduledDate = endings[0] ?? null));

    const period = this.reengagementCooldownHoursForType(eventType);
    // Infinity fails the comparison with the end below, so no notice is planned. It also keeps a
    // period of 0 away from the remainder in nextReturnAt, which would yield NaN.
    const returnAt = period > 0 ? this.nextReturnAt(event, period * this.unit) : Infinity;
    // Nobody is called back to an event that is over.
    if (returnAt < endTime) {
      // The mark is the configured period in hours even while debugging, when the time itself is
      // counted in minutes.
      this.schedule(
        returnAt,
        noticeIdentifier(this.getReengageLocalNotificationType(eventType, isPaidFor), event.challengeId, period),
      );
    }

    const collection = collectionOf(event);
    if (!collection || collection.timeRemainingInMillis <= 0) return;
    // The collection's expiry is in seconds, whereas the times here are in milliseconds.
    const closesAt = collection.expiry_at * kSecondInMillis;
    this.scheduleBefore(closesAt, collectionEndingReminderHours, Type.MinigameEventsCollectionEnding, event);
  }

  /**
   * Read anew on each use, so a toggle takes effect with the next planning; notices already
   * planned keep their times.
   */
  private get unit(): number {
    return this.debugNotifications ? kMinuteInMillis : kHourInMillis;
  }

  /** Whole periods after the player's last move, or after the event's beginning. */
  private nextReturnAt({ challengeId, timeSinceStart }: MinigameEvent, period: number): number {
    const lastMoveAt = this.store.minigameEventData.get(challengeId)?.lastEngagementTime;
    const away = lastMoveAt ? TimeUtils.serverTime - lastMoveAt : timeSinceStart;
    return TimeUtils.serverTime + period - (away % period);
  }

  /** Answers when they come. */
  private scheduleBefore(
    end: number,
    marks: readonly number[],
    type: NoticeType,
    { challengeId }: MinigameEvent,
  ): Date[] {
    // Marks already passed are dropped, for their time would lie in the past. With 20 hours left,
    // a mark of 24 goes and a mark of 3 stays, to come in 17 hours. A mark reached exactly now is
    // dropped too.
    const possible = marks.filter(hours => end - TimeUtils.serverTime > hours * this.unit);
    return possible.map(hours =>
      this.schedule(end - hours * this.unit, noticeIdentifier(type, challengeId, hours), end),
    );
  }

  /** At a time of the server's clock. */
  private schedule(time: number, identifier: LocalNotificationIdentifier, end = Infinity): Date {
    const date = TimeUtils.deviceDate(time);
    this.localNotificationStore.scheduleLocalNotification({ date, end: TimeUtils.deviceDate(end), identifier });
    return date;
  }

  /**
   * Word hunts lead straight to the board. Other kinds do so only while a paid game is in
   * progress, and otherwise lead to the event's page.
   */
  readonly getEndingLocalNotificationType = (eventType: MinigameEventType, isPaidFor: boolean): NoticeType =>
    eventType === MinigameEventType.WordHunt || isPaidFor
      ? Type.MinigameEventsEndingToGame
      : Type.MinigameEventsEndingToLanding;
  readonly getReengageLocalNotificationType = (eventType: MinigameEventType, isPaidFor: boolean): NoticeType =>
    eventType === MinigameEventType.WordHunt || isPaidFor
      ? Type.MinigameEventsReengageToGame
      : Type.MinigameEventsReengageToLanding;

  // What they say, and where they lead

  readonly getLocalNotificationConfig = ({
    contentIdentifier,
    type,
  }: LocalNotificationIdentifier): LocalNotificationConfig | null => {
    // The cast admits that an identifier may carry a type the table lacks; the answer is then
    // null.
    const config = this.configs[type as NoticeType] as (typeof this.configs)[NoticeType] | undefined;
    const challengeId = eventIdOf(contentIdentifier);
    // Runs when the texts are asked for, not when the notice is planned, so they follow the
    // event's current state. An event that is no longer known gives null.
    const textsOf = () => {
      const event = events().getMinigameEvent(challengeId);
      return event ? (config?.info(event) ?? null) : null;
    };
    return config ? { info: textsOf, action: () => config.action(challengeId) } : null;
  };

  /**
   * An empty theme name also gives way to the name of the kind of game.
   */
  private readonly nameOf = ({ eventType, localizedThemeName }: MinigameEvent): string =>
    localizedThemeName || this.store.eventDescription(eventType);
  private readonly flipsOf = ({ challengeId }: MinigameEvent): string =>
    events().getResourceCoinProduct(challengeId)?.localizedProductName ?? '';

  readonly minigameEventsEndingInfo: Texts = event => ({
    title: sprintf(loc('minigame_events_pn_event_ending_title'), this.nameOf(event)),
    message: sprintf(loc('minigame_events_pn_event_ending_body'), this.flipsOf(event)),
  });
  readonly minigameEventsReengageInfo: Texts = event => ({
    title: sprintf(loc('minigame_events_pn_event_reengage_title'), this.nameOf(event)),
    message: sprintf(loc('minigame_events_pn_event_reengage_body'), this.nameOf(event)),
  });
  /**
   * Without a name for the collection both sentences would have a gap, so there is no notice.
   */
  readonly minigameEventsCollectionEndingInfo: Texts = event => {
    const eventCollectionDescription = collectionOf(event)?.localizedCollectionName;
    if (!eventCollectionDescription) return null;
    return {
      title: sprintf(loc('minigame_events_pn_collections_ending_title'), eventCollectionDescription),
      message: sprintf(loc('minigame_events_pn_collections_ending_body'), this.flipsOf(event)),
    };
  };

  readonly minigameEventsNotifToGameConfig = (challengeId: number): Promise<void> => this.open(challengeId, true);
  readonly minigameEventsNotifToLandingConfig = (challengeId: number): Promise<void> => this.open(challengeId, false);

  /**
   * Must stay below the fields it refers to: class fields are set in order, and higher up these
   * would still be undefined. The game and landing types share their texts and differ only in the
   * action.
   */
  private readonly configs = {
    [Type.MinigameEventsEndingToGame]: {
      action: this.minigameEventsNotifToGameConfig,
      info: this.minigameEventsEndingInfo,
    },
    [Type.MinigameEventsEndingToLanding]: {
      action: this.minigameEventsNotifToLandingConfig,
      info: this.minigameEventsEndingInfo,
    },
    [Type.MinigameEventsReengageToGame]: {
      action: this.minigameEventsNotifToGameConfig,
      info: this.minigameEventsReengageInfo,
    },
    [Type.MinigameEventsReengageToLanding]: {
      action: this.minigameEventsNotifToLandingConfig,
      info: this.minigameEventsReengageInfo,
    },
    [Type.MinigameEventsCollectionEnding]: {
      action: this.minigameEventsNotifToLandingConfig,
      info: this.minigameEventsCollectionEndingInfo,
    },
  };

  /** An event that is over meanwhile has a dialog of its own at home. */
  private async open(challengeId: number, isBoardWanted: boolean): Promise<void> {
    const event = await awaitedEvent(() => events().getMinigameEvent(challengeId));
    // Checked when the player follows the notice, as the event may have ended or vanished since it
    // was planned.
    if (!event || event.isExpired) return;
    await this.store.showMinigameEvents(event, Taxonomy.localNotif, isBoardWanted);
  }
}
