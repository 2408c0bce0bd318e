import { DependencyContainer, DomainStoreTypes } from '../container';

/** Other devices of the player may have shown something: they are heard first. Observable. */
export const areDevicesKnown = (): boolean =>
  DependencyContainer.find(DomainStoreTypes.RemoteStorage)?.isFirstFetchComplete ?? true;
