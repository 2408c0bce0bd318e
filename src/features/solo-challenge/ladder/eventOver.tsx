/*
 * Shows a dialog with one button, waits until it has gone, and then has the navigation service
 * clear the secondary screens and dialogs.
 */
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import './texts/ladderTexts';

/** The event has ended before the player's eyes: it leads home. */
export async function tellThatEventIsOver(): Promise<void> {
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  // Read before the dialog opens, so it keeps the old route. The fresh read after the wait tells
  // whether the player has moved on meanwhile; if so, nothing is dismissed.
  const { currentRoute } = navigationService;
  const dialog = DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <StandardDialog
      title={loc('solo_series_over_title')}
      message={loc('solo_series_over_message')}
      buttonText={loc('solo_series_over_home')}
    />
  ));
  await dialog.whenDismissed;
  if (navigationService.currentRoute === currentRoute) void navigationService.dismissAllSecondaryScreensAndDialogs();
}
