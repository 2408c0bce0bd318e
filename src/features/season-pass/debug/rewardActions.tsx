/*
 * Opens the rewards dialog with made-up claim results; no claim is made here. Small samples go
 * through `showFirstLevel`, which dresses the goods as a claim of level 0 in the running season.
 * The large sample is a fixed answer assembled by `paid` and goes straight to `show`. Both ways
 * end in the same dialog with the same box animation.
 */
import {
  kMysteryBoxCoinProductId,
  kStoreHeatMapProductId,
  kStoreHindsightProductId,
  kStoreSwapPlusProductId,
  kStoreWordFinderProductId,
} from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { type ClaimAnswer, ClaimType } from '@/features/economy';
import { SeasonPassRewardsDialog } from '../rewards/SeasonPassRewardsDialog';
import type { SeasonPassRewardResults } from '../rewards/SeasonPassRewardResults';
import type { SeasonDebugAction } from './SeasonDebugAction';

type Goods = Readonly<Record<string, number>>;

const kBox = 'mystery_box_bronze_03';
/**
 * Spread into several samples, so a change here reaches each of them, `manyRewards` included.
 */
const wholeTileset = { tileset_wave: 100, tileset_completed: 1 };

/**
 * The results become the dialog's props as they are, so their shape must match what
 * `SeasonPassRewardsDialog` takes.
 */
const show = (results: SeasonPassRewardResults) =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => <SeasonPassRewardsDialog {...results} />);

/** As if the first level of the season that runs had paid it. */
function showFirstLevel(contents: Goods): void {
  // Needs a current season for the challenge id; without one the action ends quietly and no dialog
  // opens.
  const { currentSeasonPassChallenge: season, rewards } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  if (!season) return;
  const data = {
    challenge_id: season.id,
    claim_type: ClaimType.SeasonPass,
    level: 0,
    package_identifier: rewards[0]?.rewardFree?.packageIdentifier ?? '',
  };
  // The key 0 matches `level: 0` in the data, and the list holds a single claim with all the
  // goods.
  show({ rewards: { 0: [{ data, package: contents }] }, mysteryBoxOpenAnimation: kBox });
}

/**
 * Builds one claim. `paid('coins', 5, …)` gives level 5 and the identifier
 * `lrm_season_pass_a_coins`; an undefined level leaves `level` out and sets `bonus_level` instead.
 * `claimed_package` is written after the spread, so it wins over an entry of that name in the
 * contents.
 */
const paid = (name: string, level: number | undefined, contents: Goods): ClaimAnswer[string][number] => ({
  data: {
    challenge_id: 6014,
    claim_type: ClaimType.SeasonPass,
    ...(level === undefined ? { bonus_level: true } : { level }),
    package_identifier: `lrm_season_pass_a_${name}`,
  },
  package: { ...contents, claimed_package: 'LRM Season Pass Reward' },
});
/**
 * Shared by the three bonus boxes. `paid` spreads it into a new object each time, so their
 * packages stay separate.
 */
const bonus = { [kMysteryBoxCoinProductId]: 5, common_roll_group: 2 };

/** Rewards of many levels, with three times the same box. */
const manyRewards: ClaimAnswer = {
  3: [paid('profile_frame', 2, { profile_frame_tide: 1 })],
  5: [paid('profile_frame', 2, { profile_frame_ember: 1 })],
  710001: [paid('vip_badge', 1, { badge_season_tides: 1 })],
  710002: [paid('coins', 5, { [kMysteryBoxCoinProductId]: 1 })],
  710003: [paid('initial_free', 2, { [kMysteryBoxCoinProductId]: 1 })],
  710004: [
    paid('free_mystery_box', 4, {
      [kMysteryBoxCoinProductId]: 5,
      [kStoreWordFinderProductId]: 1,
      tileset_confetti: 2,
      tileset_completed: 1,
      common_roll_group: 2,
    }),
  ],
  710005: [paid('tileset', 3, wholeTileset)],
  710006: [paid('bonus_mystery_box', undefined, bonus)],
  710007: [paid('bonus_mystery_box', undefined, bonus)],
  710008: [paid('bonus_mystery_box', undefined, bonus)],
};

/** What claims bring, with made-up goods. */
export const rewardActions: readonly SeasonDebugAction[] = [
  {
    title: 'Rewards: some of everything',
    run: () =>
      showFirstLevel({
        badge_season_tides: 1,
        [kStoreHindsightProductId]: 3,
        [kMysteryBoxCoinProductId]: 5,
        profile_frame_tide: 1,
        ...wholeTileset,
      }),
  },
  {
    title: 'Rewards: to wear and to play with',
    run: () => showFirstLevel({ profile_frame_tide: 1, ...wholeTileset }),
  },
  {
    title: 'Rewards: power-ups and coins',
    run: () =>
      showFirstLevel({
        [kStoreHeatMapProductId]: 1,
        [kStoreHindsightProductId]: 3,
        [kMysteryBoxCoinProductId]: 5,
        [kStoreSwapPlusProductId]: 2,
        [kStoreWordFinderProductId]: 1,
      }),
  },
  {
    title: 'Rewards: many levels at once',
    // Passes a level of its own, 12, which `showFirstLevel` leaves out.
    run: () => show({ rewards: manyRewards, level: 12, mysteryBoxOpenAnimation: kBox }),
  },
];
