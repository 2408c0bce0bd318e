import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { experimentDefaults } from './experimentDefaults';
import { PlayerSafetyStore } from './stores/PlayerSafetyStore';
import { PlayerSafetyUIStore } from './stores/PlayerSafetyUIStore';

/** Keeps players safe from each other. */
export function registerPlayerSafety(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.PlayerSafety, PlayerSafetyStore).bind(
    ScreenStoreTypes.PlayerSafety,
    PlayerSafetyUIStore,
  );
}
