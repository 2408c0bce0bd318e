import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';

/** The experiments that matches between teams read. */
export const experimentDefaults = {
  /** Takes load off the servers. The dialog's texts are the app's own while these are empty. */
  [WarmLaunchOptimizations.QualityOfService]: {
    /** Whether lightning rounds are offered. */
    tvt_enabled: true,
    tvt_show_unavailable_dialog: false,
    tvt_unavailable_dialog_title: '',
    tvt_unavailable_dialog_description: '',
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
