import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { kPGLDooberProductId } from '@/core/catalogue/productIds';
import { getProductImage } from '@/features/economy';

/** What a milestone pays, as goals show it. */
export const rewardPicture = (productId: string | undefined): Picture | undefined =>
  productId === kPGLDooberProductId ? Images.icon_pgl_doober_small : getProductImage(productId);
