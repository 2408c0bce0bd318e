/*
 * Celebrates coins that the player already has. queueReward shows it with the quantity that
 * grantReward answered and waits for its dismissal, so nothing in here grants anything, and
 * closing it early costs the player no coins. The rays come before the reward cell and fill the
 * whole stage, which keeps them behind the cell.
 */
import { StyleSheet, View } from 'react-native';
import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import { FadeInView } from '@/ui/animation/fadeViews';
import { RaysLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { kProductRewardCellContainerSize, ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { PhoneCollectionTaxonomy } from './PhoneCollectionTaxonomy';
import './texts/phoneTexts';

/** The coins that the player has got for the number. */
export const PhoneCollectionRewardOverlay = ({ coinsGranted }: { readonly coinsGranted: number }) => (
  <StandardOverlay
    forceFlow
    bannerText={loc('vip_phone_collection_reward_banner')}
    subtext={loc('vip_phone_collection_reward_subtext')}
    middleContent={
      <View style={styles.stage}>
        <FadeInView animationConfig={{ duration: 300 }} style={StyleSheet.absoluteFill}>
          <OverlayLottie loop source={RaysLottieData} style={StyleSheet.absoluteFill} />
        </FadeInView>
        <ProductRewardCell
          productIdentifier={kMysteryBoxCoinProductId}
          count={coinsGranted}
          wrapperStyle={styles.reward}
        />
      </View>
    }
    animationOverrides={entries}
    buttonText={loc('vip_phone_collection_reward_primary_cta')}
    onOfflineDismissal={PhoneCollectionTaxonomy.trackDisconnected}
  />
);

/**
 * One array for all renders, so the overlay gets the same reference each time. It may stand below
 * the component because it is read only on rendering, when the module has already run.
 */
const entries = [kMiddleContentStandardScaleAnimation];

/**
 * The rays take their size from the stage, so without its fixed width and height they would have
 * nothing to fill.
 */
const styles = StyleSheet.create({
  stage: { alignItems: 'center', justifyContent: 'center', width: 300, height: 300 },
  reward: { width: kProductRewardCellContainerSize, height: kProductRewardCellContainerSize },
});
