import { configRegistry } from '@/core/config/ConfigDefaults';
import { loc } from '@/core/text/loc';
import '@/shell/headers/texts/headerTexts';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { routes } from '@/shell/navigation/routes';
import { configDefaults } from './configDefaults';

/** The form in which players change who they are for others, and how the makers reach them. */
export function registerProfileEditing(): void {
  configRegistry.register(configDefaults);
  routes.register(NavigationRouteName.LoggedIn, {
    [NavigationRouteName.EditProfile]: {
      load: () => import('./screens/EditProfileScreen'),
      options: () => ({ title: loc('header_edit_profile'), headerStyle: { boxShadow: 'none' } }),
      staysOffline: true,
    },
  });
}
