/*
 * Sorts the answer to a claim into boxes, tile sets, frames and all other goods. One pass over the
 * entries fills the lists and adds up the remaining counts by product, and `describe` then turns
 * these sums into the data that the box dialog shows. Only that last step waits for anything.
 */
import { kProductIdTilesetCompleted } from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { ClaimAnswer } from '@/features/economy';
import { MysteryBoxRewardsData } from '@/features/rewards';
import type { FrameReward } from '@/features/rewards/later';
import { AchievementUtils } from '../AchievementUtils';

interface OfLevel {
  /** Unknown for rewards for games of old. */
  readonly grantingLevel: number | undefined;
}
interface LevelFrame extends FrameReward, OfLevel {}
interface LevelTileset extends OfLevel {
  readonly tilesetId: string;
}

/** What levels have brought. */
export interface LevelRewards {
  /** The boxes, by the names of their pictures, and all that was in them. */
  readonly boxes: readonly (string | undefined)[];
  /**
   * Holds neither frames nor complete tile sets, which have lists of their own.
   */
  readonly goods: MysteryBoxRewardsData;
  readonly tilesets: readonly LevelTileset[];
  readonly frames: readonly LevelFrame[];
}

type Contents = Readonly<Record<string, unknown>>;

/** The package held a box. */
const kRolled = 'common_roll_group';
/** For how much paint the player has: the rewards show all the same. */
const kPatience = 3 * kSecondInMillis;

/**
 * Keeps positive numbers only: `{ a: 2, b: 0, c: 'x' }` gives `[['a', 2]]`. This matters when a
 * whole package is read, whose fields need not be counts.
 */
const countsIn = (contents: Contents) =>
  Object.entries(contents).filter((entry): entry is [string, number] => typeof entry[1] === 'number' && entry[1] > 0);

export async function readLevelRewards(answer: ClaimAnswer): Promise<LevelRewards> {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const boxes: (string | undefined)[] = [];
  const tilesets: LevelTileset[] = [];
  const frames: LevelFrame[] = [];
  const sums: Record<string, number> = {};
  for (const entry of Object.values(answer).flat()) {
    const { data, package: pack } = entry;
    if (!AchievementUtils.isAchievementRewardItem(entry) || !data || !pack) continue;
    // The package itself is read only where the data names no products.
    const contents = data.coin_products ?? pack;
    const packageModel = economyStore.getPackageModel(data.package_identifier);
    const grantingLevel = data.granting_level;
    const products = countsIn(contents);
    // Finding a custom tile is not enough: without the mark of a completed set it is counted among
    // the goods below.
    const tileset = products.find(([id]) => economyStore.isProductCustomTile(id));
    // Beside a whole set nothing else is shown.
    if (tileset && kProductIdTilesetCompleted in contents) {
      tilesets.push({ grantingLevel, tilesetId: tileset[0] });
      continue;
    }
    // An unknown picture is pushed as well, so that the length stays the number of boxes, by which
    // the dialog chooses its subtitle.
    if (kRolled in contents) boxes.push(packageModel?.thumbnail_image);
    // A frame is listed once per entry, whatever its count. Other counts add up across entries: 50
    // and 30 of one product make 80.
    for (const [id, count] of products) {
      if (economyStore.isProductCustomProfileFrame(id))
        frames.push({ grantingLevel, package: packageModel, product: economyStore.getOrAddCoinProduct(id) });
      else sums[id] = (sums[id] ?? 0) + count;
    }
  }
  return { boxes, goods: await describe(sums), tilesets, frames };
}

async function describe(products: Readonly<Record<string, number>>): Promise<MysteryBoxRewardsData> {
  const mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  // This object is thrown away, and the call is made for what it waits for. Should it finish after
  // the time is up, it cannot write into the goods that are already on show.
  await promiseWithTimeout(mysteryBoxStore.populateRewardsData(new MysteryBoxRewardsData(), products), kPatience);
  const goods = new MysteryBoxRewardsData();
  mysteryBoxStore.populateRewardsDataWithoutUserSync(goods, products);
  goods.specialRewards = goods.specialRewards.filter(({ isActive }) => isActive);
  return goods;
}

/**
 * Looks at the goods, not at the boxes: a box that held only a frame adds nothing to the sums.
 */
export const hasGoods = ({ goods }: LevelRewards): boolean =>
  goods.normalRewards.length + goods.specialRewards.length > 0;
