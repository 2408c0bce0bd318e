// @vitest-environment jsdom
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { Edition } from '@/core/build/RNBuildConfig';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { controls } from '@simulator/server/control';
import { phone } from '../../../tools/test/player';
import { killApp, pass, playInMemory, turn, skip } from '../../../tools/test/playInMemory';
import { disturb, mend } from '../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

const kHour = 3_600_000;

/** Opens an edition on the phone, where Maya signs in or is signed in already. */
async function open(edition: Edition, hasNewEdition = false) {
  killApp();
  phone.beforeStart = async () => {
    const { NativeModules } = await import('react-native');
    Object.assign(NativeModules.RNBuildConfig, { edition });
    const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
    simulatedDevice.change({ hasNewEdition });
  };
  const played = await playInMemory();
  const { app, loginStore } = played;
  // The network in memory does not tell the time.
  const { TimeUtils } = await import('@/core/time/TimeUtils');
  TimeUtils.serverDateReceived(new Date());
  if (!loginStore.isLoggedInToHubix) void played.signIn('Maya');
  await pass(8000);
  return {
    ...played,
    dialogs: app.get(ScreenStoreTypes.Dialog),
    economyStore: app.get(DomainStoreTypes.Economy),
    finalSunset: app.get(DomainStoreTypes.Lrm2Sunset),
    migration: app.get(ScreenStoreTypes.SkuMigration),
    state: app.get(DomainStoreTypes.SkuMigration),
    sunset: app.get(ScreenStoreTypes.Lrm2Sunset),
  };
}

it('invites by turns, with a pause that lasts over a restart', async () => {
  await turn('Coming back', 'Older editions invite to the new one', true);
  const first = await open('lrm1');
  expect(first.migration.shouldShowMigrationDialog).toBe(true);
  void first.migration.showMigrationDialog();
  await pass(1000);
  expect([first.migration.popupIndex, first.migration.shouldShowMigrationDialog]).toEqual([1, false]);
  const { migration, state } = await open('lrm1', true);
  expect([migration.popupIndex, migration.shouldShowMigrationDialog]).toEqual([1, false]);
  await skip(72 * kHour);
  expect(migration.shouldShowMigrationDialog).toBe(true);
  // The current edition is there: the way back to it takes no turn.
  void migration.showMigrationDialog();
  await pass(1000);
  expect([migration.popupIndex, state.migrationInitiated, migration.cellButtonText]).toEqual([1, true, 'Open it']);
});

it('thanks in the current edition once, with the coins that were promised', async () => {
  await turn('Coming back', 'Older editions invite to the new one', true);
  const old = await open('lrm2');
  void old.migration.showMigrationDialog();
  await pass(8000);
  // On another phone: the server has told of it.
  await phone.reinstall();
  const { economyStore, migration, state } = await open('lrm3');
  expect([state.migrationInitiated, migration.shouldShowMigrationDialog]).toEqual([true, false]);
  const coins = economyStore.coinBalance;

  // It goes out again until it has an answer, and the player plays on meanwhile.
  disturb('POST hubix/packages/grant', 503);
  void migration.claimMigrationReward();
  await pass(8000);
  expect([state.hasCompletedMigration, economyStore.coinBalance]).toEqual([false, coins]);
  mend();
  await pass(30_000);
  expect([state.hasCompletedMigration, economyStore.coinBalance]).toEqual([true, coins + 10]);

  await phone.reinstall();
  const again = await open('lrm3');
  expect([again.state.hasCompletedMigration, again.dialogs.isShowingDialog]).toEqual([true, false]);
});

it.each([
  ['lrm2', 'is in 2 days', { isBlocked: false, hasCell: true, urgency: 'soon' }],
  ['lrm2', 'has come', { isBlocked: true, hasCell: false, urgency: 'last_day' }],
  ['lrm2', 'has no date', { isBlocked: false, hasCell: false, urgency: 'normal' }],
  ['lrm2', 'has a broken date', { isBlocked: false, hasCell: false, urgency: 'normal' }],
  ['lrm3', 'has come', { isBlocked: false, hasCell: false, urgency: 'normal' }],
] as const)('in %s, when the end %s', async (edition, when, expected) => {
  await turn('Coming back', 'The end of lrm2', when);
  await turn('Coming back', 'Its last sign-in', when === 'has come' ? 'has no date' : when);
  const { app, dialogs, finalSunset, setForeground, sunset } = await open(edition);
  const { shouldDisplayAccessBlocked, shouldDisplayGameslistCell, urgencyState } = sunset;
  expect({
    isBlocked: shouldDisplayAccessBlocked,
    hasCell: shouldDisplayGameslistCell,
    urgency: urgencyState,
  }).toEqual(expected);
  expect(app.get(DomainStoreTypes.LocalNotification).areNotificationsBlocked).toBe(expected.isBlocked);
  expect([dialogs.isShowingDialog, finalSunset.isLorimo2Sunsetting]).toEqual([expected.isBlocked, false]);
  if (!expected.isBlocked) return;
  // Whatever closes it, it comes back, alone.
  void dialogs.dismissAll();
  void sunset.displayAccessBlockedOverlay();
  await pass(2000);
  expect(dialogs.dialogsOnScreen).toHaveLength(1);
  // The day is put off.
  await turn('Coming back', 'The end of lrm2', 'is in 20 days');
  setForeground(false);
  await pass(1000);
  setForeground(true);
  await pass(5000);
  expect([sunset.shouldDisplayAccessBlocked, dialogs.isShowingDialog]).toEqual([false, false]);
});

it('offers to go on in the successor after the questions of the board', async () => {
  await turn('Coming back', 'The end of lrm2', 'is in 2 days');
  const { app, dialogs, sunset } = await open('lrm2', true);
  const offer = vi.spyOn(sunset, 'displayPassthruDialog');
  const question = dialogs.show(() => null);
  await pass(2000);
  vi.spyOn(app.get(ScreenStoreTypes.Gameboard), 'isAttachedToClassic', 'get').mockReturnValue(true);
  await pass(2000);
  expect(offer).not.toHaveBeenCalled();
  question.forceDismiss();
  await pass(2000);
  expect(offer).toHaveBeenCalledTimes(1);
});

it('hands games over at the same place', async () => {
  await turn('Coming back', 'The end of lrm2', 'is in 2 days');
  const { app, sunset } = await open('lrm2', true);
  const { Linking } = await import('react-native');
  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const board = app.get(ScreenStoreTypes.Gameboard);
  vi.spyOn(board, 'attachedGameId', 'get').mockReturnValue(5004);
  sunset.executePvPPassthrough();
  sunset.executeDailyChallengePassthrough();
  expect(openURL.mock.calls.flat()).toEqual([
    'lorimo3://open?qv_action=game&qv_game_id=5004',
    'lorimo3://open?qv_action=navigate&qv_screen=gameboard_daily_challenge',
  ]);
});
