import { AppInfoService } from '@/core/build/AppInfoService';
import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import { inject, ServiceTypes } from '@/core/container';
import { RetryPolicy } from '@/core/servers/RetryPolicy';

interface Choice {
  readonly challenge_type: ChallengeType;
  readonly opted_out: boolean;
}

/** Tells the game server which kinds of challenges the player wants. Answers null where the request was not sent. */
export class ChallengesService {
  constructor(
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly pyxoService = inject(ServiceTypes.Pyxo),
  ) {}

  readonly optIn = (type: ChallengeType): Promise<Choice | null> => this.choose(type, 'optIn', 'challenges/opt_in');
  readonly optOut = (type: ChallengeType): Promise<Choice | null> => this.choose(type, 'optOut', 'challenges/opt_out');

  private async choose(type: ChallengeType, name: string, method: string): Promise<Choice | null> {
    const request = { method, data: { challenge_type: type }, params: {}, retryPolicy: RetryPolicy.None };
    try {
      const response = await this.pyxoService.put<Choice>({ service: AppInfoService.hubixServer(), ...request });
      if (!response || !response.data) return null;
      this.loggingService.info('ChallengesService', `${type} ${name}`, response.data);
      return response.data;
    } catch (error) {
      this.loggingService.error(`ChallengesService ${type} ${name}`, error);
      throw error;
    }
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    ChallengesService: ChallengesService;
  }
}
