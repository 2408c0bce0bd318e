/*
 * Offers the season pass with its freedom from ads as the main picture, next to the top VIP
 * rewards and the price. The dialog holds no state of its own: it reads rewards and price text
 * from the season pass store, and tells its owner through callbacks when it is viewed, confirmed
 * or closed.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { PackageModel } from '@/features/economy';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import '../texts/saleTexts';
import { SeasonPassPurchaseDialogMainRewardsPreview } from './SeasonPassPurchaseDialogMainRewardsPreview';
import { useOfferedSeason } from './useOfferedSeason';

interface SeasonPassAdsFreeUpsellDialogProps {
  /**
   * Used here for the price on the button. The confirm callback doesn't get it back, so the owner
   * must know which package it offered.
   */
  package: PackageModel;
  onView: () => unknown;
  onPurchaseConfirm: () => unknown;
  /**
   * Called by "not now" and by the close button alike, so the owner can't tell the two apart.
   */
  onClose: () => unknown;
}

/** Sells the pass that takes the ads away to those who have just seen some. */
const SeasonPassAdsFreeUpsellDialog = observer(function SeasonPassAdsFreeUpsellDialog(
  props: SeasonPassAdsFreeUpsellDialogProps,
) {
  // `getLocalizedVIPPackageCost` is taken off the store and called on its own, so it has to work
  // without `this`.
  const { getLocalizedVIPPackageCost, passPreviews } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const season = useOfferedSeason();
  // Stands before the return below to keep the order of hooks, and so reports a view even when
  // there is no season to draw.
  useMountEffect(() => void props.onView());
  if (!season) return null;
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="SeasonPassAdsFreeUpsellDialog"
      topOverflowContent={<Image source={Images.image_ads_free_package} resizeMode="contain" style={styles.picture} />}
      title={loc('season_pass_ads_free_upsell_title')}
      message={loc('season_pass_vip_purchase_message')}
      middleContent={<SeasonPassPurchaseDialogMainRewardsPreview rewards={passPreviews.previewVipRewards.topRewards} />}
      buttonText={sprintf(loc('season_pass_vip_purchase_for'), getLocalizedVIPPackageCost(props.package))}
      onPress={() => props.onPurchaseConfirm()}
      secondaryButtonText={loc('season_pass_not_now')}
      onPressSecondary={() => props.onClose()}
      onClosePress={() => props.onClose()}
    />
  );
});
export default SeasonPassAdsFreeUpsellDialog;

const styles = StyleSheet.create({ picture: { width: 150, height: 130 } });
