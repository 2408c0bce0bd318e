import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kAutoStart } from '../auto-start/AutoStartStore';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** Newcomers meet the ladder once they have played a little. */
export const isBeginner = () => DependencyContainer.get(DomainStoreTypes.Game).isBeginner;

/** The ladder stands, and none of its games is among the player's: one that has begun by itself may have no row there. */
function isFree({ soloChallengeStore }: SoloChallengeUIStore): boolean {
  const { activeCurrentChallengeGame: game, currentChallenge } = soloChallengeStore;
  const autoStart = DependencyContainer.get(kAutoStart);
  return currentChallenge !== null && !isBeginner() && !autoStart.isStarting && (!game || autoStart.isHeldBack(game));
}

/** The player has climbed, and the next bot rests. */
function isWaiting(series: SoloChallengeUIStore): boolean {
  const { currentChallenge, currentChallengeSequence: sequence } = series.soloChallengeStore;
  if (!isFree(series) || !sequence || !currentChallenge) return false;
  return sequence.hasAttempted && !currentChallenge.isFreePlayAvailable && !sequence.isChallengeCompleted;
}

const hasTokens = (series: SoloChallengeUIStore): boolean =>
  series.soloChallengeStore.tokenCount > 0 &&
  (DependencyContainer.find(DomainStoreTypes.SeasonPass)?.canSpendSoloChallengeTokens ?? false);

/** Where cards are off, home invites to free games, and shows this card only to those who can pay with tokens. */
export const isCardShown = (series: SoloChallengeUIStore): boolean =>
  series.surfacing.shouldUseBatch3YourTurnUpsellCell ? isFree(series) : isWaiting(series) && hasTokens(series);

/** Under "Your turn", without cards: a bot is free, or has stars left. */
export const isInvitationShown = ({ surfacing }: SoloChallengeUIStore): boolean =>
  !surfacing.shouldUseBatch3YourTurnUpsellCell &&
  !isBeginner() &&
  (surfacing.shouldSurfaceProgressionUpsell || surfacing.shouldSurfaceMasteryUpsell);

/** Under "Their turn", for everybody else. */
export const isWaitingRowShown = (series: SoloChallengeUIStore): boolean =>
  !series.surfacing.shouldUseBatch3YourTurnUpsellCell && isWaiting(series) && !hasTokens(series);
