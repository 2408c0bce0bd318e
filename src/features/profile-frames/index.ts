import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { configDefaults } from './configDefaults';
import './neighbours';
import { ProfileFramesUIStore } from './stores/ProfileFramesUIStore';
import './texts/frameTexts';

export { kProfileFrameIdentifier } from './stores/ProfileFramesUIStore';
export type { ProfileFramesUIStore } from './stores/ProfileFramesUIStore';

/** What players wear around their pictures. */
export function registerProfileFrames(): void {
  registerConfigDefaults(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.ProfileFrames, ProfileFramesUIStore);
}
