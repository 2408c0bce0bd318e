import { useState } from 'react';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { type PackageModel, PackageUtils } from '@/features/economy';
import { MysteryBoxRewardsData, RewardsSummary } from '@/features/rewards';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useDependency } from '@/ui/hooks/useDependency';

interface PurchaseRewardDialogProps {
  packageModel: PackageModel;
  onPressOk?: (() => unknown) | undefined;
}

/** What the player has bought. Coins fly into the purse. */
export const PurchaseRewardDialog = ({ packageModel, onPressOk }: PurchaseRewardDialogProps) => {
  const controller = useDialogController();
  const mysteryBoxStore = useDependency(DomainStoreTypes.MysteryBox);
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
