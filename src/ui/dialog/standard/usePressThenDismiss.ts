import { DependencyContainer, ServiceTypes } from '@/core/container';
import { useDialogController } from '../stack/DialogContext';

const log = (error: unknown) => DependencyContainer.get(ServiceTypes.Logging).error('Dialog press handler', error);

/**
 * What every control of a dialog does when pressed: its handler runs first and is not awaited, then the dialog closes.
 * A handler that throws leaves the dialog open. On its way out a dialog takes no more presses; outside a dialog only
 * the handler runs.
 */
export const usePressThenDismiss = <Arguments extends unknown[]>(
  handler?: ((...args: Arguments) => unknown) | null,
  keepOpen = false,
) => {
  const dialogController = useDialogController();
  return (...args: Arguments): void => {
    if (dialogController?.isAnimatingOut) return;
    try {
      const outcome = handler?.(...args);
      if (outcome instanceof Promise) outcome.catch(log);
    } catch (error) {
      log(error);
      return;
    }
    if (!keepOpen) void dialogController?.dismiss();
  };
};
