import { beforeEach, expect, it } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { packages } from '../catalogue';
import { setTrack } from '../goals/tracks';
import { playerById } from '../players';
import { currentWorld } from '../worlds';
import { seasonRecords } from './records';

const maya = playerById('101')!;
const greta = playerById('102')!;
const kSeason = ChallengeType.SeasonPassDooberEvent;
const all = { recently_expired_challenge_types: kSeason, future_challenge_types: `Other,${kSeason}` };

type LevelRecord = { free: { package_identifier: string } | null; vip: { package_identifier: string } };
const recordsOf = (player = maya, query: Readonly<Record<string, string>> = {}) =>
  seasonRecords(player, query) as ({ name: string; level_rewards: LevelRecord[] } & Record<string, unknown>)[];

beforeEach(() => {
  currentWorld().reset('everyday');
  setTrack(maya, 'season');
});

it('gives Maya her season, and others only when asked for', () => {
  expect(recordsOf()).toMatchObject([{ name: 'season_tides', level: 11, level_progress: 340, level_target: 500 }]);
  expect(recordsOf(maya, all).map(({ name }) => name)).toEqual(['season_embers', 'season_tides', 'season_blooms']);
  expect(recordsOf(greta, all)).toEqual([]);
  setTrack(maya, 'goals');
  expect(recordsOf(maya, all)).toEqual([]);
});

it('has every reward in the catalogue', () => {
  const rewards = recordsOf(maya, all).flatMap(({ level_rewards }) =>
    level_rewards.flatMap(({ free, vip }) => (free ? [free, vip] : [vip])),
  );
  expect(rewards.filter(({ package_identifier }) => !packages.now.has(package_identifier))).toEqual([]);
});
