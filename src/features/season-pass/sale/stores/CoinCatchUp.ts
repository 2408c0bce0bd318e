import { computed, untracked } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { SeasonLevelReward } from '@/features/challenges';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';

interface Store {
  readonly initialized: boolean;
  readonly hasActiveChallenge: boolean;
  readonly isSeasonComplete: boolean;
  readonly currentUnlockLevel: number;
  readonly rewardsWithoutBonus: readonly SeasonLevelReward[];
  readonly currentSeasonPassChallenge: PersonalDooberEventChallengeModel | null;
}

/** Players who fall behind can buy the next level with coins. */
export class CoinCatchUp {
  private reported = '';

  constructor(
    private readonly store: Store,
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  /** What the missing points of this level cost, in coins. */
  @computed get coinCatchUpCost(): number | null {
    const season = this.store.currentSeasonPassChallenge;
    if (!this.store.initialized || !season) return null;
    const experiment = this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
    const [min, max] = [
      experiment.getVariable('level_unlock_min_cost'),
      experiment.getVariable('level_unlock_max_cost'),
    ];
    const step = experiment.getVariable('level_unlock_round_cost_to');
    const kInvalid = 'Season Pass experiment has invalid config value for';
    const positive = { level_unlock_round_cost_to: step, level_unlock_min_cost: min, level_unlock_max_cost: max };
    for (const [name, value] of Object.entries(positive)) {
      if (!(value > 0)) return this.reject(`${kInvalid} ${name}, ${value}. Must be nonzero positive integer`);
    }
    if (min > max) {
      const reason = `min (${min}) cannot be greater than max (${max}).`;
      return this.reject(`${kInvalid} level_unlock_max/min_cost, ${reason}`);
    }
    const missing = season.levelTarget - season.levelProgress;
    const cost = Math.ceil((experiment.getVariable('level_unlock_coins_per_point') * missing) / step) * step;
    return Math.min(Math.max(cost, min), max);
  }

  private reject(message: string): null {
    if (message !== this.reported) {
      this.reported = message;
      untracked(() => this.loggingService.error('SeasonPassStore: Invalid coin catch up variable', message));
    }
    return null;
  }

  /** By level: the days after which it is for sale. -1 for never. A level without a day takes that of the one before. */
  @computed get catchUpAvailableDays(): readonly number[] {
    let days = -1;
    return this.store.rewardsWithoutBonus.map(({ dayCatchUpAvailable }) => (days = dayCatchUpAvailable ?? days));
  }

  /** Whether the level after this one can be bought now. */
  readonly isCatchUpEligible = (level = this.store.currentUnlockLevel): boolean => {
    const { currentSeasonPassChallenge: season, hasActiveChallenge, isSeasonComplete } = this.store;
    if (!season || !hasActiveChallenge || isSeasonComplete || !this.coinCatchUpCost) return false;
    const days = this.catchUpAvailableDays[level + 1] ?? -1;
    const elapsed = TimeUtils.serverNow(kMinuteInMillis) - season.personalChallengeModel.startTime;
    return days >= 0 && elapsed / kDayInMillis > days;
  };
}
