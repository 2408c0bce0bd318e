/*
 * Decides whether last week's results are still to be shown and which badge draws the player to
 * the board. The boards and the last seen rank live in the domain store; the marks kept here are
 * hydrated from local storage. The badge comes from comparing the last seen rank with the present
 * one, and `onSeenLeaderboard` makes the two equal, which clears it. The mark for seen results is
 * also exchanged through a storage blob, while the rest after an overtaking stays out of it.
 */
import { action, observable } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { serialisable } from '@/core/model';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { laterWeek } from '@/features/leaderboards';

/** Why the lobby calls to the leaderboard. */
export const LeaderboardBadgeState = {
  None: 'None',
  /** The player has not seen this week's board. */
  NewLeaderboard: 'NewLeaderboard',
  /** The player has come among the places that bring something. */
  RewardZone: 'RewardZone',
  FirstPlace: 'FirstPlace',
  Overtaken: 'Overtaken',
} as const;
export type LeaderboardBadgeState = (typeof LeaderboardBadgeState)[keyof typeof LeaderboardBadgeState];

const { FirstPlace, NewLeaderboard, None, Overtaken, RewardZone } = LeaderboardBadgeState;

type SharedMarks = Partial<Pick<QuickPlayEventsLeaderboardUIStore, 'lastSeenPreviousLeaderboardId'>>;

/** What the player has seen of the leaderboard, and what calls there. */
export class QuickPlayEventsLeaderboardUIStore extends InjectableBase {
  @serialisable() @observable accessor lastSeenPreviousLeaderboardId = '';
  /** On the server's clock, in milliseconds: when the player last looked after somebody had overtaken them. */
  @serialisable() @observable accessor leaderboardBadgeLastTimeOvertaken = 0;

  constructor(
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly leaderboardStore = inject(DomainStoreTypes.QuickPlayEventsLeaderboard),
  ) {
    super(ScreenStoreTypes.QuickPlayEventsLeaderboard);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  get shouldShowLeaderboard(): boolean {
    return this.leaderboardStore.isEnabledAndOptedIn;
  }

  get hasUnseenResults(): boolean {
    const { previousLeaderboard } = this.leaderboardStore;
    return previousLeaderboard !== null && previousLeaderboard.id !== this.lastSeenPreviousLeaderboardId;
  }

  get shouldShowResults(): boolean {
    // Before hydration the mark may still be its default, and a board seen long ago would pass for
    // unseen.
    return this.initialized && this.leaderboardStore.isOptedIn && this.hasUnseenResults;
  }

  /** On this week's board; 0 for none. */
  get lastSeenRank(): number {
    const { currentLeaderboard, lastSeenRankForCurrentUser: seen } = this.leaderboardStore;
    // The rank is kept with the id of its board, so a rank from last week counts as 0 as soon as
    // another board is current.
    return seen && seen.leaderboardId === currentLeaderboard?.id ? seen.rank : 0;
  }

  get leaderboardBadgeState(): LeaderboardBadgeState {
    const { lastSeenRank: seen, rank } = this;
    const { numberOfRewards } = this.leaderboardStore;
    // The order decides where several fit. With 10 rewards, going from 12 to 1 gives RewardZone,
    // and going from 5 to 1 gives FirstPlace. A rank of 0 means that the player is not on the
    // board.
    if (!rank || !this.shouldShowLeaderboard) return None;
    if (seen === 0) return NewLeaderboard;
    if (seen > numberOfRewards && rank <= numberOfRewards) return RewardZone;
    if (seen !== 1 && rank === 1) return FirstPlace;
    return this.shouldShowLeaderboardBadgeForOvertaken ? Overtaken : None;
  }

  /** Once a day at most. */
  get shouldShowLeaderboardBadgeForOvertaken(): boolean {
    // A smaller rank is better: 3 seen and 5 now is overtaken. A seen rank of 0 has to be ruled
    // out, since it is below every real rank.
    const isOvertaken = this.lastSeenRank !== 0 && this.lastSeenRank < this.rank;
    const restsUntil = this.leaderboardBadgeLastTimeOvertaken + kDayInMillis;
    return isOvertaken && restsUntil < TimeUtils.serverNow(kMinuteInMillis);
  }

  private get rank(): number {
    return this.leaderboardStore.currentUserLeaderboardModel?.rank ?? 0;
  }

  async markResultsSeen(): Promise<void> {
    // Read before the wait, so the board marked is the one that was there at the call, even if
    // another week arrives meanwhile.
    const id = this.leaderboardStore.previousLeaderboard?.id;
    await this.whenInitialized;
    if (id) this.setResultsSeen(id);
  }

  @action private setResultsSeen(id: string): void {
    this.lastSeenPreviousLeaderboardId = id;
  }

  // On every device

  buildLocalData(): SharedMarks {
    return { lastSeenPreviousLeaderboardId: this.lastSeenPreviousLeaderboardId };
  }
  @action mergeStorageBlobWithLocal({ lastSeenPreviousLeaderboardId: id }: SharedMarks): void {
    // The blob may lack the mark, and it may be behind this device, so both values go through
    // `laterWeek` instead of the blob simply winning.
    this.lastSeenPreviousLeaderboardId = laterWeek(this.lastSeenPreviousLeaderboardId, id);
  }

  /** The badge goes. Read `lastSeenRank` before, where a change of rank is to show. */
  @action onSeenLeaderboard(): void {
    // Has to come before the rank is stored: afterwards seen and present rank are equal, the state
    // is no longer Overtaken, and the day of rest would not begin.
    if (this.leaderboardBadgeState === Overtaken) this.resetLeaderboardBadgeOvertakenCooldown();
    const id = this.leaderboardStore.currentLeaderboard?.id;
    if (id) this.leaderboardStore.updateLastSeenRankForCurrentUser(id, this.rank);
  }

  @action resetLeaderboardBadgeOvertakenCooldown(): void {
    this.leaderboardBadgeLastTimeOvertaken = TimeUtils.serverTime;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    QuickPlayEventsLeaderboardUIStore: QuickPlayEventsLeaderboardUIStore;
  }
}
