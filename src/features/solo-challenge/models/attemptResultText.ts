/*
 * Turns a goal's latest game into one line of text. A game that the store still has is read
 * directly; otherwise the scores saved with the goal's last attempt are used. Both ways end in the
 * same comparison of points, and undefined means that there is nothing to say.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { MoveType } from '@/features/games';
import type { SoloChallengeStore } from '../stores/SoloChallengeStore';
import type { SoloGoal } from './goals';
import type { SoloChallenge } from './SoloChallenge';

/** How the last game for a goal went, or goes; `isShort` leaves the points alone. Observable. */
export function attemptResultText(
  store: SoloChallengeStore,
  goal: SoloGoal,
  ladder: SoloChallenge,
  isShort = false,
): string | undefined {
  const game = store.getGameForGoal(goal, ladder);
  if (!game) {
    const { scores } = goal.attempt_meta ?? {};
    const { currentUserId } = DependencyContainer.get(DomainStoreTypes.User);
    // Scores are keyed by id as text, the bot's under the ladder's `bot_id`. If either is missing,
    // no text results.
    return resultText(scores?.[String(currentUserId)], scores?.[String(ladder.configData.bot_id)], isShort);
  }
  const { isGameOver, lastMoveType, moves, opponentsScore, playersScore } = game;
  // The game is over, but the goal's attempt does not name it yet. This comes first, so even a
  // resigned game reads as processing until then.
  if (isGameOver && goal.attempt_meta?.game_id !== game.id) return loc('lrm3_solo_series_processing');
  if (lastMoveType === MoveType.Resign) return loc('lrm3_solo_series_you_resigned');
  if (!isGameOver && moves.length === 0) return undefined;
  return isGameOver
    ? resultText(playersScore, opponentsScore, isShort)
    : points('gamelist_vs', playersScore, opponentsScore);
}

function resultText(mine: number | undefined, theirs: number | undefined, isShort: boolean): string | undefined {
  // Tests for undefined and not for falsy, because 0 points is a valid score.
  if (mine === undefined || theirs === undefined) return undefined;
  const result = mine === theirs ? 'you_tied' : mine > theirs ? 'you_won_score' : 'you_lost_score';
  return points(isShort ? 'gamelist_vs' : `lrm3_solo_series_${result}`, mine, theirs);
}

const points = (key: string, mine: number, theirs: number) => sprintf(loc(key), numberText(mine), numberText(theirs));
