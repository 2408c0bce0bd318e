import { registerDebugMenu } from '@/debug/registerDebugMenu';
import { registerSignIn } from '@/features/sign-in';
import { registerPlaceholderScreens } from './placeholders/registerPlaceholderScreens';

/** Each feature binds its own stores, services, dialogs and routes: one call a feature. */
export const registerFeatures = (): void => {
  registerDebugMenu();
  registerSignIn();
  registerPlaceholderScreens();
};
