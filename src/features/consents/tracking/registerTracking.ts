/*
 * Registers the experiment's defaults, binds the store and schedules the tracking prompt as a
 * popup. The store is looked up only when a popup callback runs, not during the registration.
 */
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { ScheduledPopupLocalConfig, scheduledPopups } from '@/ui/popups/ScheduledPopupLocalConfig';
import { mayAskPlayer } from '../mayAskPlayer';
import { AppTrackingConsentUIStore } from './AppTrackingConsentUIStore';
import { experimentDefaults } from './experimentDefaults';

const store = () => DependencyContainer.get(ScreenStoreTypes.AppTrackingConsent);

export function registerTracking(): void {
  experimentRegistry.register(experimentDefaults);
  DependencyContainer.bind(ScreenStoreTypes.AppTrackingConsent, AppTrackingConsentUIStore);
  const popup = ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
    key: ScheduledPopup.AppTrackingConsentPrompt,
    config: { ViewCap: 1, Cooldown: 30 },
    // mayAskPlayer comes first; when it says no, the store is not even fetched.
    shouldShow: async () => mayAskPlayer() && store().shouldShowConsentPrompt(),
    // Does nothing, as the registration below overrides it with the store's flow.
    show: () => {},
  });
  // It ends with the system's question, which is no dialog of the app.
  scheduledPopups.register({ ...popup, show: () => store().showConsentPrompt() });
}
