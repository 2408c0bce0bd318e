import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { ErrorDialogProps } from './ErrorDialog';

/** Tells the player that something failed. Settles when they have closed the dialog. */
export async function showErrorDialog(props: ErrorDialogProps): Promise<void> {
  const { ErrorDialog } = await loadedWithTexts(import('./ErrorDialog'));
  await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <ErrorDialog {...props} />).whenDismissed;
}
