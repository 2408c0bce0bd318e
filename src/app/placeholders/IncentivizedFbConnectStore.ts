import { DomainStoreTypes, InjectableBase } from '@/core/container';

/** Counts the launches after which it offers a reward for connecting to the social network: it offers none yet. */
export class IncentivizedFbConnectStore extends InjectableBase {
  readonly isEnabled: boolean = false;
  readonly isLastCellInDiscoverCarousel: boolean = false;

  constructor() {
    super(DomainStoreTypes.IncentivizedFbConnect);
    this.awaitDependenciesAndInit();
  }

  resetNumColdLaunches(): void {}
}

declare module '@/core/container/Token' {
  interface Bound {
    IncentivizedFbConnectStore: IncentivizedFbConnectStore;
  }
}
