import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { experimentDefaults } from './experimentDefaults';
import { GuildsTrophyStore } from './stores/GuildsTrophyStore';
import { GuildsTrophyUIStore } from './stores/GuildsTrophyUIStore';

export function registerTrophies(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.GuildsTrophy, GuildsTrophyStore).bind(
    ScreenStoreTypes.GuildsTrophy,
    GuildsTrophyUIStore,
  );
}
