import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ErrorDialog, type ErrorDialogProps } from '@/ui/dialog/error/ErrorDialog';

/** Settles when the player has closed it. */
export const showErrorDialog = (props: ErrorDialogProps): Promise<unknown> =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <ErrorDialog {...props} />).whenDismissed;
