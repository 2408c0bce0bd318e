import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

/** As a rule the server tells of the next goal by itself. */
const kPatience = 3 * kSecondInMillis;

/** Brings the next goal once the old one is over, also where nobody tells of it. */
export class NextGoal {
  private runs = 0;

  constructor(
    private readonly goal: { readonly isExpired: boolean },
    private readonly guildsStore = inject(DomainStoreTypes.Guilds),
    private readonly leaderboardStore = inject(DomainStoreTypes.GuildsLeaderboard),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** The club whose goal is over. Observable. */
  readonly dueFor = (): number | null => {
    const isDue = this.goal.isExpired && this.guildsStore.canAsk;
    return isDue ? this.guildsStore.currentGuildId : null;
  };

  readonly find = async (guildId: number | null): Promise<void> => {
    const run = ++this.runs;
    if (guildId === null) return;
    const isSamePlayer = samePlayer();
    await TimeUtils.sleep(kPatience);
    await insist(() => this.fetch(guildId), {
      isWanted: () => isSamePlayer() && run === this.runs && this.dueFor() === guildId,
      onFailure: error => this.loggingService.info('GuildsSharedGoalsStore NextGoal', error),
    });
  };

  private async fetch(guildId: number): Promise<void> {
    // The answer to that brings the goal, too.
    if (this.leaderboardStore.shouldPerformRollover) void this.leaderboardStore.performRolloverAndUpdateGuild();
    await this.guildsStore.fetchGuildFull(guildId);
    if (this.goal.isExpired) throw new Error('There is no other goal yet');
  }
}
