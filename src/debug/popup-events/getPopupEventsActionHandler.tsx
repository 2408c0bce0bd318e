/*
 * Wraps an action in a press handler that shows a loading dialog, awaits the action, then shows
 * either the given message or the error's text.
 */
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { safeText } from '@/core/logging/safeText';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import '@/ui/texts/uiTexts';

/** A press that runs an action behind a loading page and then says what has become of it. */
export const getPopupEventsActionHandler =
  (action: () => unknown, message: string, onDone: () => void) => async (): Promise<void> => {
    const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
    const loading = dialogUIStore.show(() => <LoadingPageDialog />);
    let outcome = { title: 'Complete!', message };
    try {
      // Awaiting inside the try catches both a thrown error and a rejected promise, so the loading
      // page is dismissed either way.
      await action();
    } catch (error) {
      outcome = { title: 'Failed', message: safeText(error) };
    }
    // The loading page must be gone before the outcome appears, or both would be on screen. onDone
    // follows at once, after success and failure alike, without waiting for the outcome to be
    // closed.
    await loading.dismiss();
    dialogUIStore.show(() => <StandardDialog {...outcome} buttonText={loc('dialog_ok')} />);
    onDone();
  };
