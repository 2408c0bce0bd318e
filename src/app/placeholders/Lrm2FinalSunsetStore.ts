import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { InjectableBase } from '@/core/container/InjectableBase';

/** Whether the `lrm2` edition is in its final retirement: not yet. */
export class Lrm2FinalSunsetStore extends InjectableBase {
  readonly isLorimo2Sunsetting: boolean = false;

  constructor() {
    super(DomainStoreTypes.Lrm2Sunset);
    this.awaitDependenciesAndInit([]);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    Lrm2FinalSunsetStore: Lrm2FinalSunsetStore;
  }
}
