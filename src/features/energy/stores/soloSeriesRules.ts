import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '../models/EnergyType';
import type { EnergyStore } from './EnergyStore';

/** How tickets of the solo series grow and what they cost. */
export function updateSoloSeriesEnergyConfiguration(energyStore: EnergyStore): void {
  const optimizationStore = DependencyContainer.get(DomainStoreTypes.Optimization);
  const rules = optimizationStore.getOptimization(ColdLaunchOptimizations.SoloChallenge).getVariable('energy');
  const model = energyStore.getOrAddModel(EnergyType.SoloSeriesEnergy);
  model.updateMaxEnergy(rules.max_energy_balance);
  model.updateEnergyRegenerationRate(rules.energy_recharge_rate * kSecondInMillis);
  model.updateEnergyRechargeAmount(rules.energy_recharge_amount);
  model.updateEnergySingleCoinCost(rules.coin_cost);
  model.updateMaxOverCapEnergy(rules.invisible_max_energy_balance);
}
