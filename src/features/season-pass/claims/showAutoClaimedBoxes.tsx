import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { type MysteryBoxModel, MysteryBoxRewardsDialog } from '@/features/rewards';
import { trackAutoClaimRewards } from '../taxonomy/trackAutoClaimRewards';
import '../texts/seasonTexts';

/** Opens them together. */
export const showAutoClaimedBoxes = (boxes: readonly MysteryBoxModel[]) =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <MysteryBoxRewardsDialog
      flowType={boxes.length > 1 ? 'claimAll' : 'default'}
      mysteryBoxes={boxes}
      title={loc('season_pass_auto_claim_reward_dialog_title')}
      subtitle={loc('season_pass_auto_claim_reward_dialog_subtext')}
      onClaimResult={trackAutoClaimRewards}
    />
  ));
