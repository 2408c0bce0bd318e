import { expect, it } from 'vitest';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { levelAfterPoints } from './levelAfterPoints';

const levelRewards = [0, 10, 15, 20].map((pointsToLevel, level) => ({
  pointsToLevel,
  cumulativePointsToLevel: [0, 10, 25, 45][level],
}));

it.each([
  ['within a level', [0, 4], 3, [0, 7, 10]],
  ['to the next one', [1, 5], 12, [2, 2, 20]],
  ['exactly to the last one', [2, 10], 10, [3, 0, 0]],
  ['beyond it', [2, 0], 900, [3, 0, 0]],
  ['on it', [3, 0], 5, [3, 0, 0]],
])('adds points %s', (_, [level, levelProgress], points, expected) => {
  const season = { level, levelProgress, levelRewards } as unknown as PersonalDooberEventChallengeModel;
  expect(Object.values(levelAfterPoints(season, points))).toEqual(expected);
});
