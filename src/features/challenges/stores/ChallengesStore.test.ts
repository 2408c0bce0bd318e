import { autorun, runInAction } from 'mobx';
import { expect, it, vi } from 'vitest';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DomainStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { play as playGame } from '../../../../tools/test/players';
import { disturb, phone } from '../../../../tools/test/player';

const kRoute = 'GET hubix/users/challenges';

async function play(name = 'Maya') {
  await phone.reset();
  const game = await playGame(name);
  const store = game.app.get(DomainStoreTypes.Challenges);
  const weeks = () => store.challenges.filter(({ type }) => type === ChallengeType.Weekly);
  return { ...game, store, weeks, points: () => store.currentWeeklyChallenge?.totalProgress };
}

it('follows the player’s progress without naming another challenge', async () => {
  const { store, weeks, points } = await play();
  const seen = vi.fn(() => store.currentWeeklyChallenge);
  autorun(seen);
  expect([weeks().length, points()]).toEqual([1, 232]);
  turn('Challenges', 'Add a tenth', null);
  await pass(100);
  expect([points(), seen.mock.calls.length]).toEqual([272, 1]);
});

it('finds the next week by itself, also when the server does not answer at first', async () => {
  const { store, weeks } = await play();
  const first = store.currentWeeklyChallenge!.id;
  disturb({ route: kRoute, status: 503, times: 2 });
  turn('Challenges', 'End now', null);
  await pass(kMinuteInMillis);
  expect(store.currentWeeklyChallenge?.id).toBe(first + 1);
  // By the clock alone, on a device that has slept. What is over goes.
  vi.setSystemTime(Date.now() + kWeekInMillis);
  await pass(kMinuteInMillis + 10 * kSecondInMillis);
  expect([store.currentWeeklyChallenge?.id, weeks().length]).toEqual([first + 2, 1]);
});

it('starts offline with what it knew, and catches up once the network is back', async () => {
  const { setOnline } = await play();
  killApp();
  turn('Challenges', 'Add a tenth', null);
  const again = await playInMemory();
  again.setOnline(false);
  const store = again.app.get(DomainStoreTypes.Challenges);
  await pass(kMinuteInMillis);
  expect(store.currentWeeklyChallenge?.totalProgress).toBe(232);
  again.setOnline(true);
  await pass(kMinuteInMillis);
  expect(store.currentWeeklyChallenge?.totalProgress).toBe(272);
  setOnline(true);
});

it('never falls back: messages come late, twice, or for a newer app', async () => {
  const { points } = await play();
  const addWith = async (fate: string) => {
    turn('Challenges', 'Messages', fate);
    turn('Challenges', 'Add a tenth', null);
    await pass(kSecondInMillis);
    return points();
  };
  expect(await addWith('come late')).toBe(232);
  expect(await addWith('come twice')).toBe(312);
  await pass(20 * kSecondInMillis);
  expect(points()).toBe(312);
  expect(await addWith('are for a newer app')).toBe(312);
});

it('catches up with messages that got lost', async () => {
  const { points } = await play();
  turn('Realtime', 'Lines', 'get lost');
  turn('Challenges', 'Add a tenth', null);
  await pass(10 * kSecondInMillis);
  expect(points()).toBe(232);
  turn('Realtime', 'Lines', 'arrive as sent');
  turn('Realtime', 'Drop everybody', null);
  await pass(20 * kSecondInMillis);
  expect(points()).toBe(272);
});

it('catches up with what a player missed who looks away for a moment, and soon again', async () => {
  const { points, setForeground } = await play();
  for (const expected of [272, 312]) {
    setForeground(false);
    await pass(kSecondInMillis);
    turn('Challenges', 'Add a tenth', null);
    setForeground(true);
    await pass(5 * kSecondInMillis);
    expect(points()).toBe(expected);
  }
});

it('asks until there is an answer, also when the player only looks away for a moment', async () => {
  await phone.reset();
  const game = await playInMemory();
  disturb({ route: kRoute, status: 503, times: 6 });
  void game.signIn('Maya');
  await pass(2 * kSecondInMillis);
  game.setForeground(false);
  await pass(kSecondInMillis);
  game.setForeground(true);
  await pass(2 * kMinuteInMillis);
  expect(game.app.get(DomainStoreTypes.Challenges).currentWeeklyChallenge?.totalProgress).toBe(232);
});

it('prunes only what a list was about, and believes no list that has been overtaken', async () => {
  const { network, store } = await play();
  const weekly = store.currentWeeklyChallenge!;
  const late = store.refreshClassicChallengesByType([weekly.type], true);
  store.debugUpdateChallenge({ id: 1, type: 'FlashEventChallenge', ended_at: '2999-01-01T00:00:00+00:00' });
  store.debugUpdateChallenge({ id: 2, type: 'PersonalWeeklyChallenge' }, true);
  store.debugUpdateChallenge({ id: 3, type: 'MinigameEventChallenge' });
  await pass(kSecondInMillis);
  await late;
  expect([1, 2, 3].map(id => store.getChallengeById(id)?.id)).toEqual([1, 2, 3]);
  void store.fetchClassicChallenges({ force: true, shouldPrune: true });
  await pass(kSecondInMillis);
  expect([1, 2, 3].map(id => store.getChallengeById(id)?.id)).toEqual([undefined, 2, 3]);

  network.delay = 5 * kSecondInMillis;
  void store.fetchClassicChallenges({ force: true, shouldPrune: true });
  await pass(100);
  network.delay = 0;
  turn('Challenges', 'End now', null);
  await pass(10 * kSecondInMillis);
  expect(store.currentWeeklyChallenge?.id).toBe(weekly.id + 1);

  // The general list holds no minigames, so that it says nothing of theirs.
  runInAction(() => store.challengeMap.clear());
  network.delay = 5 * kSecondInMillis;
  void store.refreshClassicChallengesByType([ChallengeType.MinigameEventChallenge], true);
  await pass(100);
  network.delay = 0;
  void store.fetchClassicChallenges({ force: true, shouldPrune: true });
  await pass(10 * kSecondInMillis);
  expect(store.minigameEvents.length).toBeGreaterThan(0);
});

it('reads the other challenges when one cannot be read', async () => {
  const { points } = await play();
  turn('Challenges', 'One cannot be read', true);
  killApp();
  turn('Challenges', 'Add a tenth', null);
  const again = await playInMemory();
  await pass(kMinuteInMillis);
  expect([points(), again.app.get(DomainStoreTypes.Challenges).currentWeeklyChallenge?.totalProgress]).toEqual([
    232, 272,
  ]);
});

it('shows drafts to developers alone', async () => {
  const { app, store } = await play();
  const published = store.currentWeeklyChallenge;
  store.toggleActiveChallengeStatus();
  expect(store.currentWeeklyChallenge?.status).toBe('Draft');
  store.toggleActiveChallengeStatus();
  expect(store.currentWeeklyChallenge).toBe(published);
  Object.assign(app.get(DomainStoreTypes.Debug), { supportsDebugMenu: false });
  store.toggleActiveChallengeStatus();
  expect(store.currentWeeklyChallenge).toBe(published);
});
