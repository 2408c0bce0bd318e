import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { configDefaults } from './languages/configDefaults';
import { EnabledLanguagesScreenStore } from './languages/EnabledLanguagesScreenStore';

/** The languages in which the player wants to play. */
export function registerLanguages(): void {
  registerConfigDefaults(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.EnabledLanguages, EnabledLanguagesScreenStore);
}
