import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { experimentDefaults } from './experimentDefaults';
import { PlayerSafetyStore, PlayerSafetyUIStore } from './PlayerSafetyStore';

export function registerPlayerSafety(): void {
  registerExperimentDefaults(experimentDefaults);
  DependencyContainer.bind(DomainStoreTypes.PlayerSafety, PlayerSafetyStore).bind(
    ScreenStoreTypes.PlayerSafety,
    PlayerSafetyUIStore,
  );
}
