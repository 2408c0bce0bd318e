/*
 * Puts the VIP offer into one standard dialog, with the icon, rewards picture and banner taken
 * from the season in the props. Buying and closing are left to the caller: a tap is first counted
 * in countTokensOffer and then handed on through the matching callback. Beside this,
 * useOfferedSeason watches the stores, so the dialog can also close without a tap.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { PackageModel } from '@/features/economy';
import { HighlightText } from '@/ui/controls/HighlightText';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { PersonalDooberEventChallengeModel } from '../../models/PersonalDooberEventChallengeModel';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import { type PassOrigin, SeasonPassPurchaseDialogVariant } from '../../taxonomy/words';
import '../texts/saleTexts';
import { countTokensOffer } from './countTokensOffer';
import { useOfferedSeason } from './useOfferedSeason';

interface SeasonPassVipPurchaseLegacyDialogProps {
  /** Where the player came from. */
  source: PassOrigin;
  /**
   * Gives the pictures only. Whether the offer may stay open is decided by useOfferedSeason, which
   * reads the store and not this prop.
   */
  season: PersonalDooberEventChallengeModel;
  /**
   * Sets the price on the button. The confirm callback gets no arguments, so the caller has to buy
   * this same package for the price to hold.
   */
  package: PackageModel;
  onPurchaseConfirm: () => unknown;
  onClosePress?: (() => unknown) | undefined;
}

/** The older offer, for seasons that ask for it: their pictures are made for it. */
export const SeasonPassVipPurchaseLegacyDialog = observer(function SeasonPassVipPurchaseLegacyDialog(
  props: SeasonPassVipPurchaseLegacyDialogProps,
) {
  const { season, source } = props;
  const { getLocalizedVIPPackageCost } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  // Called for its closing alone; the season it returns is not needed, as the pictures come from
  // the props.
  useOfferedSeason();
  // Tied to mounting, so that later renders, such as one for a new price, do not count the offer
  // as seen again.
  useMountEffect(() => {
    SeasonPassTaxonomy.trackPurchaseDialogViewed(source, SeasonPassPurchaseDialogVariant.Default);
    countTokensOffer.shown(source);
  });
  // Can be missing. The plain style then lays a dark ground under the banner's white text, which
  // would otherwise have nothing behind it.
  const banner = season.getAssetSourceByKey('dialog_banner');
  return (
    <StandardDialog
      debugBreadcrumbName="SeasonPassVipPurchaseLegacyDialog"
      topOverflowContent={
        <Image
          source={season.getAssetSourceByKey('icon_vip') ?? Images.icon_vip_crown}
          resizeMode="contain"
          style={styles.icon}
        />
      }
      topOverflowContentHeight={80}
      message={<HighlightText>{loc('season_pass_vip_purchase_message')}</HighlightText>}
      middleContent={
        <View style={styles.middle}>
          <Image
            source={season.getAssetSourceByKey('image_rewards') ?? Images.image_season_otto}
            resizeMode="contain"
            style={styles.rewards}
          />
          <ImageBackground source={banner} style={[styles.banner, !banner && styles.plain]}>
            <FittingText numberOfLines={1} style={styles.bannerText}>
              {loc('season_pass_vip_purchase_banner')}
            </FittingText>
          </ImageBackground>
          <Text style={styles.perk}>{loc('season_pass_vip_purchase_temp_perk')}</Text>
        </View>
      }
      buttonText={sprintf(loc('season_pass_vip_purchase_for'), getLocalizedVIPPackageCost(props.package))}
      onPress={() => {
        // Counted before the callback runs, so the press is kept whatever the caller then does
        // with the dialog.
        countTokensOffer.pressed(source);
        props.onPurchaseConfirm();
      }}
      onClosePress={() => {
        // Counted even when the caller has passed no onClosePress.
        countTokensOffer.closed(source);
        props.onClosePress?.();
      }}
    />
  );
});

/**
 * The icon's height of 80 equals topOverflowContentHeight above; change the two together.
 */
const styles = StyleSheet.create({
  icon: { width: 200, height: 80 },
  middle: { alignItems: 'center' },
  rewards: { width: 300, height: 150 },
  banner: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 280,
    height: 32,
    marginTop: 12,
  },
  plain: { backgroundColor: NeutralColors.quillInk },
  bannerText: { fontFamily: FontNames.museo700, fontSize: 19, color: NeutralColors.white },
  perk: { ...Fonts.label2, width: 270, marginTop: 12, textAlign: 'center', color: NeutralColors.quillInk },
});
