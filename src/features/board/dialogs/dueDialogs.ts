import { registry } from '@/core/slots/registry';
import type { GameboardNotificationDialogType } from './GameboardNotificationDialogType';

/** What the board is offered. It hands `metaData` back when it asks for the dialog. */
export interface DueDialog {
  readonly key: GameboardNotificationDialogType;
  readonly metaData?: string;
}

export interface DueCheck {
  /** The lowest is asked first, and the board shows the first that is due. */
  readonly place: number;
  /**
   * Asked after every move: no request, and nothing that walks all games. `true` stands for every key of the entry, a list
   * for its own members.
   */
  readonly isDue: () => boolean | readonly DueDialog[] | Promise<boolean | readonly DueDialog[]>;
}

/** Dialogs of a feature that come by themselves over the board. */
export interface DueDialogs {
  readonly afterMove?: DueCheck;
  /** As a board opens. */
  readonly otherwise?: DueCheck;
  /** `metaData` comes from outside the script. */
  readonly show: Readonly<Partial<Record<GameboardNotificationDialogType, (metaData: string | undefined) => unknown>>>;
}

export const dueDialogs = registry<DueDialogs>('dueDialogs');
