import { registerDebugSections } from '@/debug/debugSections';
import { registerRefusalDialogs } from '@/features/sign-in';
import { ProductRewardCell } from '@/shell/notifications/push-opt-in/dialogs/ProductRewardCell';
import { CoinRewardCell } from './CoinRewardCell';
import { registerHomePlaceholders } from './home/registerHomePlaceholders';

/** Screens and dialogs that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => {
  registerDebugSections(() => import('./debug'));
  registerRefusalDialogs(() => import('./refusalDialogs'));
  registerHomePlaceholders();
  ProductRewardCell.register(CoinRewardCell);
};
