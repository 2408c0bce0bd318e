import { action, observableRef } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import type { SeasonReward } from '@/features/challenges';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';

interface Tours {
  /** A tour explains the rewards. */
  readonly isSeasonPassIntroInProgress: boolean;
  hasSeenClaimRewardTooltipFTUE: boolean;
}

/** For what a reward's tooltip says. */
export interface RewardTooltipData {
  /** It invites to the next reward. */
  readonly showFtue?: boolean;
}

/** Opens the tooltips that say what the path's rewards hold. */
export class RewardTooltips {
  @observableRef accessor currentlyShowingTooltipRewardCell: SeasonReward | undefined;

  constructor(
    private readonly tours: Tours,
    private readonly store = inject(DomainStoreTypes.SeasonPass),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
  ) {}

  /** One for each place on the path: many levels give the same package. */
  readonly getTooltipEventForRewardCell = ({ isVip, level }: SeasonReward): string =>
    `SeasonPassRewardCellTooltip.${isVip ? 'vip' : 'free'}.${level}`;

  /** Answers whether it is asked for: not while it shows, nor while its reward is not drawn. */
  readonly showRewardTooltip = action((reward: SeasonReward, eventData?: RewardTooltipData): boolean => {
    const event = this.getTooltipEventForRewardCell(reward);
    if (reward === this.currentlyShowingTooltipRewardCell || !this.eventEmitterService.hasListener(event)) return false;
    this.currentlyShowingTooltipRewardCell = reward;
    const onDismiss = action(() => {
      if (this.currentlyShowingTooltipRewardCell === reward) this.forgetPlayer();
    });
    const onShow = action(() => {
      if (eventData?.showFtue) this.tours.hasSeenClaimRewardTooltipFTUE = true;
    });
    const payload = { bypassPopupStore: true, eventData, ignoreExecuteTooltip: true, onShow, onDismiss };
    this.eventEmitterService.emitWithType(event, payload, true);
    return true;
  });

  readonly handleRewardCellPressed = (reward: SeasonReward): void => {
    if (this.showRewardTooltip(reward)) SeasonPassTaxonomy.trackRewardTooltipViewed(reward);
  };

  /** What a tip points at after the very first claim: there is more to come. Nothing after all others. */
  readonly nextAfterFirstClaim = ({ isVip, level }: SeasonReward): SeasonReward | undefined => {
    const { hasSeenClaimRewardTooltipFTUE, isSeasonPassIntroInProgress } = this.tours;
    if (hasSeenClaimRewardTooltipFTUE || isSeasonPassIntroInProgress || isVip || level > 0) return undefined;
    return this.store.rewards.slice(1).find(({ rewardFree }) => rewardFree)?.rewardFree;
  };

  readonly attemptShowRewardClaimFtueTooltip = (claimed: SeasonReward): void => {
    const next = this.nextAfterFirstClaim(claimed);
    if (next) this.showRewardTooltip(next, { showFtue: true });
  };

  @action forgetPlayer(): void {
    this.currentlyShowingTooltipRewardCell = undefined;
  }
}
