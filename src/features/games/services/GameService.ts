import type { PyxoEvent } from '@/core/events/PyxoEvent';
import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { inBatches } from '@/net/request/inBatches';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import { requestPath } from '@/net/request/requestPath';
import type { InventoryRecord } from '@/features/economy';
import type { GamePollSubType, GamePollType } from '../models/gameFetches';
import type { GameRecord } from '../models/GameFields';

/** What a games fetch tells the server. */
export type FetchGamesParams = {
  readonly minimize_data_version: number;
  /** Only games with moves of higher ids are sent, and only these moves. */
  readonly moves_since: number;
  readonly poll_type: GamePollType;
  readonly poll_sub_type?: GamePollSubType | undefined;
  readonly presence_user_ids: string;
  readonly no_inventory?: true;
};

export interface GamesResponse {
  readonly games?: readonly GameRecord[];
  /** The signed-in player, with the ids of all their games. */
  readonly user?: {
    readonly server_game_ids?: readonly number[];
    readonly your_turn_server_game_ids?: readonly number[];
    readonly their_turn_server_game_ids?: readonly number[];
    readonly inventory?: InventoryRecord;
  };
  /** When players were last online, by user id. */
  readonly presence_time_stamps?: unknown;
  /** By user id: their games are gone. */
  readonly banned_opponents?: readonly number[];
}

/** What a new game begins with. */
export interface CreateGameParams {
  readonly create_type: string;
  /** Without one the server looks for an opponent. */
  readonly opponent_id?: number | undefined;
  readonly game?: { readonly game_data: object };
  readonly previous_game_id?: number | undefined;
  readonly swap_creator?: boolean;
  readonly random_seed?: number;
  readonly ts?: number;
}

/** The games on the game server. Failures reach the caller. */
export class GameService {
  private pushNotifData: { readonly device_token?: string | undefined; readonly [field: string]: unknown } | undefined;

  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /** Nothing when the same request went out less than `freshnessInterval` seconds ago. */
  fetchGames(params: FetchGamesParams, freshnessInterval: number): Promise<GamesResponse | undefined> {
    return this.ask('get', { method: 'games', params, freshnessInterval, retryPolicy: RetryPolicy.Once });
  }

  async fetchGamesWithIds(ids: readonly number[], freshnessInterval: number): Promise<readonly GameRecord[]> {
    const call = { method: 'games/show_multiple', freshnessInterval, retryPolicy: RetryPolicy.Once };
    const answers = await inBatches(ids, batch =>
      this.ask<readonly GameRecord[]>('get', { ...call, params: { ids: batch.join() } }),
    );
    return answers.flatMap(games => (Array.isArray(games) ? (games as readonly GameRecord[]) : []));
  }

  /** Never sent twice by itself: the first may have made a game. */
  createGame(params: CreateGameParams): Promise<GameRecord | undefined> {
    const { Conflict409, PreconditionFailed412 } = HttpStatusCodes;
    const acceptedErrorCodes = [Conflict409, PreconditionFailed412];
    return this.ask('post', { method: 'games', data: params, retryPolicy: RetryPolicy.None, acceptedErrorCodes });
  }

  updateGameData(gameId: number, gameData: object): Promise<GameRecord | undefined> {
    const data = { game_data: gameData };
    return this.ask('put', { method: requestPath`games/${gameId}`, data, retryPolicy: RetryPolicy.Exponential });
  }

  async nudgeGame(gameId: number): Promise<unknown> {
    const acceptedErrorCodes = [HttpStatusCodes.Conflict409];
    const method = requestPath`games/${gameId}/nudge`;
    return this.ask('post', { method, retryPolicy: RetryPolicy.None, acceptedErrorCodes });
  }

  /** The device's address for push notifications, as the native part tells it at the launch. */
  setPushNotifData(anonymous_id?: string, device_token?: string, device_token_type?: string): void {
    this.pushNotifData = { anonymous_id, device_token, device_token_type };
  }

  /** From now on push notifications for the signed-in player come to this device. */
  async registerForPushNotifications(): Promise<void> {
    const data = this.pushNotifData;
    if (!data?.device_token) return;
    await this.ask('post', { method: 'push_tokens', data, retryPolicy: RetryPolicy.Exponential });
  }

  private async ask<Data>(verb: 'get' | 'post' | 'put', request: PyxoRequest): Promise<Data | undefined> {
    const response = await this.pyxoService[verb]<Data>({ service: AppInfoService.hubixServer(), ...request });
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    GameService: GameService;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [PyxoEvent.GetHubixGames]: [answer: GamesResponse];
    [PyxoEvent.GetHubixGamesShowMultiple]: [games: unknown];
    [PyxoEvent.PostHubixGames]: [game: GameRecord];
  }
}
