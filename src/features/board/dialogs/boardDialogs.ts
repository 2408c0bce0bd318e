import type { ComponentType } from 'react';
import { keyedRegistry } from '@/core/slots/keyedRegistry';
import type { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import type { RNDialogName } from './RNDialogName';

/** A dialog that the native board can open. */
export interface BoardDialog<Props extends object = object> {
  readonly name: RNDialogName;
  readonly load: () => Promise<{ readonly default: ComponentType<Props> }>;
  /** The properties that it takes from the board, which may send anything. */
  readonly takes?: readonly (keyof Props & string)[];
  /** What it dims, unless the board says otherwise. */
  readonly blockerType?: BlockerType;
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
