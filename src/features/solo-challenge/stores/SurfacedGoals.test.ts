/*
 * Checks which ladder and goal SurfacedGoals picks once all bots are beaten and stars are still
 * left. Two ladders go through the real models, and the two runs differ only in the sort setting,
 * so a different pick comes from the criterion alone.
 */
import { expect, it } from 'vitest';
import { ChallengeModel } from '@/features/challenges';
import { SoloChallengeSequence } from '../models/SoloChallengeSequence';
import { SurfacedGoals } from './SurfacedGoals';

/** Beaten bots, each with its difficulty and the stars that it has given. */
function ladderOf(id: number, bots: readonly (readonly [difficulty: number, stars: number])[]): ChallengeModel {
  const ladder = new ChallengeModel();
  const progress = bots.map(([difficulty, stars], index) => ({
    index,
    completed: true,
    attempt_meta: { game_id: index, stars },
    goal_config_data: JSON.stringify({ config: { difficulty } }),
  }));
  ladder.update({ id, progress });
  return ladder;
}

it.each([
  ['fewest_stars', [2, 1]],
  ['lowest_bot', [1, 1]],
])('once all bots are beaten, players are invited by %s', (sort, expected) => {
  // The bot of difficulty 1 stands second, behind a harder one; it is the pick expected for
  // lowest_bot, hence [1, 1].
  const easy = ladderOf(1, [
    [3, 2],
    [1, 1],
  ]);
  // The bot without stars is at index 1 of ladder 2, hence [2, 1] for fewest_stars.
  const hard = ladderOf(2, [
    [4, 3],
    [5, 0],
  ]);
  // Settings other than the sort answer true, which turns mastery surfacing on.
  const surfacing = new SurfacedGoals({
    currentChallengeSequence: new SoloChallengeSequence([easy, hard]),
    hasActiveCurrentChallengeGame: false,
    settings: { getVariable: (name: string) => (name === 'mastery_autostart_sort' ? sort : true) },
  } as never);
  const { challenge, goal } = surfacing.nextGoalWithChallengeToSurface;
  expect([challenge?.challengeModel.id, goal?.index]).toEqual(expected);
});
