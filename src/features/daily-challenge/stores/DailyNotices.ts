import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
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
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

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
