import type { ImageSourcePropType, ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';
import { featurePart } from '../featurePart';

/** The side of the square that a cell takes. */
export const kProductRewardCellContainerSize = 90;

export interface ProductRewardCellProps {
  productIdentifier?: string | undefined;
  /** Drawn where no product is named. */
  packageIdentifier?: string | undefined;
  /** Drawn in place of either. */
  fastImageSource?: ImageSourcePropType | undefined;
  /** On a badge; none for 0. */
  count?: number | undefined;
  /** Its name stands beside it: players who listen hear it there. */
  isNamed?: boolean | undefined;
  /** Leaves out the light that plays over the picture. */
  shouldDisableAnimation?: boolean | undefined;
  wrapperStyle?: StyleProp<ViewStyle>;
  iconStyle?: StyleProp<ImageStyle>;
  lottieStyle?: StyleProp<ViewStyle>;
  badgeStyle?: StyleProp<ViewStyle>;
  badgeTextStyle?: StyleProp<TextStyle>;
}

/** Something that the player has been given, and how many of it. The economy draws it. */
export const ProductRewardCell = featurePart<ProductRewardCellProps>('ProductRewardCell');
