import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { SteadyPage } from './SteadyPage';

/** What the makers know of the player; a general page as long as the app holds no PIN. */
export default function CompliancePortalScreen() {
  return <SteadyPage getAddress={() => DependencyContainer.get(DomainStoreTypes.Compliance).getPortalUrl()} />;
}
