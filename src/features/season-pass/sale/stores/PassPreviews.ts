import { action, computed, observableRef } from 'mobx';
import { DomainStoreTypes, DependencyContainer, inject } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { goodsOfLevels, SeasonPassDynamicRewardType as Kind, type SeasonPassPreviewReward } from '../levelGoods';

/** How many kinds offers show first. "Everything inside" has them all. */
const kMainKinds = 4;

/** What developers can have offers show in place of the season's own choice. */
const topChoices: readonly (readonly Kind[])[] = [
  [],
  [Kind.AdsFree, Kind.MysteryBox, Kind.Badge],
  [Kind.ProfileFrame, Kind.Sticker, Kind.TileStyle],
  [Kind.ProfileFrame, Kind.TileStyle, Kind.TileStyle],
];
const bottomChoices: readonly (readonly Kind[])[] = [
  [],
  [Kind.AdsFree, Kind.SoloChallengeToken, Kind.Coin],
  [Kind.MysteryBox, Kind.Sticker, Kind.Badge],
  [Kind.ProfileFrame, Kind.TileStyle, Kind.Sticker],
];

const perk = (type: Kind, count = 1): SeasonPassPreviewReward => ({ type, count, rewardData: [] });

/** What the VIP side is shown to bring: only what is there. */
export class PassPreviews {
  @observableRef private accessor topKinds = topChoices[0]!;
  @observableRef private accessor bottomKinds = bottomChoices[0]!;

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
    const all = this.goodsOf([...first, ...chosen, ...Object.values(Kind)]);
    const topRewards = this.topKinds.length > 0 ? this.goodsOf(this.topKinds) : all.slice(0, kMainKinds);
    const others = this.bottomKinds.length > 0 ? this.goodsOf(this.bottomKinds) : all;
    return { topRewards, bottomCells: others.filter(({ type }) => !topRewards.some(top => top.type === type)) };
  }
  private goodsOf(kinds: readonly Kind[]): SeasonPassPreviewReward[] {
    return [...new Set(kinds)].flatMap(kind => this.vipLevelRewardsOfType(kind) ?? []);
  }

  /** Each number has offers show other kinds; 0 and every fourth leave it to the season. */
  readonly debugOverrideVIPTopPreview = action((index: number) => {
    this.topKinds = topChoices[index % topChoices.length]!;
  });
  readonly debugOverrideVIPBottomPreview = action((index: number) => {
    this.bottomKinds = bottomChoices[index % bottomChoices.length]!;
  });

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
