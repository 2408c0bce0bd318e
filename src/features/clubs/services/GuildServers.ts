import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { isObject } from '@/core/utils/isObject';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import type { HttpVerb, PyxoRequest, PyxoResult } from '@/net/request/PyxoRequest';
import { RequestFailure } from '@/net/request/RequestFailure';
import type { GuildAnswer } from '../models/guildAnswers';
import { GuildResponseStatusCode } from '../models/guildNames';

const kTag = 'GuildsService';

interface Way {
  /** For the log. */
  readonly name: string;
  readonly event?: string;
  readonly level?: 'info' | 'error';
  /** A refusal reaches the caller as a failure, too. */
  readonly throwsRefusals?: boolean;
}

/** How the game platform's server and the clubs' own are asked. */
export class GuildServers {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** The app's id goes into the query, or into the body where there is no query. */
  toPlatform(method: string, { data, params, ...more }: Partial<PyxoRequest> = {}): PyxoRequest {
    const app_id = AppInfoService.masterAppId();
    const sent = params ? { params: { app_id, ...params }, data } : { data: { app_id, ...(data as object) } };
    return { service: AppInfoService.hubixServer(), method, retryPolicy: RetryPolicy.None, ...sent, ...more };
  }

  toClubs = (method: string, more: Partial<PyxoRequest> = {}): PyxoRequest => ({
    service: 'guilds',
    method,
    retryPolicy: RetryPolicy.None,
    ...more,
  });

  /** Answers also what the server has refused. Nothing where the player has signed out meanwhile. */
  async ask<Data = unknown>(
    verb: HttpVerb,
    request: PyxoRequest,
    { name, event, level = 'info', throwsRefusals = false }: Way,
  ): Promise<GuildAnswer<Data> | undefined> {
    try {
      const response = await this.send<Data>(verb, request, event);
      if (!response) return undefined;
      if (!isObject(response.data)) throw new Error('The answer is no record');
      this.loggingService.info(kTag, name, response.data);
      return response.data;
    } catch (error) {
      this.loggingService[level](`${kTag} ${name}`, error);
      const refusal = throwsRefusals ? undefined : bodyOf(error);
      if (refusal) return refusal as GuildAnswer<Data>;
      throw error;
    }
  }

  /** The server says 404 where the list is empty. */
  async askForList<Data>(request: PyxoRequest, way: Way, nothing: Data): Promise<GuildAnswer<Data> | undefined> {
    const acceptedErrorCodes = [HttpStatusCodes.NotFound404];
    try {
      return await this.ask<Data>('GET', { ...request, acceptedErrorCodes }, { ...way, throwsRefusals: true });
    } catch (error) {
      if (!(error instanceof RequestFailure) || error.status !== HttpStatusCodes.NotFound404) throw error;
      return { status: GuildResponseStatusCode.Success, data: nothing };
    }
  }

  private send<Data>(verb: HttpVerb, request: PyxoRequest, event?: string): Promise<PyxoResult<GuildAnswer<Data>>> {
    const { pyxoService } = this;
    if (verb === 'GET') return pyxoService.get(request, event);
    if (verb === 'POST') return pyxoService.post(request, event);
    return verb === 'PUT' ? pyxoService.put(request, event) : pyxoService.delete(request, event);
  }
}

function bodyOf(error: unknown): GuildAnswer | undefined {
  const response = error instanceof RequestFailure ? error.response : undefined;
  return response && isObject(response.data) ? { ...response.data, httpStatus: response.status } : undefined;
}
