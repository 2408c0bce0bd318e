/*
 * Lets the player claim the free reward of the first level from within the tour. If that reward is
 * not claimable, the step draws nothing and goes on at once. Otherwise it scrolls the path to its
 * beginning, asks by event for the cell's ref, and shows a working cell in the spotlight. A claim
 * there emits HideNuxRewardItemDialog, which this same step hears in order to go on.
 */
import { observer } from 'mobx-react-lite';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import type { SeasonLevelReward } from '@/features/challenges';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SpotlightStep } from '@/ui/tour/SpotlightStep';
import { useGoOn } from '@/ui/tour/TourStep';
import { SeasonPassRewardStatus } from '../models/SeasonPassRewardStatus';
import { SeasonPassRewardCell } from '../path/SeasonPassRewardCell';
import './texts/tourTexts';

/**
 * An empty list is allowed: there is no reward to claim then, and the step passes.
 */
interface SeasonPassRewardItemInfoTooltipFTUEDialogProps {
  /** The rewards of the path's levels, the first one first. */
  rewards: readonly SeasonLevelReward[];
}

/** The step of the tour in which the player claims their first reward. */
export const SeasonPassRewardItemInfoTooltipFTUEDialog = observer(function SeasonPassRewardItemInfoTooltipFTUEDialog({
  rewards,
}: SeasonPassRewardItemInfoTooltipFTUEDialogProps) {
  const events = DependencyContainer.get(ServiceTypes.EventEmitter);
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const goOn = useGoOn();
  const reward = rewards[0]?.rewardFree;
  const canClaim = reward != null && store.rewardStatus({ reward }) === SeasonPassRewardStatus.Claimable;
  useMountEffect(() => {
    if (!canClaim) return goOn();
    // The path may stand elsewhere.
    store.updateCurrentDisplayScrollLevel(-1);
    // Setting 0 where 0 already stands would be no change. By way of -1 it is one.
    store.updateCurrentDisplayScrollLevel(0);
  });
  useEventListener(AppEvents.HideNuxRewardItemDialog, goOn);
  // Stands after the hooks, as React needs the same hooks on each render.
  if (!canClaim) return null;
  // Looks the store up at each call, as the claim may be done when this step has already gone.
  const mark = (isShown: boolean) =>
    DependencyContainer.get(ScreenStoreTypes.SeasonPass).tour.markNuxRewardItemDialogShown(isShown);
  return (
    <SpotlightStep
      request={refCallback => events.emitWithType(AppEvents.RewardItemCellRefRequest, { refCallback })}
      text={loc('season_pass_nux_claim_reward')}
      side="above"
    >
      {() => (
        <SeasonPassRewardCell
          isReached
          reward={reward}
          onClaimCallback={() => {
            // Set before the event, so that its listeners already find the mark.
            mark(true);
            events.emit(AppEvents.HideNuxRewardItemDialog);
          }}
          onClaimDoneCallback={() => mark(false)}
        />
      )}
    </SpotlightStep>
  );
});
