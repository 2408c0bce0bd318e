/** What other features bring to tickets. */
import { keyedRegistry } from '@/core/slots/keyedRegistry';
import { featurePart } from '@/ui/featurePart';
import type { EnergyRefillRecord } from './EnergyTaxonomy';
import type { EnergyType } from './models/EnergyType';

export interface EnergyDialogSeasonPassBannerProps {
  /** For players without a pass: where the refill was opened. */
  taxonomyFrom?: string | undefined;
  taxonomyAttribute?: string | undefined;
}

/** What the season pass says below the refill of solo series tickets. */
export const EnergyDialogSeasonPassBanner =
  featurePart<EnergyDialogSeasonPassBannerProps>('EnergyDialogSeasonPassBanner');

/** Counts refills in the words of the feature whose games the tickets pay. */
export interface RefillCounter {
  readonly refill: (record: EnergyRefillRecord, isBought: boolean) => void;
  readonly close: (record: EnergyRefillRecord) => void;
}

export const refillCounters = keyedRegistry<EnergyType, RefillCounter>('refillCounters');
