/*
 * Decides by chance what a mystery box holds, and lets the panel choose how claims turn out.
 * rolled looks for a box in a package and hands it to roll, which draws an amount for each kind in
 * the box's preview and turns the kind into a product through goods. Packages without a box pass
 * through unchanged.
 */
import * as ids from '@/core/catalogue/productIds';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { isBoxAssetName } from '@/features/rewards/boxes/boxProducts';
import { boxContents } from '@/features/rewards/experimentDefaults';
import { PreviewItemType } from '@/features/rewards/models/PreviewItemType';
import type { Contents } from './catalogue';
import { memory } from './service';
import { tileSetIds, type TileBox } from './tileSets';

const powerUps = [
  ids.kStoreHeatMapProductId,
  ids.kStoreHindsightProductId,
  ids.kStoreSwapPlusProductId,
  ids.kStoreWordFinderProductId,
];

const oneOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)]!;
/**
 * Both ends can come up: between(2, 4) gives 2, 3 or 4.
 */
const between = (least: number, most: number): number => least + Math.floor(Math.random() * (most - least + 1));

const openSets = ({ missing }: TileBox): readonly string[] => {
  const open = tileSetIds.filter(id => missing(id) > 0);
  // With every set finished, all of them are open again, so oneOf never draws from an empty list
  // on that account.
  return open.length > 0 ? open : tileSetIds;
};

/** The goods that a kind of content stands for. Paint is for a set that the player has yet to finish. */
const goods: Readonly<Record<string, (tiles: TileBox) => string>> = {
  [PreviewItemType.Coin]: () => ids.kMysteryBoxCoinProductId,
  [PreviewItemType.CustomTile]: tiles => oneOf(openSets(tiles)),
  [PreviewItemType.Foresight]: () => ids.kStoreForesightPowerupProductId,
  [PreviewItemType.Powerup]: () => oneOf(powerUps),
  [PreviewItemType.SoloChallenge]: () => ids.kSoloSeriesEnergyProductId,
};

function roll(name: string, tiles: TileBox): Contents {
  const sums: Record<string, number> = {};
  if (!isBoxAssetName(name)) return sums;
  for (const { name: kind, min, max } of boxContents[name].roll_preview) {
    const count = between(min, max);
    const isMixed = kind === PreviewItemType.Powerup;
    // Power-ups are drawn piece by piece, so a count of 3 may give three different ones. Other
    // kinds take one pass that adds the whole count: 50 coins are a single entry of 50. A count of
    // 0 gives nothing.
    for (let piece = 0; piece < (isMixed ? count : Math.min(1, count)); piece += 1) {
      const productId = goods[kind]?.(tiles);
      // Kinds without an entry in goods are skipped, and a product drawn twice adds up.
      if (productId) sums[productId] = (sums[productId] ?? 0) + (isMixed ? 1 : count);
    }
  }
  return sums;
}

/** What becomes of the next claims. */
export const claimFates = [
  'is paid',
  'is paid late',
  'is paid, but never confirmed',
  'is refused',
  'is refused once',
] as const;
export const claimFate = memory<(typeof claimFates)[number]>(() => 'is paid');

/** Claims may take their time. */
export async function whenClaimsAreIn(): Promise<void> {
  // Only this fate waits, for eight seconds; with the others the promise resolves without delay.
  if (claimFate.now === 'is paid late') await new Promise(resolve => setTimeout(resolve, 8 * kSecondInMillis));
}

/** The contents of a package; what is in a box is decided when it is opened. */
export function rolled(contents: Contents, tiles: TileBox): Contents {
  const box = Object.keys(contents).find(isBoxAssetName);
  return box ? roll(box, tiles) : contents;
}
