import type { PackageModel } from '@/features/economy';
import { featurePart } from '@/ui/featurePart';
import type { OptimizedStoreBundleCell } from './cells/bundles/OptimizedStoreBundleCell';

/** Sells the running season's pass. The season pass registers it: it knows what is in the pass, and how the season looks. */
export const StoreSeasonPassPremiumSection = featurePart<{
  readonly packageModel: PackageModel;
  /** Draws it, given its texts and contents. */
  readonly storeBundleComponentFunction: typeof OptimizedStoreBundleCell;
}>('StoreSeasonPassPremiumSection');
