/*
 * Finds the tier within a box's asset name and picks tier pictures and titles by it, with
 * bronze_01 for names that do not fit.
 */
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { loc } from '@/core/text/loc';
import { isBoxAssetName } from './boxProducts';

type Name = string | null | undefined;

/** The boxes that stand on the ladder of a solo series. */
const tiers = new Set(['bronze_01', 'bronze_02', 'bronze_03', 'bronze_04', 'silver_05', 'gold_06']);
/**
 * mystery_box_gold_06 gives gold_06; mystery_box_silver_08 is a known box but no tier, and gives
 * undefined.
 */
export const tierOf = (assetName: Name): string | undefined => {
  const tier = assetName?.replace(/^mystery_box_/, '') ?? '';
  return isBoxAssetName(assetName) && tiers.has(tier) ? tier : undefined;
};

/**
 * Without a tier the picture stays closed, even if isOpen is set.
 */
export function getTierBoxImage(assetName: Name, isOpen: boolean): Picture {
  const tier = tierOf(assetName);
  return Images[`sc_tier_${isOpen && tier ? 'open' : 'idle'}_${tier ?? 'bronze_01'}` as keyof typeof Images];
}

export const getBoxTitle = (assetName: Name): string =>
  loc(`lrm3_${isBoxAssetName(assetName) ? assetName : 'mystery_box_bronze_01'}`);
