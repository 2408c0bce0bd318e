import { afterEach, expect, it, vi } from 'vitest';
import { autorun } from 'mobx';
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { ChallengeGoalModel } from './ChallengeGoalModel';
import { ChallengeModel } from './ChallengeModel';
import type { IChallengeResponse } from './ChallengeRecord';
import { ChallengeUtils, getChallengeGoalKey } from './ChallengeUtils';
import { PersonalDailyGoalChallengeModel } from './PersonalDailyGoalChallengeModel';

const error = vi.fn();
DependencyContainer.override(ServiceTypes.Logging, { error });

afterEach(() => {
  vi.useRealTimers();
  error.mockClear();
});

const goal = { index: 0, type: ChallengeGoalType.Points, goal_value: 5, progress: 1 };
const record = { id: 7, type: ChallengeType.FlashEvent, progress: [goal] };

function challengeOf(more: Partial<IChallengeResponse> = {}): ChallengeModel {
  const challenge = new ChallengeModel();
  const whole = { ...record, ...more };
  challenge.update(whole);
  ChallengeUtils.updateChallengeRewardsFromResponse(challenge, whole);
  return challenge;
}

it('takes only what it knows of a record, and keeps what the player has seen', () => {
  const challenge = challengeOf({ timeLeft: 5, isCompleted: true, local_state: { is_new: false }, group: 'Personal' });
  expect([challenge.isNew, challenge.isCompleted, challenge.group]).toEqual([true, false, 'Classic']);
  challenge.markSeen();
  const [first] = challenge.progress;
  challenge.update({ ...record, progress: [{ ...goal, progress: 7, completed: true }] });
  expect(challenge.progress[0]).toBe(first);
  expect([challenge.isNew, first!.percentComplete, challenge.isCompleted]).toEqual([false, 1.4, true]);
  expect(challengeOf({ progress: [] }).isCompleted).toBe(false);
  expect(getChallengeGoalKey(challenge, first!)).toBe(getChallengeGoalKey(record, goal));
});

it('parses a configuration when it is read, and keeps the last one where the next is broken', () => {
  const parse = vi.spyOn(JSON, 'parse');
  const texts = { title: 'Z day' };
  const challenge = challengeOf({ challenge_config_data: JSON.stringify({ config: { is_chained: true }, en: texts }) });
  expect(parse).not.toHaveBeenCalled();
  expect([challenge.isChained, challenge.localizedConfigData]).toEqual([true, texts]);
  challenge.update({ challenge_config_data: '{"config":' });
  expect([challenge.isChained, challenge.localizedConfigData]).toEqual([true, texts]);
  expect([parse.mock.calls.length, error.mock.calls.length]).toEqual([2, 1]);
  expect(challengeOf({ challenge_config_data: null }).configData).toBeUndefined();
  parse.mockRestore();
});

it('is written as the server writes it, and comes back the same', () => {
  const challenge = challengeOf({
    challenge_config_data: '{"config":{"resource_id":"shell"}}',
    rewards: { badges: [{ badge_id: 3 }], packages: [{ id: 'box' }], collection_coins: { coins_shark: 250 } },
  });
  const json = JSON.parse(JSON.stringify(challenge));
  expect(json).toMatchObject({
    challenge_config_data: { config: { resource_id: 'shell' } },
    local_state: { is_new: true },
    progress: [{ goal_value: 5 }],
    rewards: { badges: [3], collection_coins: [{ collection_coin_product_identifier: 'coins_shark', amount: 250 }] },
  });
  expect(JSON.parse(JSON.stringify(ChallengeModel.fromJson(json)))).toEqual(json);
});

it('keeps rewards that a record does not mention', () => {
  const { rewards } = challengeOf({ rewards: { personal_points: 20, packages: [{ id: 'box' }] } });
  ChallengeUtils.updateChallengeRewards(rewards, { personal_points: 0, claimables: [{ id: 'coins' }] });
  ChallengeUtils.updateChallengeRewards(rewards, undefined);
  expect([rewards.personal_points, rewards.packages, rewards.claimables]).toEqual([20, ['box'], ['coins']]);
});

it('begins and ends by itself, at the moment and not before', () => {
  vi.useFakeTimers();
  const at = (milliseconds: number) => new Date(Date.now() + milliseconds).toISOString();
  const challenge = challengeOf({ started_at: at(90 * kSecondInMillis), ended_at: at(150.5 * kSecondInMillis) });
  const seen: string[] = [];
  const stop = autorun(() => {
    const { isActive, isExpired, isUpcoming } = challenge;
    seen.push([isUpcoming && 'upcoming', isActive && 'active', isExpired && 'expired'].filter(Boolean).join());
  });
  const after = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds);
    return seen.at(-1);
  };
  expect(after(89_999)).toBe('upcoming');
  expect(after(1)).toBe('active');
  expect(after(60_499)).toBe('active');
  expect(after(1)).toBe('expired');
  expect([challenge.timeLeft, vi.getTimerCount()]).toEqual([0, 0]);
  // No more often than each minute, and at both moments.
  expect(seen.length).toBeLessThan(7);
  stop();
  expect(challengeOf({ ended_at: 'some day' }).isExpired).toBe(true);
});

it('waits for the next attempt at a goal by minutes, and at last by seconds', () => {
  vi.useFakeTimers();
  const waiting = new ChallengeGoalModel();
  waiting.update({ index: 0, next_attempt_at: new Date(Date.now() + 1.5 * kMinuteInMillis).toISOString() });
  const seen: number[] = [];
  const stop = autorun(() => seen.push(waiting.nextAttemptRemainingTimeInMillis));
  vi.advanceTimersByTime(kMinuteInMillis + 2 * kSecondInMillis);
  expect(seen).toEqual([90_000, 30_000, 29_000, 28_000]);
  stop();
  expect(new ChallengeGoalModel().nextAttemptRemainingTimeInMillis).toBe(0);
});

it('counts the days on which the goals of a day were reached', () => {
  const daily = new PersonalDailyGoalChallengeModel();
  const last_streak_timestamp = '2026-03-10T12:00:00+00:00';
  const tuning = { milestone_length: 7, number_of_milestones: 4, keys_rewarded: 10 };
  daily.update({ daily_goal_streaks: { current_streak: 4, last_streak_timestamp, tuning } });
  daily.optimisticallyIncrementStreak(2);
  expect([daily.currentStreak, daily.milestoneLength, daily.hasStreakData]).toEqual([6, 7, true]);
  daily.update({});
  expect([daily.currentStreak, daily.hasStreakData]).toEqual([6, false]);
  daily.update({ daily_goal_streaks: { current_streak: 5, last_streak_timestamp } });
  expect([daily.currentStreak, daily.milestoneLength]).toEqual([5, undefined]);
});
