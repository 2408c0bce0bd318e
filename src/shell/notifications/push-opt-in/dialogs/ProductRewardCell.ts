import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { featurePart } from '@/ui/featurePart';

export interface ProductRewardCellProps {
  productIdentifier: string;
  /** On a badge. */
  count?: number;
  wrapperStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  lottieStyle?: StyleProp<ViewStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  badgeTextStyle?: StyleProp<TextStyle>;
}

/** What a player has been given. The rewards draw it. */
export const ProductRewardCell = featurePart<ProductRewardCellProps>('ProductRewardCell');
