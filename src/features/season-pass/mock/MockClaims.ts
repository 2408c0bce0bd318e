import { action, computed, observable } from 'mobx';
import { kMysteryBoxCoinProductId, kStoreHindsightProductId } from '@/core/catalogue/productIds';
import { type SeasonLevelReward, type SeasonReward, SeasonRewardType } from '@/features/challenges';
import { type ClaimableData, ClaimableItemModel, ClaimType } from '@/features/economy';
import { getMysteryBoxAnimationIfMysteryBox } from '../models/getMysteryBoxAnimationIfMysteryBox';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import type { SeasonPassRewardResults } from '../rewards/SeasonPassRewardResults';

type Claimables = readonly ClaimableItemModel[];

interface Season {
  readonly currentSeasonPassChallenge: PersonalDooberEventChallengeModel | null;
  readonly isVIP: boolean;
}

/** Whatever is claimed brings these. */
const sampleGoods = {
  [kStoreHindsightProductId]: 3,
  badge_season_tides: 1,
  [kMysteryBoxCoinProductId]: 5,
  profile_frame_tide: 1,
  tileset_completed: 1,
  tileset_wave: 100,
};

/** What waits in the mock season, and what a claim of it brings. The server hears of neither. */
export class MockClaims {
  /** The highest levels whose rewards were claimed, from 0. */
  @observable accessor claimedUpToLevelFree: number | undefined;
  @observable accessor claimedUpToLevelVip: number | undefined;

  constructor(private readonly season: Season) {}

  @action reset(): void {
    this.claimedUpToLevelFree = undefined;
    this.claimedUpToLevelVip = undefined;
  }

  private get levels(): readonly SeasonLevelReward[] {
    return this.season.currentSeasonPassChallenge?.levelRewards ?? [];
  }

  private claimableFor({ isVip, level, packageIdentifier }: SeasonReward): ClaimableItemModel {
    return this.claimable({ level, package_identifier: packageIdentifier, ...(isVip && { vip: true }) });
  }

  private claimable(data: ClaimableData): ClaimableItemModel {
    const item = new ClaimableItemModel();
    const challenge_id = this.season.currentSeasonPassChallenge?.id ?? 0;
    item.update({ id: 0, data: { challenge_id, claim_type: ClaimType.SeasonPass, ...data } });
    return item;
  }

  /** The next one of a track, whether or not its level is reached. */
  readonly sortedLevelClaimableByRewardType = (type: SeasonRewardType): Claimables => {
    if (!this.season.currentSeasonPassChallenge) return [];
    if (type !== SeasonRewardType.Free && type !== SeasonRewardType.VIP) {
      return [this.claimable({ bonus_level: true, level: 0, package_identifier: '' })];
    }
    const next = this.openRewards(type)[0];
    return next ? [this.claimableFor(next)] : [];
  };

  private openRewards(type: SeasonRewardType): readonly SeasonReward[] {
    const isVip = type === SeasonRewardType.VIP;
    if (isVip && !this.season.isVIP) return [];
    const claimed = isVip ? this.claimedUpToLevelVip : this.claimedUpToLevelFree;
    return this.levels
      .slice((claimed ?? -1) + 1)
      .flatMap(({ rewardFree, rewardVip }) => (isVip ? rewardVip : rewardFree) ?? []);
  }

  /** All that the player could claim now. The first free reward is a gift: nothing stands for it. */
  @computed get waiting(): Claimables {
    const { level: reached = -1 } = this.season.currentSeasonPassChallenge ?? {};
    const open = [...this.openRewards(SeasonRewardType.Free), ...this.openRewards(SeasonRewardType.VIP)];
    return open
      .filter(({ isBonus, isVip, level }) => level <= reached && !isBonus && (isVip || level > 0))
      .map(reward => this.claimableFor(reward));
  }

  /** Settles when the player has seen what it was. */
  readonly claimUnlockedReward = async (
    reward: SeasonReward,
    vipUpsellPackage: SeasonLevelReward | null = null,
  ): Promise<true> => {
    this.markClaimed(reward);
    const { level, packageIdentifier: package_identifier } = reward;
    return this.show({
      level,
      package_identifier,
      vipUpsellPackage,
      mysteryBoxOpenAnimation: getMysteryBoxAnimationIfMysteryBox(reward.packageModel),
    });
  };

  readonly claimAllUnlockedRewards = async (): Promise<true> => {
    const waiting = this.waiting.map(({ data }) => data.level ?? 0);
    const [first, last] = [this.claimedUpToLevelFree === undefined ? 0 : Math.min(...waiting), Math.max(0, ...waiting)];
    for (const { rewardFree, rewardVip } of this.levels.slice(first, last + 1)) {
      if (rewardFree) this.markClaimed(rewardFree);
      if (rewardVip && this.season.isVIP) this.markClaimed(rewardVip);
    }
    return this.show({ level: last, package_identifier: '', claimAllTiersFromTo: [first + 1, last + 1] });
  };

  @action private markClaimed({ level, type }: SeasonReward): void {
    if (type === SeasonRewardType.Free) this.claimedUpToLevelFree = level;
    if (type === SeasonRewardType.VIP) this.claimedUpToLevelVip = level;
  }

  private async show({ level, package_identifier, ...shown }: Shown): Promise<true> {
    const data = {
      challenge_id: this.season.currentSeasonPassChallenge?.id ?? 0,
      claim_type: ClaimType.SeasonPass,
      level,
      package_identifier,
    };
    const { showRewardResults } = await import('../claims/claimDialogs');
    await showRewardResults({ rewards: { 0: [{ data, package: sampleGoods }] }, level, ...shown });
    return true;
  }
}

interface Shown extends Omit<SeasonPassRewardResults, 'rewards'> {
  readonly level: number;
  readonly package_identifier: string;
}
