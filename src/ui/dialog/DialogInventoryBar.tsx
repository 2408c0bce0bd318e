import type { ComponentType } from 'react';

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

interface InventoryBar {
  /** Draws the bar and slides it in with the dialog around it. */
  readonly Bar: ComponentType<{ inventoryBarType: InventoryBarType }>;
  /** In points, the status bar included. */
  height(): number;
}

let inventoryBar: InventoryBar | undefined;

/** The economy's front door brings the bar; without it dialogs show none. */
export const registerInventoryBar = (bar: InventoryBar): void => {
  inventoryBar = bar;
};

export const inventoryBarHeight = (): number => inventoryBar?.height() ?? 0;

/** The bar of a dialog or overlay, across the top of the screen. */
export const DialogInventoryBar = ({ inventoryBarType = InventoryBarType.None }) =>
  inventoryBar && inventoryBarType !== InventoryBarType.None ? (
    <inventoryBar.Bar inventoryBarType={inventoryBarType} />
  ) : null;
