// @vitest-environment jsdom
import type { ReactElement } from 'react';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import type { DynamicPopupRequest } from '@/ui/popups/IPopupStore';
import { killApp, pass, playInMemory, skip, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { changePlayer, disturb, mend } from '../../../../tools/test/players';

phone.addFeatures('collections');
afterAll(phone.server.close);

const kZDay = '7001 z_day';
const kCoinRain = '7002 coin_rain';

const advance = async (challenge: string, how: 'Add a tenth' | 'Finish' | 'End now' = 'Finish') => {
  turn('Challenges', 'Challenge', challenge);
  turn('Challenges', how, null);
  await pass(kSecondInMillis);
};

/** The app begins, with whoever is signed in. Popups wait until the test shows them. */
async function launch() {
  const game = await playInMemory();
  const { app } = game;
  const queue = vi.spyOn(app.get(ScreenStoreTypes.Popup), 'queueDynamicPopup').mockReturnValue();
  const notices = vi.spyOn(app.get(ScreenStoreTypes.InlineNotification), 'showInlineNotification');
  // Loaded when first needed, which no clock of a test can wait for.
  await Promise.all([
    import('./FlashEventInfoDialog'),
    import('./buildFlashEventProgressInlineNotification'),
    import('@/features/rewards').then(({ MysteryBoxRewardsDialog, RewardsGrantingDialog }) =>
      Promise.all([MysteryBoxRewardsDialog.load(), RewardsGrantingDialog.load()]),
    ),
  ]);
  const rewards = (): DynamicPopupRequest[] =>
    queue.mock.calls.flatMap(([popup]) => (popup.uniqueKey.startsWith('flashEvent') ? [popup] : []));
  const dialogUIStore = app.get(ScreenStoreTypes.Dialog);
  return {
    ...game,
    notices,
    rewards,
    dialogUIStore,
    store: app.get(ScreenStoreTypes.FlashEvent),
    /** Shows the popup that was queued last. The player gets what its dialog holds, or closes it after a failure. */
    async open({ isPaid }: { isPaid: boolean }) {
      void rewards().at(-1)!.show();
      await pass(kSecondInMillis);
      const [dialog] = dialogUIStore.dialogsOnScreen;
      if (isPaid) dialog?.setResult({});
      void dialog?.dismiss();
      await pass(kSecondInMillis);
      return dialog !== undefined;
    },
  };
}

async function play(name = 'Maya', prepare = () => {}) {
  await phone.reset();
  prepare();
  const game = await launch();
  void game.signIn(name);
  await pass(5 * kSecondInMillis);
  return game;
}

/** The app was closed, and whoever was signed in comes back. */
async function playAgain() {
  killApp();
  const game = await launch();
  await pass(kMinuteInMillis);
  return game;
}

it('hands a reward out once, also when the app was closed in between', async () => {
  const first = await play();
  await advance(kZDay);
  expect(first.rewards().map(({ uniqueKey }) => uniqueKey)).toEqual(['flashEventCompletionDialog_7001']);
  const second = await playAgain();
  expect(second.rewards()).toHaveLength(1);
  expect(await second.open({ isPaid: true })).toBe(true);
  const third = await playAgain();
  expect(third.rewards()).toHaveLength(0);
});

it('opens a reward in the moment of its turn, before the player can have opened a game', async () => {
  const { dialogUIStore, rewards } = await play();
  await advance(kZDay);
  void rewards().at(-1)!.show();
  expect(dialogUIStore.dialogsOnScreen).toHaveLength(1);
});

it('offers a reward again at the next start if it could not be claimed', async () => {
  const first = await play();
  await advance(kCoinRain);
  expect(await first.open({ isPaid: false })).toBe(true);
  await advance(kZDay, 'Add a tenth');
  expect(first.rewards()).toHaveLength(1);
  const second = await playAgain();
  expect(second.rewards()).toHaveLength(1);
});

it('hands a reward out that had not shown when the app closed, though its event has ended since', async () => {
  await play();
  await advance(kCoinRain);
  killApp();
  turn('Challenges', 'End now', null);
  const second = await playAgain();
  expect(second.rewards().map(({ uniqueKey }) => uniqueKey)).toEqual(['flashEventCompletionDialog_7002']);
  expect(await second.open({ isPaid: true })).toBe(true);
  expect((await playAgain()).rewards()).toHaveLength(0);
});

it('hands coins of a collection to a newcomer on the second day, however little they have played', async () => {
  const { rewards } = await play('Maya', () => {
    phone.server.world.reset('newcomer');
    changePlayer('Maya', { 'Joined today': true });
  });
  await advance(kCoinRain);
  expect(rewards()).toHaveLength(0);
  await skip(kDayInMillis);
  expect((await playAgain()).rewards()).toHaveLength(1);
});

it('waits for the end of an ad, but not for ever', async () => {
  const { app, rewards } = await play();
  app.native['RNAdsBridge'] = { ...app.native['RNAdsBridge'], onAdFinished: () => new Promise(() => {}) };
  await advance(kCoinRain);
  await pass(2 * kMinuteInMillis);
  expect(rewards()).toHaveLength(0);
  await pass(kMinuteInMillis);
  expect(rewards()).toHaveLength(1);
});

it('shows nothing of a reward that was opened on the other device, nor to the next player', async () => {
  const { app, loginStore, open, rewards, signIn } = await play();
  await advance(kZDay);
  const economyStore = app.get(DomainStoreTypes.Economy);
  const [box] = economyStore.rewards.getUnclaimedClaimableItemById(
    ['lrm3_mystery_box_gold_06'],
    'FlashEventChallenge::7001',
  );
  void economyStore.claimClaimableInventoryItems([box!.id]);
  await pass(kSecondInMillis);
  expect(await open({ isPaid: true })).toBe(false);

  await advance(kCoinRain);
  expect(rewards()).toHaveLength(2);
  void loginStore.attemptLogout();
  await pass(kSecondInMillis);
  void signIn('Greta');
  await pass(5 * kSecondInMillis);
  expect(await open({ isPaid: true })).toBe(false);
  expect(rewards()).toHaveLength(2);
});

it('tells of a quarter once, and never of what was reached before the start', async () => {
  const { notices } = await play('Greta');
  turn('Challenges', 'Player', 'Greta');
  const told: number[] = [];
  for (let tenths = 1; tenths <= 7; tenths += 1) {
    await advance(kCoinRain, 'Add a tenth');
    if (notices.mock.calls.length > told.length) told.push(tenths);
  }
  expect(told).toEqual([3, 5]);
  expect((await playAgain()).notices).not.toHaveBeenCalled();
});

it('introduces each event once', async () => {
  const { dialogUIStore, store } = await play();
  let count = 0;
  for (; store.shouldShowIntroDialog && count < 9; count += 1) {
    void store.showIntroDialog();
    await pass(3 * kSecondInMillis);
    expect(dialogUIStore.dialogsOnScreen).toHaveLength(1);
  }
  expect(count).toBe(2);
});

it('follows links to events, and says when one is over', async () => {
  const { dialogUIStore, store } = await play();
  const follow = async (id?: number) => {
    void store.followLink(id);
    await pass(3 * kSecondInMillis);
    return dialogUIStore.dialogsOnScreen.length;
  };
  expect([await follow(), await follow(7002)]).toEqual([1, 1]);
  void dialogUIStore.dismissAll();
  await skip(3 * kDayInMillis);
  await pass(kMinuteInMillis);
  expect(await follow(7002)).toBe(1);
  expect(store.shouldShowIntroDialog).toBe(false);
});

it('says that an event is over only once the server has listed those that run', async () => {
  const { dialogUIStore, store } = await play('Maya', () => void disturb('GET hubix/users/challenges', 503));
  const follow = async () => {
    void store.executeDeepLink();
    await pass(11 * kSecondInMillis);
    const dialog = dialogUIStore.dialogsOnScreen.at(-1)!;
    const { loggingTag, title } = (dialog.render() as ReactElement<{ loggingTag?: string; title?: string }>).props;
    dialog.forceDismiss();
    return title ?? loggingTag;
  };
  expect(await follow()).toBe('whenKnown');
  mend();
  expect(await follow()).toBe('Just missed it');
  // One that the link is the first to tell of.
  disturb('GET hubix/users/challenges', 503);
  expect(await follow()).toBe('whenKnown');
  mend();
});
