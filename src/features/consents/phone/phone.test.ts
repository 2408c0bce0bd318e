/*
 * Plays the phone invitation from end to end against a simulated server: who is invited, how the
 * coins are paid, and what survives a relaunch, a reinstall or a change of player. Most cases
 * begin with the experiment switched on, submit a number and compare the coin balance before and
 * after. Time moves on through `pass`, which gives requests and saving their turn. A relaunch is
 * killApp followed by `start(play())`, and the stores must then be taken from the new result.
 */
import type { ReactElement } from 'react';
import { afterAll, expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { DebugMenuCellProps } from '@/debug/menu/DebugMenuCell';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { changeExperiment } from '@simulator/server/services/experiments';
import { killApp, pass } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play, playAs } from '../../../../tools/test/players';

phone.addFeatures('compliance');
afterAll(phone.server.close);

const kGrant = 'POST hubix/packages/grant';
const kNumber = '4155550123';

/**
 * Waits a minute after the launch, so that loading has settled before a test looks at the stores.
 */
async function start(playing = playAs('Maya')) {
  const played = await playing;
  await pass(kMinuteInMillis);
  const { app } = played;
  const economyStore = app.get(DomainStoreTypes.Economy);
  const store = app.get(DomainStoreTypes.PhoneCollection);
  return {
    ...played,
    store,
    screens: app.get(ScreenStoreTypes.PhoneCollection),
    coins: () => economyStore.coinBalance,
    submit: async () => {
      await store.logPhoneNumber(kNumber);
      // The grant is under way while the minute passes. Its answer is 100 where the coins came and
      // 0 where the request failed, since grantReward does not reject on a failed request.
      const granting = store.grantReward();
      await pass(kMinuteInMillis);
      return granting;
    },
  };
}

/**
 * The experiment is off by default. It is switched on between two launches, so the second one
 * starts with it.
 */
async function begin() {
  await start();
  killApp();
  changeExperiment('VIPPhoneCollection', { enabled: true });
  return start(play());
}

it('invites players in North America, who are old enough, three times', async () => {
  const { app, screens, store } = await begin();
  const { simulatedDevice } = await import('@simulator/device/simulatedDevice');
  const isInvitedIn = async (language: string) => {
    simulatedDevice.change({ language });
    await pass(kSecondInMillis);
    return screens.shouldShowDialog;
  };
  // The American language comes last on purpose of order: the checks below need a country that is
  // invited.
  expect([await isInvitedIn('en-GB'), await isInvitedIn('en-CA'), await isInvitedIn('en-US')]).toEqual([
    false,
    true,
    true,
  ]);
  const ageGate = app.get(ScreenStoreTypes.AgeGate);
  // Only the age differs from the state before, so the refusal can have no other cause.
  ageGate.tooYoungUntil = Date.now() + kDayInMillis;
  expect(screens.shouldShowDialog).toBe(false);
  ageGate.tooYoungUntil = undefined;
  // The count goes to 1, 2 and 3, and the third showing is the last.
  for (const isInvited of [true, true, false]) {
    store.incrementSurfaceCount();
    expect(screens.shouldShowDialog).toBe(isInvited);
  }
});

it('pays for a number once, and keeps it nowhere', async () => {
  const { coins, screens, store, submit } = await begin();
  const before = coins();
  expect([await submit(), coins() - before, screens.shouldShowDialog]).toEqual([100, 100, false]);
  expect(store.isRewardPaid).toBe(true);
  // The number must be neither in what the device has stored nor in what the server's world has
  // written down.
  expect(await phone.everythingStored()).not.toContain(kNumber);
  expect(JSON.stringify(phone.server.world.entries)).not.toContain(kNumber);
  killApp();
  const asked = countOf(kGrant);
  await start(play());
  // The paid mark was saved, so the relaunch sends no further grant request.
  expect(countOf(kGrant)).toBe(asked);
});

