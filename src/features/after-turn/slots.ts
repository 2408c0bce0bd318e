/** What the drawer after a move can suggest. Each feature registers its own cards; the drawer names none of them. */
import type { ComponentType, ReactNode } from 'react';
import { registry } from '@/core/slots/registry';
import { slot } from '@/core/slots/slot';
import type { AfterTurnCellData, ShownCellData } from './models/AfterTurnCellData';
import type { AfterTurnCellType, AfterTurnNavigationSource } from './models/AfterTurnCellType';

export interface AfterTurnCellProps<Data extends AfterTurnCellData = AfterTurnCellData> {
  readonly model: Data & ShownCellData;
  readonly navigationSource: AfterTurnNavigationSource;
  /** Takes the card out of the row, once it has faded. */
  readonly onRemoveItem: (index: number) => void;
}

export interface AfterTurnPressResult {
  /** The card has served its purpose. */
  readonly shouldRemoveCell: boolean;
  /** Nothing has come of it, which the player knows: the drawer comes back. */
  readonly isInVain?: boolean;
}

/** How a kind of card comes to be, looks and acts. */
export interface AfterTurnCard<Data extends AfterTurnCellData = AfterTurnCellData> {
  /** At most `count` cards, the best first. */
  build(count: number): readonly Data[];
  /** The tap leads to a game: the drawer closes first, and a second tap does nothing. */
  readonly leavesDrawer?: boolean;
  press(cell: Data): AfterTurnPressResult | Promise<AfterTurnPressResult | void> | void;
  /** What the card offers is no longer there, such as a turn taken on another device: it leaves the row. Observable. */
  isOver?(cell: Data): boolean;
  Cell(this: void, props: AfterTurnCellProps<Data>): ReactNode;
}

interface AfterTurnCardKind {
  readonly cellType: AfterTurnCellType;
  /** Whether there is something to build now. Asked after every move: it sends no request. After a second it counts as no. */
  canShow(source: AfterTurnNavigationSource | undefined): boolean | Promise<boolean>;
  /** Comes with the first drawer. */
  load(): Promise<{ readonly default: AfterTurnCard }>;
}

export const afterTurnCards = registry<AfterTurnCardKind>('afterTurnCards');

interface AfterTurnBanner {
  /** Asked as the drawer opens. */
  readonly shouldShow: () => boolean;
  /** Hears `AtuxBannerClose` when the player closes the drawer. */
  readonly Banner: ComponentType;
}

/** Stands above the cards: an offer of the season pass. */
export const afterTurnBanner = slot<AfterTurnBanner | undefined>('afterTurnBanner', undefined);
