import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { UserService } from './services/UserService';
import { UserStore } from './stores/UserStore';

/** Everybody the app knows, and the player who is signed in. */
export function registerPlayers(): void {
  DependencyContainer.bind(ServiceTypes.User, UserService).bind(DomainStoreTypes.User, UserStore);
}
