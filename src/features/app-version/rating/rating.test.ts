import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { changeExperiment } from '@simulator/server/services/experiments';
import { killApp, pass, skip } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { play, playAs } from '../../../../tools/test/players';

phone.addFeatures('games');
afterAll(phone.server.close);

const kMaya = 101;

async function start(playing = playAs('Maya')) {
  const played = await playing;
  const { app, setOnline } = played;
  const store = app.get(ScreenStoreTypes.RateMe);
  const [game] = app.get(DomainStoreTypes.Game).getActiveGames();
  const move = (fields: object = {}, times = 1) => {
    const posted = { id: 990_000, user_id: kMaya, game_id: game!.id, points: 12, ...fields };
    for (let each = 0; each < times; each += 1) {
      app.get(ServiceTypes.EventEmitter).emit<string>('PostHubixMoves', { move: posted });
    }
  };
  return {
    ...played,
    store,
    setOnline,
    move,
    /** The server closes the game after it has answered the last move. */
    end: (how: object) =>
      game!.addMoves([{ id: 990_001, user_id: kMaya, move_index: game!.moves.length, text: '', points: 0, ...how }]),
    unmet: () => store.debugCriteria.flatMap(({ key, isChecked }) => (isChecked ? [] : key)),
  };
}

async function restart(): ReturnType<typeof start> {
  await pass(kSecondInMillis);
  killApp();
  return start(play());
}

it('asks in the third session, after ten moves and a won game', async () => {
  await start();
  await restart();
  const { end, move, setOnline, store, unmet } = await restart();
  for (const other of [{ id: 0 }, { id: -4 }, { user_id: 102 }]) move(other);
  move({}, 9);
  expect(unmet()).toEqual(['Move Count', 'Achieved Moment']);
  move();
  expect([unmet(), store.shouldShowDialog]).toEqual([['Achieved Moment'], false]);
  end({ from_x: 100, to_x: kMaya });
  expect([unmet(), store.shouldShowDialog]).toEqual([[], true]);

  setOnline(false);
  await pass(kSecondInMillis);
  expect([unmet(), store.shouldShowDialog]).toEqual([['Online'], false]);
  setOnline(true);
  await pass(kSecondInMillis);

  store.markDialogSeen();
  expect(unmet()).toEqual(['Dialog Shown Count', 'Achieved Moment', 'Off Cooldown']);
  expect(store.debugCriteria.at(-1)!.description).toMatch(/^available: /);
  const later = await restart();
  // That game is told of once.
  expect(later.unmet()).toEqual(['Dialog Shown Count', 'Achieved Moment', 'Off Cooldown']);
  await skip(90 * kDayInMillis);
  expect(later.unmet()).toEqual(['Dialog Shown Count', 'Achieved Moment']);

  later.store.debugReset();
  expect(later.store.debugInfo.get('Last Shown Time')).toBe('never');
  expect(later.unmet()).toEqual(['Session Count', 'Move Count', 'Achieved Moment']);
});

it('does not take a declined game for a won one', async () => {
  const { end, move, store } = await start();
  move();
  end({ user_id: 102, from_x: 97 });
  expect(store.hasAchievedSurfacingMomentCriteria).toBe(false);
});

it('begins to count anew with a new version, and leaves the phone its pause', async () => {
  const { move, store, loginStore, signIn } = await start();
  move({}, 3);
  store.markDialogSeen();
  void loginStore.attemptLogout();
  await pass(10 * kSecondInMillis);
  void signIn('Greta');
  await pass(10 * kSecondInMillis);
  expect([store.moveCountThisVersion, store.sessionCountThisVersion, store.isInCooldown]).toEqual([0, 1, true]);
  move({ user_id: 102 });
  killApp();

  phone.beforeStart = async () => {
    const { NativeModules } = await import('react-native');
    Object.assign(NativeModules.RNBuildConfig, { nativeVersion: '5.13.0' });
  };
  const updated = await start(play());
  const { moveCountThisVersion, sessionCountThisVersion, hasShownMaxTimesThisAppVersion, isInCooldown } = updated.store;
  expect([moveCountThisVersion, sessionCountThisVersion, hasShownMaxTimesThisAppVersion, isInCooldown]).toEqual([
    0,
    1,
    false,
    true,
  ]);
});

it.each([
  ['MoveScore', { surfacing_moment: 'MoveScore' }, [{ points: 49 }, { points: 50 }]],
  ['None', { surfacing_moment: 'None' }, []],
])('goes by the moment %s', async (_, variables, [low, high]) => {
  await start();
  killApp();
  changeExperiment('RateMe', variables);
  const { move, unmet } = await start(play());
  if (low) move(low);
  expect(unmet().includes('Achieved Moment')).toBe(low !== undefined);
  if (high) move(high);
  expect(unmet()).not.toContain('Achieved Moment');
});

it('needs the lowest version, part by part, and reads no nonsense', async () => {
  const met = async (min_app_version: unknown) => {
    changeExperiment('RateMe', { min_app_version });
    const { unmet } = await start(play());
    killApp();
    return !unmet().includes('Min App Version');
  };
  await start();
  killApp();
  expect([await met('5.9'), await met('5.13'), await met(5.9), await met('soon')]).toEqual([true, false, true, true]);
});
