import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { MysteryBoxRewardsData, MysteryBoxRewardsDialog, RewardsSummary } from '@/features/rewards';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { type LeaderboardReward, productsIn } from '../models/leaderboardAnswers';

export interface LeaderboardsRewardsDialogProps {
  /** As the server has answered. */
  rewards: LeaderboardReward;
  title?: string | undefined;
  /** Below the title. */
  subtext?: string | undefined;
  buttonText?: string | undefined;
  /** The box that opens first. Without one all shows at once. */
  mysteryBoxAssetName?: string | undefined;
  onMount?: (() => unknown) | undefined;
  /** The box is open, and what was in it has shown. */
  onSeenReward?: (() => unknown) | undefined;
  onClick?: (() => unknown) | undefined;
}

function read(rewards: LeaderboardReward): MysteryBoxRewardsData {
  const data = new MysteryBoxRewardsData();
  DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsDataWithoutUserSync(data, productsIn(rewards));
  return data;
}

export default function LeaderboardsRewardsDialog(props: LeaderboardsRewardsDialogProps) {
  const { buttonText, mysteryBoxAssetName: assetName, onClick, onMount, onSeenReward, rewards } = props;
  const { subtext, title } = props;
  const controller = useDialogController();
  const [data] = useState(() => read(rewards));
  useMountEffect(() => void onMount?.());
  const finish = () => {
    onClick?.();
    void controller?.dismiss();
  };
  return assetName ? (
    <MysteryBoxRewardsDialog
      rewardsData={data}
      assetName={assetName}
      title={title}
      subtitle={subtext}
      buttonText={buttonText}
      onSeenReward={onSeenReward}
      onDismiss={finish}
    />
  ) : (
    <RewardsSummary
      mysteryBoxRewardData={data}
      title={title}
      subtitle={subtext}
      buttonText={buttonText}
      onPress={finish}
    />
  );
}
