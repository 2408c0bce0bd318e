import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import type { RollPreview } from '@/features/economy';
import { type BoxAssetName, boxAssetNames } from './boxes/boxProducts';
import { PreviewItemType } from './models/PreviewItemType';

const { Coin, CustomTile, Powerup, SoloChallenge } = PreviewItemType;

const of = (coins: [number, number], powerups: [number, number], tiles = 0, tickets = 0): readonly RollPreview[] => [
  { name: Coin, min: coins[0], max: coins[1] },
  { name: Powerup, min: powerups[0], max: powerups[1] },
  ...(tiles ? [{ name: CustomTile, min: Math.ceil(tiles / 2), max: tiles }] : []),
  ...(tickets ? [{ name: SoloChallenge, min: 0, max: tickets }] : []),
];

const simple = of([5, 15], [1, 1]);
const contents: Partial<Record<BoxAssetName, readonly RollPreview[]>> = {
  mystery_box_bronze_02: of([10, 20], [1, 1]),
  mystery_box_bronze_03: of([10, 25], [1, 2]),
  mystery_box_bronze_04: of([15, 30], [1, 2], 5),
  mystery_box_silver_05: of([25, 60], [1, 2], 5),
  mystery_box_silver_08: of([30, 75], [1, 3], 5, 1),
  mystery_box_gold_06: of([50, 200], [1, 3], 10, 2),
  mystery_box_platinum_07: of([100, 300], [2, 5], 15, 3),
  mystery_box_club_silver_01: of([25, 60], [1, 2], 5),
  mystery_box_club_gold_01: of([50, 150], [1, 3], 10),
  mystery_box_club_platinum_01: of([100, 250], [2, 4], 15),
};

/** What each box may hold, by its product: the least and the most of each kind. */
export const boxContents = Object.fromEntries(
  boxAssetNames.map(name => [name, { roll_preview: contents[name] ?? simple }]),
) as Record<BoxAssetName, { readonly roll_preview: readonly RollPreview[] }>;

export const experimentDefaults = { [ColdLaunchOptimizations.MysteryBoxSoloSeries]: boxContents };

declare module '@/core/experiments/ExperimentDefaults' {
  interface ExperimentDefaults extends Readonly<typeof experimentDefaults> {}
}
