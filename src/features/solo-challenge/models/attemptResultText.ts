import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { MoveType } from '@/features/games';
import type { SoloChallengeStore } from '../stores/SoloChallengeStore';
import type { SoloGoal } from './goals';
import type { SoloChallenge } from './SoloChallenge';

/** How the last game for a goal went, or goes. Observable. */
export function attemptResultText(
  store: SoloChallengeStore,
  goal: SoloGoal,
  ladder: SoloChallenge,
): string | undefined {
  const game = store.getGameForGoal(goal, ladder);
  if (!game) {
    const { scores } = goal.attempt_meta ?? {};
    const { currentUserId } = DependencyContainer.get(DomainStoreTypes.User);
    return resultText(scores?.[String(currentUserId)], scores?.[String(ladder.configData.bot_id)]);
  }
  const { isGameOver, lastMoveType, opponentsScore, playersScore } = game;
  if (isGameOver && goal.attempt_meta?.game_id !== game.id) return loc('lrm3_solo_series_processing');
  if (lastMoveType === MoveType.Resign) return loc('lrm3_solo_series_you_resigned');
  return isGameOver
    ? resultText(playersScore, opponentsScore)
    : sprintf(loc('gamelist_vs'), numberText(playersScore), numberText(opponentsScore));
}

function resultText(mine: number | undefined, theirs: number | undefined): string | undefined {
  if (mine === undefined || theirs === undefined) return undefined;
  const result = mine === theirs ? 'you_tied' : mine > theirs ? 'you_won_score' : 'you_lost_score';
  return sprintf(loc(`lrm3_solo_series_${result}`), numberText(mine), numberText(theirs));
}
