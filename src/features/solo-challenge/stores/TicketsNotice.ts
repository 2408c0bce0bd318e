import { DomainStoreTypes, inject } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { SoloChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import type { SoloChallengeCommonUIStore } from './SoloChallengeCommonUIStore';

const feature = LocalNotificationFeature.SoloChallenge;
const type = SoloChallengeNotificationType.EnergyRefilled;

/** Tells players who are away when their tickets are full, as long as there is a bot left to spend them on. */
export class TicketsNotice {
  /** When the latest one comes; 0 for none. */
  private latestAt = 0;

  constructor(
    private readonly series: SoloChallengeCommonUIStore,
    private readonly energyStore = inject(DomainStoreTypes.Energy),
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {}

  /** On the server's clock, in milliseconds. 0: they are full. */
  private get fullAt(): number {
    return this.energyStore.timeOffFullEnergy(EnergyType.SoloSeriesEnergy);
  }

  /** When it is due, and what it says. Observable; nothing while there is none to set. */
  get due(): { readonly fullAt: number; readonly message: string } | undefined {
    const { fullAt, series } = this;
    const isWanted = this.settingsStore.optedIntoSoloChallengeNotifs && this.userStore.loggedInUser !== null;
    const isPossible = isWanted && series.soloChallengeCommonStore.isSoloSeriesEnergyEnabled && fullAt > 0;
    const next = isPossible && this.findNextBot();
    return next ? { fullAt, message: next.store.getEnergyRefillNotifMessage(next.goalIndex, next.ladder) } : undefined;
  }

  /** What players read who have the app open when the tickets are full. */
  get inlineMessage(): string | undefined {
    const next = this.findNextBot();
    return next && next.store.getEnergyRefillInlineNotifMessage(next.goalIndex, next.ladder);
  }

  /** Leads to the ladder on which the bot stands that the notice names. */
  open(): void {
    const { store = this.series.storeByMostRecentlyPlayed } = this.findNextBot() ?? {};
    store.navigateToLadder();
  }

  /** The bot on whom the player may spend the tickets. */
  private findNextBot() {
    const multiType = this.typeToNotify;
    if (!multiType) return undefined;
    const store = this.series.getStoreByMultiType(multiType);
    const { challenge, goal } = store.surfacing.goalWithChallengeToShowEnergyLocalNotification();
    return challenge && goal ? { store, goalIndex: goal.index, ladder: challenge } : undefined;
  }

  /** The ladders that the player climbed last, else the others. */
  get typeToNotify(): SoloChallengeMultiType | null {
    const { FLASH, MAIN } = SoloChallengeMultiType;
    const latest = this.series.storeByMostRecentlyPlayed.soloChallengeStore.multiSoloChallengeType;
    const date = new Date(this.fullAt);
    return [latest, latest === MAIN ? FLASH : MAIN].find(kind => this.isWorthwhile(kind, date)) ?? null;
  }

  /** The ladders still stand then, take tickets, and have stars to give. */
  isWorthwhile(multiType: SoloChallengeMultiType, date: Date): boolean {
    const { currentChallengeSequence: sequence, isSoloSeriesEnergyEnabled } =
      this.series.soloChallengeCommonStore.getStoreByMultiType(multiType);
    const end = Date.parse(sequence?.challengeModel.ended_at ?? '');
    return (
      isSoloSeriesEnergyEnabled && sequence !== null && !(date.getTime() >= end) && sequence.hasIncompleteMasteryGoals
    );
  }

  /** In place of the one that was set before. */
  readonly schedule = (due = this.due): void => {
    // The tickets have just grown full: the notice is on screen, or about to come.
    if (!due && this.latestAt > 0 && this.latestAt <= TimeUtils.serverTime + kSecondInMillis) return;
    if (!due || due.fullAt <= TimeUtils.serverTime) return this.cancel();
    this.latestAt = due.fullAt;
    this.localNotificationStore.scheduleLocalNotification({
      date: TimeUtils.deviceDate(due.fullAt),
      identifier: { feature, type, contentIdentifier: kDefaultLocalNotificationContentIdentifier },
      text: { message: due.message },
    });
  };

  cancel(): void {
    this.latestAt = 0;
    this.localNotificationStore.cancelLocalNotificationsByType(feature, type);
  }
}
