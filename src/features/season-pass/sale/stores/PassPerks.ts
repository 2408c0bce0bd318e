import { computed } from 'mobx';
import { DependencyContainer, DomainStoreTypes, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';

interface Store {
  readonly isEnabled: boolean;
  readonly hasActiveChallenge: boolean;
  readonly hasVIPForCurrentSeason: boolean;
}

/** The clock ticks the faster, the sooner the time comes. */
function hasCome(time: number): boolean {
  const left = time - TimeUtils.serverTime;
  const resolution = left > kDayInMillis ? kHourInMillis : left > kHourInMillis ? kMinuteInMillis : kSecondInMillis;
  return time <= TimeUtils.serverNow(resolution);
}

/** What the VIP side brings to the solo series. */
export class PassPerks {
  constructor(
    private readonly store: Store,
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {}

  private get experiment() {
    return this.optimizationStore.getOptimization(ColdLaunchOptimizations.SeasonPass);
  }
  private get soloSeries() {
    return DependencyContainer.find(DomainStoreTypes.SoloChallengeCommon);
  }

  /** Tickets, once a day. */
  @computed get isPremiumEnergyRefillAvailable(): boolean {
    const { soloSeries } = this;
    const isOwner = this.store.hasActiveChallenge && this.store.hasVIPForCurrentSeason;
    return (
      isOwner && soloSeries?.isPremiumEnergyRefillEnabled === true && hasCome(soloSeries.energyNextPremiumRegenTime)
    );
  }

  get soloChallengeTokensPurchaseGrant(): number {
    return this.experiment.getVariable('solo_tokens_at_purchase');
  }
  get soloChallengeTokensWeeklyGrant(): number {
    return this.experiment.getVariable('solo_tokens_weekly');
  }
  /** Beside the balance: what the pass fills up in a week. */
  get soloChallengeTokenCap(): number {
    return this.soloChallengeTokensWeeklyGrant;
  }
  get isSoloChallengeTokensEnabled(): boolean {
    return this.store.isEnabled && this.soloSeries !== undefined && this.soloChallengeTokensWeeklyGrant > 0;
  }
  /** Without any left, players skip a wait with coins. */
  get canSpendSoloChallengeTokens(): boolean {
    const tokenCount = DependencyContainer.find(DomainStoreTypes.SoloChallenge)?.tokenCount ?? 0;
    return this.isSoloChallengeTokensEnabled && tokenCount > 0;
  }
}
