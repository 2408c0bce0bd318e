import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import type { BadgeRecord } from '@/features/badges';
import type { SeasonLevelReward, SeasonReward } from '@/features/challenges';
import {
  type ClaimableItemModel,
  type ClaimAnswer,
  ClaimType,
  type GrantAnswer,
  PackageUtils,
} from '@/features/economy';
import { offerCollectionGoods } from '../claims/offerCollectionGoods';
import { getMysteryBoxAnimationIfMysteryBox } from '../models/getMysteryBoxAnimationIfMysteryBox';
import type { SeasonPassRewardResults } from '../rewards/SeasonPassRewardResults';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import type { WaitingLevels } from './WaitingLevels';

/** The most rewards that the server takes at once. */
const kBatchSize = 10;
/** How long the player waits for news of rewards that an answer leaves out. */
const kUntilKnown = 10 * kSecondInMillis;
/** Under it stands what no claimable stands for: the gift that a season begins with. */
const kFirstReward = 0;

type Claimables = readonly ClaimableItemModel[];
type Fail = (debugMessage: string, message: string, error?: unknown) => Promise<undefined>;
/** Answers what there is to show. Without it the player has been told why. */
type Claim = (fail: Fail, isWanted: () => boolean) => Promise<SeasonPassRewardResults | undefined>;

const idsOf = (claimables: Claimables): string => JSON.stringify(claimables.map(({ id }) => String(id)));
const highestOf = (claimables: Claimables): ClaimableItemModel | undefined =>
  [...claimables].sort((one, other) => (other.data.level ?? 0) - (one.data.level ?? 0))[0];

function badgesIn(rewards: ClaimAnswer): readonly BadgeRecord[] {
  const { productMap } = DependencyContainer.get(DomainStoreTypes.Economy);
  const products = Object.values(rewards).flatMap(items => items.flatMap(item => Object.keys(item.package ?? {})));
  const badges = products.flatMap(id => productMap.get(id)?.badges ?? []);
  return badges.flatMap(({ badge_id, ...badge }) => (badge_id ? { ...badge, badge_id } : []));
}

/** Loaded with the first claim. */
const loadDialogs = () => import('../claims/claimDialogs');

/** Claims what the levels of the season give. */
export class LevelClaims {
  /** One at a time: a second press, or one from another place, claims nothing. */
  private running: object | undefined;

  constructor(
    private readonly waiting: WaitingLevels,
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly seasonPassMockStore = inject(DomainStoreTypes.SeasonPassMock),
  ) {}

  /** Settles when the player has seen what it was. */
  readonly claimUnlockedReward = async (reward: SeasonReward): Promise<void> => {
    const mock = this.seasonPassMockStore;
    if (mock.isEnabled) {
      await mock.claimUnlockedReward(reward, this.getVIPUpsellPackageForClaim(reward));
      return;
    }
    const shown = {
      vipUpsellPackage: this.getVIPUpsellPackageForClaim(reward),
      mysteryBoxOpenAnimation: getMysteryBoxAnimationIfMysteryBox(reward.packageModel),
    };
    if (this.waiting.isFirstRewardDue && reward === this.store.rewards[0]?.rewardFree) {
      return this.run(async fail => {
        const claimed = await this.takeFirstReward(fail, 'SeasonPassUIStore claimUnlockedReward grant initial free');
        if (!claimed) return undefined;
        SeasonPassTaxonomy.trackRewardClaim(reward);
        return { rewards: claimed, level: reward.level, isBonus: false, ...shown };
      }, reward);
    }
    const claimable = this.store.getClaimableForReward(reward);
    if (claimable) return this.claimClaimables([claimable], { reward, ...shown });
    // Another device has been quicker.
    SeasonPassTaxonomy.trackClaimableNotFoundError(reward);
    return this.economyStore.refreshInventory();
  };

