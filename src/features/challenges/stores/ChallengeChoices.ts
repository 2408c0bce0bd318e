import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import { inject, ServiceTypes } from '@/core/container';

/** Tells the server which kinds of challenges the player wants, in the order in which they have chosen. */
export class ChallengeChoices {
  private last = Promise.resolve();

  constructor(
    private readonly challengesService = inject(ServiceTypes.Challenges),
    private readonly localStorageService = inject(ServiceTypes.LocalStorage),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** Never fails. */
  tell(type: ChallengeType, isWanted: boolean): Promise<void> {
    const name = isWanted ? 'optIn' : 'optOut';
    const isSamePlayer = this.localStorageService.samePlayer();
    this.last = this.last
      .then(async () => {
        if (isSamePlayer()) await this.challengesService[name](type);
      })
      .catch((error: unknown) => this.loggingService.error(`ChallengesStore ${type} ${name}`, error));
    return this.last;
  }
}
