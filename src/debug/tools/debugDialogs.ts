import type { ReactElement } from 'react';
import type { DialogRequestParams } from '@/ui/dialog/stack/DialogRequestParams';

/** A dialog with made-up content, to look at. */
export interface DebugDialog {
  readonly name: string;
  readonly dialog: () => ReactElement;
  readonly requestParams?: DialogRequestParams | undefined;
  /** Waits for somebody to go through its steps, so that no picture is taken of it by itself. */
  readonly isMultiStep?: boolean | undefined;
}

/** Dialogs that only their own stores can show. */
export interface DelegatedDebugDialog {
  readonly name: string;
  readonly show: () => unknown;
}

const dialogs: DebugDialog[] = [];
const delegatedDialogs: DelegatedDebugDialog[] = [];

export const debugDialogs: readonly DebugDialog[] = dialogs;
export const delegatedDebugDialogs: readonly DelegatedDebugDialog[] = delegatedDialogs;

/** A feature calls these where it exports its sections. */
export const registerDebugDialogs = (...added: DebugDialog[]): void => void dialogs.push(...added);
export const registerDelegatedDebugDialogs = (...added: DelegatedDebugDialog[]): void =>
  void delegatedDialogs.push(...added);
