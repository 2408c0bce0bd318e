import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import { kCloseButtonMargin } from '@/ui/dialog/dialogConstants';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { LoadingPage } from '@/ui/loading/LoadingPage';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { OverlaySafeArea } from '@/ui/overlay/OverlaySafeArea';
import { AccentColors, Fonts, NeutralColors, PrimaryColors } from '@/ui/theme/tokens';
import { TapjoyOfferwallTaxonomy } from './TapjoyOfferwallTaxonomy';

/** Shows while the offers load, and stays under them. After a while players can leave it. */
export const OfferwallLoadingDialog = () => (
  <OverlaySafeArea>
    <LoadingPage isDialog />
    <DialogCloseButton dialogTheme={DialogTheme.Dark} style={{ top: ScreenSize.topBarHeight() + kCloseButtonMargin }} />
    <DialogBackButtonHandler />
  </OverlaySafeArea>
);

export const OfferwallErrorDialog = () => (
  <StandardDialog
    title={loc('tapjoy_offerwall_error_title')}
    message={loc('tapjoy_offerwall_error_description')}
    buttonText={loc('tapjoy_offerwall_error_cta')}
  />
);

const animations = [kMiddleContentStandardScaleAnimation];
const trackClick = () => TapjoyOfferwallTaxonomy.trackOfferwallGrantDialog('click');

/** The coins from the offerwall have come. */
export const TapjoyCoinGrantOverlay = () => (
  <StandardOverlay
    title={loc('tapjoy_offerwall_coin_grant_title')}
    subtext={loc('tapjoy_offerwall_coin_grant_message')}
    middleContent={
      <View style={styles.coins}>
        <Image source={Images.images_rewards_coins_large} resizeMode="contain" style={styles.box} />
        <Text style={styles.disclaimer}>{loc('tapjoy_offerwall_coin_grant_disclaimer')}</Text>
      </View>
    }
    animationOverrides={animations}
    buttonText={loc('tapjoy_offerwall_coin_grant_cta')}
    onPress={trackClick}
    onClosePress={trackClick}
  />
);

const greenToBlue = { colors: [AccentColors.leaf, PrimaryColors.denim], start: { x: 0, y: 0 }, end: { x: 1, y: 1 } };

/** Some offers pay later. */
export const TapjoyOfferwallPendingOffersOverlay = () => (
  <StandardDialogWithBackgroundImage
    backgroundGradientProps={greenToBlue}
    topOverflowContent={<Image source={Images.icon_offerwall_topoverflow} resizeMode="contain" style={styles.otto} />}
    title={loc('tapjoy_offerwall_pending_rewards_title')}
    message={loc('tapjoy_offerwall_pending_rewards_subtitle')}
    middleContent={<Text style={styles.body}>{loc('tapjoy_offerwall_pending_rewards_body')}</Text>}
    buttonText={loc('tapjoy_offerwall_pending_rewards_cta')}
  />
);

const styles = StyleSheet.create({
  coins: { alignItems: 'center', justifyContent: 'center', width: '100%', minHeight: 320 },
  box: { width: 280, height: 246 },
  disclaimer: { ...Fonts.label2, marginTop: 18, textAlign: 'center', color: NeutralColors.white },
  otto: { width: 220, height: 150 },
  body: { ...Fonts.label2, paddingHorizontal: 24, textAlign: 'center', color: NeutralColors.white },
});
