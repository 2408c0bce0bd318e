/*
 * Draws one reward as a picture with a looping sparkle over it and a badge for the amount. A ready
 * image source comes before the product, and the product before the package. The sparkle is left
 * out when the caller or the reduced motion setting asks for it.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { kProductRewardCellContainerSize, type ProductRewardCellProps } from '@/ui/rewards/ProductRewardCell';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { RewardThumbnail } from '@/ui/progress/RewardThumbnail';
import { amountOfGoods, spokenGoods } from './amountOfGoods';
import DynamicThumbnail from './DynamicThumbnail';
import { ProductThumbnailContext } from './ProductThumbnail';
import { RewardsCountBadge } from './RewardsCountBadge';
import { sparkleAnimations } from './sparkleAnimations';

/**
 * Shared by the picture and the sparkle, so that the two cover each other.
 */
const kIconSize = 60;

export default function ProductRewardCell(props: ProductRewardCellProps) {
  const { productIdentifier, packageIdentifier, fastImageSource, isNamed, shouldDisableAnimation } = props;
  // Can be a number, a duration in words, or undefined. Undefined and 0 both leave the badge out.
  const count = amountOfGoods(productIdentifier ?? '', props.count);
  // The function given to useState runs once per mount, so the sparkle does not change on later
  // renders. Math.random stays below 1, so with 4 animations the index runs from 0 to 3. The list
  // must not be empty.
  const [sparkle] = useState(() => sparkleAnimations[Math.floor(Math.random() * sparkleAnimations.length)]!);
  return (
    <View style={[styles.cell, props.wrapperStyle]}>
      {fastImageSource ? (
        <RewardThumbnail imageSource={fastImageSource} style={[styles.icon, props.iconStyle]} />
      ) : (
        <DynamicThumbnail
          assetUrl={productIdentifier ?? packageIdentifier}
          context={ProductThumbnailContext.MysteryBoxRewards}
          style={[styles.icon, props.iconStyle]}
        />
      )}
      {!shouldDisableAnimation && !isMotionReduced() && (
        <OverlayLottie loop source={sparkle} style={[styles.sparkle, props.lottieStyle]} />
      )}
      {count ? (
        <RewardsCountBadge
          count={count}
          badgeStyle={props.badgeStyle}
          badgeTextStyle={props.badgeTextStyle}
          textProps={{ 'aria-label': isNamed ? String(count) : spokenGoods(productIdentifier ?? '', props.count!) }}
        />
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  cell: {
    width: kProductRewardCellContainerSize,
    height: kProductRewardCellContainerSize,
    alignItems: 'center',
    justifyContent: 'center',
  },
  icon: { width: kIconSize, height: kIconSize },
  sparkle: { position: 'absolute', width: kIconSize, height: kIconSize, pointerEvents: 'none' },
});
