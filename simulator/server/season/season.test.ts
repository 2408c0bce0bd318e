import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { CryptoUtils } from '@/features/economy/services/CryptoUtils';
import { tokenOf } from '../accounts';
import { packages } from '../catalogue';
import { controls } from '../control';
import { pointsPackageId } from '../goals/plannedGoals';
import { setTrack } from '../goals/tracks';
import { handle } from '../handle';
import { playerByName } from '../players';
import { purseOf } from '../purses';
import { addLevels, addPoints, endSeason } from './climb';
import { joinSeason } from './joinSeason';
import { seasonRecords } from './records';
import { rewardFate } from './rewards';
import { setVip } from './vip';

const [maya, greta] = [playerByName('Maya')!, playerByName('Greta')!];
const kSeason = ChallengeType.SeasonPassDooberEvent;
const all = { recently_expired_challenge_types: kSeason, future_challenge_types: `Other,${kSeason}` };

type LevelRecord = { free: { package_identifier: string } | null; vip: { package_identifier: string } };
const recordsOf = (player = maya, query: Readonly<Record<string, string>> = {}) =>
  seasonRecords(player, query) as ({ name: string; level_rewards: LevelRecord[] } & Record<string, unknown>)[];

/** The rewards that wait: their levels as players count them, those of the VIP side with a star. */
const waiting = (player = maya, season = 9501) =>
  purseOf(player)
    .claimables.filter(({ data }) => data.challenge_id === season)
    .map(({ data }) => `${Number(data.level) + 1}${data.vip ? '*' : ''}`);

beforeEach(() => {
  vi.useFakeTimers();
  controls['POST reset']!({ body: {} });
  for (const player of [maya, greta]) {
    setTrack(player, 'season');
    joinSeason(player);
  }
});
afterEach(() => void vi.useRealTimers());

it('gives Maya her season, and the ones around it when asked', () => {
  expect(recordsOf()).toMatchObject([{ name: 'season_tides', level: 11, level_progress: 340, level_target: 500 }]);
  expect(recordsOf(maya, all).map(({ name }) => name)).toEqual(['season_embers', 'season_tides', 'season_blooms']);
  expect(recordsOf(greta)).toMatchObject([{ level: 0, level_progress: 0 }]);
  setTrack(maya, 'goals');
  expect(recordsOf(maya, all)).toEqual([]);
});

it('says again what was in a box whose answer got lost', () => {
  const { id } = purseOf(maya).claimables.find(({ data }) => data.package_identifier?.includes('mystery_box_coin'))!;
  const told = purseOf(maya).claim(id);
  expect(told).toHaveLength(1);
  expect(purseOf(maya).claim(id)).toEqual(told);
});

it('has every reward in the catalogue', () => {
  const rewards = recordsOf(maya, all).flatMap(({ level_rewards }) =>
    level_rewards.flatMap(({ free, vip }) => (free ? [free, vip] : [vip])),
  );
  expect(rewards.filter(({ package_identifier }) => !packages.now.has(package_identifier))).toEqual([]);
});

it('has all pictures that it names, in both sizes', async () => {
  const files = ['header_bg@2x', 'logo_fr@3x', 'image_rewards@2x', 'season_otto@3x'];
  const statuses = ['tides', 'blooms', 'stars'].map(season =>
    Promise.all(
      files.map(async file => {
        const path = `season/${season}/${file}.webp`;
        return (await handle({ method: 'GET', path, query: {}, headers: {}, body: null }))!.status;
      }),
    ),
  );
  expect(await Promise.all(statuses)).toEqual([200, 200, 404].map(status => files.map(() => status)));
});

it('has rewards wait once for each level that was reached, those of the VIP side for owners', () => {
  expect([waiting(), waiting(maya, 9500)]).toEqual([
    ['11', '11*', '12', '12*'],
    ['25', '28'],
  ]);
  addPoints(maya, 100);
  vi.advanceTimersByTime(kSecondInMillis);
  expect(waiting()).toHaveLength(4);
  addPoints(maya, 60);
  expect([recordsOf()[0]!.level, waiting().length]).toEqual([12, 4]);
  vi.advanceTimersByTime(kSecondInMillis);
  expect(waiting().slice(4)).toEqual(['13', '13*']);

  addLevels(greta, 4);
  vi.advanceTimersByTime(kSecondInMillis);
  expect(waiting(greta)).toEqual(['2', '3', '4', '5']);
  setVip(greta, true);
  vi.advanceTimersByTime(kSecondInMillis);
  expect(waiting(greta).slice(4)).toEqual(['1*', '2*', '3*', '4*', '5*']);
});

it('takes the points of claimed goals while it runs', () => {
  const purse = purseOf(maya);
  purse.promise(ClaimType.PersonalGoals, pointsPackageId(60));
  purse.claim(purse.claimables.at(-1)!.id);
  expect(recordsOf()).toMatchObject([{ level: 11, level_progress: 400 }]);
});

it('brings with the next level what did not come', () => {
  rewardFate.now = 'do not come';
  addLevels(greta, 2);
  vi.advanceTimersByTime(kMinuteInMillis);
  expect(waiting(greta)).toEqual([]);
  rewardFate.now = 'come at once';
  addLevels(greta, 1);
  vi.advanceTimersByTime(kSecondInMillis);
  expect(waiting(greta)).toEqual(['2', '3', '4']);
});

it('stops at the last bonus level', () => {
  addLevels(maya, 99);
  addPoints(maya, 5000);
  expect(recordsOf()).toMatchObject([{ level: 39, level_progress: 0, level_target: 0 }]);
});

it('begins the next season by itself, after the gap, from the first level', () => {
  endSeason(kMinuteInMillis);
  expect(recordsOf()).toEqual([]);
  addPoints(maya, 100);
  vi.advanceTimersByTime(kMinuteInMillis);
  expect(recordsOf()).toMatchObject([{ name: 'season_blooms', level: 0, level_progress: 0 }]);
  expect(recordsOf(maya, all)[0]).toMatchObject({ name: 'season_tides', level: 11 });
});

it('gives the first free reward once, on request', async () => {
  const grant = async (player: typeof maya, package_id: string) => {
    const data = CryptoUtils.encryptData({ user_id: player.id, package_id });
    const headers = { authorization: tokenOf(player) };
    const answer = await handle({ method: 'POST', path: 'hubix/packages/grant', query: {}, headers, body: { data } });
    return answer!.status;
  };
  expect(await grant(maya, 'season_tides_welcome')).toBe(412);
  expect(await grant(greta, 'season_tides_welcome')).toBe(200);
  expect(await grant(greta, 'season_tides_welcome')).toBe(412);
  expect(await grant(greta, 'season_blooms_welcome')).toBe(404);
});
