import { mockActions, toggleMockMode } from './mockActions';
import { pathActions } from './pathActions';
import { rewardActions } from './rewardActions';
import { previewActions, saleActions } from './saleActions';
import { turnActions } from './turnActions';
import type { SeasonDebugAction } from './SeasonDebugAction';

/** The cells of the menu's section "Season Pass". */
export const menuActions: readonly SeasonDebugAction[] = [toggleMockMode, ...rewardActions, ...saleActions];

/** The buttons of the dialog on the season itself. */
export const dialogActions: readonly SeasonDebugAction[] = [
  ...mockActions,
  ...pathActions,
  ...turnActions,
  ...previewActions,
];
