import { DomainStoreTypes, inject } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationText } from '@/shell/notifications/local/LocalNotificationProvider';
import { SoloChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import type { SoloChallenge } from '../models/SoloChallenge';
import { soloBots } from '../stores/soloBots';
import type { SoloChallengeStore } from '../stores/SoloChallengeStore';
import './texts/flashTexts';

const feature = LocalNotificationFeature.FlashSoloChallenge;
const type = SoloChallengeNotificationType.FlashSoloChallengeAvailable;

interface DueNotice {
  /** On the server's clock, in milliseconds. */
  readonly time: number;
  readonly text: LocalNotificationText;
}

export const flashNoticeText = (ladder: SoloChallenge): LocalNotificationText => ({
  title: sprintf(loc('flash_solo_challenge_available_notification_title'), ladder.localizedConfigData.name ?? ''),
  message: sprintf(loc('flash_solo_challenge_available_notification_message'), soloBots.nameOf(0, ladder)),
});

/** Tells players who are away that a ladder of a few days has begun. */
export class FlashNotice {
  /** When the notice comes that was set last, on the server's clock. An earlier launch may have set one, too. */
  private time = 0;

  constructor(
    private readonly soloChallengeStore: SoloChallengeStore,
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  forgetPlayer(): void {
    this.time = 0;
  }

  private get isWanted(): boolean {
    const isOn = this.soloChallengeStore.settings.getVariable('notifications');
    return isOn && this.settingsStore.optedIntoSoloChallengeNotifs && this.userStore.loggedInUser !== null;
  }

  /** A minute after the beginning. There is one notice for all: that of the last event. Observable. */
  get due(): DueNotice | undefined {
    const ladder = this.isWanted ? this.soloChallengeStore.upcomingSoloChallenges.at(-1) : undefined;
    return ladder && { time: ladder.challengeModel.startTime + kMinuteInMillis, text: flashNoticeText(ladder) };
  }

  /** In place of the one that was set before. That stays once its event has begun, and while nothing is known of events. */
  schedule(due = this.due): void {
    const isWithdrawn = this.time > TimeUtils.serverTime + kMinuteInMillis;
    if (due) this.set(due);
    else if (this.userStore.loggedInUser && (!this.isWanted || isWithdrawn)) this.cancel();
  }

  tryOut(): void {
    const ladder = this.soloChallengeStore.currentChallenge;
    if (ladder) this.set({ time: TimeUtils.serverTime + 10 * kSecondInMillis, text: flashNoticeText(ladder) });
  }

  private set({ text, time }: DueNotice): void {
    if (time <= TimeUtils.serverTime) return;
    this.time = time;
    this.localNotificationStore.scheduleLocalNotification({
      date: TimeUtils.deviceDate(time),
      identifier: { feature, type, contentIdentifier: kDefaultLocalNotificationContentIdentifier },
      text,
    });
  }

  private cancel(): void {
    this.time = 0;
    this.localNotificationStore.cancelLocalNotificationsByType(feature, type);
  }
}
