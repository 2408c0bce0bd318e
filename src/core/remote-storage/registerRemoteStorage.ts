import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { DeviceTurns, kDeviceTurns } from './DeviceTurns';
import { RemoteStorageService } from './RemoteStorageService';
import { RemoteStorageStore } from './RemoteStorageStore';

/** What players find on all their devices. */
export function registerRemoteStorage(): void {
  DependencyContainer.bind(ServiceTypes.RemoteStorage, RemoteStorageService)
    .bind(DomainStoreTypes.RemoteStorage, RemoteStorageStore)
    .bind(kDeviceTurns, DeviceTurns);
}
