/*
 * Copies the rules for quick play's tickets into an energy model: two numbers come from the
 * experiment, three product names are fixed here.
 */
import { kQuickPlayEventsEnergyProductId } from '@/core/catalogue/productIds';
import type { OptimizationStore } from '@/core/experiments/OptimizationStore';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { EnergyModel } from '@/features/energy';

type Experiment = ReturnType<typeof OptimizationStore.prototype.getOptimization<'QuickPlayEvents'>>;

/** How tickets for quick play grow, and where more of them are sold. */
export function setTicketRules(model: EnergyModel, experiment: Experiment): void {
  model.updateMaxEnergy(experiment.getVariable('max_energy_balance'));
  // The variable counts seconds and the model takes milliseconds, so 60 goes in as 60,000. Without
  // the factor tickets would grow a thousand times too fast.
  model.updateEnergyRegenerationRate(experiment.getVariable('energy_recharge_rate') * kSecondInMillis);
  model.updateEnergyRefillPackage('qpe_tickets_full');
  model.updateEnergyPartialRefillPackage('qpe_tickets_%d');
  model.updateEnergyCoinProductIdentifier(kQuickPlayEventsEnergyProductId);
}
