/*
 * Plays the offer through the app's own stores against a server in memory, to check when it is due
 * and that a connection is paid once. The dialogs are mocked because the store only hands them
 * over as functions, so the tests call its methods directly in place of the buttons. Time is moved
 * by hand.
 */
import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { pass, playInMemory } from '../../../../tools/test/playInMemory';
import { phone, signInWithPassword } from '../../../../tools/test/player';
import { disturb, mend } from '../../../../tools/test/players';

/** Nobody draws dialogs here. */
vi.mock('./connectDialogs', () => ({
  IncentivizedFbConnectCongratsOverlay: null,
  IncentivizedFbConnectDialog: null,
  IncentivizedFbConnectNoRewardDialog: null,
}));

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Greta plays without the social network. */
async function play() {
  const stores = await playInMemory();
  // Not awaited, because signing in needs the time that the next line lets pass.
  void signInWithPassword(stores, 'greta@lorimo.test');
  await pass(5000);
  const offer = stores.app.get(ScreenStoreTypes.IncentivizedFbConnect);
  const economy = stores.app.get(DomainStoreTypes.Economy);
  // The work is already running when it comes in here; time has to pass before its outcome is
  // awaited, or the wait might never end.
  const settle = async <T>(outcome: Promise<T>): Promise<T> => {
    await pass(60_000);
    return outcome;
  };
  return {
    ...stores,
    offer,
    economy,
    connect: (name: string) => {
      phone.picks = name;
      return settle(offer.connectToFacebook('pop_up'));
    },
    take: () => settle(offer.acceptIncentivizedOffer()),
  };
}

it('comes at the moves that the experiment names, and rests for a week', async () => {
  const { offer } = await play();
  const dueAt = (moves: readonly number[]) =>
    moves.filter(move => {
      runInAction(() => (offer.gameMoveCount = move));
      return offer.shouldShowDialog;
    });
  const moves = Array.from({ length: 31 }, (_, move) => move);
  expect(dueAt(moves)).toEqual([0, 3, 10, 20, 30]);
  // `lastShown` is set before the first await inside, so the checks below need not wait for the
  // dialog.
  void offer.showDialog();
  // Exactly a week is still too soon because the cooldown is compared strictly; one second more is
  // enough.
  vi.setSystemTime(Date.now() + 7 * kDayInMillis);
  expect(dueAt(moves)).toEqual([]);
  vi.setSystemTime(Date.now() + 1000);
  expect(dueAt(moves)).toEqual([0, 3, 10, 20, 30]);
});

it('pays once for the connection, also when the answer was lost, and not again too soon', async () => {
  const { connect, economy, offer, take } = await play();
  const coins = economy.coinBalance;
  expect([await connect('cancel'), offer.shouldShow]).toEqual([false, true]);
  expect([await connect('Greta'), offer.shouldShow]).toEqual([true, false]);

  // A failed grant must leave both the balance and the claim untouched, so that the second try can
  // still pay the 50 coins.
  disturb('POST hubix/packages/grant', 503);
  expect(await take()).toBe(false);
  expect([economy.coinBalance, offer.isClaimable]).toEqual([coins, true]);
  mend();
  expect(await take()).toBe(true);
  expect([economy.coinBalance, offer.isClaimable]).toEqual([coins + 50, false]);
  // The same reward once more: the server refuses it, and the player keeps what they have.
  expect(await take()).toBe(true);
  expect(economy.coinBalance).toBe(coins + 50);
});
