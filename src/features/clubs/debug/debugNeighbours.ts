/** What the developers' menu asks of the clubs' other stores. Each may be missing. */
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

export const findLeagueScreens = () => DependencyContainer.find(ScreenStoreTypes.GuildsLeaderboard);
export const findTrophyScreens = () => DependencyContainer.find(ScreenStoreTypes.GuildsTrophy);
export const findSharedGoals = () => DependencyContainer.find(DomainStoreTypes.GuildsSharedGoals);
