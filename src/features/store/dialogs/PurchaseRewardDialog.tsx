import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { type PackageModel, PackageUtils } from '@/features/economy';
import { FramedPlayer } from '@/features/profile-frames';
import { MysteryBoxRewardsData, RewardsSummary } from '@/features/rewards';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';

interface PurchaseRewardDialogProps {
  packageModel: PackageModel;
  onPressOk?: (() => unknown) | undefined;
}

/** A frame can be put on at once. */
const BoughtFrame = ({ packageModel, onPressOk }: PurchaseRewardDialogProps) => (
  <StandardOverlay
    title={loc('store_bought_title')}
    message={packageModel.firstProduct?.localizedProductName}
    middleContent={<FramedPlayer goods={packageModel} size={150} />}
    buttonText={loc('store_frame_wear')}
    onPress={() => {
      void DependencyContainer.get(ScreenStoreTypes.ProfileFrames).equipProfileFrame(packageModel);
      onPressOk?.();
    }}
    secondaryButtonText={loc('store_frame_later')}
    onPressSecondary={onPressOk}
    onClosePress={onPressOk}
  />
);

/** What the player has bought. Coins fly into the purse. */
export const PurchaseRewardDialog = (props: PurchaseRewardDialogProps) =>
  props.packageModel.isProfileFrame ? <BoughtFrame {...props} /> : <BoughtGoods {...props} />;

const BoughtGoods = ({ packageModel, onPressOk }: PurchaseRewardDialogProps) => {
  const controller = useDialogController();
  const mysteryBoxStore = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  const [rewards] = useState(() => {
    const bought = new MysteryBoxRewardsData();
    mysteryBoxStore.populateRewardsDataWithoutUserSync(bought, PackageUtils.createProductMap(packageModel) ?? {});
    return bought;
  });
  const finish = () => {
    void controller?.dismiss();
    onPressOk?.();
  };
  return <RewardsSummary title={loc('store_bought_title')} mysteryBoxRewardData={rewards} onPress={finish} />;
};
