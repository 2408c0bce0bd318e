import { afterEach, expect, it, vi } from 'vitest';
import { DependencyContainer } from '@/core/container';
import { AchievementUtils } from '../AchievementUtils';
import { AchievementCardModel } from './AchievementCardModel';
import { AchievementLevelsModel } from './AchievementLevelsModel';
import { AchievementModel } from './AchievementModel';

afterEach(() => void vi.restoreAllMocks());

const title = { en: 'Long story' };
const tier = (index: number, more = {}) => ({
  index,
  title,
  target_score: 10,
  cumulative_target_score: 10 * index,
  ...more,
});
const completed_at = '2026-05-12T10:00:00Z';
const described = {
  image: 'achievement_long',
  description: { en: { singular: 'one', plural: '<target_score> of <target_score>' } },
};

function achievementWith(...records: readonly object[]): AchievementModel {
  const achievement = new AchievementModel();
  for (const record of records) achievement.update(record as Record<string, unknown>);
  return achievement;
}
const indexOf = (found: { readonly index: number } | null | undefined) => found?.index;

it.each([
  ['none', [], 1, 1, 0],
  ['two of three', [1, 2], 3, 2, 2],
  ['all', [1, 2, 3], 3, 3, 3],
])('knows where the player is with %s reached', (_, reached, current, last, count) => {
  const tiers = [1, 2, 3].map(index => tier(index, reached.includes(index) ? { completed_at } : {}));
  const { completedTierCount, currentTier, lastCompletedTier } = achievementWith({ tiers });
  expect([indexOf(currentTier), indexOf(lastCompletedTier), completedTierCount]).toEqual([current, last, count]);
});

it('shows once its record is whole, whatever comes first, and hides while the score has passed an open tier', () => {
  const progress = { cumulative_score: 4, tiers: [{ index: 2, score: 0 }, null, { index: 'x' }, { index: 1e9 }] };
  const achievement = achievementWith(progress, { ...described, tiers: [tier(2)] });
  expect([achievement.tiers.length, achievement.isValid]).toEqual([2, false]);
  achievement.update({ tiers: [tier(1)] });
  expect(achievement.isValid).toBe(true);
  achievement.update({ cumulative_score: 10, isValid: 'nonsense', id: 7 });
  expect([achievement.isValid, achievement.id]).toEqual([false, 0]);
  achievement.markTierComplete(1);
  expect(achievement.isValid).toBe(true);
  achievement.update({ description: { en: { plural: 'only' }, de: described.description.en } });
  expect(achievement.isValid).toBe(false);
  const { currentTier, isValid, lastCompletedTier } = new AchievementModel();
  expect([currentTier, isValid, lastCompletedTier]).toEqual([undefined, false, null]);
});

it('says which tier is missing', () => {
  const error = vi.fn();
  vi.spyOn(DependencyContainer, 'get').mockReturnValue({ error } as never);
  const achievement = achievementWith({ tiers: [tier(1), tier(2), tier(3)] });
  expect([achievement.getTier(0), achievement.getTier(4), indexOf(achievement.getTier(2))]).toEqual([null, null, 2]);
  expect(error.mock.calls.map(([, message]) => message as string)).toEqual([
    'Invalid tier index: 0, id: 0"',
    'Missing data for completed tier at index: 3, id: 0"',
  ]);
});

it('fills in the first target alone', () => {
  const achievement = achievementWith({ ...described, tiers: [tier(1)] });
  const card = new AchievementCardModel(achievement.tiers[0]!, achievement);
  expect([card.localizedDescription, card.isInProgress]).toEqual(['10 of <target_score>', false]);
});

it('finds levels among their genres', () => {
  const places = [5, 6, 40].map(level => [
    AchievementUtils.getGenreTierFromLevel(level),
    AchievementUtils.getLevelIndexWithinGenre(level),
  ]);
  expect(places).toEqual([
    [0, 4],
    [1, 0],
    [7, 4],
  ]);
  // From one genre to the next the sides go on in turn.
  expect([5, 6, 7, 11].map(level => AchievementUtils.isLeftBook(false, level, 6))).toEqual([true, false, true, true]);
  expect(AchievementLevelsModel.fromResponse({}).levels).toEqual([]);
});