  readonly claimClaimables = (
    claimables: Claimables,
    { reward, ...shown }: Partial<SeasonPassRewardResults> & { readonly reward?: SeasonReward } = {},
  ): Promise<void> =>
    this.run(async fail => {
      let answer: ClaimAnswer;
      try {
        answer = await this.claimOf(claimables);
      } catch (error) {
        if (reward) SeasonPassTaxonomy.trackClaimUnlockedRewardError(reward.packageIdentifier, error);
        const debugMessage = `SeasonPassUIStore claimUnlockedReward claim claimables: ${idsOf(claimables)}`;
        return fail(debugMessage, 'season_pass_claim_rewards_error_message', error);
      }
      const highest = highestOf(claimables.filter(({ id }) => answer[id]));
      if (!highest) {
        const debugMessage = `SeasonPassUIStore claimUnlockedReward missing response for claiming: ${idsOf(claimables)}`;
        return fail(debugMessage, 'season_pass_grant_failure_error_message');
      }
      if (reward) SeasonPassTaxonomy.trackRewardClaim(reward);
      return { rewards: answer, level: highest.data.level ?? 0, isBonus: Boolean(highest.data.bonus_level), ...shown };
    }, reward);

  readonly claimAllUnlockedRewards = async (): Promise<void> => {
    if (this.seasonPassMockStore.isEnabled) await this.seasonPassMockStore.claimAllUnlockedRewards();
    else await this.claimAll();
  };

  private readonly claimAll = (): Promise<void> =>
    this.run(async (fail, isWanted) => {
      // The answer takes them out of their store.
      const { claimAllEndTier: end, claimAllStartTier: start, isFirstRewardDue } = this.waiting;
      const claimables = [
        ...this.store.getCurrentSeasonRewardClaimablesInRange(start, end),
        ...this.store.currentSeasonBonusClaimables,
      ];
      const vipCount = claimables.filter(({ data }) => data.vip).length;
      const freeCount = claimables.length - vipCount + Number(isFirstRewardDue);
      let rewards: ClaimAnswer;
      try {
        rewards = await this.claimOf(claimables, kBatchSize);
      } catch (error) {
        const debugMessage = `SeasonPassUIStore claimAllUnlockedRewards claim claimables: ${idsOf(claimables)}`;
        return fail(debugMessage, 'season_pass_claim_rewards_error_message', error);
      }
      if (!isWanted()) return undefined;
      const claimed = claimables.filter(({ id }) => rewards[id]);
      const first =
        isFirstRewardDue &&
        (await this.takeFirstReward(fail, 'SeasonPassUIStore claimAllUnlockedRewards grant initial free'));
      SeasonPassTaxonomy.trackRewardClaimAll(freeCount, vipCount);
      if (claimed.length === 0 && !first) {
        // The player knows already when nothing but the first reward was due.
        if (claimables.length === 0) return undefined;
        const debugMessage = `SeasonPassUIStore claimAllUnlockedRewards missing response for claiming: ${idsOf(claimables)}`;
        return fail(debugMessage, 'season_pass_grant_failure_error_message');
      }
      const highest = highestOf(claimed)?.data;
      const levels = claimed.filter(({ data }) => !data.bonus_level).map(({ data }) => data.level ?? 0);
      if (first) levels.push(0);
      return {
        rewards: { ...rewards, ...first },
        level: highest?.level ?? 0,
        isBonus: Boolean(highest?.bonus_level),
        vipUpsellPackage: this.findUpsell(start, end),
        claimAllTiersFromTo: levels.length > 0 ? [Math.min(...levels) + 1, Math.max(...levels) + 1] : undefined,
      };
    });

  /**
   * Also what was paid before: an answer got lost, or another device was quicker. The server leaves that out, and it does not
   * wait any more. Boxes are no part of it: what was in them the server tells again.
   */
  private async claimOf(claimables: Claimables, batchSize?: number): Promise<ClaimAnswer> {
    const ids = claimables.map(({ id }) => id);
    const answer = (await this.economyStore.claimClaimableInventoryItems(ids, batchSize)) ?? {};
    const missing = claimables.filter(({ id }) => !answer[id]);
    if (missing.length === 0) return answer;
    const { claimableItemMap } = this.economyStore;
    const isPaid = ({ id }: ClaimableItemModel) => !claimableItemMap.has(id);
    this.economyStore.refreshInventory();
    const isKnown = () => missing.every(isPaid) || !this.economyStore.isRecordDue;
    await comesTrue(isKnown, kUntilKnown);
    const paid = missing.filter(isPaid);
    const recordOf = ({ data }: ClaimableItemModel) => {
      const contents = PackageUtils.createProductMap(this.economyStore.getPackageModel(data.package_identifier));
      return [{ data, package: contents ?? {} }];
    };
    return { ...answer, ...Object.fromEntries(paid.map(each => [each.id, recordOf(each)])) };
  }

