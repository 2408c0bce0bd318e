import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { registerDebugSections } from '@/debug/debugSections';
import { configDefaults } from './configDefaults';
import { UserDataService } from './services/UserDataService';
import { UserService } from './services/UserService';
import { PlayerStatsStore } from './stores/PlayerStatsStore';
import { PresenceStore } from './stores/PresenceStore';
import { ProfileStore } from './stores/ProfileStore';
import { UserStore } from './stores/UserStore';

export { StreaksCapsule } from './controls/StreaksCapsule';
export { CurrentUserModel, isFlagSet } from './models/CurrentUserModel';
export { CurrentUserType, kLapsedThreshold } from './models/CurrentUserType';
export { FacebookUserModel } from './models/FacebookUserModel';
export { ProfileModel } from './models/ProfileModel';
export { RivalryStatsModel } from './models/RivalryStatsModel';
export { SourceType } from './models/SourceType';
export { StatsModel, type WinLossCount } from './models/StatsModel';
export { UserGroup } from './models/UserGroup';
export { UserModel } from './models/UserModel';
export type { UserData } from './models/UserData';
export type { UserRecord } from './models/UserRecord';
export type { RNProfileBridge } from './RNProfileBridge';
export type { PresenceStore } from './stores/PresenceStore';
export { persistedMap, UserBasedMap } from './stores/UserBasedMap';

/** Everybody the app knows, and the player who is signed in. */
export function registerPlayers(): void {
  registerConfigDefaults(configDefaults);
  registerDebugSections(() => import('./debug'));
  DependencyContainer.bind(ServiceTypes.User, UserService)
    .bind(ServiceTypes.UserData, UserDataService)
    .bind(DomainStoreTypes.Presence, PresenceStore)
    .bind(DomainStoreTypes.Profile, ProfileStore)
    .bind(DomainStoreTypes.Stats, PlayerStatsStore)
    .bind(DomainStoreTypes.User, UserStore);
}
