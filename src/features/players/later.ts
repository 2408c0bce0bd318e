import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { registerLanguagePopup } from './languages/registerLanguagePopup';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { registerRoutes } from '@/shell/navigation/registerRoutes';
import { configDefaults } from './languages/configDefaults';
import { EnabledLanguagesScreenStore } from './languages/EnabledLanguagesScreenStore';
import { EnabledLanguageStackScreenOptions } from './languages/EnabledLanguageStackScreenOptions';

/** The languages in which the player wants to play. */
export function registerLanguages(): void {
  registerConfigDefaults(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.EnabledLanguages, EnabledLanguagesScreenStore);
  registerRoutes(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.EnabledLanguage]: {
      load: () => import('./languages/EnabledLanguagesScreen'),
      options: EnabledLanguageStackScreenOptions,
    },
  });
  registerLanguagePopup();
}

export { registerStreaks } from './streaks/registerStreaks';
