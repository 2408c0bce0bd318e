import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import type { ErrorDialogProps } from '@/ui/dialog/error/ErrorDialog';

/** Settles when the player has closed it. */
export async function showErrorDialog(props: ErrorDialogProps): Promise<void> {
  const { ErrorDialog } = await loadedWithTexts(import('@/ui/dialog/error/ErrorDialog'));
  await DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <ErrorDialog {...props} />).whenDismissed;
}
