import { useRef } from 'react';
import { Image, type ImageStyle, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { easings } from '@/ui/animation/easings';
import { ZoomInView } from '@/ui/animation/ZoomInView';
import { DialogFadeAndScalingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { kDialogTopOverflowContentMaxHeight, kStandardDialogSideMargin } from '@/ui/dialog/dialogConstants';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { AuthorizationStatus, IncentivizedNotificationType } from '../optInStatuses';
import '../texts/pushOptInTexts';
import { AnimatedThreeBenefitDialogBody } from './AnimatedThreeBenefitDialogBody';
import { AnimatedThreeBenefitDialogHeaderImage } from './AnimatedThreeBenefitDialogHeaderImage';
import { IncentivizedNotificationDialogAnimationValues, ThreeBenefitDialogAnimationValues } from './animationValues';
import { ringingAnimation } from './ringingAnimation';
import { showCongratulations } from './showCongratulations';

interface IncentivizedNotificationDialogProps {
  /** Whether coins are promised. */
  incentivizedType: IncentivizedNotificationType;
  coinCount: number;
  onShow: () => unknown;
  /** Asks the system. Answers what the player has decided in the end. */
  onCtaPressed: () => Promise<AuthorizationStatus | undefined>;
  /** Pays the coins and answers how many, 0 after a failure. */
  acceptIncentivizedOffer: () => Promise<number>;
  congratsDialogOnShow: (coins: number) => unknown;
  onDismiss: () => unknown;
  /** All that the prompt has led to is over. */
  onFlowCompleted: () => unknown;
}

/** A small screen has no room for the largest texts, and the button must stay on it. */
const textSize = DeviceInfoService.isSmallScreenDevice() ? { maxFontSizeMultiplier: 1.3 } : {};

/** Otto asks whether he may tell the player what happens: the soft prompt. It stays while the system asks. */
export const IncentivizedNotificationDialog = (props: IncentivizedNotificationDialogProps) => {
  const hasReward = props.incentivizedType === IncentivizedNotificationType.WithReward;
  const follow = useFlow(props);
  return (
    <StandardDialogWithHeader
      debugBreadcrumbName="IncentivizedNotificationDialog"
      topOverflowContent={
        <AnimatedThreeBenefitDialogHeaderImage
          image={hasReward ? Images.image_incentivized_pn_coins : Images.image_incentivized_pn}
          lottieSource={ringingAnimation}
          lottieDelay={IncentivizedNotificationDialogAnimationValues.lottieDelay}
          lottieStyle={styles.art}
          shouldLoopAnimation
        />
      }
      title={dialogHeaderTitle(props)}
      message={loc('push_notif_incentivized_message')}
      headerSectionOverrides={{ titleProps: textSize, messageProps: textSize }}
      middleContent={
        <AnimatedThreeBenefitDialogBody
          {...textSize}
          firstRowImage={Images.icon_incentivized_pn_yourturn}
          firstRowText={loc('push_notif_incentivized_benefit_your_turn')}
          secondRowImage={Images.icon_incentivized_pn_chat}
          secondRowText={loc('push_notif_incentivized_benefit_chat')}
          thirdRowImage={Images.icon_incentivized_pn_solobot}
          thirdRowText={loc('push_notif_incentivized_benefit_bots')}
        />
      }
      buttonText={dialogButtonTitle(props)}
      onPress={follow}
      buttonProps={{
        keepOpenOnPress: true,
        ...(hasReward && { textProps: { style: styles.besideCoins } }),
        wrapper: button => (
          <DialogFadeAndScalingAnimation entryDelay={ctaAppearDelay} entryDuration={ctaAppearDuration}>
            {button}
            {hasReward && <Coins />}
          </DialogFadeAndScalingAnimation>
        ),
      }}
    />
  );
};

const { ctaAppearDelay, ctaAppearDuration } = ThreeBenefitDialogAnimationValues;
const { coinZoomInDelay, coinZoomInDuration } = IncentivizedNotificationDialogAnimationValues;

const dialogHeaderTitle = ({ incentivizedType, coinCount }: IncentivizedNotificationDialogProps): string =>
  incentivizedType === IncentivizedNotificationType.WithReward
    ? sprintf(loc('push_notif_incentivized_title_reward'), coinCount)
    : loc('push_notif_incentivized_title');

const dialogButtonTitle = ({ incentivizedType, coinCount }: IncentivizedNotificationDialogProps): string =>
  incentivizedType === IncentivizedNotificationType.WithReward
    ? sprintf(loc('push_notif_incentivized_cta_reward'), coinCount)
    : loc('push_notif_incentivized_cta');

/** Tells the store what becomes of the prompt, and answers what the button does. */
function useFlow(props: IncentivizedNotificationDialogProps): () => Promise<void> {
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const dialogController = useDialogController();
  const isFollowed = useRef(false);
  useMountEffect(() => {
    props.onShow();
    return () => {
      props.onDismiss();
      if (!isFollowed.current) props.onFlowCompleted();
    };
  });

  const claim = async () => {
    const coins = await props.acceptIncentivizedOffer();
    if (coins > 0) await showCongratulations(dialogUIStore, coins, props.congratsDialogOnShow).whenDismissed;
  };
  return async () => {
    if (isFollowed.current) return;
    isFollowed.current = true;
    try {
      const status = await props.onCtaPressed();
      await dialogController?.dismiss();
      const hasReward = props.incentivizedType === IncentivizedNotificationType.WithReward;
      if (hasReward && status === AuthorizationStatus.Authorized) await claim();
    } finally {
      props.onFlowCompleted();
    }
  };
}

/** They land on the button's end, as high above it as below. */
const Coins = () => (
  <View style={styles.coins}>
    <ZoomInView
      animationConfig={{ delay: coinZoomInDelay, duration: coinZoomInDuration, easing: easings.outBack }}
      scaleAnimationConfig={{ startingScale: 0.01 }}
    >
      <Image source={Images.image_incentivized_pn_coins_cta} style={styles.coinImage as ImageStyle} />
    </ZoomInView>
  </View>
);

const kCoins = 66;

const styles = StyleSheet.create({
  art: { width: (kDialogTopOverflowContentMaxHeight * 244) / 146, height: kDialogTopOverflowContentMaxHeight },
  coins: { position: 'absolute', bottom: -13, left: kStandardDialogSideMargin, pointerEvents: 'none' },
  coinImage: { width: kCoins, height: kCoins, resizeMode: 'contain' },
  besideCoins: { marginLeft: 52 },
});
