import { configRegistry } from '@/core/config/ConfigDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { registerLanguagePopup } from './languages/registerLanguagePopup';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { configDefaults } from './languages/configDefaults';
import { EnabledLanguagesScreenStore } from './languages/EnabledLanguagesScreenStore';
import { EnabledLanguageStackScreenOptions } from './languages/EnabledLanguageStackScreenOptions';

/** The languages in which the player wants to play. */
export function registerLanguages(): void {
  configRegistry.register(configDefaults);
  DependencyContainer.bind(ScreenStoreTypes.EnabledLanguages, EnabledLanguagesScreenStore);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.EnabledLanguage]: {
      load: () => import('./languages/EnabledLanguagesScreen'),
      options: EnabledLanguageStackScreenOptions,
    },
  });
  registerLanguagePopup();
}

export { registerStreaks } from './streaks/registerStreaks';
