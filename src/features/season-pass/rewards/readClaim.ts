/*
 * Turns the raw answer of a claim into sorted lists that a screen can show. The records are first
 * summed to one entry per product; the summed counts then go to the mystery box store, which
 * splits them into kinds of reward, and the entries are joined back to those rewards by
 * identifier. The store fills two data objects in turn: a throwaway one in a wait limited by
 * kPatience, then the one that is read. An answer that grants nothing ends in an error before the
 * store is asked.
 */
import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { ShownBadge } from '@/features/badges';
import type { ClaimAnswer, CoinProductModel, PackageModel } from '@/features/economy';
import { isWholeTileset, type MysteryBoxNormalReward, MysteryBoxRewardsData } from '@/features/rewards';

/** Something that the claim has brought, once however many rewards held it. */
export interface ClaimedGoods extends MysteryBoxNormalReward {
  /** None of it came from the free track. */
  readonly isVip: boolean;
  /** The highest level that gave it, from 0. Bonus levels have none. */
  readonly rewardLevel: number | undefined;
  /**
   * Goes with rewardLevel: both come from the same record, unless only bonus levels gave the
   * product.
   */
  readonly packageIdentifier: string | undefined;
}

interface OfLevel {
  readonly rewardLevel: number | undefined;
}
export interface ProfileFrameReward extends OfLevel {
  readonly package: PackageModel | undefined;
  readonly product: CoinProductModel;
}
export interface StickerReward extends OfLevel {
  readonly stickerId: string;
}
export interface TilesetReward extends OfLevel {
  readonly tilesetId: string;
}
interface BadgeReward extends OfLevel {
  readonly badge: ShownBadge;
}

/** What a claim has brought: all of it together, and once more what has a page of its own. */
export interface ClaimedRewards {
  readonly goods: readonly ClaimedGoods[];
  /** There is more than the other lists hold. */
  readonly hasPlainGoods: boolean;
  readonly tilesetRewards: readonly TilesetReward[];
  readonly profileFrameRewards: readonly ProfileFrameReward[];
  readonly stickerRewards: readonly StickerReward[];
  readonly badgeRewards: readonly BadgeReward[];
}

/** After what the VIP side has brought. Goods that are not named stand last. */
const order: readonly string[] = [
  ids.kStoreCoinProductId,
  ids.kMysteryBoxCoinProductId,
  ids.kStoreHindsightProductId,
  ids.kStoreWordFinderProductId,
  ids.kStoreHeatMapProductId,
  ids.kStoreSwapPlusProductId,
];
/**
 * Lower places come first. The index is shifted by one so that an unlisted product, -1, becomes 0
 * and falls through to order.length + 1, here 7. The first product of the list gets 1 from the VIP
 * side and 101 as soon as some of it was free; the 100 must stay larger than the list is long.
 */
const placeOf = ({ isVip, productIdentifier }: ClaimedGoods): number =>
  (isVip ? 0 : 100) + (order.indexOf(productIdentifier) + 1 || order.length + 1);

/**
 * Folds all groups of the answer into one entry per product. With 50 from level 3 of the free
 * track and 100 from level 6 of the VIP track, the entry holds 150, isVip false and rewardLevel 6.
 */
function sumUp(answer: ClaimAnswer): ReadonlyMap<string, ClaimedGoods> {
  const sums = new Map<string, ClaimedGoods>();
  for (const { data, package: contents } of Object.values(answer).flat()) {
    for (const [productIdentifier, count] of Object.entries(contents ?? {})) {
      // Zero, negative counts and values of another type leave no entry, so an empty map means
      // that nothing was granted.
      if (typeof count !== 'number' || count <= 0) continue;
      const before = sums.get(productIdentifier);
      const level = data?.bonus_level ? undefined : data?.level;
      // Level 0 has to win over no level at all, hence the default of 0 and the >=. Of two records
      // with the same level the later one wins.
      const isHigher = level !== undefined && level >= (before?.rewardLevel ?? 0);
      sums.set(productIdentifier, {
        productIdentifier,
        grantedCount: count + (before?.grantedCount ?? 0),
        isVip: data?.vip === true && before?.isVip !== false,
        rewardLevel: isHigher ? level : before?.rewardLevel,
        packageIdentifier: isHigher || !before ? data?.package_identifier : before.packageIdentifier,
      });
    }
  }
  return sums;
}

