/*
 * Turns the points on played tiles into earnings, queues them for the server and works out
 * balances that already include the queue. A claim reads the tiles' points, computes the earnings
 * for each kind and then books them: the points join the store's pending list, the tiles are
 * emptied and the day's count grows. Delivery takes the head of that list and removes it on an
 * answer or a lasting refusal. Earnings have to be computed before they are booked, because a
 * balance read afterwards would already contain them.
 */
import { action, runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { TimeUtils } from '@/core/time/TimeUtils';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { LogServiceLevel } from '@/core/remote-logs/LogServiceLevel';
import { LogSource } from '@/core/remote-logs/LogSource';
import { newUuid } from '@/core/utils/identifiers';
import type { Amounts } from '@/features/challenges';
import { askTwice } from '@/net/request/askTwice';
import { isLastingRefusal } from '@/net/request/isRefusal';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MinigameResourceEvent } from '../models/MinigameResourceEvent';
import type { EarningsByPoint, TileDooberEarnings } from '../models/TileDooberEarnings';
import type { PointsAnswer } from '../services/MinigameEventsService';
import type { MinigameEventsStore } from '../stores/MinigameEventsStore';
import { MinigameEventsTaxonomy } from '../taxonomy/MinigameEventsTaxonomy';
import type { BoardTile } from './TileRolls';
import type { TilePoints } from './TilePoints';

/** Points on their way to the server, with all that it takes to send them after a restart. */
export interface PendingPoints {
  /** The server books points with the same key only once. */
  readonly key: string;
  /** The event that keeps them; nothing where none was known. */
  readonly resourceEventId?: number | undefined;
  /**
   * By kind of point, how many were earned. Balances add these amounts for as long as the entry
   * waits.
   */
  readonly doobers: Amounts;
  /** By kind of point, the letters that bore them and what they filled, for analytics of a refusal. */
  readonly letters?: Readonly<Record<string, string>>;
  readonly filled?: Amounts;
  readonly isDebug?: boolean;
}

/** What a player has of an event: what fills the meter, and what its boards cost. */
export interface MinigameBalance {
  /**
   * What is left in the meter once full ones are taken off, so 24 points with 20 required show as
   * 4.
   */
  readonly points: number;
  readonly resources: number;
}

