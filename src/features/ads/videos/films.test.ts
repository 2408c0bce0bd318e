/*
 * Runs the rewarded films against a simulated phone, ad service and server, in time that moves on
 * when a test lets it pass. `play` starts the app with a signed-in player and returns the stores
 * along with switches for the supply and the viewing of films. A test starts a request without
 * awaiting it, moves the time with `outcome` or `pass`, and then looks at the answer and the
 * stores. Awaiting the request first would hang, because the timers it depends on would stand
 * still. A film lasts five seconds here, so the usual 8000 ms cover its start, its end and the
 * answer.
 */
import { runInAction } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { handle } from '@simulator/server/handle';
import { disturb, phone } from '../../../../tools/test/player';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';

afterAll(phone.server.close);
// Runs between tests only. Within a test, `killApp` followed by `play` starts the app again with
// what the phone and the server have kept, and several tests depend on that.
beforeEach(() => phone.reset());

/**
 * What the simulated device does with requests for films from now on. A film that has already
 * loaded is not touched by a change, so tests that need an empty stock use that one up first.
 */
type Films = 'ready' | 'none' | 'late' | 'refused' | 'endless';

/** Maya at home, with films that she sees to their end unless `closesEarly`. */
async function play() {
  const stores = await playInMemory();
  const [{ simulatedDevice }, { filmScreen }, { adService }] = await Promise.all([
    import('@simulator/device/simulatedDevice'),
    import('@simulator/native/ads/filmScreen'),
    import('@simulator/native/ads/adService'),
    // What loads when it is needed would do so outside the test's time.
    import('./videoMessages'),
  ]);
  const { app, loginStore, signIn, userStore } = stores;
  const film = { closesEarly: false };
  // The answer says whether the film was seen to its end. `closesEarly` is read when the five
  // seconds are over, so a test can set it at any time before that.
  vi.spyOn(filmScreen, 'play').mockImplementation(async () => {
    await new Promise(resolve => setTimeout(resolve, 5000));
    return !film.closesEarly;
  });
  // Reports go straight to the simulated server, which learns in this way that a film was watched.
  // The player is looked up at the time of the report, so it is whoever is logged in when the film
  // ends.
  vi.spyOn(adService, 'report').mockImplementation(async (what, details) => {
    const body = { player: userStore.loggedInUser?.id, ...details };
    await handle({ method: 'POST', path: `adservice/${what}`, query: {}, headers: {}, body });
  });
  // Not awaited, because signing in needs the time that the next line lets pass. After a restart
  // the player may still be logged in, and then this is skipped. The eight seconds also give the
  // first film time to load.
  if (!loginStore.isLoggedInToHubix) signIn('Maya').catch(() => {});
  await pass(8000);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  return {
    ...stores,
    film,
    dialogs,
    films: app.get(ScreenStoreTypes.WatchToEarn),
    economy: app.get(DomainStoreTypes.Economy),
    notices: app.get(ScreenStoreTypes.InlineNotification),
    supply: (films: Films) => simulatedDevice.change({ films }),
    /** Nothing is drawn here: dialogs go as soon as they are told to. */
    closeDialogs: () => dialogs.dialogsOnScreen.forEach(dialog => dialog.forceDismiss()),
  };
}

/** What becomes of a request in this time. */
async function outcome(request: Promise<boolean>, time: number): Promise<boolean | 'open'> {
  // Stays 'open' unless the request settles within the time, which tells a request that still
  // waits from one that ended with false. The same request can be passed in again to follow it
  // further, as the test of the lost ending does.
  let result: boolean | 'open' = 'open';
  void request.then(earned => (result = earned));
  await pass(time);
  return result;
}

it('earns at the end of a film and not before, and counts each that was shown', async () => {
  const { films, film, notices } = await play();
  expect(await outcome(films.showWatchToEarn('WordStrengthMeter'), 8000)).toBe(true);
  film.closesEarly = true;
  expect(await outcome(films.showWatchToEarn('WordStrengthMeter'), 8000)).toBe(false);
  expect(notices.notifications).toHaveLength(1);
  // Both films count, also the one closed early, and they count for their own place and not for
  // 'Universal'. The second start below shows that the count outlives the app.
  expect([films.viewCounts.WordStrengthMeter, films.viewCounts.Universal]).toEqual([2, 0]);
  killApp();
  expect((await play()).films.viewCounts.WordStrengthMeter).toBe(2);
});