it.each([
  ['the line is lost', 0],
  ['the server refuses', 503],
])('brings the coins at a later launch where %s', async (_, status) => {
  const first = await begin();
  const before = first.coins();
  // The failure stays in place for the first launch and is mended only after the app is killed, so
  // the coins can come from nowhere but the second launch.
  disturb(kGrant, status);
  expect([await first.submit(), first.coins() - before]).toEqual([0, 0]);
  killApp();
  mend();
  const second = await start(play());
  expect([second.coins() - before, second.store.isRewardPaid]).toEqual([100, true]);
  const shownOn = async (route: 'Settings' | 'GameList') => {
    second.app.get(ServiceTypes.Navigation).setCurrentNavigationRoute(route);
    await pass(kSecondInMillis);
    return second.app.get(ScreenStoreTypes.Dialog).dialogsOnScreen.length;
  };
  // The reward waits for the home list: nothing appears over the settings, and one dialog appears
  // once the list is reached.
  expect([await shownOn('Settings'), await shownOn('GameList')]).toEqual([0, 1]);
});

it('goes on where the player was, after another one had the phone', async () => {
  const { coins, loginStore, screens, signIn, store, submit } = await begin();
  const change = async (name: string) => {
    void loginStore.attemptLogout();
    await pass(kMinuteInMillis);
    void signIn(name);
    await pass(kMinuteInMillis);
  };
  const before = coins();
  disturb(kGrant, 503);
  await submit();
  mend();
  await change('Greta');
  // Greta gets a state of her own: she is invited, although Maya has submitted a number on the
  // same phone.
  expect([screens.shouldShowDialog, store.isRewardPaid]).toEqual([true, false]);
  await change('Maya');
  // The app was not relaunched. The coins come because the failed grant's promise was dropped with
  // the player; had it been kept, grantReward would have answered the old 0 again.
  expect([coins() - before, screens.shouldShowDialog, store.isRewardPaid]).toEqual([100, false, true]);
});

it('invites again once developers have reset it, on all devices, and pays no second time', async () => {
  const { coins, store, submit } = await begin();
  await submit();
  for (let times = 0; times < 3; times += 1) store.incrementSurfaceCount();
  await pass(kMinuteInMillis);
  const paid = coins();
  store.debugResetRewardGrant();
  store.debugResetSurfaceCount();
  // Leaves time for the reset values to be saved before the app is removed, as the new
  // installation has to find them.
  await pass(kMinuteInMillis);
  killApp();
  await phone.reinstall();
  const second = await start(play());
  expect(second.screens.shouldShowDialog).toBe(true);
  await second.submit();
  // The server refuses a second grant, so the balance stays as it was. The store still marks the
  // reward as paid, because it recognises that refusal.
  expect([second.coins(), second.store.isRewardPaid]).toEqual([paid, true]);
});

it('takes from other devices only what goes up', async () => {
  const { store } = await begin();
  store.setPhoneSubmitted(true);
  store.incrementSurfaceCount();
  // Lower values change nothing: true stays true, and the larger of 1 and 0 is 1.
  store.mergeStorageBlobWithLocal({ isPhoneSubmitted: false, surfaceCount: 0 });
  expect(store.buildLocalData()).toEqual({ isPhoneSubmitted: true, isRewardPaid: false, surfaceCount: 1 });
  // Higher values are taken over: the larger of 1 and 3 is 3. The missing isPhoneSubmitted leaves
  // the local true alone.
  store.mergeStorageBlobWithLocal({ isRewardPaid: true, surfaceCount: 3 });
  expect(store.buildLocalData()).toEqual({ isPhoneSubmitted: true, isRewardPaid: true, surfaceCount: 3 });
});

it('invites again, after its rest too, once developers have reset it', async () => {
  const { app } = await begin();
  const popups = app.get(ScreenStoreTypes.ScheduledPopup);
  const mayCome = () => !popups.isOnCooldown(ScheduledPopup.PhoneCollection) && popups.mayInterrupt(PopupGroup.Request);
  const { DebugMenuSectionPhoneCollection } = await import('../debug/DebugMenuSectionPhoneCollection');
  const { debugMenuStores } = await import('@/debug/DebugMenuStores');
  const { data } = DebugMenuSectionPhoneCollection.createSection(debugMenuStores);
  // Both limits are set anew for each title, so each button has to lift the cooldown and the
  // interruption limit by itself.
  for (const title of ['Reset Reward Grant', 'Reset Surface Count']) {
    popups.updatePopupShown(ScheduledPopup.PhoneCollection);
    popups.recordInterruption(PopupGroup.Request);
    expect(mayCome()).toBe(false);
    // The cell is called as a plain function and its onPress taken from the element, without
    // rendering the menu.
    (data.find(cell => cell.title === title)!() as ReactElement<DebugMenuCellProps>).props.onPress!();
    expect(mayCome()).toBe(true);
  }
});
