/*
 * Shows one won badge on the cosmetic stage, with its name and level as the caption and a button
 * to go on. The button and the hardware back key both end in onDismiss, so the caller needs to
 * handle just one way out.
 */
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { OverlayPrimaryButton } from '@/ui/overlay/standard/overlayButtons';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { DynamicThumbnail } from '@/ui/tooltip/anchors/DynamicWrappedThumbnail';
import { CosmeticStage } from './CosmeticStage';
import type { BadgeReward } from './readClaim';
import { nameWithLevel } from './rewardTitles';

interface SeasonPassBadgeRewardPageProps {
  /**
   * Wrapped in a list of one below, because the stage takes several items.
   */
  badge: BadgeReward;
  onDismiss: () => unknown;
}

/** A badge that the player has won. */
export function SeasonPassBadgeRewardPage({ badge, onDismiss }: SeasonPassBadgeRewardPageProps) {
  // Returning true marks the key press as handled, so that it does not also leave the screen
  // behind.
  useHardwareBack(() => {
    onDismiss();
    return true;
  });
  return (
    <CosmeticStage
      title={loc('season_pass_rewards_title_badge')}
      items={[badge]}
      captionOf={({ product, rewardLevel }) => nameWithLevel(product.localizedProductName, rewardLevel)}
      draw={({ product }) => <DynamicThumbnail assetUrl={product.product_identifier} style={styles.badge} />}
    >
      <OverlayPrimaryButton keepOpenOnPress text={loc('season_pass_continue')} onPress={onDismiss} />
    </CosmeticStage>
  );
}

const styles = StyleSheet.create({ badge: { width: 180, height: 180 } });
