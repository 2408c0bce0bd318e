import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import { requestPath } from '@/net/request/requestPath';
import type { PartyRecord } from '../models/PartyRecord';
import type { PartyCreateType } from '../models/partyWords';

/** Matches between teams on the game server. Failures reach the caller. */
export class PartyService {
  constructor(private readonly pyxoService = inject(ServiceTypes.Pyxo)) {}

  /** The match that the player is in, also after a lost answer, or else an open one. */
  joinAvailableParty(teamSize: number, createType?: PartyCreateType): Promise<PartyRecord | undefined> {
    const data = { team_size: teamSize, ...(createType && { create_type: createType }) };
    return this.ask('post', { method: 'parties/join', data, retryPolicy: RetryPolicy.Once });
  }

  getPartyData(partyId: number): Promise<PartyRecord | undefined> {
    return this.ask('get', { method: requestPath`parties/${partyId}` });
  }

  /** The player's own board comes first. */
  getGameboardData(gameId: number): Promise<readonly object[] | undefined> {
    return this.ask('get', { method: requestPath`parties/games/${gameId}` });
  }

  /** A word counts once, however often it is sent: the server knows it by its place among the board's moves. */
  sendMove(payload: object): Promise<{ readonly party: PartyRecord } | undefined> {
    const acceptedErrorCodes = [HttpStatusCodes.FailedDependency];
    return this.ask('post', { method: 'parties/moves', data: payload, acceptedErrorCodes });
  }

  fetchActivePartyForTeamSize(teamSize: number): Promise<PartyRecord | null | undefined> {
    return this.ask('get', { method: 'parties/active', params: { team_size: teamSize } });
  }

  /** A bot takes the player's place. */
  async leaveParty(partyId: number): Promise<void> {
    await this.ask('post', { method: requestPath`parties/${partyId}/leave`, retryPolicy: RetryPolicy.Once });
  }

  private async ask<Answer>(verb: 'get' | 'post', request: Omit<PyxoRequest, 'service'>): Promise<Answer | undefined> {
    const service = AppInfoService.hubixServer();
    const response = await this.pyxoService[verb]<Answer>({ retryPolicy: RetryPolicy.None, ...request, service });
    return response ? response.data : undefined;
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    PartyService: PartyService;
  }
}
