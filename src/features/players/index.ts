/*
 * Gathers what other features may use of the players, and connects the feature to the app.
 * Registering supplies the configuration defaults, the debug sections, the services and stores,
 * and the loaders of two controls. It has to run before anything asks the container for these
 * stores or draws those controls.
 */
import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { configDefaults } from './configDefaults';
import { PlayerCarousel } from './PlayerCarousel';
import { UserDataService } from './services/UserDataService';
import { UserService } from './services/UserService';
import { PlayerStatsStore } from './stores/PlayerStatsStore';
import { PresenceStore } from './stores/PresenceStore';
import { ProfileStore } from './stores/ProfileStore';
import { UserStore } from './stores/UserStore';
import { UserSelectorCell } from './UserSelectorCell';

export { StreaksCapsule } from './controls/StreaksCapsule';
export { spokenStreak } from './streaks/spokenStreak';
export { getLastPlayedText } from './getLastPlayedText';
export { CurrentUserModel, isFlagSet } from './models/CurrentUserModel';
export { CurrentUserType, kLapsedThreshold } from './models/CurrentUserType';
export { FacebookUserModel } from './models/FacebookUserModel';
export { ProfileModel } from './models/ProfileModel';
export { RivalryStatsModel } from './models/RivalryStatsModel';
export { SourceType } from './models/SourceType';
export { StatsModel, type BonusTiles, type PlayedWord, type WinLossCount } from './models/StatsModel';
export { UserGroup } from './models/UserGroup';
export { UserModel } from './models/UserModel';
export type { UserData } from './models/UserData';
export type { UserRecord } from './models/UserRecord';
export { PlayerCarousel, type CarouselItem, type PlayerCarouselProps } from './PlayerCarousel';
export type { RNProfileBridge } from './RNProfileBridge';
export type { PresenceStore } from './stores/PresenceStore';
export { persistedMap, UserBasedMap } from './stores/UserBasedMap';
export { UserSelectorCell, type UserSelectorCellProps } from './UserSelectorCell';

/** All players that the app knows, and the one who is signed in. */
export function registerPlayers(): void {
  configRegistry.register(configDefaults);
  // The debug code is imported when the loader is called, not along with this module.
  debugSections.register(() => import('./debug'));
  // Consumers ask by these keys and not by class. PresenceStore, for one, is exported as a type
  // only, so other features reach the instance through the container.
  DependencyContainer.bind(ServiceTypes.User, UserService)
    .bind(ServiceTypes.UserData, UserDataService)
    .bind(DomainStoreTypes.Presence, PresenceStore)
    .bind(DomainStoreTypes.Profile, ProfileStore)
    .bind(DomainStoreTypes.Stats, PlayerStatsStore)
    .bind(DomainStoreTypes.User, UserStore);
  PlayerCarousel.register(() => import('./controls/PlayerCarousel'));
  UserSelectorCell.register(() => import('./controls/UserSelectorCell'));
}
