import { action } from 'mobx';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { inject } from '@/core/container/inject';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { serialisable } from '@/core/model';
import type { SourceType } from '@/features/players';

/** The players whom the server suggests as opponents. */
export class DiscoverStore extends InjectableBase {
  /** Why the player was suggested with whom a game was last begun from a card. */
  @serialisable() accessor lastDiscoverMatch: SourceType | '' = '';

  constructor(private readonly localStorageService = inject(ServiceTypes.LocalStorage)) {
    super(DomainStoreTypes.Discover);
    this.awaitDependenciesAndInit([localStorageService]);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  @action setLastDiscoverMatch(source: SourceType | undefined): void {
    this.lastDiscoverMatch = source ?? '';
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DiscoverStore: DiscoverStore;
  }
}
