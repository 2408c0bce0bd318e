import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { whenListed } from '@/ui/popups/whenTold';
import { SoloChallengeCreateGameSource as Source } from '../models/SoloChallengeCreateGameSource';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import type { GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { hoursUntil, SoloChallengeTaxonomy, SoloChallengeTokensSpendSource } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from './SoloChallengeUIStore';

/**
 * Leads to the game that runs, else to the next one. Any web page can write such a link: only a free game begins by
 * itself, and a token is spent after a question.
 */
export async function followLadderLink(series: SoloChallengeUIStore): Promise<void> {
  const { soloChallengeStore } = series;
  const { listed } = DependencyContainer.get(DomainStoreTypes.Challenges);
  if (!(await whenListed(listed, () => soloChallengeStore.currentChallenge !== null))) return;
  const ladder = soloChallengeStore.currentChallenge;
  const goal = ladder?.latestPlayableGoal;
  if (!ladder || !goal) return;
  const { activeCurrentChallengeGame: game } = soloChallengeStore;
  const status = series.ctaStatusOf(goal, ladder);
  // The notice of a flash ladder leads there, whatever its first game costs.
  const beginsFreeGame = soloChallengeStore.multiSoloChallengeType === SoloChallengeMultiType.MAIN;
  if (game) series.checkSupportedGameAndShow(game);
  else if (status === Status.Free && beginsFreeGame) await series.createGame(goal.index, Source.DeepLink, true, ladder);
  else if (status === Status.Tokens) await playForToken(series, { goal, ladder });
  else series.navigateToLadder();
}

/** After a question: a link has not shown the price. */
export async function playForToken(series: SoloChallengeUIStore, { goal, ladder }: GoalOnLadder): Promise<void> {
  const wait = hoursUntil(goal);
  const game = await series.createGameAfterTokenSpend(goal.index, ladder, true);
  if (game) SoloChallengeTaxonomy.trackTokensSpent(SoloChallengeTokensSpendSource.DeepLink, goal, wait);
}
