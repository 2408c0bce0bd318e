import { DomainStoreTypes, inject, InjectableBase, ServiceTypes } from '@/core/container';
import type { ShortLinkRequest } from './DynamicLinkService';

/** Makes the links that players share. */
export class DynamicLinkStore extends InjectableBase {
  constructor(
    private readonly dynamicLinkService = inject(ServiceTypes.DynamicLink),
    private readonly configStore = inject(DomainStoreTypes.Config),
  ) {
    super(DomainStoreTypes.DynamicLink);
    this.awaitDependenciesAndInit();
  }

  /** Fails when the service does; an empty text means that no link could be made. */
  generateShortUrl(request: ShortLinkRequest): Promise<string> {
    return this.dynamicLinkService.generateShortUrl(this.configStore.getString('DeeplinkDomain'), request);
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    DynamicLinkStore: DynamicLinkStore;
  }
}
