import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes, InjectableBase, ServiceTypes } from '@/core/container';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';

/** What everybody asks before anything shows that only developers may see. */
export interface IDebugStore {
  readonly supportsDebugMenu: boolean;
  /** May be handed over as a press handler. */
  readonly showDebugMenu: () => void;
  /** Saves the player's remote storage at once, also where nothing has changed. */
  readonly sendBlobToStorageService: () => void;
}

export class DebugStore extends InjectableBase implements IDebugStore {
  /** A property of the build: players' builds have no developers' menu. */
  readonly supportsDebugMenu = AppInfoService.buildType() !== 'release';

  constructor() {
    super(DomainStoreTypes.Debug);
    this.awaitDependenciesAndInit();
  }

  readonly showDebugMenu = (): void => {
    if (!this.supportsDebugMenu) return;
    void DependencyContainer.get(ServiceTypes.Navigation).navigate({ routeName: NavigationRouteName.DebugMenu });
  };

  readonly sendBlobToStorageService = (): void => {
    void DependencyContainer.get(DomainStoreTypes.RemoteStorage).saveBlob(true);
  };
}

declare module '@/core/container/Token' {
  interface Bound {
    DebugStore: IDebugStore;
  }
}
