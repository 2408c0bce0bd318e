import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, follow, inject, ServiceTypes } from '@/core/container';
import type { ChallengeModel } from '@/features/challenges';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { DailyChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import { DailyChallengeTaxonomy } from '../DailyChallengeTaxonomy';
import type { DailyChallengeGameStore } from './DailyChallengeGameStore';

const identifierOf = (type: string) => ({
  feature: LocalNotificationFeature.DailyChallenge,
  type,
  contentIdentifier: kDefaultLocalNotificationContentIdentifier,
});
const { Finish, Reset } = DailyChallengeNotificationType;

/** Reminds players of the day's challenge in the evening: one notification at a time. */
export class DailyNotices {
  constructor(
    private readonly store: DailyChallengeGameStore,
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  /** Sets them anew whenever something changes that they are about. */
  follow(): void {
    const { store } = this;
    const isWanted = () => store.shouldScheduleLocalNotifs || (this.isNextChallengeUnknown ? undefined : false);
    follow(`${store.name}.scheduleLocalNotifs`, isWanted, this.switchTo);
    follow(
      `${store.name}.scheduleTodayLocalNotifs`,
      () => [store.currentChallenge.challengeModel?.id, store.shouldScheduleDailyChallengeFinishNotif].join(),
      () => store.shouldScheduleLocalNotifs && void this.schedule(),
    );
  }

  /** The last one has ended, and the server has not told since what comes next. */
  private get isNextChallengeUnknown(): boolean {
    const { localNotifEnabled, localNotifsSettingEnabled } = this.store;
    const hasEnded = ({ isExpired, type }: ChallengeModel) => type === ChallengeType.DailyChallenge && isExpired;
    return localNotifEnabled && localNotifsSettingEnabled && this.challengesStore.challenges.some(hasEnded);
  }

  /** As long as it is unknown, the notice that was set last stays. */
  private readonly switchTo = (isWanted: boolean | undefined): void => {
    if (isWanted === undefined) return undefined;
    this.eventEmitterService.removeListener(kRescheduleLocalNotificationsEvent, this.schedule);
    if (!isWanted) return this.cancel();
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, this.schedule);
    return void this.schedule();
  };

  /** Today's where there is still something to do, else that of tomorrow. */
  readonly schedule = async (): Promise<void> => {
    const today = this.eveningIn(0);
    const isToday = today.getTime() > Date.now() && !this.store.isDoneForToday;
    if (isToday) return this.scheduleToday(today);
    await this.whenReady();
    this.cancel();
    if (this.store.shouldScheduleLocalNotifs) this.announce(Reset, this.eveningIn(1));
    return undefined;
  };

  async scheduleToday(date: Date): Promise<void> {
    await this.whenReady();
    this.cancel();
    const { currentChallenge, shouldScheduleDailyChallengeFinishNotif, shouldScheduleLocalNotifs } = this.store;
    // The switch may have been turned off during the wait.
    if (date.getTime() < Date.now() || !shouldScheduleLocalNotifs) return;
    if (shouldScheduleDailyChallengeFinishNotif) this.announce(Finish, date);
    else if (!currentChallenge.isChallengeComplete) this.announce(Reset, date);
  }

  readonly cancel = (): void => {
    for (const type of [Finish, Reset]) this.localNotificationStore.cancelLocalNotification(identifierOf(type));
  };

  private whenReady(): Promise<unknown> {
    const { optimizationStore, store, userStore } = this;
    return Promise.all([store.whenInitialized, userStore.whenLoggedInUser, optimizationStore.whenInitializedFromDisk]);
  }

  private announce(type: typeof Finish | typeof Reset, date: Date): void {
    const end = new Date(date.getFullYear(), date.getMonth(), date.getDate() + 1);
    this.localNotificationStore.scheduleLocalNotification({ date, end, identifier: identifierOf(type) });
    const games = DependencyContainer.get(DomainStoreTypes.Game);
    const waiting = games.getActiveGames(game => game.isPvp && game.isLocalPlayersTurn);
    DailyChallengeTaxonomy.trackLocalNotifScheduled(type === Finish, date, waiting.length);
  }

  /** By the device's clock. */
  private eveningIn(days: number): Date {
    const now = new Date();
    return new Date(now.getFullYear(), now.getMonth(), now.getDate() + days, this.store.notificationHour);
  }
}
