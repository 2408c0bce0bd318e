import { computed } from 'mobx';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DomainStoreTypes, inject, InjectableBase } from '@/core/container';
import type { ChallengeModel } from '@/features/challenges';
import { DooberEventChallenge, type DooberEventChallengeModel } from '@/features/rewards';

/** An event as players see it: with the whole challenge, for its times. */
export type CurrentDooberEvent = DooberEventChallenge & { readonly challengeModel: ChallengeModel };

/** The event of the moment in which players collect items. */
export class DooberEventsChallengeStore extends InjectableBase {
  constructor(private readonly challengesStore = inject(DomainStoreTypes.Challenges)) {
    super(DomainStoreTypes.DooberEventsChallenge);
    this.awaitDependenciesAndInit();
  }

  @computed get currentChallenge(): CurrentDooberEvent | null {
    const challenge = this.initialized ? this.challengesStore.currentDooberEventChallenge : null;
    return challenge && (new DooberEventChallenge(challenge as DooberEventChallengeModel) as CurrentDooberEvent);
  }

  /** The event's own page. Empty where there is none that is safe. */
  get eventURL(): string {
    const url = this.currentChallenge?.challengeModel.configData?.['event_url'];
    return isSecureAddress(url) ? url : '';
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DooberEventsChallengeStore: DooberEventsChallengeStore;
  }
}
