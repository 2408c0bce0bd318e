import { registerConfigDefaults } from '@/core/config/ConfigDefaults';
import { configDefaults as netDefaults } from '@/net/configDefaults';
import { configDefaults as uiDefaults } from '@/ui/configDefaults';

/** The configuration that the shared rooms read; a feature registers its own. */
export const registerDefaults = (): void => {
  for (const defaults of [netDefaults, uiDefaults]) registerConfigDefaults(defaults);
};
