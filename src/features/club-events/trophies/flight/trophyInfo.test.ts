/*
 * Checks that the texts and the running totals derived from the same award data agree at several
 * boost factors, and that malformed data yields no awards instead of an error.
 */
import { expect, it } from 'vitest';
import { TrophySourcesType } from '@/features/clubs';
import { getCumulativeTrophyCounts, getTrophyInfoTexts } from './trophyInfo';

const { TrophySourceClassicEndOfGame, TrophySourceClassicGameCumulativeScore, TrophySourceSharedGoals } =
  TrophySourcesType;

it('tells each award alone, and counts what the boost adds', () => {
  const info = { completed_trophies: 3, win_trophies: 5 };
  // Joining turns an undefined boost into an empty string, so a line without a boost ends in a
  // comma and a space.
  const linesOf = (factor: number) =>
    getTrophyInfoTexts(TrophySourceClassicEndOfGame, info, factor).map(each => Object.values(each).join(', '));
  const countsOf = (factor: number) => getCumulativeTrophyCounts(TrophySourceClassicEndOfGame, info, 100, factor);
  expect([linesOf(1), countsOf(1)]).toEqual([
    ['Game finished, +3 trophies, ', 'Game won, +5 trophies, '],
    [103, 108],
  ]);
  // Doubling 3 and 5 gives 6 and 10, so the totals run 100, 106, 116. At 1.5 they become 4.5 and
  // 7.5, rounded to 5 and 8.
  expect([linesOf(2)[1], countsOf(2)]).toEqual(['Game won, +5 trophies, +5 from the boost', [106, 116]]);
  // The server gives no halves.
  expect(countsOf(1.5)).toEqual([105, 113]);
});

it('leaves out what brings nothing, and whatever else the board may send', () => {
  const countsOf = (source: TrophySourcesType, info: unknown) =>
    getCumulativeTrophyCounts(source, info as number, 0, 1);
  // The first entry alone has two finite numbers. The others fail on a string, on null and on
  // missing trophies.
  const thresholds = [{ threshold: 100, trophies: 4 }, { threshold: 'x', trophies: 4 }, null, { threshold: 9 }];
  expect(countsOf(TrophySourceClassicGameCumulativeScore, thresholds)).toEqual([4]);
  expect(countsOf(TrophySourceClassicEndOfGame, { completed_trophies: 0 })).toEqual([]);
  expect(countsOf(TrophySourceSharedGoals, undefined)).toEqual([]);
  expect(countsOf('SomethingNew' as TrophySourcesType, 9)).toEqual([]);
});
