import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { IHubixLeaderboardUserResponse, LeaderboardReward } from '../models/leaderboardAnswers';
import type { LeaderboardMetric } from '../models/LeaderboardMetric';
import type { LeaderboardType } from '../models/LeaderboardType';

const kTag = 'HubixLeaderboardService';

interface FriendsBoard {
  readonly metric: LeaderboardMetric;
  readonly friendIds: readonly number[];
}

/** The game server's part in leaderboards: boards among friends, and what the weekly ones pay. */
export class HubixLeaderboardService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Nothing where the last answer is younger than `freshnessInterval`, in seconds. */
  async fetch({ friendIds, metric }: FriendsBoard, freshnessInterval: number) {
    try {
      const response = await this.pyxoService.get<readonly IHubixLeaderboardUserResponse[]>({
        ...this.to('leaderboard'),
        params: { board: `global_leaderboard_this_week_${metric}`, ids: friendIds.join(), locale: 'aggregated' },
        freshnessInterval,
      });
      if (!response) return undefined;
      this.loggingService.info(kTag, `Leaderboard fetched with ${response.data.length} players`);
      return response.data;
    } catch (error) {
      this.loggingService.error(`${kTag} fetch`, error);
      throw error;
    }
  }

  /** Takes the player off all boards. */
  async optOut(): Promise<void> {
    try {
      await this.pyxoService.delete({ ...this.to('leaderboard/remove_from_board'), params: { opt_user_out: 'true' } });
      this.loggingService.info(kTag, 'Leaderboard opt out');
    } catch (error) {
      this.loggingService.error(`${kTag} opt out`, error);
      throw error;
    }
  }

  /** Fails with 412 where nothing is left to claim: it has been paid, here or on another device. */
  async claimRewards(data: { readonly type: LeaderboardType }): Promise<LeaderboardReward> {
    try {
      const response = await this.pyxoService.post<LeaderboardReward>({
        ...this.to('leaderboard/reward'),
        data,
        acceptedErrorCodes: [HttpStatusCodes.PreconditionFailed412],
      });
      // The player has signed out meanwhile.
      if (!response) throw new Error('The claim has no answer');
      this.loggingService.info(kTag, `Leaderboard claim rewards succeeded: ${response.data.reward_package ?? 'none'}`);
      return response.data;
    } catch (error) {
      this.loggingService.info(`${kTag} Leaderboard claim rewards failed`, error);
      throw error;
    }
  }

  private to(method: string) {
    return { service: AppInfoService.hubixServer(), method, retryPolicy: RetryPolicy.None };
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HubixLeaderboardService: HubixLeaderboardService;
  }
}
