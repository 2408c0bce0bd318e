import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import type { LeaderboardAnswer } from '../models/leaderboardAnswers';

interface PeriodRequest {
  readonly leaderboardName: string;
  /** No second call for the same within so many seconds. */
  readonly freshnessIntervalSec: number;
  readonly after?: number;
}

interface BoardRequest extends PeriodRequest {
  /** The owner of the board: a player's account id, or a club's id. */
  readonly userPlid: number;
  /** The first rank wanted, from 0; without it the rows lie around the player for whom the board is asked. */
  readonly rank?: number;
  readonly before?: number;
  /** 1 for the period before the one that runs. */
  readonly period_offset?: number;
}

/** The weekly boards. Answers nothing where the last answer is fresh enough. */
export class LeaderboardsService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  fetch = ({ leaderboardName, userPlid, freshnessIntervalSec, ...window }: BoardRequest) =>
    this.get({ name: leaderboardName, plid: userPlid, ...window }, freshnessIntervalSec);

  /** The period alone. */
  fetchInfo = ({ leaderboardName, after, freshnessIntervalSec }: PeriodRequest) =>
    this.get({ name: leaderboardName, after }, freshnessIntervalSec);

  private async get(params: object, freshnessInterval: number): Promise<LeaderboardAnswer | undefined> {
    const response = await this.pyxoService.get<LeaderboardAnswer>({
      service: AppInfoService.hubixServer(),
      method: 'leaderboards',
      params: { ...params },
      freshnessInterval,
    });
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    LeaderboardsService: LeaderboardsService;
  }
}
