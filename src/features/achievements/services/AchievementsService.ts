import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

/** Records of definitions and of progress have the same form. None is checked yet. */
export interface AchievementsResponse {
  readonly achievements?: unknown;
}
interface LevelsResponse {
  readonly levels?: unknown;
}

/** The game server's achievements. Intervals are in seconds; nothing is answered where the last answer is fresh. */
export class AchievementsService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  fetchLevels = (freshnessInterval: number) => this.get<LevelsResponse>('achievements/levels', freshnessInterval);

  fetchAchievementDefinitions = (freshnessInterval: number) =>
    this.get<AchievementsResponse>('achievements', freshnessInterval);

  /** Asks for all achievements, or for those named. */
  fetchAchievementProgress = (freshnessInterval: number, ids?: ReadonlySet<number>) =>
    this.get<AchievementsResponse>(
      'achievements/progress',
      freshnessInterval,
      ids && { achievement_ids: [...ids].join() },
    );

  private async get<Data extends object>(
    method: string,
    freshnessInterval: number,
    params = {},
  ): Promise<Data | undefined> {
    const service = AppInfoService.hubixServer();
    const retryPolicy = RetryPolicy.Exponential;
    const response = await this.pyxoService.get<Data>({ service, method, params, retryPolicy, freshnessInterval });
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    AchievementsService: AchievementsService;
  }
}