/**
 * Judges the summed count. Used once as it is and once negated, so that a special reward never
 * lands among both tilesets and plain goods.
 */
const isWhole = ({ grantedCount, productIdentifier }: MysteryBoxNormalReward): boolean =>
  isWholeTileset(productIdentifier, grantedCount);

/**
 * Looks at the first badge record alone. Without a badge store, or when its map lacks the badge,
 * the product's own name and picture stand in.
 */
function badgeOf({ badges, imageSource, localizedProductName }: CoinProductModel): ShownBadge {
  const [record] = badges ?? [];
  const known = record?.badge_id && DependencyContainer.find(DomainStoreTypes.Badge)?.badgeMap.get(record.badge_id);
  return known || { name: localizedProductName, imageUrl: imageSource };
}

/**
 * No level counts as -1, below level 0, so rewards of bonus levels come last: 11, 0, undefined.
 */
const highestFirst = (one: OfLevel, other: OfLevel) => (other.rewardLevel ?? -1) - (one.rewardLevel ?? -1);

const kPatience = 3 * kSecondInMillis;

/** Fails when there is nothing in it. */
export async function readClaim(answer: ClaimAnswer): Promise<ClaimedRewards> {
  const sums = sumUp(answer);
  if (sums.size === 0) throw new Error('Empty claim response');
  // Arrays from the start, since they are mapped over below even if the store adds nothing of a
  // kind.
  const lists = { badgeRewards: [], profileFrameRewards: [], stickerRewards: [] };
  const data = Object.assign(new MysteryBoxRewardsData(), lists);
  const products = Object.fromEntries([...sums].map(([id, { grantedCount }]) => [id, grantedCount]));
  const boxes = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  // Asks first how much paint the player has. On a bad line the rewards show all the same.
  await promiseWithTimeout(boxes.populateRewardsData(new MysteryBoxRewardsData(), products), kPatience);
  boxes.populateRewardsDataWithoutUserSync(data, products);

  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // Takes counts, level and track from the sums and only the picture from the store. The lookup
  // relies on the store naming no product that it was not given.
  const from = (rewards: readonly MysteryBoxNormalReward[]): ClaimedGoods[] =>
    rewards.map(reward => ({
      ...sums.get(reward.productIdentifier)!,
      dooberFastImageSource: reward.dooberFastImageSource,
    }));
  const withProducts = (goods: readonly ClaimedGoods[]) =>
    goods
      .map(({ packageIdentifier, productIdentifier, rewardLevel }) => ({
        package: economyStore.getPackageModel(packageIdentifier),
        product: economyStore.getOrAddCoinProduct(productIdentifier),
        rewardLevel,
      }))
      .sort(highestFirst);

  const tilesets = from(data.specialRewards.filter(isWhole));
  // Special rewards that are neither whole tilesets nor active end up in no list.
  const plain = from([...data.normalRewards, ...data.specialRewards.filter(each => each.isActive && !isWhole(each))]);
  const [frames, stickers, badges] = [data.profileFrameRewards, data.stickerRewards, data.badgeRewards].map(from);
  return {
    goods: [...plain, ...frames!, ...tilesets, ...stickers!, ...badges!].sort(
      (one, other) => placeOf(one) - placeOf(other),
    ),
    hasPlainGoods: plain.length > 0,
    tilesetRewards: tilesets
      .map(({ productIdentifier: tilesetId, rewardLevel }) => ({ tilesetId, rewardLevel }))
      .sort(highestFirst),
    profileFrameRewards: withProducts(frames!),
    stickerRewards: stickers!.map(({ productIdentifier: stickerId, rewardLevel }) => ({ stickerId, rewardLevel })),
    badgeRewards: withProducts(badges!).map(({ product, rewardLevel }) => ({ badge: badgeOf(product), rewardLevel })),
  };
}
