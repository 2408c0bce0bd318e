import { StyleSheet } from 'react-native';
import { kMysteryBoxCoinProductId } from '@/core/catalogue/productIds';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { FontNames } from '@/ui/theme/tokens';
import '../texts/pushOptInTexts';
import { ProductRewardCell } from '@/ui/rewards/ProductRewardCell';

interface IncentivizedNotificationCongratulationsDialogProps {
  coinsGranted: number;
  onShow?: (coinsGranted: number) => unknown;
  onDismiss?: () => unknown;
}

/** The coins that the player has got for allowing notifications. */
export const IncentivizedNotificationCongratulationsDialog = ({
  coinsGranted,
  onShow,
  onDismiss,
}: IncentivizedNotificationCongratulationsDialogProps) => {
  useMountEffect(() => {
    onShow?.(coinsGranted);
    return () => onDismiss?.();
  });
  return (
    <StandardOverlay
      title={loc('push_notif_incentivized_congratulations_title')}
      subtext={sprintf(loc('push_notif_incentivized_congratulations_subtitle'), coinsGranted)}
      buttonText={loc('push_notif_incentivized_congratulations_cta')}
      animationOverrides={[kMiddleContentStandardScaleAnimation]}
      middleContent={
        <ProductRewardCell
          productIdentifier={kMysteryBoxCoinProductId}
          count={coinsGranted}
          wrapperStyle={styles.cell}
          iconStyle={styles.whole}
          lottieStyle={styles.whole}
          badgeStyle={styles.badge}
          badgeTextStyle={styles.badgeText}
        />
      }
    />
  );
};

const styles = StyleSheet.create({
  cell: { width: 90, height: 90, alignSelf: 'center' },
  whole: { width: '100%', height: '100%' },
  badge: { left: 90 - 41, bottom: 10, width: 41, height: 22, padding: 0 },
  badgeText: { fontFamily: FontNames.museo500, fontSize: 19 },
});
