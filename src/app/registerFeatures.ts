import { registerDebugMenu } from '@/debug/registerDebugMenu';
import { registerEconomy } from '@/features/economy';
import { registerPlayers } from '@/features/players';
import { registerSettings } from '@/features/settings';
import { registerSignIn } from '@/features/sign-in';
import { registerWebRoutes } from '@/shell/web/webRoutes';
import { registerPlaceholderScreens } from './placeholders/registerPlaceholderScreens';

/** Each feature binds its own stores, services, dialogs and routes: one call a feature. */
export const registerFeatures = (): void => {
  registerWebRoutes();
  registerDebugMenu();
  // Features come after: their screens take the place of those that only keep it.
  registerPlaceholderScreens();
  registerPlayers();
  registerSettings();
  registerEconomy();
  registerSignIn();
};
