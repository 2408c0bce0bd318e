/*
 * Puts made-up collections and a made-up challenge into the stores, for trying out the feature by
 * hand. Three of the functions build a partial collection record and pass it through one gate,
 * which checks the id before the collections store gets it; the fourth hands a finished challenge
 * to the challenge store. Collection times are whole seconds since the epoch, while the challenge
 * takes ISO strings. Goods, tile sets and coins are taken from what the stores hold at the moment
 * of the call, with fixed ids to fall back on.
 */
import { AppInfoService } from '@/core/build/AppInfoService';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kDayInMillis, kDayInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { ChallengeStatus } from '@/features/challenges';
import { CoinProductType, FeatureSource } from '@/features/economy';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import type { CollectionItemRecord, CollectionRecord } from '../models/CollectionRecord';

/**
 * In seconds, to be added to now(): 30 days are 2,592,000.
 */
const kLength = 30 * kDayInSeconds;
/**
 * Rounds to the nearest second, so it can run up to half a second ahead of the clock.
 */
const now = () => Math.round(Date.now() / kSecondInMillis);

/** For everybody who runs this build: with an older version a broken sample would only be left out. */
const forThisVersion = () => ({ [AppInfoService.hubixBundleName()]: AppInfoService.hubixBundleVersion() });

/** Samples are known by the letters in their ids. */
export function addMockCollectionFromDebug(
  { collectionsStore, dialogUIStore }: DebugMenuStores,
  id: string,
  data: Partial<CollectionRecord>,
): void {
  // The test is whether the id parses as a number: "901" does and gets the dialog,
  // "tropical_splash" gives NaN and goes through. The cast lets incomplete records pass the
  // compiler, which the samples that are meant to be refused depend on.
  if (Number.isNaN(Number(id))) return collectionsStore.addMockCollectionFromDebug({ [id]: data as CollectionRecord });
  dialogUIStore.show(() => (
    <StandardDialog
      title={`Can Not Create Collection ${id}`}
      message="Mock collection id must have alpha characters."
      buttonText="OK"
    />
  ));
}

/** Adds a collection that the app must refuse: it has neither things nor a prize. */
export const mockFailedValidationResponseCollection = (stores: DebugMenuStores): void =>
  addMockCollectionFromDebug(stores, 'failed_response_mock', {
    started_at: 0,
    expiry_at: now() + kLength,
    min_versions: forThisVersion(),
  });

const smileNames = {
  de: 'Sticker Lächeln',
  en: 'Smile sticker',
  es: 'Sticker Sonrisa',
  fr: 'Sticker Sourire',
  it: 'Sticker Sorriso',
  pt: 'Figurinha Sorriso',
};

/** One of its things is of no kind, and the other one has no price. */
export const mockFailedValidationItemsCollection = (stores: DebugMenuStores): void =>
  addMockCollectionFromDebug(stores, 'failed_items_mock', {
    started_at: 0,
    expiry_at: now() + kLength,
    min_versions: forThisVersion(),
    items: {
      sticker_core_smile: {
        client_configs: { feature_source: FeatureSource.Collections, name_localizations: smileNames },
        cost: { coin_back_to_school: 50 },
        product_name: 'Sticker Core Smile',
        unlocked: false,
      } as CollectionItemRecord,
      fail: { product_type: CoinProductType.Sticker, unlocked: false },
    },
  });

/**
 * The flags are independent of each other, and one left out counts as false.
 */
interface SampleState {
  readonly isOver?: boolean;
  readonly isComplete?: boolean;
  readonly isLight?: boolean;
}

