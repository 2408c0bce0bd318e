/*
 * Draws the dialogs that the offer's UI store loads on demand: the offer itself, the reward or its
 * refusal after connecting, and the question before disconnecting. The congratulations get the
 * amount and the claim function as props from that store, while the offer and the disconnect
 * dialog look the store up themselves. Logins, grants and their errors stay in the store; the
 * dialogs only react to a true or false.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardDialogWithBackgroundImage } from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { kProductRewardCellContainerSize, ProductRewardCell } from '@/ui/rewards/ProductRewardCell';
import { SocialColors } from '../featureColours';
import '../texts/friendsTexts';
import IncentivizedFbConnectButton from './IncentivizedFbConnectButton';
import { IncentivizedFbConnectCreativeType } from './IncentivizedFbConnectStore';
import { IncentivizedFbConnectTaxonomy as taxonomy } from './IncentivizedFbConnectTaxonomy';

/**
 * The gradient runs from the top left corner to a point 40% along the bottom edge, which gives it
 * a slight slant.
 */
const background = { colors: SocialColors.connectDialog, start: { x: 0, y: 0 }, end: { x: 0.4, y: 1 } };

/** The offer over the board. It stays until the player is connected, or wants none. */
export const IncentivizedFbConnectDialog = observer(() => {
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  const { coinAmount, creativeType } = DependencyContainer.get(DomainStoreTypes.IncentivizedFbConnect);
  const controller = useDialogController();
  // Any creative other than coins, known or not, gets the friends message and an empty subtitle.
  const isForCoins = creativeType === IncentivizedFbConnectCreativeType.Coins;
  // Only a true outcome dismisses the dialog, so a cancelled or failed login leaves it open for
  // another try. The handlers for declining and closing just count which of the two it was.
  return (
    <StandardDialogWithBackgroundImage
      debugBreadcrumbName="IncentivizedFbConnectDialog"
      backgroundGradientProps={background}
      title={offer.bannerTitle}
      subtitle={isForCoins ? loc('incentivized_fb_connect_widget_title_coins') : ''}
      message={
        isForCoins
          ? sprintf(loc('incentivized_fb_connect_widget_subtitle_coins'), coinAmount)
          : loc('incentivized_fb_connect_dialog_message_friends')
      }
      middleContent={
        <View style={styles.middle}>
          <Image source={offer.icon} />
          <IncentivizedFbConnectButton
            buttonText={loc('incentivized_fb_connect_dialog_connect')}
            surfacingPoint={taxonomy.popup}
            onPress={isConnected => isConnected && void controller?.dismiss()}
            buttonStyle={styles.large}
            buttonTextStyle={styles.largeText}
          />
        </View>
      }
      secondaryButtonText={loc('incentivized_fb_connect_dialog_secondary_button')}
      onPressSecondary={() => taxonomy.trackPopupDeclined({ isCloseButton: false })}
      onClosePress={() => taxonomy.trackPopupDeclined({ isCloseButton: true })}
    />
  );
});

interface CongratsProps {
  /**
   * Handed over as a fixed number, so the amount on screen stays the same if the experiment's
   * value changes while the overlay is open.
   */
  readonly coinsGranted: number;
  /** Whether the player has them now. */
  readonly acceptIncentivizedOffer: () => Promise<boolean>;
}

/** The player is connected. The coins come with the button; if they don't, it can be pressed again. */
export const IncentivizedFbConnectCongratsOverlay = observer(
  ({ coinsGranted, acceptIncentivizedOffer }: CongratsProps) => {
    const controller = useDialogController();
    const [isClaiming, setClaiming] = useState(false);
    // After success `isClaiming` stays true, so the button remains disabled while the overlay
    // leaves and no second claim can start. Only a false answer frees it again. No try is needed,
    // since the store catches a failed grant and answers false.
    const claim = async () => {
      if (isClaiming) return;
      setClaiming(true);
      if (await acceptIncentivizedOffer()) void controller?.dismiss();
      else setClaiming(false);
    };
    // `keepOpenOnPress` leaves the closing to `claim`, which has to wait for the grant. Closing
    // without claiming is merely counted: the date of the last reward stays as it was, so the
    // coins can still be had at a later connection.
    return (
      <StandardOverlay
        logoContent={<Image source={Images.image_rewards} resizeMode="contain" style={styles.otto} />}
        title={loc('incentivized_fb_connect_congrats_title')}
        subtext={loc('incentivized_fb_connect_congrats_subtitle')}
        bannerText={loc('incentivized_fb_connect_banner_text')}
        middleContent={
          <ProductRewardCell
            productIdentifier={kMysteryBoxCoinProductId}
            count={coinsGranted}
            wrapperStyle={styles.reward}
          />
        }
        animationOverrides={[kMiddleContentStandardScaleAnimation]}
        buttonText={loc('incentivized_fb_connect_congrats_cta')}
        buttonProps={{ keepOpenOnPress: true, disabled: isClaiming }}
        onPress={() => void claim()}
        onClosePress={taxonomy.trackRewardClosed}
      />
    );
  },
);

/**
 * Comes instead of the congratulations when the last reward lies within the claim cap. The player
 * is connected nonetheless, so the button has nothing left to do.
 */
export const IncentivizedFbConnectNoRewardDialog = observer(() => (
  <StandardDialog
    title={loc('incentivized_fb_connect_no_rewards_title')}
    message={loc('incentivized_fb_connect_no_rewards_message')}
    buttonText={loc('incentivized_fb_connect_no_rewards_ok')}
  />
));

/** Players who disconnect lose sight of their friends. */
export const DisconnectDialog = observer(() => {
  // The main button is the one that disconnects, through the store so that it is counted as well.
  // The second button has no handler and changes nothing.
  const offer = DependencyContainer.get(ScreenStoreTypes.IncentivizedFbConnect);
  return (
    <StandardDialog
      title={loc('incentivized_fb_connect_disconnect_dialog_title')}
      message={loc('incentivized_fb_connect_disconnect_dialog_subtitile')}
      buttonText={loc('incentivized_fb_connect_disconnect_dialog_primary_btn')}
      onPress={() => offer.disconnectFromFacebook()}
      secondaryButtonText={loc('incentivized_fb_connect_disconnect_dialog_secondary_btn')}
    />
  );
});

/**
 * The large button's radius of 23 is half its height of 46, which makes its ends fully round; the
 * two have to change together.
 */
const styles = StyleSheet.create({
  otto: { width: 200, height: 150 },
  middle: { alignItems: 'center', gap: 14 },
  large: { minWidth: 200, height: 46, borderRadius: 23 },
  largeText: { fontSize: 20, lineHeight: 25 },
  reward: { width: kProductRewardCellContainerSize, height: kProductRewardCellContainerSize },
});