it('has a film ready at home, also where the ad service was there before the stores had started', async () => {
  // Bound before the spy takes its place, so the replacement can still start the app in the real
  // way. It sends the event before it hands the app back, which is earlier than anything the
  // caller does with it.
  const launch = phone.launch.bind(phone);
  vi.spyOn(phone, 'launch').mockImplementationOnce(async () => {
    const app = await launch(native => Object.assign(native.RNBuildConfig!, { platform: 'android' }));
    app.get(ServiceTypes.EventEmitter).emit<string>(HybridAppEvents.W2ETavoMediatorInitCompleted, null);
    return app;
  });
  const { films, supply } = await play();
  // From here on no new film can be had, so the success below proves that one was loaded while the
  // player was at home.
  supply('refused');
  expect(await outcome(films.showWatchToEarn('Universal'), 8000)).toBe(true);
});

it('pays players who come back late from where the film has led them', async () => {
  const { films, setForeground } = await play();
  const { filmScreen } = await import('@simulator/native/ads/filmScreen');
  // The test holds the end of this film in its own hands: nothing settles until `end` is called.
  let end = (_isSeen: boolean) => {};
  vi.mocked(filmScreen.play).mockReturnValueOnce(new Promise(resolve => (end = resolve)));
  const request = films.showWatchToEarn('Universal');
  await pass(2000);
  setForeground(false);
  // Far longer than the four minutes after which a film without an end is given up in a later
  // test. Time in the background must not count towards that limit, or the reward would be lost
  // here.
  await pass(10 * kMinuteInMillis);
  setForeground(true);
  await pass(kMinuteInMillis);
  end(true);
  expect(await outcome(request, 1000)).toBe(true);
});

it('pays more from film to film, and only what the server gives', async () => {
  const { films, economy } = await play();
  const before = economy.coinBalance;
  const amounts: number[] = [];
  for (let watched = 0; watched < 5; watched += 1) {
    await outcome(films.showWatchToEarn('FeatureCarousel'), 8000);
    // Read after the film but before the claim, and by then it names the price of the next one.
    // The first film pays 5 while this already says 10, which is why the sum below starts with 5
    // and holds 25 only twice.
    amounts.push(films.coinRewardAmount);
    // The claim is started first and awaited after time has passed, since its answer arrives only
    // as the clock moves.
    const claiming = films.claimClaimableRewards();
    await pass(3000);
    expect(Object.keys(await claiming)).toHaveLength(1);
  }
  expect(amounts).toEqual([10, 15, 25, 25, 25]);
  expect(economy.coinBalance - before).toBe(5 + 10 + 15 + 25 + 25);
  // The day's cap.
  expect(films.validSurfacingPoints.has('FeatureCarousel')).toBe(false);
  expect(await outcome(films.showWatchToEarn('FeatureCarousel'), 1000)).toBe(false);
  // Setting the date fires no timers. The eleven minutes after it let them run, so that the store
  // can notice the new day and open the place again.
  vi.setSystemTime(Date.now() + 24 * kHourInMillis);
  await pass(11 * kMinuteInMillis);
  expect(films.validSurfacingPoints.has('FeatureCarousel')).toBe(true);
});

it('knows that the coins are paid when only the answer got lost', async () => {
  const { films, economy } = await play();
  const before = economy.coinBalance;
  await outcome(films.showWatchToEarn('FeatureCarousel'), 8000);
  // The server carries out the claim, but the app gets status 0 instead of the answer. The claim
  // then yields one entry with an empty list, and the balance has still risen by the 5 coins of a
  // first film.
  disturb({ route: 'POST hubix/inventory_items/claim', status: 0, isDone: true });
  const claiming = films.claimClaimableRewards();
  await pass(5000);
  expect([Object.values(await claiming), economy.coinBalance - before]).toEqual([[[]], 5]);
});

it('brings the coins of a film at the end of which the app was closed', async () => {
  const { films, economy } = await play();
  const before = economy.coinBalance;
  await outcome(films.showWatchToEarn('FeatureCarousel'), 8000);
  // Watching alone changes no balance; the coins come with the claim. The app is closed between
  // the two, and the next start has to bring the dialog that leads to the claim.
  expect(economy.coinBalance).toBe(before);
  killApp();
  const next = await play();
  await pass(10_000);
  expect(next.dialogs.isShowingDialog).toBe(true);
  const claiming = next.films.claimClaimableRewards();
  await pass(3000);
  await claiming;
  // Taken from the stores of the second start, as those of the closed app no longer follow the
  // balance.
  expect(next.economy.coinBalance - before).toBe(5);
});

