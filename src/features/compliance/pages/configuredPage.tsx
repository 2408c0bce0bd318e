import type { ConfigKey } from '@/core/config/ConfigDefaults';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SteadyPage } from './SteadyPage';

/** A screen with a page that is the same for everybody who speaks the player's language. */
export const configuredPage = (key: ConfigKey<string>) =>
  function ConfiguredPage() {
    return <SteadyPage getAddress={() => DependencyContainer.get(DomainStoreTypes.Config).getLocalizedValue(key)} />;
  };
