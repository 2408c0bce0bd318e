import { inject, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { PyxoRequest, PyxoResult } from '@/net/request/PyxoRequest';
import { RequestFailure } from '@/net/request/RequestFailure';
import type { IGuildMetaData } from '../models/guildAnswers';
import type { GuildServers } from './GuildServers';

const kUncached = { 'Cache-Control': 'no-cache', Expires: '0', Pragma: 'no-cache' };

type Answer = { readonly data?: unknown };
const gameIn = (body: unknown): unknown => (isObject(body) && body.data) || null;

/** What the service asks for events that a whole club takes part in: its league, its common goal, its daily puzzle. */
export class GuildEventCalls {
  constructor(
    private readonly servers: GuildServers,
    private readonly httpService = inject(ServiceTypes.Http),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Begins the league's new week. Fails with 304 where another member has done so. */
  readonly performRollover = async (): Promise<IGuildMetaData | undefined> => {
    const request = this.servers.toPlatform('guild/rollover', {
      acceptedErrorCodes: [HttpStatusCodes.NotModified304],
      additionalHeaders: kUncached,
    });
    const response = await this.pyxoService.post<IGuildMetaData>(request, PyxoEvent.PostHubixGuildsRollover);
    return response ? response.data : undefined;
  };

  readonly grantGuildSharedGoalRewards = (guild_id: string, player_id: string) =>
    this.servers.ask('POST', this.servers.toPlatform('guild/grant_rewards', { data: { guild_id, player_id } }), {
      name: 'grantGuildRewards',
      event: PyxoEvent.PostGuildsGrantRewards,
      level: 'error',
      throwsRefusals: true,
    });

  /** The parsed document, or its text where it is no JSON. */
  readonly fetchGuildLeaderboardConfig = (address: string) => this.httpService.get(address);
  readonly fetchGuildLeaderboardRewardConfig = (address: string) => this.httpService.get(address);
  readonly fetchGuildLeaderboardTrophyConfig = (address: string) => this.httpService.get(address);

  // The daily puzzle. All answer its game, or null.

  /** Answers the running game where there is one. */
  readonly createDailyPuzzle = async (): Promise<unknown> => {
    const acceptedErrorCodes = [HttpStatusCodes.BadRequest400];
    try {
      return gameOf(await this.pyxoService.post<Answer>(this.toPuzzle('games', { data: {}, acceptedErrorCodes })));
    } catch (error) {
      const game = error instanceof RequestFailure && gameIn(error.response?.data);
      if (game) return game;
      throw error;
    }
  };
  readonly fetchDailyPuzzle = async () =>
    gameOf(await this.pyxoService.get<Answer>(this.toPuzzle('users/current/game', { params: {} })));
  readonly sendDailyPuzzleMove = async (move: object) => {
    const data = { ...move, timestamp: TimeUtils.serverTime / kSecondInMillis };
    const request = this.toPuzzle('games/move', { data });
    return gameOf(await this.pyxoService.post<Answer>(request, PyxoEvent.PostGuildsDailyPuzzleMove));
  };
  readonly useDailyPuzzlePowerup = async (type: string) =>
    gameOf(await this.pyxoService.post<Answer>(this.toPuzzle('games/use_powerup', { data: { type } })));

  private toPuzzle(path: string, more: Partial<PyxoRequest>): PyxoRequest {
    const { service, retryPolicy } = this.servers.toPlatform('');
    return { service: service!, retryPolicy: retryPolicy!, method: `guilds_daily_puzzle/${path}`, ...more };
  }
}

const gameOf = (response: PyxoResult<Answer>): unknown => (response ? gameIn(response.data) : null);
