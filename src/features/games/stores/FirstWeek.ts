import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { PlayerStatsStore } from '@/features/players/stores/PlayerStatsStore';
import type { UserStore } from '@/features/players/stores/UserStore';
import type { GameStore } from './GameStore';

type Badge = 'Inbox' | 'Events' | 'Clubs';

/**
 * What players meet once they are no beginners, in this order: one new thing a day. Each badge calls on its own day, and
 * after the first news for good.
 */
const meetings = [
  'Cards',
  'Goals',
  'Events',
  'Clubs',
  'Inbox',
  'Carousel',
  'News',
  'SecondCard',
  'InboxBadge',
  'StoreBadge',
  'EventsBadge',
  'ThirdCard',
  'ClubsBadge',
  'FriendsBadge',
] as const;
export type Meeting = (typeof meetings)[number];

const kFirstGames = 3;
/** Nobody gets there within their first games. */
const kExperiencedLevel = 5;
/** The number of days after which nobody is new, however little they play. */
const kLongest = 21;

const midnightBefore = (time: number): number => new Date(time).setHours(0, 0, 0, 0);
/** Some days have an hour more or less. */
const nightsBetween = (start: number, end: number): number =>
  Math.round((midnightBefore(end) - midnightBefore(start)) / kDayInMillis);

/** Decides what may call newcomers and offer itself to them. Observable. */
export class FirstWeek {
  constructor(
    private readonly store: Pick<GameStore, 'finishedGames'>,
    private readonly userStore: Pick<UserStore, 'loggedInUser'> = inject(DomainStoreTypes.User),
    private readonly playerStatsStore: Pick<PlayerStatsStore, 'loggedInUserStats'> = inject(DomainStoreTypes.Stats),
  ) {}

  /** The game has the first day and the first games to itself: until then nothing is advertised, and nothing else calls. */
  @computed get isBeginner(): boolean {
    if (this.userStore.loggedInUser?.isOnFirstDay) return true;
    if (this.store.finishedGames.length >= kFirstGames) return false;
    // The device may know few games of somebody who has long played: their own record tells.
    return !this.isExperienced && this.playedGames < kFirstGames;
  }

  /** As the server knows them. */
  private get playedGames(): number {
    const { winCount = 0, lossCount = 0, tieCount = 0 } = this.playerStatsStore.loggedInUserStats?.winLossCount ?? {};
    return winCount + lossCount + tieCount;
  }

  /**
   * The first game has the player to itself, to its last page, and so has every game of the first day: what it has earned
   * comes afterwards. Without an id it is still to open.
   */
  leavesAlone(gameId: number | undefined): boolean {
    if (this.userStore.loggedInUser?.isOnFirstDay) return true;
    const { finishedGames } = this.store;
    const isOnlyOne = finishedGames.every(({ id }) => id === gameId);
    return this.isBeginner && isOnlyOne && this.playedGames <= finishedGames.length;
  }

  /** Something new stays once its day has come. */
  hasMet(thing: Meeting): boolean {
    return this.day > meetings.indexOf(thing);
  }

  /** Known to be new, and not there yet: while the app still starts nothing vanishes for anybody else. Observable. */
  isYetToMeet(thing: Meeting): boolean {
    return Boolean(this.userStore.loggedInUser) && !this.hasMet(thing);
  }

  /** Badges of what is merely new take turns. */
  mayCount(thing: Badge): boolean {
    return this.hasMet(`${thing}Badge`) || this.day === meetings.indexOf(thing) + 1;
  }

  private get isExperienced(): boolean {
    return (this.userStore.loggedInUser?.level ?? 0) >= kExperiencedLevel;
  }

  /** Nights since the player has joined, or since their first games are over. */
  @computed private get day(): number {
    const player = this.userStore.loggedInUser;
    if (this.isBeginner || !player) return 0;
    const now = TimeUtils.serverNow(kHourInMillis);
    const joined = player.startDate.getTime();
    if (this.isExperienced || !(now - joined < kLongest * kDayInMillis)) return Infinity;
    const ends = this.store.finishedGames.map(game => game.lastGameActionTime).toSorted((a, b) => a - b);
    return nightsBetween(Math.max(joined, ends[kFirstGames - 1] ?? 0), now);
  }
}
