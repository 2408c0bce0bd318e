import { type ReactNode, useState } from 'react';
import { View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { type CoinProductModel, InventoryTaxonomy, type PackageModel } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { OverlayPrimaryButton, OverlayTextButton } from '@/ui/overlay/standard/overlayButtons';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import '../texts/rewardTexts';
import { kWayOut, LooksStage, type LooksStageProps, useLeave } from './LooksStage';

export interface FrameReward {
  /** It may be a box that held the frame. */
  readonly package: PackageModel | undefined;
  readonly product: CoinProductModel;
}

interface FrameRewardsProps<Frame extends FrameReward> extends Pick<
  LooksStageProps<Frame>,
  'captionOf' | 'Stage' | 'title'
> {
  frames: readonly Frame[];
  /** For the analytics: the dialog’s name and the feature’s. */
  place: string;
  feature: string;
  /** Stands between the frame and the buttons. */
  renderPreview?: ((frame: Frame) => ReactNode) | undefined;
  onEquip?: ((frame: Frame) => unknown) | undefined;
  onNotNow?: ((frame: Frame) => unknown) | undefined;
  /** In place of closing the dialog. */
  onDismiss?: (() => unknown) | undefined;
}

async function wear(reward: FrameReward, place: string, feature: string): Promise<void> {
  const { product_identifier: productId } = reward.product;
  const packageId = reward.package?.package_identifier ?? productId;
  const level = DependencyContainer.get(DomainStoreTypes.User).loggedInUser?.level ?? 0;
  InventoryTaxonomy.trackProfileFrameRewardEquipCTAClicked(packageId, level);
  const frames = DependencyContainer.get(ScreenStoreTypes.ProfileFrames);
  const isWorn = await frames.equipProfileFrameWithProductId(productId);
  if (isWorn) InventoryTaxonomy.trackEquipProfileFrame(packageId, true, place, feature);
  else InventoryTaxonomy.trackEquipProfileFrameFailed(packageId, false);
}

/** The frames that the player has won. One of them can be put on at once. */
export function FrameRewards<Frame extends FrameReward>(props: FrameRewardsProps<Frame>) {
  const { feature, frames, onDismiss, onEquip, onNotNow, place, renderPreview, ...stage } = props;
  const [index, setIndex] = useState(0);
  const leave = useLeave(onDismiss);
  const frame = frames[index];
  const equip = () => {
    if (frame) {
      onEquip?.(frame);
      void wear(frame, place, feature);
    }
    leave();
  };
  const notNow = () => {
    if (frame) onNotNow?.(frame);
    leave();
  };
  useHardwareBack(() => {
    notNow();
    return true;
  });
  return (
    <LooksStage
      {...stage}
      items={frames}
      draw={({ product }) => <FramedPlayer goods={product} size={kPlayer} />}
      onIndexChanged={setIndex}
    >
      {frame && renderPreview?.(frame)}
      <View>
        <OverlayPrimaryButton keepOpenOnPress text={loc('lrm3_achievement_level_up_reward_equip')} onPress={equip} />
        <OverlayTextButton keepOpenOnPress style={kWayOut} text={loc('lrm3_achievement_not_now')} onPress={notNow} />
      </View>
    </LooksStage>
  );
}

/** Its frame is a tenth larger. */
const kPlayer = 216;
