import type { PackageModel } from '@/features/economy';
import { featurePart } from '@/ui/featurePart';

interface FrameForSaleProps {
  readonly package: PackageModel;
  readonly onBuyButtonPressed: (sold: PackageModel) => unknown;
}

/** A frame with its price, as the store draws it. */
export const FrameForSale = featurePart<FrameForSaleProps>('FrameForSale');
