import { useState } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { OverlayPrimaryButton, OverlayTextButton } from '@/ui/overlay/standard/overlayButtons';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { Fonts, NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { CosmeticStage, kWayOut, useLeave } from './CosmeticStage';
import type { ProfileFrameReward } from './readClaim';
import { nameWithLevel } from './rewardTitles';
import { SeatPreview } from './SeatPreview';

interface SeasonPassProfileFrameRewardDialogProps {
  profileFramePackageModel: readonly ProfileFrameReward[];
  onDismiss?: (() => unknown) | undefined;
}

async function wear({ package: packageModel, product }: ProfileFrameReward): Promise<void> {
  const { product_identifier: productId } = product;
  const packageId = packageModel?.package_identifier ?? productId;
  const level = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.level ?? 0;
  SeasonPassTaxonomy.trackRewardClaimEquipImmediate(productId);
  InventoryTaxonomy.trackProfileFrameRewardEquipCTAClicked(packageId, level);
  // By its own name: the package may be a box that held it.
  const isWorn = await DependencyContainer.get(ScreenStoreTypes.ProfileFrames).equipProfileFrameWithProductId(
    productId,
  );
  const { seasonPassDialog } = InventoryTaxonomy;
  if (isWorn) InventoryTaxonomy.trackEquipProfileFrame(packageId, true, seasonPassDialog, Taxonomy.seasonPass);
  else InventoryTaxonomy.trackEquipProfileFrameFailed(packageId, false);
}

/** The frames that the player has won. One of them can be put on at once. */
export function SeasonPassProfileFrameRewardDialog({
  onDismiss,
  profileFramePackageModel: frames,
}: SeasonPassProfileFrameRewardDialogProps) {
  const [index, setIndex] = useState(0);
  const leave = useLeave(onDismiss);
  const frame = frames[index];
  const equip = () => {
    if (frame) void wear(frame);
    leave();
  };
  const notNow = () => {
    if (frame) SeasonPassTaxonomy.trackRewardClaimEquipNotNow(frame.product.product_identifier);
    leave();
  };
  useHardwareBack(() => {
    notNow();
    return true;
  });
  return (
    <CosmeticStage
      title={loc('season_pass_rewards_title_profile_frames', { count: frames.length })}
      items={frames}
      captionOf={({ product, rewardLevel }) => nameWithLevel(product.localizedProductName, rewardLevel)}
      draw={({ product }) => <FramedPlayer goods={product} size={kPlayer} />}
      onIndexChanged={setIndex}
    >
      <View style={styles.preview}>
        {frame && <SeatPreview frame={frame.product} />}
        <Text style={styles.hint}>{loc('season_pass_rewards_frame_preview')}</Text>
      </View>
      <View>
        <OverlayPrimaryButton keepOpenOnPress text={loc('lrm3_achievement_level_up_reward_equip')} onPress={equip} />
        <OverlayTextButton keepOpenOnPress style={kWayOut} text={loc('lrm3_achievement_not_now')} onPress={notNow} />
      </View>
    </CosmeticStage>
  );
}

/** Its frame is a tenth larger. */
const kPlayer = 216;

const styles = StyleSheet.create({
  preview: { flex: 1, gap: 14, paddingVertical: 14, pointerEvents: 'none' },
  hint: { ...Fonts.label2, textAlign: 'center', color: NeutralColors.white },
});
