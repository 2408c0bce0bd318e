import type { BoardPositionProps } from '@/ui/dialog/blockers/GameboardPositionableContent';
import type { MovePowerUpStore } from '../stores/MovePowerUpStore';

export interface UpgradeTooltipProps {
  positionableProps: BoardPositionProps;
  store: MovePowerUpStore;
  /** Whether the player has the upgrade now. */
  onBuyPressed: () => Promise<boolean>;
}
