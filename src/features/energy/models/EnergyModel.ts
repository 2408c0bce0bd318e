import { action, observable, runInAction } from 'mobx';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { EnergyRecord } from './energyAnswers';

/**
 * One kind of tickets: how many the player has, how they grow back and what they cost. The feature that takes them sets
 * the rules, before or after the server has told the balance. Times are milliseconds of the server's clock.
 */
export class EnergyModel {
  @observable accessor energy = 0;
  /** 0 for a balance that the server has told. */
  @observable accessor lastLocalUpdateTime = 0;
  @observable accessor energyLastUpdate = 0;
  /** The next tickets come one period later. 0 while the balance is full or unknown. */
  @observable private accessor periodBegin = 0;
  @observable private accessor premiumTakenAt = 0;

  /** Tickets grow up to here. Only what is bought, given or given back goes above. */
  @observable accessor maxEnergy = 0;
  /** The most that gifts can bring. 0 where there is no such limit. */
  @observable accessor maxOverCapEnergy = 0;
  /** A period, at whose end `rechargeAmount` tickets come. While it is 0 nothing grows. */
  @observable accessor regenerationRate = 0;
  @observable accessor rechargeAmount = 1;
  /** How long the season pass's free refill rests. */
  @observable accessor premiumRegenerationRate = 0;

  /** For kinds without packages: may have a fraction. */
  @observable accessor energySingleCoinCost = 0;
  /** The package that fills an empty balance, and the one for all others: `%d` is the number of missing tickets. */
  @observable accessor energyRefillPackage = '';
  @observable accessor energyPartialRefillPackage = '';
  /** The tickets in these packages. */
  @observable accessor energyCoinProductIdentifier = '';

  readonly updateMaxEnergy = this.setterOf('maxEnergy');
  readonly updateMaxOverCapEnergy = this.setterOf('maxOverCapEnergy');
  readonly updateEnergyRegenerationRate = this.setterOf('regenerationRate');
  readonly updateEnergyRechargeAmount = this.setterOf('rechargeAmount');
  readonly updatePremiumEnergyRegenerationRate = this.setterOf('premiumRegenerationRate');
  readonly updateEnergySingleCoinCost = this.setterOf('energySingleCoinCost');
  readonly updateEnergyRefillPackage = this.setterOf('energyRefillPackage');
  readonly updateEnergyPartialRefillPackage = this.setterOf('energyPartialRefillPackage');
  readonly updateEnergyCoinProductIdentifier = this.setterOf('energyCoinProductIdentifier');

  constructor(readonly energyType: string) {}

  private setterOf<Field extends Rule>(field: Field) {
    return (value: EnergyModel[Field]): void => runInAction(() => void Object.assign(this, { [field]: value }));
  }

  get isFull(): boolean {
    return this.energy >= this.maxEnergy;
  }

  /** How many tickets are missing. */
  get depleted(): number {
    return Math.max(0, this.maxEnergy - this.energy);
  }

  /** 0 when no ticket will come, or its time is not known. */
  get nextRegenerationTime(): number {
    return this.periodBegin && this.regenerationRate && this.periodBegin + this.regenerationRate;
  }

  get nextPremiumRegenerationTime(): number {
    return this.premiumTakenAt + this.premiumRegenerationRate;
  }

  @action updateEnergy(energy: number, isFromServer = false): void {
    this.energy = energy;
    this.lastLocalUpdateTime = isFromServer ? 0 : TimeUtils.serverTime;
  }

  /** Takes over what the server has told, maybe long ago, and adds what has grown since. */
  @action update({ energy, energy_regen_time, energy_last_update, premium_rp_refill_time }: EnergyRecord): void {
    this.updateEnergy(energy, true);
    this.periodBegin = energy_regen_time ? energy_regen_time * kSecondInMillis : TimeUtils.serverTime;
    this.premiumTakenAt = (premium_rp_refill_time ?? 0) * kSecondInMillis;
    this.energyLastUpdate = (energy_last_update ?? 0) * kSecondInMillis;
    this.grow();
  }

  /** Adds the tickets of all periods that have ended. */
  @action grow(): void {
    const { maxEnergy, nextRegenerationTime, rechargeAmount, regenerationRate } = this;
    if (maxEnergy > 0 && this.isFull) this.periodBegin = 0;
    if (this.isFull || nextRegenerationTime === 0) return;
    const periods = Math.floor((TimeUtils.serverTime - this.periodBegin) / regenerationRate);
    if (periods <= 0) return;
    this.updateEnergy(Math.min(this.energy + periods * rechargeAmount, maxEnergy));
    this.periodBegin = this.isFull ? 0 : this.periodBegin + periods * regenerationRate;
  }

  /** Adds tickets, or takes some off: from a full balance on, the next one grows from now. */
  @action change(amount: number): void {
    const wasFull = this.isFull;
    this.updateEnergy(this.energy + amount);
    if (wasFull || this.isFull) this.periodBegin = this.isFull ? 0 : TimeUtils.serverTime;
  }

  /** The rules stay. */
  @action forgetBalance(): void {
    this.updateEnergy(0, true);
    this.energyLastUpdate = 0;
    this.periodBegin = 0;
    this.premiumTakenAt = 0;
  }
}

type Rule =
  | 'energyCoinProductIdentifier'
  | 'energyPartialRefillPackage'
  | 'energyRefillPackage'
  | 'energySingleCoinCost'
  | 'maxEnergy'
  | 'maxOverCapEnergy'
  | 'premiumRegenerationRate'
  | 'rechargeAmount'
  | 'regenerationRate';
