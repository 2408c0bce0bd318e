import { isBoxAssetName } from '@/features/rewards';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';

/** As large as its box. Mystery boxes bear the names of their pictures. */
export const RewardPicture = ({ productId }: { productId: string }) => (
  <DynamicThumbnail
    assetUrl={productId}
    forceUsePackageThumbnail={isBoxAssetName(productId)}
    context="MysteryBoxRewards"
  />
);
