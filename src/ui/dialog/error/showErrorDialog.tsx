import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ErrorDialog, type ErrorDialogProps } from './ErrorDialog';

/** Tells the player that something failed. Settles when they have closed the dialog. */
export const showErrorDialog = (props: ErrorDialogProps): Promise<void> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <ErrorDialog {...props} />).whenDismissed;
