import type { ImageSourcePropType } from 'react-native';
import { kPGLDooberProductId } from '@/core/catalogue/productIds';
import { getProductImage } from '@/features/economy';
import { pointsImageSource } from '@/features/season-pass';

/** What a milestone pays, as goals show it. */
export const rewardPicture = (productId: string | undefined): ImageSourcePropType | undefined =>
  productId === kPGLDooberProductId ? pointsImageSource() : getProductImage(productId);
