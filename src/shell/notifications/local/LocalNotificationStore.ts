import { action, computed, observable, observableRef, runInAction } from 'mobx';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { map, object, raw, serialisable } from '@/core/model';
import { nativeEmitter } from '@/core/native/nativeEmitter';
import { nativeModule } from '@/core/native/nativeModule';
import {
  kInlineOnlyTag,
  kLocalNotificationReceived,
  type LocalNotification,
  type RNLocalNotifications,
} from '@/core/native/RNLocalNotifications';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { LocalNotificationFeature } from './LocalNotificationFeature';
import {
  kDefaultLocalNotificationContentIdentifier,
  type LocalNotificationIdentifier,
} from './LocalNotificationIdentifier';
import { LocalNotificationIdentifierModel, type NotificationId } from './LocalNotificationIdentifierModel';
import {
  isLocalNotificationProvider,
  type LocalNotificationProvider,
  type LocalNotificationConfig,
  type LocalNotificationText,
} from './LocalNotificationProvider';
import { LocalNotificationStoreMap } from './LocalNotificationStoreMap';
import { LocalNotificationTaxonomy } from './LocalNotificationTaxonomy';
import { DebugNotificationType } from './notificationTypes';
import { PlannedNotices, type PlannedNoticesById } from './PlannedNotices';
import { showInlineNotification } from './showInlineNotification';

/** Why nothing is scheduled at present. */
export const NotificationBlockReason = {
  /** The edition is being retired. */
  Lrm2Sunset: 'Lrm2Sunset',
  /** The player is too young: nothing calls them back. */
  AgeGate: 'AgeGate',
} as const;

export type NotificationBlockReason = (typeof NotificationBlockReason)[keyof typeof NotificationBlockReason];

/** All notifications were cancelled. Features that have some must schedule them again. No arguments. */
export const kRescheduleLocalNotificationsEvent = 'LocalNotifications.Reschedule';

/** Raised when notifications that are scheduled already should be made anew in the next version of the app. */
const kLocalNotificationsVersion = 1;

/** Identifiers whose notifications are scheduled again within this time keep their numbers. */
const kPruneDelay = 5 * kSecondInMillis;

const channel = {
  id: 'default-lorimo-channel-id',
  name: 'Default channel',
  description: 'A default channel',
  sound: 'default',
};
const kIcon = 'notification_icon';

export interface LocalNotificationRequest {
  /** The notification comes by day, and only if there is room for it: at night it waits for the morning. */
  readonly date: Date;
  /** The end of what it tells of: it comes before that, and takes precedence over others that day. */
  readonly end?: Date | undefined;
  /** An opponent plays, or a developer waits: it comes at its moment, and does not count. */
  readonly isExact?: boolean;
  readonly identifier: LocalNotificationIdentifier;
  /** In place of what the feature says by itself. */
  readonly text?: LocalNotificationText | undefined;
}

const facility = () => nativeModule<RNLocalNotifications>('RNLocalNotifications');

/**
 * Reminds players of what happens while the app is closed. A feature schedules a notification under an identifier; its
 * store, found through `LocalNotificationStoreMap`, says what it reads and where a tap leads.
 */
export class LocalNotificationStore extends InjectableBase {
  @serialisable(object(LocalNotificationIdentifierModel))
  @observableRef
  accessor identifiersModel = new LocalNotificationIdentifierModel();
  /** The version of the app for which the present notifications were made. */
  @serialisable(undefined, { deviceOwned: true }) @observable accessor version = 0;
  /** On the device and off it: those that others go before that day. */
  @serialisable(map(raw(), Number)) @observableRef accessor plannedNotices: PlannedNoticesById = new Map();
  @serialisable(raw()) @observableRef accessor shownNotices: readonly number[] = [];
  @observableRef accessor blockingReasons: ReadonlySet<NotificationBlockReason> = new Set();

