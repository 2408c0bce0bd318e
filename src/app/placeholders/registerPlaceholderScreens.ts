import { registerDebugSections } from '@/debug/debugSections';
import { registerRefusalDialogs } from '@/features/sign-in';
import { ProductRewardCell } from '@/shell/notifications/push-opt-in/dialogs/ProductRewardCell';
import { CoinRewardCell } from './CoinRewardCell';
import { registerHomePlaceholders } from './home/registerHomePlaceholders';
import * as refusalDialogs from './refusalDialogs';

/** Screens and dialogs that keep the place of features to come. */
export const registerPlaceholderScreens = (): void => {
  registerDebugSections(() => import('./debug'));
  registerRefusalDialogs(refusalDialogs);
  registerHomePlaceholders();
  ProductRewardCell.register(CoinRewardCell);
};
