import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { InjectableBase } from '../container/InjectableBase';

/** Announces that the script hears the native part. Popups wait for it. */
export class HybridAppStore extends InjectableBase {
  markListenersRegistered!: () => void;
  readonly whenListenersRegistered = new Promise<void>(resolve => {
    this.markListenersRegistered = resolve;
  });

  constructor() {
    super(DomainStoreTypes.HybridApp);
    this.awaitDependenciesAndInit();
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    HybridAppStore: HybridAppStore;
  }
}
