import { registerDebugMenu } from '@/debug/registerDebugMenu';
import { registerPlaceholderScreens } from './placeholders/registerPlaceholderScreens';

/** Each feature binds its own stores, services, dialogs and routes: one call a feature. */
export const registerFeatures = (): void => {
  registerDebugMenu();
  registerPlaceholderScreens();
};
