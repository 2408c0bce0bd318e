import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { registerExperimentDefaults } from '@/core/experiments/ExperimentDefaults';
import { configDefaults as netDefaults } from '@/net/configDefaults';
import { experimentDefaults as pushOptInExperiments } from '@/shell/notifications/push-opt-in/experimentDefaults';
import { configDefaults as linkDefaults } from '@/shell/links/configDefaults';
import { configDefaults as tabDefaults } from '@/shell/tabs/configDefaults';
import { configDefaults as webDefaults } from '@/shell/web/configDefaults';
import { configDefaults as uiDefaults } from '@/ui/configDefaults';
import { experimentDefaults as uiExperiments } from '@/ui/experimentDefaults';

/** The configuration and the experiments that the shared rooms read; a feature registers its own. */
export const registerDefaults = (): void => {
  const tables = [netDefaults, uiDefaults, linkDefaults, tabDefaults, webDefaults];
  for (const defaults of tables) registerConfigDefaults(defaults);
  for (const defaults of [uiExperiments, pushOptInExperiments]) registerExperimentDefaults(defaults);
};
