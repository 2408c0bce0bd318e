/*
 * Sets up the club boards and the member boards, and tells each how to name its board and how to
 * ask for it. Both ask through windowOf, which limits the rows and sets how old an answer may be.
 * That age depends on the time left on the clubs' own board, for members too.
 */
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kGuildLeaderboard, kGuildMemberLeaderboard } from '../models/boardNames';
import { ClubBoards } from './ClubBoards';

/** No board is longer. */
export const kMostRows = 100;

/** Both kinds of boards: clubs against each other, and the members of a club by what they have won for it. */
export class LeagueBoards {
  readonly clubs: ClubBoards;
  readonly members: ClubBoards;

  constructor(
    whenInitialized: Promise<void>,
    private readonly configStore = inject(DomainStoreTypes.Config),
    userStore = inject(DomainStoreTypes.User),
    leaderboardsService = inject(ServiceTypes.Leaderboards),
  ) {
    this.clubs = new ClubBoards({
      method: 'fetchGuildLeaderboard',
      whenInitialized,
      listsClubs: true,
      // One name serves all clubs, and the club's number goes along as userPlid.
      nameOf: ({ guildIdNumber }) => (guildIdNumber > 0 ? kGuildLeaderboard : ''),
      errorIdOf: ({ guildId }) => guildId,
      ask: (leaderboardName, { guildIdNumber: userPlid }, isForced) =>
        leaderboardsService.fetch({ leaderboardName, userPlid, rank: 0, ...this.windowOf(isForced) }),
    });
    this.members = new ClubBoards({
      method: 'fetchGuildMemberLeaderboard',
      whenInitialized,
      listsClubs: false,
      // Here the number is part of the name, so each club has its own board.
      nameOf: ({ guildIdNumber }) => (guildIdNumber > 0 ? `${kGuildMemberLeaderboard}${guildIdNumber}` : ''),
      errorIdOf: () => userStore.currentUser.id,
      ask: (leaderboardName, _guild, isForced) =>
        leaderboardsService.fetchInfo({ leaderboardName, ...this.windowOf(isForced) }),
    });
  }

  forgetPlayer(): void {
    this.clubs.forgetPlayer();
    this.members.forgetPlayer();
  }

  readonly clearOwn = (): void => {
    this.clubs.clearOwn();
    this.members.clearOwn();
  };

  /** How long an answer is fresh enough, in seconds. */
  get freshnessInterval(): number {
    // Without an own board the time left is 0, which picks the almost-over interval. With a
    // threshold of 60 seconds, 60000 ms left still picks it and 60001 does not.
    const timeLeft = this.clubs.own?.timeLeftInMillis ?? 0;
    const end = this.configStore.getNumber('GuildsLeaderboardAlmostOverThresholdInSec') * kSecondInMillis;
    return this.configStore.getNumber(
      timeLeft <= end
        ? 'GuildsLeaderboardAlmostOverFreshnessIntervalInSec'
        : 'LeaderboardsCurrentDataFreshnessIntervalInSec',
    );
  }

  /**
   * Worked out anew for each question; a forced one accepts no age at all.
   */
  private windowOf(isForced: boolean) {
    return { after: kMostRows, freshnessIntervalSec: isForced ? 0 : this.freshnessInterval };
  }
}
