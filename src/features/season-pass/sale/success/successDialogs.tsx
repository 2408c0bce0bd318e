/*
 * Two dialogs that follow the purchase of the VIP side, each reporting its view once when it
 * mounts. The purchase dialog hands its picture to the celebration overlay, which brings sound,
 * ribbon and the closing timer. The dialog about the ads is a standard overlay with a button
 * instead, and its rays and picture are stacked in the middle content.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import type { PackageModel } from '@/features/economy';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { RaysLottieData } from '@/ui/overlay/lottie/raysAnimations';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { OverlayElement } from '@/ui/overlay/standard/OverlayElement';
import { OverlayElementLottie } from '@/ui/overlay/standard/OverlayElementLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import { type PassOrigin, SeasonPassDialogTaxonomy } from '../../taxonomy/words';
import '../texts/saleTexts';
import { SeasonPassCelebrationOverlay } from './SeasonPassCelebrationOverlay';

export interface SeasonPassVipPurchaseSuccessDialogProps {
  /**
   * Goes into the tracking call and changes nothing on the screen.
   */
  origin?: PassOrigin | undefined;
  /**
   * With null, or a season that has no VIP icon of its own, the built-in crown is shown.
   */
  season: PersonalDooberEventChallengeModel | null;
  package?: PackageModel | undefined;
}

/** The VIP side is the player's. It goes by itself. */
export const SeasonPassVipPurchaseSuccessDialog = observer(function SeasonPassVipPurchaseSuccessDialog({
  origin,
  season,
}: SeasonPassVipPurchaseSuccessDialogProps) {
  useMountEffect(() => SeasonPassTaxonomy.trackDialogViewed(SeasonPassDialogTaxonomy.PurchasePremiumSuccess, origin));
  return (
    <SeasonPassCelebrationOverlay title={loc('season_pass_vip_purchase_confirm')}>
      <Image
        source={season?.getAssetSourceByKey('icon_vip') ?? Images.icon_vip_crown}
        resizeMode="contain"
        style={styles.icon}
      />
    </SeasonPassCelebrationOverlay>
  );
});

/** The ads are gone, until the season ends. */
export const SeasonPassVipAdsFreeRewardDialog = observer(function SeasonPassVipAdsFreeRewardDialog({
  hasMoreDialogsInFlow = false,
}: {
  /**
   * Chooses the button's label and nothing else; the order of the dialogs is decided by the
   * caller.
   */
  hasMoreDialogsInFlow?: boolean;
}) {
  useMountEffect(() => SeasonPassTaxonomy.trackDialogViewed(SeasonPassDialogTaxonomy.AdsFreeReward));
  return (
    <StandardOverlay
      forceFlow
      bannerText={loc('season_pass_rewards_title_banner')}
      title={loc('season_pass_rewards_title_premium_perk')}
      subtext={loc('season_pass_rewards_subtitle_ads_free')}
      animationOverrides={entries}
      middleContent={
        <View style={styles.stage}>
          <OverlayElementLottie
            loop
            element={OverlayElement.MiddleContent}
            source={RaysLottieData}
            style={StyleSheet.absoluteFill}
          />
          <Image source={Images.image_ads_free} resizeMode="contain" style={styles.noAds} />
        </View>
      }
      buttonText={loc(hasMoreDialogsInFlow ? 'season_pass_rewards_cta_more' : 'season_pass_rewards_cta_end')}
    />
  );
});

/**
 * One array for all renders, so that the overlay does not get new overrides each time.
 */
const entries = [kMiddleContentStandardScaleAnimation];

/**
 * The stage is a square of at least 320 points, which the rays fill. The picture of 130 sits in
 * its centre, with 95 points of rays on each side at the smallest size. The icon is as wide as the
 * content column of the celebration overlay, 300 points.
 */
const styles = StyleSheet.create({
  icon: { width: 300, height: 150 },
  stage: { alignItems: 'center', justifyContent: 'center', minHeight: 320, aspectRatio: 1 },
  noAds: { width: 130, height: 130 },
});