  private readonly planned = new PlannedNotices(this, facility, notification => this.showInline(notification));
  private readonly idsToDelete = new Set<number>();
  private pruneTimer: ReturnType<typeof setTimeout> | undefined;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly loginStore = inject(DomainStoreTypes.Login),
  ) {
    super(DomainStoreTypes.LocalNotification);
    this.awaitDependenciesAndInit();
  }

  override initDefaultValues(): void {
    const handleTap = ({ id }: { readonly id?: NotificationId | null }) =>
      this.handleTap(() => (id == null ? undefined : this.getLocalNotificationIdentifier(id)));
    this.eventEmitterService.addListener(HybridAppEvents.HandleRNLocalNotificationAction, handleTap);
    nativeEmitter('RNLocalNotifications')?.addListener(kLocalNotificationReceived, this.showInline);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
    facility()?.createChannel?.(channel);
    facility()?.configure?.({ permissions: ['alert', 'badge', 'sound'], popInitialNotification: true });
    void this.checkVersion();
    // A session that the servers have ended took them off the device, maybe before the last restart.
    const { loginStore, planned } = this;
    this.follow(
      'session',
      () => loginStore.isLoggedInToHubix,
      isHere => isHere && planned.giveAgain(),
    );
  }

  /** The last player's notifications go with them, also when nobody has signed out. */
  override forgetPlayer(): void {
    this.cancelAllLocalNotifications();
  }

  @computed get areNotificationsBlocked(): boolean {
    return this.blockingReasons.size > 0;
  }

  /** In place of the one that is scheduled under the same identifier. */
  @action scheduleLocalNotification({ date, end, identifier, isExact, text }: LocalNotificationRequest): void {
    const config = this.areNotificationsBlocked ? undefined : this.getConfig(identifier);
    const info = config?.info?.();
    if (!config || info === null || Number.isNaN(date.getTime())) return;
    const { title = '', message = '' } = { ...info, ...withoutGaps(text) };
    const id = this.takeId(identifier);
    LocalNotificationTaxonomy.trackScheduled(identifier);
    const notification = {
      id,
      channelId: channel.id,
      date: date.getTime(),
      title,
      message,
      largeIcon: kIcon,
      smallIcon: kIcon,
      tag: config.showOnlyInlineNotif ? kInlineOnlyTag : String(id),
    };
    if (isExact || config.showOnlyInlineNotif) facility()?.schedule?.(notification);
    else this.planned.put({ notification, end: end?.getTime() || undefined, feature: identifier.feature });
  }

  cancelLocalNotification(identifier: LocalNotificationIdentifier): void {
    const id = this.identifiersModel.getExistingUniqueNotificationId(identifier);
    if (id !== undefined) this.cancel(id, identifier);
  }

  /** Without a type, all of the feature's. */
  cancelLocalNotificationsByType(feature: LocalNotificationFeature, type?: string): void {
    const found = this.identifiersModel.getNotificationsIdentifiersOfType(feature, type);
    for (const [id, identifier] of found) this.cancel(id, identifier);
  }

  @action cancelAllLocalNotifications(): void {
    this.planned.clear();
    this.identifiersModel.clear();
    this.idsToDelete.clear();
    clearTimeout(this.pruneTimer);
  }

  cancelAllLocalNotificationsAndReschedule(): void {
    this.cancelAllLocalNotifications();
    this.eventEmitterService.emit(kRescheduleLocalNotificationsEvent);
    runInAction(() => (this.version = kLocalNotificationsVersion));
  }

  getConfig(identifier: LocalNotificationIdentifier): LocalNotificationConfig | undefined {
    return findProvider(identifier)?.getLocalNotificationConfig(identifier) ?? undefined;
  }

  getConfigByNotificationId(id: NotificationId): LocalNotificationConfig | undefined {
    const identifier = this.getLocalNotificationIdentifier(id);
    return identifier && this.getConfig(identifier);
  }

  getLocalNotificationIdentifier(id: NotificationId): LocalNotificationIdentifier | undefined {
    return this.identifiersModel.getIdentifier(id);
  }

  /** What was scheduled before does not come either. */
  @action addBlockingReasons(reason: NotificationBlockReason): void {
    this.blockingReasons = new Set(this.blockingReasons).add(reason);
    this.cancelAllLocalNotifications();
  }

  removeBlockingReasons(reason: NotificationBlockReason): void {
    if (!this.blockingReasons.has(reason)) return;
    runInAction(() => (this.blockingReasons = new Set([...this.blockingReasons].filter(other => other !== reason))));
    if (!this.areNotificationsBlocked) this.eventEmitterService.emit(kRescheduleLocalNotificationsEvent);
  }

  /** For developers: one that is due at once. */
  testLocalNotif(): void {
    this.test(DebugNotificationType.Simple, 0);
  }

  testScheduledLocalNotif(): void {
    this.test(DebugNotificationType.Scheduled, 5 * kSecondInMillis);
  }

  private test(type: string, delay: number): void {
    const contentIdentifier = kDefaultLocalNotificationContentIdentifier;
    const identifier = { feature: LocalNotificationFeature.Debug, type, contentIdentifier };
    this.scheduleLocalNotification({ date: new Date(Date.now() + delay), identifier, isExact: true });
  }

  /** The number that the identifier has already, or a new one. */
  private takeId(identifier: LocalNotificationIdentifier): number {
    const known = this.identifiersModel.getExistingUniqueNotificationId(identifier);
    if (known === undefined) return this.identifiersModel.setIdentifier(identifier);
    this.cancel(known, identifier);
    this.idsToDelete.delete(known);
    return known;
  }

  @action private cancel(id: number, identifier: LocalNotificationIdentifier): void {
    if (this.idsToDelete.has(id)) return;
    this.idsToDelete.add(id);
    clearTimeout(this.pruneTimer);
    this.pruneTimer = setTimeout(this.prune, kPruneDelay);
    LocalNotificationTaxonomy.trackCancelled(identifier);
    this.planned.remove(id);
  }

  private readonly prune = action((): void => {
    for (const id of this.idsToDelete) this.identifiersModel.deleteIdentifier(id);
    this.idsToDelete.clear();
  });

  private async checkVersion(): Promise<void> {
    await this.whenInitialized;
    await this.userStore.whenLoggedInUser;
    // All features must be there to hear the call.
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    if (this.version !== kLocalNotificationsVersion) this.cancelAllLocalNotificationsAndReschedule();
  }

  /** The player has touched it, maybe before the app was there. */
  private async handleTap(findIdentifier: () => LocalNotificationIdentifier | undefined): Promise<void> {
    await this.whenInitialized;
    const isSamePlayer = samePlayer();
    // While the app still starts, its feature may cancel it to make new ones.
    const identifier = findIdentifier();
    await this.userStore.whenLoggedInUser;
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    try {
      if (identifier && isSamePlayer()) await this.open(identifier);
    } catch (error) {
      this.loggingService.error('LocalNotificationStore action', error);
    }
  }

  private async open(identifier: LocalNotificationIdentifier): Promise<void> {
    const isSamePlayer = samePlayer();
    // After a launch the feature's store may still be reading what it knows.
    await findProvider(identifier)?.whenInitialized;
    const act = isSamePlayer() && this.getConfig(identifier)?.action;
    if (!act) return;
    LocalNotificationTaxonomy.trackClicked(identifier);
    await act(identifier);
  }

  private readonly showInline = async (notification: LocalNotification): Promise<void> => {
    // Before that the native part's picture covers the app.
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    const findIdentifier = () =>
      (notification.identifier as LocalNotificationIdentifier | undefined) ??
      this.getLocalNotificationIdentifier(notification.id);
    const identifier = findIdentifier();
    const config = identifier && this.getConfig(identifier);
    if (config) showInlineNotification(notification, config, () => this.handleTap(findIdentifier));
  };
}

function findProvider({ feature }: LocalNotificationIdentifier): LocalNotificationProvider | undefined {
  const token = LocalNotificationStoreMap[feature];
  const provider = token && DependencyContainer.find(token);
  return isLocalNotificationProvider(provider) ? provider : undefined;
}

const withoutGaps = (text: LocalNotificationText = {}): LocalNotificationText =>
  Object.fromEntries(Object.entries(text).filter(([, value]) => value !== undefined));

declare module '@/core/container/Token' {
  interface Bound {
    LocalNotificationStore: LocalNotificationStore;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [HybridAppEvents.HandleRNLocalNotificationAction]: [notification: { readonly id?: NotificationId | null }];
  }
}
