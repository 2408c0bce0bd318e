import { AppInfoService } from '@/core/build/AppInfoService';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { isRefusal } from '@/net/request/isRefusal';
import type { PyxoResult } from '@/net/request/PyxoRequest';

const kTag = 'DictionaryService';
const retryPolicy = RetryPolicy.None;

/** The game server's dictionary. Each call answers the body, or nothing where the request was not sent. */
export class DictionaryService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  /** Fails with 404 for what is no word. */
  fetchMinimalDefinition = (params: { readonly word: string; readonly locale: string }, freshnessInterval: number) =>
    this.answerTo('fetchMinimalDefinition', service =>
      this.pyxoService.get<object>({
        service,
        method: 'dictionary',
        params,
        freshnessInterval,
        retryPolicy,
        acceptedErrorCodes: [HttpStatusCodes.NotFound404],
      }),
    );

  /** Some words that players know, with how rare each is. */
  fetchSimilarWordRaritiesWithWord = (data: { readonly word: string }) =>
    this.answerTo('fetchSimilarWordRaritiesWithWord', service =>
      this.pyxoService.post<object>({ service, method: 'random_word_frequencies', data, retryPolicy }),
    );

  private async answerTo(
    name: string,
    send: (service: string) => Promise<PyxoResult<object>>,
  ): Promise<object | undefined> {
    try {
      const response = await send(AppInfoService.hubixServer());
      this.loggingService.info(kTag, name, response ? response.status : 'not sent');
      return response ? response.data : undefined;
    } catch (error) {
      // Many words that players tap have no entry.
      if (isRefusal(error)) this.loggingService.warn(`${kTag} ${name}`, error);
      else this.loggingService.error(`${kTag} ${name}`, error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DictionaryService: DictionaryService;
  }
}
