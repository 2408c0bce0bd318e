import type { ComponentType } from 'react';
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

const registered = new Map<string, BoardDialog>();

export const boardDialogs = {
  /** Called in the feature's register function, once a dialog: its component loads when the board first asks for it. */
  register<Props extends object>(dialog: BoardDialog<Props>): void {
    if (registered.has(dialog.name)) throw new Error(`The board's dialog ${dialog.name} is registered twice`);
    registered.set(dialog.name, dialog as unknown as BoardDialog);
  },
  find: (name: string): BoardDialog | undefined => registered.get(name),
};
