import { ColdLaunchOptimizations, WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { SKUMigrationPromptType } from './migration/SKUMigrationPromptType';

type Texts = Readonly<Partial<Record<LocaleCode, string>>>;
const { IncentV1, NonIncentV1, NonIncentV2 } = SKUMigrationPromptType;

/** The invitation to the current edition, and the end of `lrm2`. */
export const experimentDefaults = {
  [ColdLaunchOptimizations.SkuMigration]: {
    enabled: false,
    is_incentivized: true,
    cooldown_in_hour: 72,
    popup_order: [IncentV1, NonIncentV1, NonIncentV2] as readonly string[],
  },
  [ColdLaunchOptimizations.MigrationCell]: {
    enable: false,
    /** The cell speaks of the season pass. */
    rp_enable_on: false,
    title: {} as Texts,
    description: {} as Texts,
    button_text: {} as Texts,
  },
  [WarmLaunchOptimizations.Lrm2Sunset]: {
    enabled: false,
    /** In ISO form. */
    sunset_date: '',
  },
};

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
