// @vitest-environment jsdom
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { EnergyType } from '@/features/energy';
import { payFilm } from '@simulator/server/adGrants';
import { players } from '@simulator/server/players';
import { disturb, phone } from '../../../../tools/test/player';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../../tools/test/players';
import type { GameModel } from '@/features/games';
import { winsInARow } from '../models/winStreak';

afterAll(phone.server.close);
phone.addFeatures('ads', 'store');
beforeEach(() => phone.reset());

async function play() {
  const game = await playGame();
  const { app } = game;
  return {
    ...game,
    common: app.get(ScreenStoreTypes.SoloChallengeCommon),
    energy: app.get(DomainStoreTypes.Energy),
    dialogs: app.get(ScreenStoreTypes.Dialog),
  };
}

describe('a ticket for a film', () => {
  const kGrant = 'POST hubix/packages/grant';

  async function playForFilms() {
    const played = await play();
    const { app, common, energy } = played;
    const watch = vi.spyOn(app.get(ScreenStoreTypes.WatchToEarn), 'showWatchToEarn').mockImplementation(async () => {
      payFilm(players.now[0]!, 'SoloChallengeEnergy');
      return true;
    });
    const refill = async () => {
      // The press is started, then time passes, and its answer is awaited last: the tries to get
      // the ticket need that time to run. The second value counts the films shown so far.
      const answer = common.showWatchToEarnRefillEnergy();
      await pass(20_000);
      return [await answer, watch.mock.calls.length];
    };
    return { ...played, watch, refill, tickets: () => energy.energy(EnergyType.SoloSeriesEnergy) };
  }

  it('comes with a later press where it was refused, also twice, and needs no second film', async () => {
    const { refill, tickets } = await playForFilms();
    const before = tickets();
    // Four refusals are enough to make the first two presses fail.
    disturb({ route: kGrant, status: 403, times: 4 });
    expect(await refill()).toEqual([false, 1]);
    expect(await refill()).toEqual([false, 1]);
    // The third press brings the ticket while the count of films stays at 1: the film already
    // watched is still owed. The fourth has nothing owed to it and shows film 2.
    expect(await refill()).toEqual([true, 1]);
    expect(await refill()).toEqual([true, 2]);
    expect(tickets()).toBe(before + 2);
  });

  it('is given up when the server knows of no film', async () => {
    const { refill, watch } = await playForFilms();
    // This one film reports success without `payFilm`, so the server has no record of it.
    watch.mockResolvedValueOnce(true);
    expect(await refill()).toEqual([false, 1]);
    // The second press still tries to redeem the first film, as the count stays at 1. After that
    // the claim is dropped, and the third press shows a new film, which the server does know.
    expect(await refill()).toEqual([false, 1]);
    expect(await refill()).toEqual([true, 2]);
  });

  it('is not the next player’s', async () => {
    const { common, loginStore, watch } = await playForFilms();
    // A placeholder until the promise below hands over its `resolve`, which happens as soon as
    // that promise is made.
    let end = (_isEarned: boolean) => {};
    watch.mockReturnValue(new Promise(resolve => (end = resolve)));
    const grants = countOf(kGrant);
    const answer = common.showWatchToEarnRefillEnergy();
    void loginStore.attemptLogout();
    await pass(20_000);
    // The film ends after its player has signed out. It must neither ask for a grant nor stay
    // behind as an unpaid film for whoever signs in next.
    end(true);
    expect([await answer, countOf(kGrant), common.unpaidFilm]).toEqual([false, grants, undefined]);
  });
});

describe('the notice of full tickets', () => {
  it('names the next bot, and goes with full tickets, the setting, the event and the player', async () => {
    const { app, energy, loginStore } = await play();
    const notices = app.get(DomainStoreTypes.LocalNotification);
    const [set, cancel] = [
      vi.spyOn(notices, 'scheduleLocalNotification'),
      vi.spyOn(notices, 'cancelLocalNotificationsByType'),
    ];
    const settings = app.get(DomainStoreTypes.Settings);
    /** What has become of it since the last question. */
    const news = () => {
      // The last call has to be read before `mockClear` wipes it.
      const last = set.mock.lastCall?.[0];
      const [isSet, isCancelled] = [set, cancel].map(({ mock }) => mock.calls.length > 0);
      set.mockClear();
      cancel.mockClear();
      // Setting wins over cancelling, so a notice that is cancelled and set again within one step
      // counts as set.
      return isSet ? last?.text?.message : isCancelled ? 'cancelled' : 'unchanged';
    };
    settings.setOptedIntoSoloChallengeNotifs(false);
    expect(news()).toBe('cancelled');
    settings.setOptedIntoSoloChallengeNotifs(true);
    expect(news()).toBe('Your tickets are full. Comma is waiting!');
    // Five tickets fill the store, so there is nothing left to announce. Taking the same five away
    // below brings the notice back.
    energy.grantEnergy(EnergyType.SoloSeriesEnergy, 5);
    expect(news()).toBe('cancelled');
    energy.deductEnergy(EnergyType.SoloSeriesEnergy, 5);
    expect(news()).toContain('Comma');
    void loginStore.attemptLogout();
    await pass(20_000);
    expect(news()).toBe('cancelled');
  });

  it('stays when its time has come', async () => {
    const { app, energy } = await play();
    const { SoloSeriesEnergy } = EnergyType;
    // One ticket short of full, so the last one comes by waiting. A grant would cancel the notice,
    // as the test above shows.
    turn('Tickets', 'Tickets of', { name: 'Maya', fields: { 'Solo series': energy.maxEnergy(SoloSeriesEnergy) - 1 } });
    await pass(1000);
    // The spy comes after the change of tickets, so what that change did to the notice is not
    // counted.
    const cancel = vi.spyOn(app.get(DomainStoreTypes.LocalNotification), 'cancelLocalNotificationsByType');
    // Time runs to five seconds past the moment of full tickets. They are full then, yet nothing
    // has cancelled the notice that is due at that very moment.
    await pass(energy.timeOffFullEnergy(SoloSeriesEnergy) - Date.now() + 5000);
    expect([energy.isEnergyFull(SoloSeriesEnergy), cancel.mock.calls]).toEqual([true, []]);
  });

  it('is not worth it once the event is over', async () => {
    const { common } = await play();
    const after = (time: number) =>
      common.shouldFireEnergyRefillNotificationForType('main', new Date(Date.now() + time));
    // Tickets that are full in an hour can still be used in this event; in 30 days it is over, and
    // the notice would call players to nothing.
    expect([after(kHourInMillis), after(30 * kDayInMillis)]).toEqual([true, false]);
  });
});

