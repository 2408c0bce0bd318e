import { action, runInAction } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { Model } from '@/core/model';
import type { SentMove } from '../../services/MinigameEventsService';
import { MinigameEventData } from './MinigameEventData';
import { MinigameEventTypeData } from './MinigameEventTypeData';

/** Where the records are kept. */
export interface RecordHolder {
  readonly minigameEventData: Map<number, MinigameEventData>;
  readonly minigameEventTypeData: Map<string, MinigameEventTypeData>;
}

type Records = Readonly<Record<string, object>>;

const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);

/** Joins the records of two devices. The one that has come further is right: what was seen stays seen, and counts only grow. */
export const further = <Value>(own: Value, other: unknown): Value => {
  if (typeof own === 'number') return Math.max(own, Number(other) || 0) as Value;
  return typeof own === 'boolean' ? ((own || other === true) as Value) : own;
};

function advance(record: Model, other: Model): void {
  const marks = record as unknown as Record<string, unknown>;
  for (const [name, value] of Object.entries(other.toJSON())) marks[name] = further(marks[name], value);
}

/** Keeps what the player has seen and done in events, from their first list to their end. */
export class EventRecords {
  private hasRolledOver = false;

  constructor(
    private readonly holder: RecordHolder,
    /** The event whose screen is open. */
    private readonly openEventId: () => number | undefined,
  ) {}

  forgetPlayer(): void {
    this.hasRolledOver = false;
  }

  /** Null where there is no such event. */
  readonly initializeEventData = (challengeId: number): MinigameEventData | null => {
    if (!events().getMinigameEvent(challengeId)) return null;
    const { minigameEventData: records } = this.holder;
    const record = records.get(challengeId) ?? MinigameEventData.of(challengeId);
    if (!records.has(challengeId)) runInAction(() => records.set(challengeId, record));
    return record;
  };

  /** Makes the data for the event's kind. */
  readonly initializeEventTypeData = (challengeId: number): MinigameEventTypeData | null => {
    const eventType = events().getMinigameEvent(challengeId)?.eventType;
    if (!eventType) return null;
    const { minigameEventTypeData: records } = this.holder;
    const record = records.get(eventType) ?? MinigameEventTypeData.of(eventType);
    if (!records.has(eventType)) runInAction(() => records.set(eventType, record));
    return record;
  };

  /** What other devices know. */
  @action merge(ofEvents: Records = {}, ofKinds: Records = {}): void {
    const { minigameEventData, minigameEventTypeData } = this.holder;
    for (const other of Object.values(ofEvents).map(json => MinigameEventData.fromJson(json))) {
      const own = minigameEventData.get(other.challengeId);
      if (own) advance(own, other);
      else if (other.challengeId) minigameEventData.set(other.challengeId, other);
    }
    for (const other of Object.values(ofKinds).map(json => MinigameEventTypeData.fromJson(json))) {
      const own = other.eventType && minigameEventTypeData.get(other.eventType);
      if (own) advance(own, other);
      else if (other.eventType) minigameEventTypeData.set(other.eventType, other);
    }
  }

  /** Prepares for the events of the server's list, and lets go of those that are over. */
  @action readonly handleFetchedMinigameEvents = (fetched: readonly number[]): void => {
    const { minigameEvents, minigameResourceEvent } = events();
    const challenges = DependencyContainer.get(DomainStoreTypes.Challenges);
    const { minigameEventData: records } = this.holder;
    let isMeterFull = false;
    for (const event of minigameEvents) {
      const { challengeId, eventDooberId = '', eventType, isExpired } = event;
      // Players who have played, or look at it, hear first how far they came.
      const isAwaited = records.get(challengeId)?.canPrune === false || challengeId === this.openEventId();
      if (isExpired && isAwaited) continue;
      if (isExpired || !fetched.includes(challengeId)) {
        records.delete(challengeId);
        challenges.pruneChallenge(challengeId);
        continue;
      }
      const points = minigameResourceEvent?.getEventPointsQuantity(eventDooberId) ?? 0;
      isMeterFull ||= points > 0 && points >= events().getEventPointsRequiredConfig(eventType);
      this.initializeEventData(challengeId);
      this.initializeEventTypeData(challengeId);
    }
    for (const id of records.keys()) if (!challenges.getChallengeById(id)) records.delete(id);
    for (const { id, isExpired } of challenges.minigameResourceEvents) {
      const isNeeded = id === minigameResourceEvent?.challengeId && minigameEvents.length > 0;
      if (isExpired && !isNeeded) challenges.pruneChallenge(id);
    }
    if (isMeterFull && minigameResourceEvent) void this.rollOver(minigameResourceEvent.challengeId);
  };

  /** A full meter becomes flips. Once a player: the server does it by itself with the next points. */
  private async rollOver(resourceEventId: number): Promise<void> {
    if (this.hasRolledOver) return;
    this.hasRolledOver = true;
    try {
      await DependencyContainer.get(ServiceTypes.MinigameEvents).rolloverMinigame(resourceEventId);
      await events().refreshMinigameEvents(true);
    } catch (error) {
      DependencyContainer.get(ServiceTypes.Logging).warn('MinigameEventsUIStore.rolloverMinigame', error);
    }
  }

  /** Moves that the server has just been sent, by their numbers. */
  @action readonly handleOnMinigameMovesSubmitted = (
    challengeId: number,
    moves?: Readonly<Record<string, Pick<SentMove, 't'>>>,
  ): void => {
    const record = this.holder.minigameEventData.get(challengeId);
    const numbers = Object.keys(moves ?? {}).map(Number);
    if (!record || numbers.length === 0) return;
    record.totalMovesMade += numbers.length;
    record.lastEngagementTime = moves![Math.max(...numbers)]!.t;
  };
}
