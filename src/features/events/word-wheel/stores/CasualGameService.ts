import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { IChallengeResponse } from '@/features/challenges';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import type { CasualGameStatus, GameData, Puzzle } from '../models/gameData';

/** What the event's page tells of a puzzle. */
export interface ProgressRecord {
  readonly challenge_id: number;
  readonly game_data: GameData;
  /** The place of the goal in its challenge. */
  readonly goal_number: number;
  readonly score: number;
  readonly status: CasualGameStatus;
}

const kTag = 'CasualGameService';

/** What players do on the pages of casual game events. Each call counts: none is dropped as a repeat. */
export class CasualGameService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  private async post<Answer>(method: string, request: Omit<PyxoRequest, 'method'>, eventKey?: string) {
    const call = { service: AppInfoService.hubixServer(), method: `casual_games/${method}`, freshnessInterval: 0 };
    const response = await this.pyxoService.post<Answer>({ ...call, ...request }, eventKey);
    return response ? response.data : null;
  }

  /** The answer reaches the challenges by itself. Fails where there is none. */
  async recordProgress(data: ProgressRecord): Promise<{ readonly challenge: IChallengeResponse } | null> {
    try {
      const answer = await this.post<{ readonly challenge: IChallengeResponse }>(
        'record_progress',
        { data, retryPolicy: RetryPolicy.Exponential },
        PyxoEvent.PostCasualGameRecordProgress,
      );
      this.loggingService.info(kTag, 'Casual Game Record Progress completed: ', answer);
      return answer;
    } catch (error) {
      this.loggingService.error(`${kTag} recordProgress`, error);
      throw error;
    }
  }

  /** Spends coins: sent once, as its answer may have got lost. */
  async usePowerup(params: { readonly challenge_id: number }): Promise<{ readonly coin_balance: number } | null> {
    try {
      return await this.post('power_up', { params, retryPolicy: RetryPolicy.None });
    } catch (error) {
      this.loggingService.error(`${kTag} usePowerup ${params.challenge_id}`, error);
      return null;
    }
  }

  /** A further set of puzzles: the same one until it is begun. */
  async unlockBonusPuzzle(
    challenge_id: number,
    anchor_words: readonly string[],
    paid_to_unlock: boolean,
  ): Promise<{ readonly puzzles: readonly Puzzle[] } | null> {
    try {
      const data = { anchor_words, challenge_id, paid_to_unlock };
      return await this.post('unlock_bonus_puzzle', { data, retryPolicy: RetryPolicy.Exponential });
    } catch (error) {
      this.loggingService.error(`${kTag} unlockBonusPuzzle ${challenge_id}`, error);
      return null;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    CasualGameService: CasualGameService;
  }
}