it('finds no coins without a film, and waits no longer than two seconds for them', async () => {
  const { films } = await play();
  const claiming = films.claimClaimableRewards();
  await pass(2500);
  expect(await claiming).toEqual({});
});

describe('a request ends, and the next one works', () => {
  // The time is how long the last request gets before its dialogs are closed. 'late' needs more
  // than a minute, because the film may still be on its way until then.
  it.each<[Films | 'offline', number]>([
    ['none', 5000],
    ['refused', 5000],
    ['offline', 5000],
    ['late', 62_000],
  ])('films: %s', async (supply, time) => {
    const { closeDialogs, dialogs, films, setOnline, supply: change } = await play();
    await outcome(films.showWatchToEarn('Universal'), 5500);
    // Changed only after a first film, with half a minute for the loading to run into the trouble.
    // The film already in stock is then used up, so the request that follows meets the new supply.
    if (supply === 'offline') setOnline(false);
    else change(supply);
    await pass(30_000);
    // The one that had loaded before.
    await outcome(films.showWatchToEarn('Universal'), 7000);
    closeDialogs();
    const request = films.showWatchToEarn('Universal');
    const result = await outcome(request, time);
    // After five seconds there is one dialog and the request is still open. For 'late' nothing is
    // fixed about this moment; that case only has to leave nothing behind once the dialogs are
    // closed.
    if (supply !== 'late') expect([result, dialogs.dialogsOnScreen.length]).toEqual(['open', 1]);
    closeDialogs();
    await pass(100);
    expect([films.isWatchToEarnInProgress, dialogs.isShowingDialog]).toEqual([false, false]);
    setOnline(true);
    change('ready');
    await pass(70_000);
    expect(await outcome(films.showWatchToEarn('Universal'), 8000)).toBe(true);
  });

  it('when the end of a film gets lost', async () => {
    const { films, supply, dialogs } = await play();
    supply('endless');
    const request = films.showWatchToEarn('Universal');
    expect(await outcome(request, 2 * kMinuteInMillis)).toBe('open');
    // Open after two minutes and false after four: the wait for a lost ending runs out somewhere
    // between.
    expect(await outcome(request, 2 * kMinuteInMillis)).toBe(false);
    expect(dialogs.isShowingDialog).toBe(false);
    supply('endless');
    const another = films.showWatchToEarn('Universal');
    await pass(9000);
    // The way out is still shut after nine seconds and open after fifteen. Leaving ends the
    // request with false and shuts it again for the next film.
    expect(films.canLeaveFilm).toBe(false);
    await pass(6000);
    expect(films.canLeaveFilm).toBe(true);
    films.leaveFilm();
    expect(await outcome(another, 1000)).toBe(false);
    expect([dialogs.isShowingDialog, films.canLeaveFilm]).toEqual([false, false]);
    supply('ready');
    expect(await outcome(films.showWatchToEarn('Universal'), 8000)).toBe(true);
  });

  it('when the player is tired of waiting, and the film waits for them', async () => {
    const { closeDialogs, films, supply } = await play();
    // The one that had loaded before.
    supply('late');
    await outcome(films.showWatchToEarn('Universal'), 7000);
    const request = films.showWatchToEarn('Universal');
    await pass(9000);
    expect(films.canLeaveFilm).toBe(false);
    await pass(2000);
    expect(films.canLeaveFilm).toBe(true);
    films.leaveFilm();
    await pass(100);
    expect([films.isWatchToEarnInProgress, films.canLeaveFilm]).toEqual([false, false]);
    closeDialogs();
    expect(await outcome(request, 30_000)).toBe(false);
    // Only the first film counts. The one that the player did not wait for was never shown.
    expect(films.viewCounts.Universal).toBe(1);
    // The supply is still 'late', so a success within eight seconds means that the film which
    // loaded after the player had left was kept for this request.
    expect(await outcome(films.showWatchToEarn('Universal'), 8000)).toBe(true);
  });

  it('when nobody says whether the film has begun', async () => {
    const { closeDialogs, films } = await play();
    const { default: service } = await import('@simulator/native/RNWatchToEarnBridge');
    let answer = (_isShown: boolean) => {};
    const silence = vi
      .spyOn(service, 'requestShowWatchToEarnAd')
      .mockReturnValueOnce(new Promise(resolve => (answer = resolve)));
    const request = films.showWatchToEarn('Universal');
    await pass(11_000);
    films.leaveFilm();
    await pass(100);
    closeDialogs();
    expect(await outcome(request, 1000)).toBe(false);
    silence.mockRestore();
    const next = films.showWatchToEarn('Universal');
    await pass(1000);
    // The answer to the abandoned request arrives while the next one is running. It must not end
    // that one, which still earns its reward.
    answer(false);
    expect(await outcome(next, 8000)).toBe(true);
  });

  it('when the service does not answer', async () => {
    const { closeDialogs, dialogs, films, supply } = await play();
    const { default: service } = await import('@simulator/native/RNWatchToEarnBridge');
    supply('none');
    const silence = vi.spyOn(service, 'initMobileAdsIfNecessary').mockReturnValue(new Promise(() => {}));
    const request = films.showWatchToEarn('Universal');
    await pass(30_000);
    // The request gives up by itself although the service stays silent for good. Its promise
    // settles once the message has been closed.
    expect(films.isWatchToEarnInProgress).toBe(false);
    closeDialogs();
    expect([await outcome(request, 1000), dialogs.isShowingDialog]).toEqual([false, false]);
    silence.mockRestore();
    supply('ready');
    await pass(30_000);
    expect(await outcome(films.showWatchToEarn('Universal'), 8000)).toBe(true);
  });
});

