import type { AppEvents } from '@/core/events/AppEvents';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { Amounts } from '@/features/challenges';

/** A flip: its number on the board, the tile's index, and when it was made. */
export interface SentMove {
  readonly i: number;
  readonly p: number;
  readonly t: number;
}

export interface MovesAnswer {
  readonly completed: boolean;
  readonly total_damage?: number | null;
}

export interface PointsAnswer {
  /** What the player now has of each kind of point. */
  readonly doobers?: Amounts;
  /** By event, what its boards cost. */
  readonly resources?: Amounts;
}

export interface BuythroughAnswer {
  readonly coin_balance: number;
  readonly inventory: { readonly resources?: Amounts; readonly doobers?: Amounts };
}

interface RestoredBoard {
  readonly game: object;
  readonly coin_balance: number;
}

/** Minigames on the game server. Each call fails with the request's failure, and nothing is sent again by itself. */
export class MinigameEventsService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /** The board of the event's current stage; nothing where there is none. */
  fetchGame(challengeId: number): Promise<object | null> {
    return this.ask('get', 'board', { challenge_id: challengeId });
  }
  /** Takes what a board costs that is paid for before it begins. */
  async enterMinigameStage(challengeId: number): Promise<void> {
    await this.ask('post', 'enter', { challenge_id: challengeId });
  }
  /** By their numbers. Those that the server knows count once. */
  submitMinigameMoves(
    challengeId: number,
    boardId: string,
    moves: Readonly<Record<number, SentMove>>,
  ): Promise<MovesAnswer | null> {
    return this.ask('post', 'moves', { challenge_id: challengeId, board_id: boardId, moves });
  }
  /** Buys what a lost board needs to go on. */
  restoreLostMinigame(challengeId: number): Promise<RestoredBoard | null> {
    return this.ask('post', 'recover', { challenge_id: challengeId });
  }
  async refreshLostMinigame(challengeId: number): Promise<void> {
    await this.ask('post', 'give_up', { challenge_id: challengeId });
  }
  /** For developers. */
  refreshMinigame(challengeId: number): Promise<object | null> {
    return this.ask('post', 'restart', { challenge_id: challengeId });
  }

  /** Books points, once a `key`. Full meters become resources. Developers may ask for more than a word brings. */
  sendEventDoobersEarned(
    resourceChallengeId: number,
    doobers: Amounts,
    key: string,
    isDebug = false,
  ): Promise<PointsAnswer | null> {
    const fields = { resource_challenge_id: resourceChallengeId, doobers, key };
    return this.ask('post', 'points', isDebug ? { ...fields, is_debug: true } : fields);
  }
  /** A full meter that the player had already becomes resources. */
  async rolloverMinigame(resourceChallengeId: number): Promise<void> {
    await this.ask('post', 'rollover', { resource_challenge_id: resourceChallengeId });
  }
  /** A full meter for coins. */
  buythroughResource(challengeId: number, resourceChallengeId: number): Promise<BuythroughAnswer | null> {
    return this.ask('post', 'buy', { challenge_id: challengeId, resource_challenge_id: resourceChallengeId });
  }

  private async ask<Answer>(verb: 'get' | 'post', name: string, fields: object): Promise<Answer | null> {
    const request = { service: AppInfoService.hubixServer(), method: `minigames/${name}` };
    const response =
      verb === 'get'
        ? await this.pyxoService.get<Answer>({ ...request, params: { ...fields }, retryPolicy: RetryPolicy.Once })
        : await this.pyxoService.post<Answer>({ ...request, data: fields, retryPolicy: RetryPolicy.None });
    return response ? response.data : null;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    MinigameEventsService: MinigameEventsService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.MinigameOnMovesSubmitted]: [challengeId: number, moves?: Readonly<Record<string, Pick<SentMove, 't'>>>];
  }
}
