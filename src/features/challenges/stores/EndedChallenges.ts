import { compareStructural } from 'mobx';
import type { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes, follow, ServiceTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import type { ChallengeModel } from '../models/ChallengeModel';

/** Asks for the next challenge when one has ended, and until there is an answer. */
export class EndedChallenges {
  private readonly typesToFetch = new Set<ChallengeType>();
  private fetching: ReturnType<typeof setTimeout> | undefined;
  private stopFollowing: (() => void) | undefined;

  constructor(
    private readonly findEnded: () => readonly ChallengeModel[],
    private readonly fetch: (types: readonly ChallengeType[]) => Promise<unknown>,
  ) {}

  /** Asks once after each challenge: the server may still list it after its end. */
  follow(): void {
    this.stopFollowing ??= follow(
      'ChallengesStore.challengeRolledOver',
      () => this.findEnded().map(({ id, type }) => ({ id, type })),
      (ended, before = []) => {
        const isNew = ({ id }: { readonly id: number }) => !before.some(known => known.id === id);
        this.fetchSoon(ended.filter(isNew).map(({ type }) => type));
      },
      { equals: compareStructural },
    );
  }

  forget(): void {
    this.stopFollowing?.();
    this.stopFollowing = undefined;
    clearTimeout(this.fetching);
    this.fetching = undefined;
    this.typesToFetch.clear();
  }

  /** Waits for a random time: otherwise all players would ask at the same moment. */
  private fetchSoon(types: readonly ChallengeType[]): void {
    if (types.length === 0) return;
    for (const type of types) this.typesToFetch.add(type);
    const longest = DependencyContainer.get(DomainStoreTypes.Config).getNumber(
      'JitterExpiredChallengeFetchMaxDurationMillis',
    );
    this.fetching ??= setTimeout(() => void this.fetchNext(), Math.max(longest, 0) * Math.random());
  }

  private async fetchNext(): Promise<void> {
    const types = [...this.typesToFetch];
    this.typesToFetch.clear();
    this.fetching = undefined;
    await insist(() => this.fetch(types), {
      onFailure: error =>
        DependencyContainer.get(ServiceTypes.Logging).warn('ChallengesStore challengeRolledOver', error),
    });
  }
}
