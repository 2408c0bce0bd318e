import { action } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { inject, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import type { ChallengesStore } from './ChallengesStore';

/** Tells the server which kinds of challenges the player wants, in the order in which they have chosen. */
export class ChallengeChoices {
  private last = Promise.resolve();

  constructor(
    private readonly store: ChallengesStore,
    private readonly challengesService = inject(ServiceTypes.Challenges),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  readonly optIn = (type: ChallengeType): Promise<void> => this.choose(type, true);
  readonly optOut = (type: ChallengeType): Promise<void> => this.choose(type, false);

  /** It holds here at once, and also where the server could not be told. */
  @action private choose(type: ChallengeType, isWanted: boolean): Promise<void> {
    if (type === ChallengeType.Weekly) this.store.weeklyChallengeOptedOut = !isWanted;
    return this.tell(type, isWanted);
  }

  /** Never fails. */
  private tell(type: ChallengeType, isWanted: boolean): Promise<void> {
    const name = isWanted ? 'optIn' : 'optOut';
    const isSamePlayer = samePlayer();
    this.last = this.last
      .then(async () => {
        if (isSamePlayer()) await this.challengesService[name](type);
      })
      .catch((error: unknown) => this.loggingService.error(`ChallengesStore ${type} ${name}`, error));
    return this.last;
  }
}
