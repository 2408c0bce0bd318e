import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { InjectableBase } from '@/core/container/InjectableBase';

/** Leads players of the `lrm2` edition to its successor once it is retired: not yet. */
export class Lrm2SunsetUIStore extends InjectableBase {
  constructor() {
    super(ScreenStoreTypes.Lrm2Sunset);
    this.awaitDependenciesAndInit([]);
  }

  async checkIfLatestSKUInstalled(): Promise<void> {}

  displayAccessBlockedOverlay(): void {}
}

declare module '@/core/container/Token' {
  interface Bound {
    Lrm2SunsetUIStore: Lrm2SunsetUIStore;
  }
}