/** A collection of goods that the app knows, for the coins of the newest one. */
export function mockTropicalSplashCollection(
  stores: DebugMenuStores,
  { isComplete = false, isLight = false, isOver = false }: SampleState = {},
): void {
  const { collectionsStore, customTilesStore, economyStore } = stores;
  // Keeps the order of the product map, so the same catalogue gives the same sample again.
  const goodsOf = (type: CoinProductType) =>
    [...economyStore.productMap.values()].filter(({ product_type }) => product_type === type);
  // Up to three stickers, then up to three frames; a catalogue with fewer simply gives a shorter
  // list.
  const ids = [CoinProductType.Sticker, CoinProductType.ProfileFrame].flatMap(type => goodsOf(type).slice(0, 3));
  // The first tile set becomes the prize and the rest are candidates for sale, so the prize is not
  // offered for coins as well. With no tile sets at all the prize is "default" and none is for
  // sale.
  const [capstone = 'default', ...tilesets] = customTilesStore.allTilesetStaticData.map(({ tileset_id }) => tileset_id);
  // Undefined when no collection is on display or the first one has no coins; the id and the
  // configs below then fall back separately.
  const coin = collectionsStore.collectionsToDisplay[0]?.collection_coins[0];
  const coinId = coin?.product_identifier ?? 'coins_tropical_splash';
  // Prices climb by ten with the position: index 0 costs 10, index 5 costs 60. With six goods
  // before it the tile set gets index 6 and costs 70. An unknown product type is left out of the
  // record instead of being written as undefined.
  const thing = (product_type: CoinProductType | undefined, index: number): CollectionItemRecord => ({
    ...(product_type && { product_type }),
    unlocked: isComplete,
    cost: { [coinId]: 10 * (index + 1) },
  });
  // The suffixes give the variants ids of their own, such as "tropical_splash_over_complete";
  // isLight is not part of the id, so the light and the dark one share it. A sample that is over
  // expires at now() - 1, which is in the past even when now() was rounded up by half a second.
  // Otherwise it began a day ago and has 30 days left.
  addMockCollectionFromDebug(stores, `tropical_splash${isOver ? '_over' : ''}${isComplete ? '_complete' : ''}`, {
    collection_coins: {
      [coinId]: { product_type: CoinProductType.Consumable, client_configs: coin?.client_configs ?? {} },
    },
    items: Object.fromEntries([
      ...ids.map(({ product_identifier, product_type }, index) => [product_identifier, thing(product_type, index)]),
      ...tilesets.slice(0, 1).map(id => [id, thing(CoinProductType.Tileset, ids.length)]),
    ]),
    capstone: { [capstone]: { product_type: CoinProductType.Tileset, unlocked: isComplete } },
    client_configs: {
      theme: isLight ? 'light' : 'dark',
      localizations: {
        en: { collection_name: 'Tropical Splash', tileset_preview_letter: 'T', tileset_preview_point_value: 1 },
      },
    },
    started_at: now() - kDayInSeconds,
    expiry_at: isOver ? now() - 1 : now() + kLength,
  });
}

/**
 * Each row is goal value, personal points and coins, in the order in which they are destructured
 * below: the first goal is reached at 4 and pays 85 points and 250 coins. As const keeps the rows
 * as tuples, so the three places stay typed.
 */
const soloGoals = [
  [4, 85, 250],
  [7, 100, 150],
  [10, 110, 50],
] as const;

/** Goals of the ladders that pay coins of the newest collection, from yesterday on. */
export function mockDataForSoloChallengePGLGoal({ challengeStore, collectionsStore }: DebugMenuStores): void {
  const coin = collectionsStore.collectionsToDisplay[0]?.collection_coins[0]?.product_identifier ?? 'coins_shark';
  // Days may be negative: -1 is 24 hours ago. With a start at -1 and an end at 19 the challenge
  // spans 20 days.
  const inDays = (days: number) => new Date(Date.now() + days * kDayInMillis).toISOString();
  // The id is fixed, so calling this again passes the same challenge with fresh times and progress
  // back at zero. The coins of a goal are keyed by coin id here, as in { coins_shark: 250 }.
  challengeStore.debugUpdateChallenge(
    {
      id: 7611,
      name: 'personal_solo_challenge',
      type: ChallengeType.PersonalSoloChallenge,
      status: ChallengeStatus.Published,
      started_at: inDays(-1),
      ended_at: inDays(19),
      updated_at: inDays(0),
      level_rewards: [],
      level: 0,
      level_progress: 0,
      level_target: 50,
      win_conditions: [{ type: 'score', score_to_win: 30, current_score: null }],
      rewards: { personal_points: 100, packages: [], claimables: [], badges: [] },
      progress: soloGoals.map(([goal_value, personal_points, coins], index) => ({
        index,
        type: ChallengeGoalType.SoloSeriesTierCompletion,
        goal_value,
        progress: 0,
        completed: false,
        repeatable: false,
        last_attempt_failed: false,
        star_thresholds: null,
        rewards: { personal_points, collection_coins: { [coin]: coins } },
      })),
    },
    true,
  );
}
