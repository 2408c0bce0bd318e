import { AppInfoService } from '@/core/build/AppInfoService';
import type { LoggingService } from '@/core/logging/LoggingService';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import type { PyxoRequest } from '@/net/request/PyxoRequest';
import type { PyxoService } from '@/net/request/PyxoService';

type Verb = 'get' | 'post' | 'put';

/** What the log may hold of an answer: players are no business of its readers. */
const describe = (data: unknown): string => (Array.isArray(data) ? `a list of ${data.length}` : typeof data);

/** Speaks with the game server for a service, and logs under its name. */
export class GameServerClient {
  constructor(
    private readonly tag: string,
    private readonly loggingService: LoggingService,
    private readonly pyxoService: PyxoService,
  ) {}

  /**
   * Answers null when the request was skipped as fresh, or the player has signed out. A failure is logged and thrown.
   * Callers that expect one say with `failed` how to log it.
   */
  async ask<Data>(
    name: string,
    verb: Verb,
    { eventKey, ...request }: PyxoRequest & { readonly eventKey?: string },
    failed: (tag: string, error: unknown) => void = (tag, error) => this.loggingService.error(tag, error),
  ): Promise<Data | null> {
    const service = AppInfoService.hubixServer();
    const call = { service, retryPolicy: RetryPolicy.Exponential, ...request };
    try {
      const response = await this.pyxoService[verb]<Data>(call, eventKey);
      if (!response) return null;
      this.loggingService.info(this.tag, `${name} ${request.method}: ${describe(response.data)}`);
      return response.data;
    } catch (error) {
      failed(`${this.tag} ${name}`, error);
      throw error;
    }
  }
}