describe('what the board asks for', () => {
  async function ask(played: Awaited<ReturnType<typeof play>>, name: string, props: object) {
    const { app, dialogs } = played;
    // Dialogs from earlier questions are not closed in between, so an opening shows as a growth of
    // the count and not as a count of one.
    const before = dialogs.dialogsOnScreen.length;
    app.get(ServiceTypes.EventEmitter).emit(HybridAppEvents.ShowDialog, { name, props, callbackId: 1 });
    await pass(6000);
    return dialogs.dialogsOnScreen.length > before;
  }

  it('announces no game that is not known, or no ladder’s', async () => {
    const played = await play();
    const { games } = played.app.get(DomainStoreTypes.Game);
    const classic = games.find(({ isSoloSeries }) => !isSoloSeries)!;
    // The first id belongs to no game at all. The second is a real game, but one outside the
    // ladders, which must be refused although the goal index looks valid.
    for (const gameId of [999_999, classic.id])
      expect(await ask(played, 'StartOfGameSoloChallengeDialog', { gameId, goalId: 0 })).toBe(false);
  });

  it('explains each thing once, on all devices', async () => {
    const played = await play();
    const store = played.app.get(DomainStoreTypes.SoloChallengeCommon);
    expect(await ask(played, 'SoloChallengeEnergyFtueDialog', {})).toBe(true);
    // This is how the news from another device arrives: the stored list is merged into the local
    // one. It names only the tickets, so the streak is still explained below.
    store.mergeStorageBlobWithLocal({ explained: ['tickets'] });
    expect(await ask(played, 'SoloChallengeEnergyFtueDialog', {})).toBe(false);
    expect(await ask(played, 'SoloChallengeStreaksFtueDialog', {})).toBe(true);
  });

  it('sells one more move; players who lack coins come by the coin store', async () => {
    const { app } = await play();
    const { buyAnotherMove } = await import('./buyAnotherMove');
    const economy = app.get(DomainStoreTypes.Economy);
    const setCoins = (Coins: number) => turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins } });
    // A visit to the coin store that lasts three seconds. `buyAnotherMove` waits for its end
    // before it looks at the balance again.
    const visit = () => ({ whenDismissed: TimeUtils.sleep(3000) }) as never;
    const store = vi.spyOn(app.get(ScreenStoreTypes.Store), 'showCoinsFor').mockImplementation(visit);
    const buy = async () => {
      const answer = buyAnotherMove();
      await pass(10_000);
      return [await answer, economy.coinBalance, store.mock.calls.length];
    };
    // Enough coins: the move is paid for and the store stays closed.
    expect(await buy()).toEqual([true, 1220, 0]);
    setCoins(10);
    await pass(1000);
    // Ten coins do not cover the price. The store opens once, the balance is the same afterwards,
    // and nothing is bought.
    expect(await buy()).toEqual([false, 10, 1]);
    store.mockImplementation(() => {
      // The coins come while the store is open. The second look finds 50, the move costs 30, and
      // 20 remain.
      setCoins(50);
      return visit();
    });
    expect(await buy()).toEqual([true, 20, 2]);
  });
});

it('a row of wins ends with any other result', () => {
  const game = (day: number, isLocalPlayerWinner: boolean, isGameOver = true) =>
    ({ lastGameActionTime: day, isLocalPlayerWinner, isGameOver }) as GameModel;
  const wins = (...games: GameModel[]) => winsInARow(games);
  // No games give 0 and two wins give 2. The third row is out of order on purpose: by time it is
  // won, lost, won, which gives 1. A game still running on day 3 is passed over, so the two wins
  // before it count. A defeat as the latest result gives 0.
  expect([
    wins(),
    wins(game(1, true), game(2, true)),
    wins(game(3, true), game(1, true), game(2, false)),
    wins(game(1, true), game(2, true), game(3, false, false)),
    wins(game(1, true), game(2, false)),
  ]).toEqual([0, 2, 1, 2, 0]);
});
