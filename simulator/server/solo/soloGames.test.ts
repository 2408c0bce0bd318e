/*
 * Checks that a streak on flash ladders and one on the other ladders follow separate settings.
 * Maya wins one game on each kind; with the flash rule lowered to one win, the next flash game
 * brings a bonus and the next usual game brings none.
 */
import { expect, it } from 'vitest';
import { WarmLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { codesOf } from '../../rules/Move';
import { allChallenges, isRunning } from '../challenges/challenges';
import { controls } from '../control';
import type { Challenge } from '../challenges/plannedChallenges';
import { makeMove } from '../games/playMove';
import { playerCalled } from '../players';
import { changeExperiment, variablesOf } from '../services/experiments';
import { isFlash } from './flashLadders';
import { kLadder } from './ladders';
import { addSoloGame, beginSoloGame, endWait } from './soloGames';

it('pays for wins in a row by the rules of their own kind of ladder', () => {
  controls['PUT switch']!({ body: { service: 'Flash ladder', name: 'A flash ladder runs', value: true } });
  const name = WarmLaunchOptimizations.MultipleSoloChallenge;
  changeExperiment(name, { ...variablesOf(name), streaks: { wins: 1, tiles: 4, points: 7 } });
  const maya = playerCalled('Maya')!;
  // The sequence passes isFlash, too, but its goals have no more fields, so the search ends at the
  // ladder.
  const flash = allChallenges().find(each => isFlash(each) && isRunning(each) && each.goals[0]?.more)!;
  const usual = allChallenges().find(({ id }) => id === kLadder)!;
  // The win on the flash ladder also opens its second bot, which is begun below.
  for (const { id } of [flash, usual])
    makeMove(addSoloGame(maya, id, 0), maya.id, { ...codesOf.over(maya.id), points: 1 });
  const begin = (ladder: Challenge, goal_index: number) => {
    // After a flash win the next bot rests as well, and beginSoloGame would refuse it.
    endWait(maya, ladder, goal_index);
    return beginSoloGame(maya, { challenge_id: ladder.id, goal_index } as never);
  };
  expect(begin(flash, 1)).toMatchObject({ streak_bonus: { tiles: 4, points: 7 } });
  // The other ladders ask for more wins.
  expect(Object.keys(begin(usual, 2))).toEqual(['bot_config', 'extra_rules']);
});
