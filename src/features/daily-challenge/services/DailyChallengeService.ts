import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { IChallengeResponse } from '@/features/challenges';
import type { MoveRecord } from '@/features/games';
import type { DailyChallengeStatusCode } from '../dailyWords';

/** By board id. What else a record says of its game is taken as it is. */
export type DailyBoardRecords = Readonly<
  Record<string, { readonly moves?: readonly MoveRecord[] | null; readonly game_data?: object | null } | null>
>;

interface Status {
  readonly status?: DailyChallengeStatusCode;
}
export interface DailyGamesAnswer extends Status {
  readonly games?: DailyBoardRecords;
}
export interface DailyMoveAnswer extends Status {
  readonly challenge?: IChallengeResponse;
}

const kTag = 'DailyChallengeService';

/** The day's small boards on the game server. Failures reach the caller. */
export class DailyChallengeService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Null where the same was asked a moment ago. */
  async fetchDailyChallengeGame(freshnessInterval?: number): Promise<DailyGamesAnswer | null> {
    try {
      const response = await this.pyxoService.get<DailyGamesAnswer>({
        service: AppInfoService.hubixServer(),
        method: 'daily_challenges/game',
        params: {},
        retryPolicy: RetryPolicy.Exponential,
        freshnessInterval,
      });
      if (!response || !response.data) return null;
      this.loggingService.info(kTag, 'Daily Challenge game fetched', response.data);
      return response.data;
    } catch (error) {
      this.loggingService.error('DailyChallengeService fetchDailyChallengeGame', error);
      throw error;
    }
  }

  /** A word that the server has already counts no second time. */
  async sendDailyChallengeMove(
    gameId: string,
    move: object,
    freshnessInterval?: number,
  ): Promise<DailyMoveAnswer | null> {
    try {
      const response = await this.pyxoService.post<DailyMoveAnswer>(
        {
          service: AppInfoService.hubixServer(),
          method: 'daily_challenges/move',
          params: {},
          data: { games: { [gameId]: { move } } },
          retryPolicy: RetryPolicy.Exponential,
          freshnessInterval,
        },
        PyxoEvent.PostDailyChallengesMove,
      );
      if (!response || !response.data) return null;
      this.loggingService.info(kTag, 'Daily Challenge Move posted', response.data);
      return response.data;
    } catch (error) {
      this.loggingService.error('DailyChallengeService sendDailyChallengeMove', error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DailyChallengeService: DailyChallengeService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetDailyChallengesGame]: [answer: DailyGamesAnswer];
    [PyxoEvent.PostDailyChallengesMove]: [answer: DailyMoveAnswer];
  }
}
