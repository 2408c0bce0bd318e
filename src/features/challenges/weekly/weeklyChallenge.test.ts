// @vitest-environment jsdom
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);

const advance = async (how: 'Add a tenth' | 'Finish') => {
  turn('Challenges', how, null);
  await pass(kSecondInMillis);
};

/** The app begins, with whoever is signed in. */
async function launch() {
  const game = await playInMemory();
  const notices = vi.spyOn(game.app.get(ScreenStoreTypes.InlineNotification), 'showInlineNotification');
  const popups = vi.spyOn(game.app.get(ScreenStoreTypes.Popup), 'queueDynamicPopup').mockReturnValue();
  const store = game.app.get(ScreenStoreTypes.WeeklyChallenge);
  const celebrations = () => popups.mock.calls.filter(([{ uniqueKey }]) => uniqueKey === 'WeeklyChallengeCompletion');
  return { ...game, celebrations, notices, store };
}

async function play(name = 'Maya') {
  await phone.reset();
  const game = await launch();
  void game.signIn(name);
  await pass(5 * kSecondInMillis);
  return game;
}

it('tells at each quarter how far the player has come, and never of what was stored', async () => {
  const { notices } = await play('Greta');
  turn('Challenges', 'Player', 'Greta');
  const told: number[] = [];
  for (let tenths = 1; tenths <= 7; tenths += 1) {
    await advance('Add a tenth');
    if (notices.mock.calls.length > told.length) told.push(tenths);
  }
  expect(told).toEqual([3, 6]);
  killApp();
  const again = await launch();
  await pass(kMinuteInMillis);
  expect(again.notices).not.toHaveBeenCalled();
  // A jump over the last quarter to the goal is for the celebration.
  await advance('Finish');
  expect(again.notices).not.toHaveBeenCalled();
});

it('brings one notice for a jump over two quarters', async () => {
  const { notices } = await play('Greta');
  turn('Challenges', 'Player', 'Greta');
  turn('Challenges', 'Messages', 'are for a newer app');
  for (let tenths = 1; tenths <= 5; tenths += 1) await advance('Add a tenth');
  turn('Challenges', 'Messages', 'arrive at once');
  await advance('Add a tenth');
  expect(notices).toHaveBeenCalledOnce();
});

it('celebrates the goal once, also when the app was closed in between', async () => {
  const first = await play();
  expect(first.store.shouldShowIntroPopup).toBe(true);
  await advance('Finish');
  expect([first.celebrations().length, first.store.shouldShowIntroPopup]).toEqual([1, false]);
  killApp();
  const second = await launch();
  await pass(kMinuteInMillis);
  expect(second.celebrations()).toHaveLength(1);
  second.store.acknowledgeChallengeComplete();
  await pass(kSecondInMillis);
  killApp();
  const third = await launch();
  await pass(kMinuteInMillis);
  expect(third.celebrations()).toHaveLength(0);
  expect(third.store.hasUnclaimedMysteryBox).toBe(true);
});

it('does not celebrate a box that was opened elsewhere, nor with the next player', async () => {
  const { app, celebrations, loginStore, signIn, store } = await play();
  await advance('Finish');
  const { show } = celebrations()[0]![0];
  const [box] = store.newMysteryBoxes;
  void app.get(DomainStoreTypes.Economy).claimClaimableInventoryItems([box!.id]);
  await pass(kSecondInMillis);
  void show();
  await pass(kSecondInMillis);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  expect(dialogs.isShowingDialog).toBe(false);
  void loginStore.attemptLogout();
  await pass(kSecondInMillis);
  void signIn('Greta');
  await pass(5 * kSecondInMillis);
  expect(app.get(DomainStoreTypes.Challenges).currentWeeklyChallenge?.totalProgress).toBe(0);
  expect([celebrations().length, store.shouldShowIntroPopup]).toEqual([1, true]);
});

it('is silent where the player does not want it, also without a network', async () => {
  const { app, setOnline, store } = await play();
  const challengesStore = app.get(DomainStoreTypes.Challenges);
  setOnline(false);
  const leaving = challengesStore.optOut('WeeklyChallenge');
  await advance('Finish');
  await leaving;
  expect([store.canShowWeeklyChallengeContent, store.shouldShowCompletionPopup]).toEqual([false, false]);
});
