import { runInAction } from 'mobx';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import type { EnergyModel } from '@/features/energy';
import type { SoloSeriesEnergyRules } from '../experimentDefaults';

/** Sets how tickets grow and what they cost. The season pass's free refill rests for `cooldown` seconds. */
export const setEnergyRules = (model: EnergyModel, rules: Partial<SoloSeriesEnergyRules>, cooldown: number): void =>
  runInAction(() => {
    model.updateMaxEnergy(rules.max_energy_balance ?? 0);
    model.updateEnergyRegenerationRate((rules.energy_recharge_rate ?? 0) * kSecondInMillis);
    model.updatePremiumEnergyRegenerationRate(cooldown * kSecondInMillis);
    model.updateEnergyRechargeAmount(rules.energy_recharge_amount ?? 1);
    model.updateEnergySingleCoinCost(rules.coin_cost ?? 0);
    model.updateMaxOverCapEnergy(rules.invisible_max_energy_balance ?? 0);
  });
