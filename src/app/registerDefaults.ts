import { configRegistry } from '@/core/config/ConfigDefaults';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { configDefaults as netDefaults } from '@/net/configDefaults';
import { configDefaults as tabDefaults } from '@/shell/tabs/configDefaults';
import { configDefaults as uiDefaults } from '@/ui/configDefaults';
import { experimentDefaults as uiExperiments } from '@/ui/experimentDefaults';

/** The configuration and the experiments that the shared rooms read; a feature registers its own. */
export const registerDefaults = (): void => {
  for (const defaults of [netDefaults, uiDefaults, tabDefaults]) configRegistry.register(defaults);
  experimentRegistry.register(uiExperiments);
};
