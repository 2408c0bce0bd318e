import type { ReactElement } from 'react';
import { registry } from '@/core/slots/registry';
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

/** A feature registers its own where it exports its sections. */
export const debugDialogs = registry<DebugDialog>('debugDialogs');
export const delegatedDebugDialogs = registry<DelegatedDebugDialog>('delegatedDebugDialogs');
