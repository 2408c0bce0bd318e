import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { slot } from '@/core/slots/slot';

/** The balances that a bar at the top of a dialog shows. */
export enum InventoryBarType {
  None = 'None',
  Full = 'Full',
  CoinsOnly = 'CoinsOnly',
  Energy = 'Energy',
  CollectionCoinsOnly = 'CollectionCoinsOnly',
  GuildsCoinsOnly = 'GuildsCoinsOnly',
  GuildsCoinsFull = 'GuildsCoinsFull',
  GuildsCoinsEnergy = 'GuildsCoinsEnergy',
  GuildsDailyPuzzlePowerups = 'GuildsDailyPuzzlePowerups',
  GuildsCoinsGuildsDailyPuzzlePowerups = 'GuildsCoinsGuildsDailyPuzzlePowerups',
}

interface BarProps {
  readonly inventoryBarType?: InventoryBarType | undefined;
}

interface InventoryBar {
  /** Draws the bar and slides it in with the dialog around it. */
  readonly Bar: ComponentType<{ inventoryBarType: InventoryBarType }>;
  /** In points, the status bar included. */
  height(): number;
}

/** The economy brings the bar; until then dialogs show none. */
export const inventoryBar = slot<InventoryBar | undefined>('inventoryBar', undefined);

export const inventoryBarHeight = (): number => inventoryBar.get()?.height() ?? 0;

/** The bar of a dialog or overlay, across the top of the screen. */
export const DialogInventoryBar = observer(({ inventoryBarType = InventoryBarType.None }: BarProps) => {
  const bar = inventoryBar.get();
  return bar && inventoryBarType !== InventoryBarType.None ? <bar.Bar inventoryBarType={inventoryBarType} /> : null;
});
