import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { MoveRecord, StoredMove } from '@/features/games';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';

export type PlayedMove = MoveRecord & { readonly game_id: number };

/** What the native part wants sent: the move, and whatever else the server needs for it. */
export interface MoveRequest {
  readonly move?: PlayedMove;
  readonly [field: string]: unknown;
}

export interface MoveResponse {
  /** As the server has stored it. */
  readonly move?: MoveRecord & StoredMove;
}

/** Posts moves to the game server. */
export class MoveService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Nothing when the player has signed out meanwhile. A failure reaches the caller. */
  async sendMove(request: MoveRequest, gameType = AppInfoService.gameType()): Promise<MoveResponse | undefined> {
    const post = {
      service: AppInfoService.hubixServer(),
      method: 'moves',
      data: { game_type: gameType, ...request },
      retryPolicy: RetryPolicy.Exponential,
      acceptedErrorCodes: [HttpStatusCodes.Conflict409],
    };
    try {
      const response = await this.pyxoService.post<MoveResponse>(post, PyxoEvent.PostHubixMoves);
      return response ? response.data : undefined;
    } catch (error) {
      const isKnown = error instanceof RequestFailure && error.status === HttpStatusCodes.Conflict409;
      if (!isKnown) this.loggingService.warn('MoveService sendMove', error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MoveService: MoveService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.PostHubixMoves]: [answer: MoveResponse];
  }
}
