/*
 * Works out what one flight shows, and passes the gain on through the event emitter when `tell` is
 * called. The boost, the player's start, the guild and the club's score are read at construction,
 * so one instance has to serve the whole flight.
 */
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { TrophyWalletHudProps } from '../models/TrophyWalletHudProps';
import { getCumulativeTrophyCounts, getTrophyInfoTexts } from './trophyInfo';

/** What one flight tells, and what the leagues hear of it. */
export class EarnedTrophies {
  /**
   * An active boost with a multiplier of 1 counts as no boost.
   */
  readonly isBoosted: boolean;
  /** What the player knew of before. */
  readonly start: number;
  readonly texts;
  /** What the counter shows after each award. */
  readonly totals: readonly number[];
  /**
   * Taken at construction and called in `tell`, so nothing is sent if the player has changed in
   * between.
   */
  private readonly isSamePlayer = samePlayer();
  private readonly guildId = DependencyContainer.get(DomainStoreTypes.Guilds).currentGuildId;
  private readonly clubScore: number;
  private isTold = false;

  constructor(
    { sourceType, trophyInfo, clubScoreBefore }: TrophyWalletHudProps,
    private readonly leaderboardStore = DependencyContainer.get(DomainStoreTypes.GuildsLeaderboard),
  ) {
    const { isTrophyBoostActive, trophyBoostMultiplier } = DependencyContainer.get(DomainStoreTypes.GuildsTrophy);
    const factor = isTrophyBoostActive ? trophyBoostMultiplier : 1;
    const { currentGuildLeaderboardScore, currentMemberGuildLeaderboardScore: own } = leaderboardStore;
    this.isBoosted = factor > 1;
    // Falls back to the current score only for null or undefined; a last seen score of 0 is kept.
    this.start = leaderboardStore.currentMemberLastSeenGuildLeaderboardScore ?? own;
    this.texts = getTrophyInfoTexts(sourceType, trophyInfo, factor);
    this.totals = getCumulativeTrophyCounts(sourceType, trophyInfo, this.start, factor);
    this.clubScore = clubScoreBefore ?? currentGuildLeaderboardScore;
  }

  /** Once, however the flight ends. The club's board may know of the trophies already. */
  readonly tell = (): void => {
    const isSameGuild = DependencyContainer.get(DomainStoreTypes.Guilds).currentGuildId === this.guildId;
    // From a start of 100, totals of 103 and 108 give 8. Without awards it is 0 and nothing is
    // sent.
    const scoreDelta = (this.totals.at(-1) ?? this.start) - this.start;
    if (this.isTold || scoreDelta === 0 || !isSameGuild || !this.isSamePlayer()) return;
    // Set before emitting, so that a listener which leads back here can't send the gain twice.
    this.isTold = true;
    // With 500 before and a gain of 8, a board still at 500 becomes 508, and one already at 508
    // stays there instead of going to 516.
    const optimisticScore = Math.max(this.leaderboardStore.currentGuildLeaderboardScore, this.clubScore + scoreDelta);
    const { GuildsLeaderboardTrophyUpdateRequest } = AppEvents;
    const events = DependencyContainer.get(ServiceTypes.EventEmitter);
    events.emitWithType(GuildsLeaderboardTrophyUpdateRequest, { optimisticScore, scoreDelta });
  };
}