it('leaves a film alone when another is asked for, and forgets it when its player goes', async () => {
  const { films, dialogs, loginStore, supply } = await play();
  supply('endless');
  const first = films.showWatchToEarn('Universal');
  await pass(2000);
  // A second request is turned down at once and leaves the first film and its dialog in place.
  expect(await outcome(films.showWatchToEarn('DailyBonus', true), 100)).toBe(false);
  expect(dialogs.dialogsOnScreen).toHaveLength(1);
  void loginStore.attemptLogout();
  expect(await outcome(first, 20_000)).toBe(false);
  // After the logout nothing of the film may remain, or its view would count for the next player
  // on this device.
  expect([films.isWatchToEarnInProgress, films.localImpressions.length]).toEqual([false, 0]);
});

it('keeps the coins that the server named last when an earlier answer comes late', async () => {
  const { films, network } = await play();
  network.delay = 5000;
  // The new timestamp makes the store ask for the amount while answers take five seconds. The
  // second question goes out without delay and overtakes it, so the older answer arrives during
  // the nine seconds below and must change nothing.
  runInAction(() => (films.lastWatchToEarnSuccessTimestamp = Date.now()));
  await pass(100);
  network.delay = 0;
  void films.updateVaryingCoinRewardAmount(false);
  await pass(1000);
  const { coinRewardAmount } = films;
  await pass(9000);
  // The check for more than 0 keeps the test from passing when no amount has arrived at all.
  expect([coinRewardAmount > 0, films.coinRewardAmount]).toEqual([true, coinRewardAmount]);
});

it('offers a feature another way to pay while there is no film, and a place its own cap', async () => {
  const { films, supply, closeDialogs } = await play();
  supply('none');
  await outcome(films.showWatchToEarn('SoloChallenge'), 5000);
  expect(films.temporarilyBlockFeatureSpecificW2E).toBe(true);
  closeDialogs();
  supply('ready');
  await outcome(films.showWatchToEarn('SoloChallenge'), 9000);
  await pass(2000);
  expect(films.temporarilyBlockFeatureSpecificW2E).toBe(false);
  killApp();
  // Set while the app is closed, so that the next start reads them. The film watched above already
  // fills the cap of 1 for 'SoloChallenge', and the place is therefore no longer offered.
  const variables = { UniversalDailyViewCap: 3, SoloChallengeDailyViewCap: 1 };
  await turn('Experiments', 'Name', { name: 'WatchToEarn', fields: { Variant: 'b', Variables: variables } });
  const { films: again } = await play();
  expect([again.viewCaps.SoloChallenge, again.viewCaps.Universal]).toEqual([1, 3]);
  expect(again.validSurfacingPoints.has('SoloChallenge')).toBe(false);
});

it('shows no film for a word finder that no game could use', async () => {
  const { app, films } = await play();
  const { kWatchToEarnPowerupsUIStore } = await import('../power-ups/WatchToEarnPowerupsUIStore');
  // Films would succeed here, so a false from `watch` can only be the store's own decision.
  const show = vi.spyOn(films, 'showWatchToEarn').mockResolvedValue(true);
  expect(await app.get(kWatchToEarnPowerupsUIStore).watch()).toBe(false);
  expect(show).not.toHaveBeenCalled();
});
