import { registerDebugSections } from '@/debug/debugSections';
import { refusalDialogs } from '@/features/sign-in';
import { ProductRewardCell } from '@/shell/notifications/push-opt-in/dialogs/ProductRewardCell';
import { registerHomePlaceholders } from './home/registerHomePlaceholders';

/** Screens and dialogs that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => {
  registerDebugSections(() => import('./debug'));
  refusalDialogs.register(() => import('./refusalDialogs'));
  registerHomePlaceholders();
  ProductRewardCell.register(() => import('./CoinRewardCell'));
};
