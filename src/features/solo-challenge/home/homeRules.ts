import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';

/** Newcomers meet the ladder once they have played a little. */
export const isBeginner = () => DependencyContainer.get(DomainStoreTypes.Game).isBeginner;

/** The ladder stands, and none of its games runs. */
const isFree = ({ soloChallengeStore: { currentChallenge, hasActiveCurrentChallengeGame } }: SoloChallengeUIStore) =>
  currentChallenge !== null && !hasActiveCurrentChallengeGame && !isBeginner();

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

/** Under "Their turn", for everybody else. */
export const isWaitingRowShown = (series: SoloChallengeUIStore): boolean =>
  !series.surfacing.shouldUseBatch3YourTurnUpsellCell && isWaiting(series) && !hasTokens(series);
