import { DomainStoreTypes, inject } from '@/core/container';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { CasualGameLocalNotificationType } from '@/shell/notifications/local/notificationTypes';
import type { CasualGameEvent } from '../models/CasualGameEvent';
import { CasualGameStatus, opensAt } from '../models/gameData';
import type { CasualGameEventStore } from './CasualGameEventStore';

const feature = LocalNotificationFeature.CasualGame;
const { EndingSoon, FreeBonusPuzzle, FreePuzzle } = CasualGameLocalNotificationType;

/** How long before its end an event reminds players who have begun it. */
const kBeforeEnd = 6 * kHourInMillis;
const kSeparator = '::';

const idOf = ({ challengeModel }: CasualGameEvent) => String(challengeModel.id);

/** Calls players who are away back to the puzzles. */
export class WheelNotices {
  constructor(
    private readonly store: CasualGameEventStore,
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {}

  /** In place of the one before. A time that has passed cancels it. */
  private set(type: string, contentIdentifier: string, time: number, end?: number): void {
    const identifier = { feature, type, contentIdentifier };
    if (time > TimeUtils.serverTime && Number.isFinite(time))
      this.localNotificationStore.scheduleLocalNotification({
        date: TimeUtils.deviceDate(time),
        end: end === undefined ? undefined : TimeUtils.deviceDate(end),
        identifier,
      });
    else this.localNotificationStore.cancelLocalNotification(identifier);
  }

  scheduleEndingSoon(event: CasualGameEvent): void {
    const { endTime } = event.challengeModel;
    if (event.progress > 0) this.set(EndingSoon, idOf(event), endTime - kBeforeEnd, endTime);
  }

  cancelEndingSoon(event: CasualGameEvent): void {
    const identifier = { feature, type: EndingSoon, contentIdentifier: idOf(event) };
    this.localNotificationStore.cancelLocalNotification(identifier);
  }

  /** One for each phase after the first. */
  scheduleFreePuzzles(event: CasualGameEvent): void {
    const { goal, progress, puzzles } = event;
    const { puzzlesPerPhase } = this.store.ivraPuzzleConfig;
    if (progress === 0) return;
    for (let index = puzzlesPerPhase; index < Math.min(goal, puzzles.length); index += puzzlesPerPhase) {
      const puzzle = puzzles[index]!;
      const isSolved = puzzle.status === CasualGameStatus.Complete;
      this.set(FreePuzzle, `${idOf(event)}${kSeparator}${puzzle.id}`, isSolved ? 0 : opensAt(puzzle));
    }
  }

  scheduleBonus(event: CasualGameEvent): void {
    const time = this.store.nextFreeSetAt(event);
    this.set(FreeBonusPuzzle, idOf(event), time < event.challengeModel.endTime ? time : 0);
  }

  /** All that the event's state asks for. */
  schedule(event: CasualGameEvent): void {
    if (event.isCompleted) {
      this.cancelEndingSoon(event);
      if (this.store.isBonusPuzzleEnabled) this.scheduleBonus(event);
    } else this.scheduleEndingSoon(event);
    this.scheduleFreePuzzles(event);
  }

  /** An event has gone, perhaps early and with all that it knew of its puzzles. Those of the others are set anew. */
  cancel(others: readonly CasualGameEvent[]): void {
    for (const type of [EndingSoon, FreeBonusPuzzle, FreePuzzle])
      this.localNotificationStore.cancelLocalNotificationsByType(feature, type);
    for (const event of others) this.schedule(event);
  }
}

/** The event that a notification is about. */
export const eventIdOf = (contentIdentifier: string): number =>
  Number.parseInt(contentIdentifier.split(kSeparator)[0]!, 10);
