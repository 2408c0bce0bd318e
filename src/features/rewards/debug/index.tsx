import * as ids from '@/core/catalogue/productIds';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { debugDialogs } from '@/debug/tools/debugDialogs';
import { MysteryBoxPreviewDialog } from '../boxes/MysteryBoxPreviewDialog';
import { MysteryBoxRewardsDialog } from '../boxes/MysteryBoxRewardsDialog';
import { RewardsGrantingDialog } from '../boxes/RewardsGrantingDialog';
import { boxContents } from '../experimentDefaults';
import IncentivizedDeepLinkLoadingDialog from '../gift-links/IncentivizedDeepLinkLoadingDialog';
import { MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { RuxRewardLoadingDialog } from '../welcome-back/RuxRewardLoadingDialog';

const context = { feature: 'debug', title: 'A word from Otto', subtitle: 'Seven arms full of rewards' };

function manyRewards(): MysteryBoxRewardsData {
  const rewards = new MysteryBoxRewardsData();
  const goods = [
    ids.kMysteryBoxCoinProductId,
    ids.kStoreHeatMapProductId,
    ids.kStoreHindsightProductId,
    ids.kStoreSwapPlusProductId,
    ids.kStoreWordFinderProductId,
    ids.kStoreForesightPowerupProductId,
    ids.kSoloSeriesEnergyProductId,
    ids.kQuickPlayEventsEnergyProductId,
    ids.kGuildsCoin,
    ids.kStoreTileBoostPowerupProductId,
    'tileset_coral',
  ];
  const store = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  store.populateRewardsDataWithoutUserSync(rewards, Object.fromEntries(goods.map(id => [id, 3])));
  return rewards;
}

export { DebugMenuSectionDailyLoginBonus } from './DebugMenuSectionDailyLoginBonus';

debugDialogs.register(
  {
    name: 'Mystery Box Preview',
    dialog: () => (
      <MysteryBoxPreviewDialog assetName="mystery_box_gold_06" rewards={boxContents.mystery_box_gold_06.roll_preview} />
    ),
  },
  {
    name: 'Mystery Box Rewards',
    isMultiStep: true,
    dialog: () => <MysteryBoxRewardsDialog assetName="mystery_box_gold_06" rewardsData={manyRewards()} />,
  },
  {
    name: 'Rewards Granting Dialog',
    isMultiStep: true,
    dialog: () => <RewardsGrantingDialog debug rewardsClaimables={[]} contextualData={context} />,
  },
  {
    name: 'Rux Reward Dialog',
    isMultiStep: true,
    dialog: () => <RuxRewardLoadingDialog debug />,
  },
  {
    name: 'IncentivizedDeepLink Dialog',
    isMultiStep: true,
    dialog: () => <IncentivizedDeepLinkLoadingDialog debug />,
  },
);