  /** The level whose VIP reward the app offers to players who have claimed the free one. */
  readonly getVIPUpsellPackageForClaim = (reward: SeasonReward): SeasonLevelReward | null => {
    if (reward.isVip || reward.isBonus || this.store.hasVIPForCurrentSeason) return null;
    const levelReward = this.store.rewards[reward.level];
    const isLast = reward.level === this.store.rewardsWithoutBonus.length - 1;
    const isWorthIt = isLast || (levelReward?.rewardVip && this.store.isExclusiveReward(levelReward.rewardVip));
    return levelReward && isWorthIt && this.store.passOffers.isVipOnSale ? levelReward : null;
  };

  private findUpsell(start: number, end: number): SeasonLevelReward | null {
    for (let level = end; level >= Math.max(start, 0); level -= 1) {
      const reward = this.store.rewards[level]?.rewardFree;
      const upsell = reward && this.getVIPUpsellPackageForClaim(reward);
      if (upsell) return upsell;
    }
    return null;
  }

  private async takeFirstReward(fail: Fail, debugMessage: string): Promise<ClaimAnswer | undefined> {
    try {
      return this.recordOf(await this.store.grantInitialFreeReward());
    } catch (error) {
      // The answer to an earlier try was lost: the player has it.
      if (this.store.hasClaimedCurrentSeasonInitialFreeReward) return undefined;
      await fail(debugMessage, 'season_pass_initial_free_rewards_error_message', error);
      return undefined;
    }
  }

  /** As if it had been claimed. */
  private recordOf({ package_products = [] }: GrantAnswer): ClaimAnswer {
    const contents: Record<string, number> = {};
    for (const { product_identifier: id, quantity } of package_products) contents[id] = (contents[id] ?? 0) + quantity;
    const data = {
      challenge_id: this.store.currentSeasonPassChallenge?.id ?? 0,
      claim_type: ClaimType.SeasonPass,
      level: 0,
      package_identifier: this.store.rewards[0]?.rewardFree?.packageIdentifier ?? '',
    };
    return { [kFirstReward]: [{ data, package: contents }] };
  }

  /** The player's profile has them at once. */
  readonly claimBadges = (badges: readonly BadgeRecord[]): void =>
    DependencyContainer.find(DomainStoreTypes.Badge)?.award(badges);

  private async run(claim: Claim, reward?: SeasonReward): Promise<void> {
    if (this.running) return;
    const own = (this.running = {});
    const isSamePlayer = samePlayer();
    const isWanted = () => isSamePlayer() && this.running === own;
    const dialogs = await loadDialogs();
    const loading = dialogs.showLoadingScreen();
    let results: SeasonPassRewardResults | undefined;
    try {
      results = await claim(async (...failure) => {
        // It may be that another device has claimed them.
        this.economyStore.refreshInventory();
        await loading.dismiss();
        if (isWanted()) await dialogs.showErrorDialogAndLog(...failure);
        return undefined;
      }, isWanted);
    } finally {
      void loading.dismiss();
      if (!isWanted()) results = undefined;
      else this.running = undefined;
    }
    if (!results) return;
    this.claimBadges(badgesIn(results.rewards));
    const over = dialogs.showRewardResults(results);
    this.eventEmitterService.emit(AppEvents.HasClaimedSeasonPassReward, reward);
    await over;
    const { rewards, vipUpsellPackage } = results;
    const showUpsell = async () => {
      if (!vipUpsellPackage) return;
      await DependencyContainer.get(ScreenStoreTypes.SeasonPass).showVIPUpsellDialog(vipUpsellPackage, rewards);
    };
    if (isSamePlayer()) await offerCollectionGoods(results, showUpsell, isSamePlayer);
  }

  forgetPlayer(): void {
    this.running = undefined;
  }
}

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    /** Nothing where several were claimed at once. */
    [AppEvents.HasClaimedSeasonPassReward]: [reward: SeasonReward | undefined];
  }
}
