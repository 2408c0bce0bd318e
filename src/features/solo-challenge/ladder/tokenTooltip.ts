/*
 * Asks the button of one goal to open its tooltip, through an event whose name carries the goal's
 * index: for index 4 it is 'ShowSoloChallengeTokenTooltip:4', and a row has to listen under
 * exactly that name.
 */
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import type { SoloGoal } from '../models/goals';
import { SoloChallengeCtaStatus } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** Opens the tooltip at the button of a goal's row. */
export const tokenTooltipEventOf = ({ index }: SoloGoal): string => `ShowSoloChallengeTokenTooltip:${index}`;

/** Once: the next bot rests, and the player has a token for it. */
export function explainTokenOnButton(series: SoloChallengeUIStore): void {
  const store = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
  const ladder = series.soloChallengeStore.currentChallenge;
  const goal = ladder?.getGoalForIndex(series.relevantGoalIndex(ladder));
  if (!ladder || !goal || store.hasSeenTokensCellFTUE) return;
  if (series.ctaStatusOf(goal, ladder) !== SoloChallengeCtaStatus.Tokens) return;
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(tokenTooltipEventOf(goal), {
    bypassPopupStore: true,
    // The hint counts as seen when the tooltip reports that it shows, not when the event is sent.
    // If no row answers, the mark stays unset and a later call tries again.
    onShow: () => {
      store.markTokensCellFTUESeen();
      SoloChallengeTaxonomy.trackTokensCellFTUESeen();
    },
  } satisfies TooltipEventProps);
}