/** From the word that is played to the server's new balances. */
export class PointClaims {
  constructor(
    private readonly store: MinigameEventsStore,
    private readonly tilePoints: TilePoints,
    private readonly minigameEventsService = inject(ServiceTypes.MinigameEvents),
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** With what is still on its way to the server, as that will book it. */
  balanceOf(event: MinigameEvent): MinigameBalance {
    const { eventDooberId = '', eventType, resourceAmount } = event;
    // Waiting points lie on top of the last known count. With 14 known, 10 waiting and 20
    // required, the sum of 24 makes one fill and leaves 4; at 5 resources a fill, 3 become 8.
    const waiting = this.store.pendingDoobersEarnedRequests.map(({ doobers }) => doobers[eventDooberId] ?? 0);
    const known = this.store.minigameResourceEvent?.getEventPointsQuantity(eventDooberId) ?? 0;
    const points = waiting.reduce((sum, count) => sum + count, known);
    const required = this.store.getEventPointsRequiredConfig(eventType);
    // A requirement of zero or less makes no fills, which avoids dividing by zero and leaves the
    // points whole.
    const fills = required > 0 ? Math.floor(points / required) : 0;
    return {
      points: points - fills * required,
      resources: resourceAmount + fills * this.store.getResourceEarnedConfig(),
    };
  }

  /** What a word of the player's has earned; nothing without points. They are on their way to the server by then. */
  claim(gameId: number, played: readonly BoardTile[]): EarningsByPoint | undefined {
    const game = this.store.gameOf(gameId);
    const carried = game && this.tilePoints.of(game);
    if (!this.store.isEnabled || !carried) return undefined;
    const earnings: Record<string, TileDooberEarnings> = {};
    for (const event of this.store.minigameEvents) {
      // Events can share a doober id. The first open one in the list takes the earnings, so the
      // same tiles are not counted again for the next.
      if (event.isComplete || event.isExpired || !event.eventDooberId || earnings[event.eventDooberId]) continue;
      // A tile that was emptied by an earlier claim has no count here, so playing it again earns
      // nothing.
      const tileIdPoints = played.flatMap(({ id }) => {
        const count = carried[id]?.[event.eventDooberId!] ?? 0;
        return count > 0 ? [[id, count] as const] : [];
      });
      if (tileIdPoints.length > 0) earnings[event.eventDooberId] = this.earningsOf(event, tileIdPoints);
    }
    // Leaving before the booking means that a word without points queues nothing and changes no
    // tile.
    if (Object.keys(earnings).length === 0) return undefined;
    this.book(gameId, earnings, played);
    return earnings;
  }

  /**
   * The points before are what the meter holds, with earlier fills already taken off, so only new
   * fills count. With 14 before, 10 earned and 20 needed, floor(24 / 20) gives one fill.
   */
  private earningsOf(event: MinigameEvent, tiles: readonly (readonly [id: number, count: number])[]) {
    const { challengeId, eventDooberId = '', eventType, resourceId = '' } = event;
    const { points: pointsBefore, resources: resourcesBefore } = this.balanceOf(event);
    const pointsEarned = tiles.reduce((sum, [, count]) => sum + count, 0);
    const pointsMax = this.store.getEventPointsRequiredConfig(eventType);
    const fills = pointsMax > 0 ? Math.floor((pointsBefore + pointsEarned) / pointsMax) : 0;
    return {
      minigameChallengeId: challengeId,
      pointsId: eventDooberId,
      tileIdPoints: Object.fromEntries(tiles),
      pointsEarned,
      pointsBefore,
      pointsMax,
      resourceId,
      resourcesBefore,
      resourcesEarned: fills * this.store.getResourceEarnedConfig(),
    };
  }

  /** Never fails. */
  @action book(gameId: number, earnings: EarningsByPoint, played: readonly BoardTile[]): void {
    const all = Object.entries(earnings);
    if (all.length === 0) return;
    // Letters come in the order played, each with an underscore, and only from tiles that bore
    // this kind of point: H and O give "H_O_".
    const lettersOf = ({ tileIdPoints }: TileDooberEarnings) =>
      played.map(({ id, letter }) => (tileIdPoints[id] ? `${String.fromCharCode(letter)}_` : '')).join('');
    const from = <Value>(read: (earned: TileDooberEarnings) => Value) =>
      Object.fromEntries(all.map(([id, earned]) => [id, read(earned)]));
    // Not awaited, so the caller has its earnings without waiting for the network. The entry is in
    // the queue before this call returns, and balances include it from then on.
    void this.send({
      doobers: from(({ pointsEarned }) => pointsEarned),
      letters: from(lettersOf),
      filled: from(({ resourcesEarned }) => resourcesEarned),
    });
    // Every played tile gets an empty record instead of losing its record. It stays known, so it
    // is not rolled again, and it has no points left to claim.
    this.store.updateGameData(Object.fromEntries(played.map(({ id }) => [id, {}])), gameId);
    for (const [eventDooberId, { pointsEarned }] of all) this.noteToday(eventDooberId, pointsEarned);
  }

  /** A day begins with its first points. */
  private noteToday(eventDooberId: string, earned: number): void {
    const { eventPointsThrottlingData: windows } = this.store;
    const now = TimeUtils.serverTime;
    const last = windows.get(eventDooberId);
    // The day is measured from its first points, not from the latest. Points at hour 0 and hour 23
    // share a window; those at hour 24 open a new one with only their own count.
    const isOpen = last && now - last.earnedSinceTime < kDayInMillis;
    windows.set(eventDooberId, {
      earnedSinceTime: isOpen ? last.earnedSinceTime : now,
      pointsEarned: (isOpen ? last.pointsEarned : 0) + earned,
    });
  }

  // To the server

  /** Settles once the server has them, or cannot be reached. What has the same `key` is booked once. */
  @action send({ key = newUuid(), ...points }: Omit<PendingPoints, 'key' | 'resourceEventId'> & { key?: string }) {
    // The event is noted as the points are queued, so they keep their destination if the store's
    // resource event changes later. Where none is known yet, it is looked up again at delivery.
    const resourceEventId = this.store.minigameResourceEvent?.challengeId;
    const { store } = this;
    // Keys stay unique in the list: sending a key again replaces the waiting entry and moves it to
    // the end.
    const others = store.pendingDoobersEarnedRequests.filter(other => other.key !== key);
    store.pendingDoobersEarnedRequests = [...others, { ...points, key, resourceEventId }];
    return store.flushPendingDooberEarnRequests();
  }

  /** Whether points wait that have an event to go to. */
  get isAnythingToSend(): boolean {
    // Only the head is asked about, because that is the one entry sendFirst would deliver.
    const [first] = this.store.pendingDoobersEarnedRequests;
    return first !== undefined && this.eventIdOf(first) !== undefined;
  }

  private eventIdOf({ resourceEventId }: PendingPoints): number | undefined {
    return resourceEventId ?? this.store.minigameResourceEvent?.challengeId;
  }

  /**
   * Delivers the oldest entry, or does nothing without one or without an event for it. A passing
   * failure rejects and leaves the entry queued under its key; a lasting refusal drops it and
   * resolves.
   */
  async sendFirst(): Promise<void> {
    const [first] = this.store.pendingDoobersEarnedRequests;
    const eventId = first && this.eventIdOf(first);
    if (!first || eventId === undefined) return;
    try {
      const { doobers, isDebug, key } = first;
      // However often askTwice calls this, the key stays the same, so a repeat after a lost answer
      // is not booked twice.
      const send = () => this.minigameEventsService.sendEventDoobersEarned(eventId, doobers, key, isDebug);
      const answer = await askTwice(send);
      // An empty answer becomes an error, so the entry is not removed as if it had been booked.
      if (!answer) throw new Error('The points were not sent');
      this.store.logToCentral(LogSource.MinigamePlayTiles, LogServiceLevel.Info, () => ({
        eventDooberAmounts: first.doobers,
        ...(first.isDebug && { isDebug: 'true' }),
        sendResults: answer,
      }));
      this.take(answer, eventId, first);
    } catch (error) {
      if (!isLastingRefusal(error)) throw error;
      this.loggingService.error('MinigameEventsStore.handleDoobersEarnedFromTilePlay', error);
      this.countRefusal(first, String(error), String(eventId));
      // Code after an await runs outside the method's synchronous part, so this change to
      // observable state needs its own action.
      runInAction(() => this.letGo(first));
    }
  }

  /** The balances are the server's from now on, and the points no longer on their way. */
  @action private take({ doobers = {}, resources = {} }: PointsAnswer, eventId: number, sent: PendingPoints): void {
    // Removal and new balances share one action, so observers see no moment in which the points
    // count twice or not at all.
    this.letGo(sent);
    this.store.noteBalanceChange();
    const { minigameEvents } = this.store;
    const challenge = this.challengesStore.getChallengeById(eventId);
    // Built from the event the points were sent to, which need not be the store's current one.
    // Without its challenge the point counts are skipped, while resources are still set.
    const resourceEvent = challenge && new MinigameResourceEvent(challenge);
    for (const [id, count] of Object.entries(doobers)) {
      const isKnown = minigameEvents.some(({ eventDooberId }) => eventDooberId === id);
      if (isKnown) resourceEvent?.setEventPointsLocally(id, Number(count) || 0);
    }
    for (const [id, amount] of Object.entries(resources)) {
      // Keys of the answer are strings, so the numeric id is converted to match. An amount that is
      // not a number becomes 0.
      minigameEvents.find(({ challengeId }) => String(challengeId) === id)?.setResourceAmount(Number(amount) || 0);
    }
  }

  private letGo({ key }: PendingPoints): void {
    const { store } = this;
    store.pendingDoobersEarnedRequests = store.pendingDoobersEarnedRequests.filter(points => points.key !== key);
  }

  /**
   * Tracks one error for each kind of point whose event is still listed, and a second one only
   * where the points would have filled a meter.
   */
  private countRefusal({ doobers, filled = {}, letters = {} }: PendingPoints, error: string, eventId: string): void {
    for (const id of Object.keys(doobers)) {
      const event = this.store.minigameEvents.find(({ eventDooberId }) => eventDooberId === id);
      if (!event) continue;
      const { eventIdAndStageForTaxonomy: stage, eventType, resourceId = '' } = event;
      MinigameEventsTaxonomy.trackDooberGrantError(eventType, error, eventId, letters[id] ?? '', stage);
      if (filled[id]) MinigameEventsTaxonomy.trackResourceGrantError(eventType, error, resourceId, stage);
    }
  }
}
