import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { debugSections } from '@/debug/debugSections';
import { boardDialogs, RNDialogName } from '@/features/board';
import { soloSeriesEnergy } from '@/features/economy';
import { EnergyType } from './models/EnergyType';
import { EnergyService } from './services/EnergyService';
import { EnergyStore } from './stores/EnergyStore';
import { EnergyUIStore } from './stores/EnergyUIStore';

export { EnergyFeatureTaxonomy, type EnergyRefillRecord } from './EnergyTaxonomy';
export { EnergyModel } from './models/EnergyModel';
export { EnergyPurchaseType, EnergyType } from './models/EnergyType';
export * from './slots';
export * from './ticketControls';
export type { EnergyStore };

/** The tickets with which players pay for games. */
export function registerEnergy(): void {
  DependencyContainer.bind(ServiceTypes.Energy, EnergyService)
    .bind(DomainStoreTypes.Energy, EnergyStore)
    .bind(ScreenStoreTypes.Energy, EnergyUIStore);
  soloSeriesEnergy.register(() => DependencyContainer.get(DomainStoreTypes.Energy).energy(EnergyType.SoloSeriesEnergy));
  boardDialogs.register({
    name: RNDialogName.RNSoloChallengeGetEnergyDialog,
    load: () => import('./dialogs/GetEnergyDialog'),
    takes: ['energyType', 'lowOnTickets', 'requiredAmountToPlay', 'taxonomyAttribute', 'taxonomyFrom'],
  });
  debugSections.register(() => import('./debug'));
}
