import { debugSections } from '@/debug/debugSections';
import { refusalDialogs } from '@/features/sign-in';
import { registerHomePlaceholders } from './home/registerHomePlaceholders';

/** Screens and dialogs that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => {
  debugSections.register(() => import('./debug'));
  const load = () => import('./refusalDialogs');
  refusalDialogs.register({
    ComplianceDeleteDialog: async () => ({ default: (await load()).ComplianceDeleteDialog }),
    ComplianceSuspendDialog: async () => ({ default: (await load()).ComplianceSuspendDialog }),
  });
  registerHomePlaceholders();
};
