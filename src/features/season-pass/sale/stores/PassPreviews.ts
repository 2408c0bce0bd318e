import { computed } from 'mobx';
import { DomainStoreTypes, DependencyContainer, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { goodsOfLevels, SeasonPassDynamicRewardType as Kind, type SeasonPassPreviewReward } from '../levelGoods';

/** How many kinds offers show first. "Everything inside" has them all. */
const kMainKinds = 4;

const perk = (type: Kind, count = 1): SeasonPassPreviewReward => ({ type, count, rewardData: [] });

/** What the VIP side is shown to bring: only what is there. */
export class PassPreviews {
  constructor(
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly optimizationStore = inject(DomainStoreTypes.Optimization),
  ) {}

  /** Perks come with the pass, not with a level. Nothing for what the player has already, or what there is none of. */
  readonly vipLevelRewardsOfType = (type: Kind): SeasonPassPreviewReward | null => {
    const { isPremiumAdsFreeEnabled, passPerks, rewards } = this.store;
    switch (type) {
      case Kind.AdsFree:
        return isPremiumAdsFreeEnabled && !this.economyStore.hasNoAds ? perk(type) : null;
      case Kind.SoloChallengeToken:
        return passPerks.isSoloChallengeTokensEnabled ? perk(type, passPerks.soloChallengeTokensWeeklyGrant) : null;
      case Kind.EnergyRefill:
        return this.refillCooldown > 0 ? perk(type) : null;
      default:
        return goodsOfLevels(rewards, type, { vip: true });
    }
  };
  readonly freeLevelRewardsOfType = (type: Kind): SeasonPassPreviewReward | null =>
    goodsOfLevels(this.store.rewards, type, { free: true });

  /** Between two free refills of the ladder's tickets, in seconds. */
  get refillCooldown(): number {
    const soloSeries = DependencyContainer.find(DomainStoreTypes.SoloChallengeCommon);
    return soloSeries?.isSoloSeriesEnergyEnabled ? soloSeries.premiumEnergyRefillCooldown : 0;
  }

  private preview(first: readonly Kind[] = []) {
    const chosen = this.optimizationStore
      .getOptimization(ColdLaunchOptimizations.SeasonPass)
      .getVariable('main_rewards');
    const kinds = new Set([...first, ...chosen, ...Object.values(Kind)]);
    const all = [...kinds].flatMap(kind => this.vipLevelRewardsOfType(kind) ?? []);
    return { topRewards: all.slice(0, kMainKinds), bottomCells: all.slice(kMainKinds) };
  }

  /** The kinds of goods that an offer shows, and those that it lists besides. */
  @computed get previewVipRewards() {
    return this.preview([Kind.AdsFree]);
  }
  /** For players who have run out of tickets. */
  @computed get purchaseVipRewardsSCRefill() {
    return this.preview([Kind.EnergyRefill, Kind.SoloChallengeToken, Kind.AdsFree]);
  }

  /** VIP rewards of the regular levels: those that come at once, and those of the levels ahead. */
  @computed get vipRewardCounts(): { readonly now: number; readonly later: number } {
    const { currentUnlockLevel, rewardsWithoutBonus } = this.store;
    const levels = rewardsWithoutBonus.filter(({ rewardVip }) => rewardVip).map(({ level }) => level);
    const now = levels.filter(level => level <= currentUnlockLevel).length;
    return { now, later: levels.length - now };
  }
}
