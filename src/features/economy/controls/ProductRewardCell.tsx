import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { LocUtils } from '@/core/text/LocUtils';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { kProductRewardCellContainerSize, type ProductRewardCellProps } from '@/ui/rewards/ProductRewardCell';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { RewardThumbnail } from '@/ui/progress/RewardThumbnail';
import { CoinProductType } from '../models/CoinProductType';
import DynamicThumbnail from './DynamicThumbnail';
import { ProductThumbnailContext } from './ProductThumbnail';
import { RewardsCountBadge } from './RewardsCountBadge';
import { sparkleAnimations } from './sparkleAnimations';

const kIconSize = 60;

/** Goods for a time are counted in seconds, and those for ever not at all. */
function amountOf({ productIdentifier: id = '', count }: ProductRewardCellProps): number | string | undefined {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const isForTime = economyStore.productMap.get(id)?.product_type === CoinProductType.StackingExpiry;
  if (isForTime && count) return LocUtils.getStringFromTimeInterval(count * kSecondInMillis);
  return economyStore.isProductNoAds(id) ? undefined : count;
}

export default function ProductRewardCell(props: ProductRewardCellProps) {
  const { productIdentifier, packageIdentifier, fastImageSource, shouldDisableAnimation } = props;
  const count = amountOf(props);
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
        <RewardsCountBadge count={count} badgeStyle={props.badgeStyle} badgeTextStyle={props.badgeTextStyle} />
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
