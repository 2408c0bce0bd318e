/** What clubs ask of their leagues, which may be missing. */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';

export const findLeagues = () => DependencyContainer.find(DomainStoreTypes.GuildsLeaderboard);

/** Clubs play against each other: they show their trophies, and the frames of their leagues. Observable. */
export const hasLeagues = (): boolean => findLeagues()?.isEnabled ?? false;
