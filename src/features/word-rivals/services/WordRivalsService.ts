import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import type { RivalsAnswer } from '../models/RivalsGameRecord';

const { PaymentRequired402, PreconditionFailed412 } = HttpStatusCodes;

/** Games of word rivals on the game server. Failures reach the caller. */
export class WordRivalsService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /** Looks for a rival. The game comes as a message. Two who name the same last game meet first. */
  async join(challengeId: number, isFTUE: boolean, previousGameId?: number): Promise<void> {
    await this.ask('post', {
      method: 'word_rivals/join',
      data: {
        challenge_id: challengeId,
        is_ftue: isFTUE,
        ...(previousGameId !== undefined && { previous_game_id: previousGameId }),
      },
      retryPolicy: RetryPolicy.Once,
      acceptedErrorCodes: [PaymentRequired402],
    });
  }

  /** Takes the ticket, once a game. */
  start(gameId: number, challengeId: number): Promise<RivalsAnswer | undefined> {
    const data = { game_id: gameId, challenge_id: challengeId };
    return this.ask('post', { method: 'word_rivals/start', data, retryPolicy: RetryPolicy.Once });
  }

  /** Without a game: the one that runs, wherever it was begun. */
  status(challengeId: number, gameId?: number): Promise<RivalsAnswer | undefined> {
    const params = { challenge_id: challengeId, ...(gameId !== undefined && { game_id: gameId }) };
    const acceptedErrorCodes = [PreconditionFailed412];
    return this.ask('get', {
      method: 'word_rivals/status',
      params,
      retryPolicy: RetryPolicy.None,
      acceptedErrorCodes,
    });
  }

  /** Loses the game. Without one: ends the search, and a match that has not begun. */
  async leave(challengeId: number, gameId?: number): Promise<void> {
    const data = { challenge_id: challengeId, ...(gameId !== undefined && { game_id: gameId }) };
    await this.ask('post', { method: 'word_rivals/leave', data, retryPolicy: RetryPolicy.Once });
  }

  private async ask<Answer>(verb: 'get' | 'post', request: Omit<PyxoRequest, 'service'>): Promise<Answer | undefined> {
    const response = await this.pyxoService[verb]<Answer>({ ...request, service: AppInfoService.hubixServer() });
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    WordRivalsService: WordRivalsService;
  }
}
