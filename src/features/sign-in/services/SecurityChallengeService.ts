/*
 * Requests a word challenge from the server and hands it to the caller, who gets either the data
 * or a rejection.
 */
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

/** A word, and its tiles out of order. */
export type SecurityChallenge = { readonly id: string; readonly word: string; readonly tiles: readonly string[] };

/** Fetches what tells players from robots. */
export class SecurityChallengeService {
  /**
   * The defaults come from the container; a caller can pass its own services instead.
   */
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  async fetch(): Promise<SecurityChallenge> {
    try {
      const response = await this.pyxoService.get<SecurityChallenge>({
        service: 'vessik',
        method: 'challenge',
        usePublicAuthentication: true,
        retryPolicy: RetryPolicy.Once,
        freshnessInterval: 0,
      });
      // Thrown inside the try, so an absent response is logged and rethrown just like a failed
      // request.
      if (!response) throw new Error('The challenge was not fetched');
      return response.data;
    } catch (error) {
      this.loggingService.error('SecurityChallengeService fetch', error);
      throw error;
    }
  }
}
