import { debugSections } from '@/debug/debugSections';
import { refusalDialogs } from '@/features/sign-in';
import { registerHomePlaceholders } from './home/registerHomePlaceholders';

/** Screens and dialogs that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => {
  debugSections.register(() => import('./debug'));
  refusalDialogs.register(() => import('./refusalDialogs'));
  registerHomePlaceholders();
};
