import { beforeEach, expect, it } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import type { IChallengeResponse } from '@/features/challenges/models/ChallengeRecord';
import { tokenOf } from '../accounts';
import { controls } from '../control';
import { handle } from '../handle';
import { now } from '../service';

const kMaya = 101;

const ask = async (method: string, path: string, { query = {}, body = {}, id = kMaya } = {}) => {
  const answer = await handle({ method, path, query, body, headers: { authorization: tokenOf({ id }) } });
  return answer!.body;
};
const turn = (name: string, value: unknown = null) =>
  controls['PUT switch']!({ body: { service: 'Goals', name, value } });

const fetchGoals = async (id = kMaya) => {
  const types = Object.values(ChallengeType).filter(type => type.startsWith('Personal'));
  const query = {
    only_personal_challenges: 'true',
    future_challenge_types: types.join(),
    future_challenge_limit: '5',
    recently_expired_challenge_types: ChallengeType.SeasonPassDooberEvent,
  };
  return ((await ask('GET', 'hubix/users/challenges', { query, id })) as { challenges: IChallengeResponse[] })
    .challenges;
};

const isRunning = ({ ended_at = '', started_at = '' }: IChallengeResponse) =>
  Date.parse(started_at) <= now() && now() < Date.parse(ended_at);

beforeEach(() => {
  controls['POST reset']!({ body: {} });
});

it('has goals of all kinds for those who are to have any, and what comes next', async () => {
  expect(await fetchGoals()).toEqual([]);
  await turn('Maya’s progress', 'goals');
  const challenges = await fetchGoals();
  const running = challenges.filter(isRunning).map(({ type }) => type);
  expect(running.toSorted()).toEqual(
    Object.values(ChallengeType)
      .filter(type => type.startsWith('Personal'))
      .toSorted(),
  );
  expect(challenges.length - running.length).toBe(5);
  expect(await ask('GET', 'native/goals')).toMatchObject({ isEnabled: true });
  expect(await ask('GET', 'native/goals', { id: 102 })).toMatchObject({ isEnabled: false });
  expect(await fetchGoals(102)).toEqual([]);
});
