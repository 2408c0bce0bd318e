import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { showPlayerCards as chatPlayerCards } from '@/features/chat';
import { showPlayerCards } from './showPlayerCards';
import { DiscoverStore } from './stores/DiscoverStore';

export { GuildProfileInfoCell, PartyProfileCard } from './cards/cardParts';
export { DiscoverBackgroundGradient, DiscoverCellBackground } from './cards/DiscoverCellBackground';
export { ProfileCard, type ProfileCardProps } from './cards/ProfileCard';
export { DialogType } from './models/DialogType';
export { DiscoverUtils } from './models/DiscoverUtils';
export { MatchMakingCellTypes } from './models/MatchMakingCellTypes';
export { showPlayerCards } from './showPlayerCards';
export type { DiscoverStore } from './stores/DiscoverStore';

/** Opponents for whoever looks for one. */
export function registerDiscover(): void {
  DependencyContainer.bind(DomainStoreTypes.Discover, DiscoverStore);
  chatPlayerCards.register(users => showPlayerCards({ users }));
}
