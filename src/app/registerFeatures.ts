import { registerDebugMenu } from '@/debug/registerDebugMenu';
import { registerSignIn } from '@/features/sign-in';
import { registerWebRoutes } from '@/shell/web/webRoutes';
import { registerPlaceholderScreens } from './placeholders/registerPlaceholderScreens';

/** Each feature binds its own stores, services, dialogs and routes: one call a feature. */
export const registerFeatures = (): void => {
  registerWebRoutes();
  registerDebugMenu();
  // Features come after: their screens take the place of those that only keep it.
  registerPlaceholderScreens();
  registerSignIn();
};
