import { DomainStoreTypes, inject } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { QuickPlayEventLocalNotificationType } from '@/shell/notifications/local/notificationTypes';
import type { QuickPlayEventsStore } from '../stores/QuickPlayEventsStore';
import '../texts/quickPlayTexts';

const identifier = {
  feature: LocalNotificationFeature.QuickPlay,
  type: QuickPlayEventLocalNotificationType.EnergyRefilled,
  contentIdentifier: kDefaultLocalNotificationContentIdentifier,
};

/** Tells players who are away when their tickets are full, as long as there is something to spend them on. */
export class TicketsNotice {
  constructor(
    private readonly store: QuickPlayEventsStore,
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {}

  /** On the server's clock, in milliseconds; 0 for none. Observable. */
  get dueAt(): number {
    const { currentChallenge, isEnabled } = this.store;
    const fullAt = isEnabled ? this.energyStore.timeOffFullEnergy(EnergyType.QuickPlayEvent) : 0;
    return fullAt < (currentChallenge?.challengeModel.endTime ?? 0) ? fullAt : 0;
  }

  /** In place of the one that was set before. */
  readonly schedule = (dueAt = this.dueAt): void => {
    const { serverTime } = TimeUtils;
    // The tickets have just grown full: the notice is on screen, or about to come.
    if (dueAt === 0 && this.store.noticeDueAt <= serverTime + kSecondInMillis) return;
    this.store.setNoticeDueAt(dueAt > serverTime ? dueAt : 0);
    if (dueAt <= serverTime) return this.localNotificationStore.cancelLocalNotification(identifier);
    this.localNotificationStore.scheduleLocalNotification({
      date: TimeUtils.deviceDate(dueAt),
      end: TimeUtils.deviceDate(this.store.currentChallenge?.challengeModel.endTime ?? Infinity),
      identifier,
      text: { message: loc('lrm3_quick_play_events_energy_refilled_notification') },
    });
  };
}
