/** What other features tell the board and show over it. */
import type { ComponentType } from 'react';
import { keyedRegistry } from '@/core/slots/keyedRegistry';
import { registry } from '@/core/slots/registry';
import type { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { PopupGroup } from '@/ui/popups/PopupGroup';
import type { GameboardNotificationDialogType } from './dialogs/GameboardNotificationDialogType';
import type { RNDialogName } from './dialogs/RNDialogName';

/** Something that the native board is told whenever it changes. */
export interface BoardData {
  /** Reads observable state and answers plain JSON: an object, a number or nothing. */
  readonly value: () => unknown;
  /** Observable: whether the board wants it now. */
  readonly isWanted: () => boolean;
  /** What the board hears once the value that it knows has gone; null, unless it wants something else. */
  readonly otherwise?: number;
}

/** What a feature tells the board, by the key that the board knows. */
export const boardData = keyedRegistry<string, BoardData>('boardData');

/** Reads observable state and answers plain JSON. */
type GlobalValue = () => unknown;

/** The same for what the board is told whatever game it shows, and also before one: a model by its class name. */
export const globalBoardData = keyedRegistry<string, GlobalValue>('globalBoardData');

/** A dialog that the native board can open. */
export interface BoardDialog<Props extends object = object> {
  readonly name: RNDialogName;
  /** For one that comes by itself: where it is not welcome among the popups, the board goes on without it. */
  readonly group?: PopupGroup;
  readonly load: () => Promise<{ readonly default: ComponentType<Props> }>;
  /** The properties that it takes from the board, which may send anything. */
  readonly takes?: readonly (keyof Props & string)[];
  /** Waits for what the dialog shows, a few seconds at most. False: there is nothing to show, and the board goes on. */
  readonly isReady?: (props: Partial<Props>) => Promise<boolean>;
  /** What it dims, unless the board says otherwise. */
  readonly blockerType?: BlockerType;
  /** Where the player has answered already: the board hears this, and no dialog opens. */
  readonly knownAnswer?: () => string | undefined;
  /** The board gets the first result while the dialog is still open. */
  readonly sendResultImmediately?: boolean;
}

const registered = keyedRegistry<string, BoardDialog>('boardDialogs');

export const boardDialogs = {
  /** Called in the feature's register function, once a dialog: its component loads when the board first asks for it. */
  register: <Props extends object>(dialog: BoardDialog<Props>): void =>
    registered.register({ [dialog.name]: dialog as unknown as BoardDialog }),
  find: registered.find,
};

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
  /** It leads on to the next game, and comes also where the player has just closed a dialog. */
  readonly isNoInterruption?: boolean;
}

/** Dialogs of a feature that come by themselves over the board. */
export interface DueDialogs {
  /** News and requests come only as often as among the popups. */
  readonly group: PopupGroup;
  readonly afterMove?: DueCheck;
  /** As a board opens. */
  readonly otherwise?: DueCheck;
  /** `metaData` comes from outside the script. */
  readonly show: Readonly<Partial<Record<GameboardNotificationDialogType, (metaData: string | undefined) => unknown>>>;
}

export const dueDialogs = registry<DueDialogs>('dueDialogs');

export { type BoardTip, boardTips, type BoardTool } from './tips/boardTips';
