/*
 * Plans the achievements as a compact table and turns each entry into the record that describes it
 * to clients. Targets in the table are running totals, while records also give the distance from
 * the tier before. Texts and picture follow from the key, and the standings of players refer to an
 * entry by its id and to a tier by its place counted from one.
 */
import { kStoreCoinProductId } from '@/core/catalogue/productIds';
import { AchievementCategory } from '@/features/achievements/models/AchievementCategory';
import { AchievementStatus } from '@/features/achievements/models/AchievementStatus';
import { localised } from '../localised';
import { achievementTexts } from './achievementTexts';

/** Names its texts and its picture. */
export type AchievementKey = keyof typeof achievementTexts;

/**
 * Holds no number of its own: its place in the list, plus one, is the number that records and
 * standings use. Putting a tier in between therefore renumbers those behind it.
 */
interface PlannedTier {
  /** The player's score with which it is reached. */
  readonly target: number;
  readonly pages: number;
  /**
   * 0 where the tier brings none.
   */
  readonly coins: number;
}

/**
 * Ids must differ, since standings are stored by player and id. Targets must rise from tier to
 * tier: records subtract the one before, and first standings take the count of reached targets as
 * the number of the last reached tier.
 */
export interface PlannedAchievement {
  readonly id: number;
  readonly key: AchievementKey;
  readonly category: AchievementCategory;
  readonly status: AchievementStatus;
  readonly tiers: readonly PlannedTier[];
}

interface Details {
  /** For the first tier; each further one brings as many more. Or a number for each tier. */
  readonly pages?: number | readonly number[];
  /** By the number of the tier. */
  readonly coins?: Readonly<Record<number, number>>;
  readonly status?: AchievementStatus;
}

const { Friends, Games, Trials, Words } = AchievementCategory;

/**
 * Spreads the details over the tiers. With the usual 20 pages, three targets bring 20, 40 and 60;
 * a list such as 'owl' has, 20, 40 and 80, is taken as it stands and needs a number for each
 * target. Coins are looked up by tier number, so `{ 3: 15 }` pays at the third tier and leaves the
 * others at 0.
 */
const achievement = (
  id: number,
  key: AchievementKey,
  category: AchievementCategory,
  targets: readonly number[],
  { coins = {}, pages = 20, status = AchievementStatus.Active }: Details = {},
): PlannedAchievement => ({
  id,
  key,
  category,
  status,
  tiers: targets.map((target, place) => ({
    target,
    pages: typeof pages === 'number' ? pages * (place + 1) : pages[place]!,
    coins: coins[place + 1] ?? 0,
  })),
});

/**
 * Half the usual pages: 10, 20, 30 and so on.
 */
const easy = { pages: 10 };

/** The last one is on its way: its record is not complete yet. */
export const achievements: readonly PlannedAchievement[] = [
  achievement(7, 'owl', Games, [5, 10, 25], { coins: { 3: 25 }, pages: [20, 40, 80] }),
  achievement(2, 'long', Words, [5, 20, 50, 100], { coins: { 3: 15, 4: 40 } }),
  achievement(1, 'vowels', Words, [1, 10, 50], { coins: { 3: 15 } }),
  achievement(13, 'towers', Trials, [5, 10, 20, 40], { coins: { 2: 10, 3: 20, 4: 40 } }),
  achievement(19, 'letters', Friends, [1, 5, 20]),
  achievement(20, 'rematch', Friends, [1, 10, 25]),
  achievement(3, 'bookworm', Words, [100, 500, 1000, 2500, 5000, 10_000], { coins: { 5: 50, 6: 100 } }),
  achievement(4, 'points', Words, [1000, 5000, 20_000, 50_000, 100_000, 250_000]),
  achievement(5, 'rare', Words, [10, 25, 50, 100, 250, 500]),
  achievement(6, 'bingo', Words, [1, 5, 10, 25, 50, 100], { coins: { 4: 25, 5: 50, 6: 100 } }),
  achievement(8, 'streak', Games, [3, 5, 7, 10, 15, 20]),
  achievement(9, 'wins', Games, [10, 100, 250, 500, 1000, 2500], { coins: { 4: 25, 5: 50, 6: 100 } }),
  achievement(10, 'marathon', Games, [25, 100, 500, 1000, 2000, 5000]),
  achievement(11, 'comeback', Games, [1, 3, 5, 10, 20, 40], easy),
  achievement(12, 'bird', Games, [5, 10, 25, 50, 75]),
  achievement(14, 'summit', Trials, [1, 3, 5, 10, 15, 20], easy),
  achievement(15, 'daily', Trials, [7, 30, 60, 100, 200, 365], easy),
  achievement(16, 'quick', Trials, [1, 5, 10, 25, 50, 100], easy),
  achievement(17, 'goals', Trials, [10, 50, 100, 250, 500], easy),
  achievement(21, 'heart', Friends, [1, 10, 50, 100, 250, 500]),
  achievement(22, 'faces', Friends, [5, 10, 25, 50, 100, 200], easy),
  achievement(23, 'post', Friends, [1, 5, 10, 25, 50, 100], { pages: 5, status: AchievementStatus.Legacy }),
  achievement(24, 'team', Friends, [1, 5, 10, 25, 50, 100]),
  achievement(18, 'journey', Trials, [1]),
];

/**
 * Relies on an entry for each key of the texts. The compiler does not check this, so a new key
 * without an entry would give undefined here.
 */
export const achievementCalled = (key: AchievementKey): PlannedAchievement =>
  achievements.find(each => each.key === key)!;

/** Texts for one and for many, "one;many", in each language. */
const countedTexts = (texts: string) =>
  Object.fromEntries(
    Object.entries(localised(texts)).map(([language, text]) => {
      // The placeholder goes in before the split, so both forms get it. A text without a semicolon
      // serves for one and for many.
      const [singular, plural = singular] = text.replaceAll('#', '<target_score>').split(';');
      return [language, { singular, plural }];
    }),
  );

/**
 * For 'owl', with targets 5, 10 and 25, `target_score` is 5, 5 and 15, while the cumulative one
 * stays 5, 10 and 25. The first tier has none before it and subtracts 0.
 */
const tierRecord = (key: AchievementKey, { tiers }: PlannedAchievement, place: number) => {
  const { coins, pages, target } = tiers[place]!;
  return {
    index: place + 1,
    title: localised(achievementTexts[key][0]),
    target_score: target - (tiers[place - 1]?.target ?? 0),
    cumulative_target_score: target,
    xp_granted: pages,
    coin_products_granted: coinsAsProducts(coins),
  };
};

/**
 * No coins give an empty list, not a product with quantity 0.
 */
export const coinsAsProducts = (quantity: number) =>
  quantity > 0 ? [{ product_identifier: kStoreCoinProductId, quantity }] : [];

/** What an achievement is, the same for all players. */
export function definitionOf(planned: PlannedAchievement) {
  const { category, id, key, status, tiers } = planned;
  // Returns before the texts are read, as this key has empty ones. Its description is a plain
  // string in one language and its first tier is null, so code that goes through all definitions
  // cannot count on the shape below.
  if (key === 'journey') return { id, category, description: { fr: 'bientôt' }, tiers: [null, { index: 'two' }] };
  return {
    id,
    category,
    status,
    image: `achievement_${key}`,
    description: countedTexts(achievementTexts[key][1]),
    tiers: tiers.map((_, place) => tierRecord(key, planned, place)),
  };
}
