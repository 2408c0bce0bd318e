import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';

export const kWOTDDefaultAlertHour = 10;
export const kWOTDDefaultAlertMinute = 0;

export const experimentDefaults = {
  [ColdLaunchOptimizations.WOTDLocalNotif]: {
    /** The days with reminders, counted from today. */
    alert_days: [0, 1, 2, 3, 4, 5, 6] as readonly number[],
    /** Whether all come at the same time, in place of each word's own. */
    should_override_configs: false,
    alert_hour_override: kWOTDDefaultAlertHour,
    alert_minute_override: kWOTDDefaultAlertMinute,
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
