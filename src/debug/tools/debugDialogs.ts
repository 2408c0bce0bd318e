import type { ReactElement } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { registry } from '@/core/slots/registry';
import { loadedWithTexts } from '@/core/text/translations';
import type { DialogRequestParams } from '@/ui/dialog/stack/DialogRequestParams';

/** A dialog with made-up content, to look at. */
export interface DebugDialog {
  readonly name: string;
  readonly dialog: () => ReactElement | Promise<ReactElement>;
  readonly requestParams?: DialogRequestParams | undefined;
  /** Waits for somebody to go through its steps, so that no picture is taken of it by itself. */
  readonly isMultiStep?: boolean | undefined;
}

/** Dialogs that only their own stores can show. */
export interface DelegatedDebugDialog {
  readonly name: string;
  readonly show: () => unknown;
}

export const debugDialogs = registry<DebugDialog>('debugDialogs');
export const delegatedDebugDialogs = registry<DelegatedDebugDialog>('delegatedDebugDialogs');

/**
 * Adds a feature's dialogs, by their names, where the feature exports its sections:
 * `registerDebugDialogs(() => import('../Offer'), { 'Coin Offer': ({ Offer }) => <Offer coins={3} /> })`.
 * Their module is loaded when one of them is to show.
 */
export function registerDebugDialogs<Module>(
  load: () => Promise<Module>,
  dialogs: Readonly<Record<string, (module: Module) => ReactElement>>,
  { isMultiStep }: Pick<DebugDialog, 'isMultiStep'> = {},
): void {
  for (const [name, draw] of Object.entries(dialogs)) {
    debugDialogs.register({ name, dialog: async () => draw(await loadedWithTexts(load())), isMultiStep });
  }
}

export async function showDebugDialog({ dialog, requestParams }: DebugDialog) {
  const content = await dialog();
  return DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => content, { ...requestParams });
}
