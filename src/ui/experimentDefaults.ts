import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { PopupEventsVariables } from './popups/first-use/PopupEventsStore';
import type { ScheduledPopup } from './popups/ScheduledPopup';
import type { ScheduledPopupCapConfig } from './popups/ScheduledPopupConfig';

/** Each list holds keys of scheduled popups with commas between them. A popup's limits stand under its own key. */
type ScheduledPopupVariables = Readonly<
  Record<'new_user_priority' | 'returned_user_priority' | 'current_user_priority', string> &
    Partial<Record<ScheduledPopup, ScheduledPopupCapConfig>> & {
      /** One piece of news or one request a day. Without it, as many as there are. */
      calm_enabled: boolean;
    }
>;

const scheduledPopups: ScheduledPopupVariables = {
  new_user_priority: 'TOS',
  returned_user_priority: 'TOS',
  current_user_priority: 'TOS',
  calm_enabled: true,
};

const popupEvents: PopupEventsVariables = { enabled: true, gameboard_enabled: true, triggers: {}, popups: {} };

/** The experiments that this room reads. */
export const experimentDefaults = {
  /** First-use popups at the moments that call for them. */
  [ColdLaunchOptimizations.PopupEvents]: popupEvents,
  [ColdLaunchOptimizations.ScheduledPopup]: scheduledPopups,
  /** A look of its own for the third edition. */
  [ColdLaunchOptimizations.Theme]: { theme_enabled: false, client_theme: '' },
  /** Whether screens that know both use the standard buttons or the older ones. */
  [ColdLaunchOptimizations.UXClarityStdBtns]: { feature_enabled: true },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
