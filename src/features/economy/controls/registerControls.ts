import { ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { ConfirmationInventoryBar } from '@/ui/dialog/DialogInventoryBar';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';

/** What the economy draws inside shared controls. */
export function registerEconomyControls(): void {
  ConfirmationInventoryBar.register(() => import('./inventory-bar/ConfirmationInventoryBar'));
  DynamicThumbnail.register(() => import('./DynamicThumbnail'));
  PackageThumbnail.register(() => import('./PackageThumbnail'));
  ProductRewardCell.register(() => import('./ProductRewardCell'));
}
