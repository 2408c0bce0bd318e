import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { PopupContentKey } from '@/ui/popups/first-use/PopupContentKey';
import { PopupTriggerKey } from '@/ui/popups/first-use/PopupTriggerKey';
import { handle } from '@simulator/server/handle';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { disturb, mend } from '../../../../tools/test/players';

// Nothing is drawn here.
vi.mock('./offerwallDialogs', () => {
  const Dialog = () => null;
  return {
    OfferwallErrorDialog: Dialog,
    OfferwallLoadingDialog: Dialog,
    TapjoyCoinGrantOverlay: Dialog,
    TapjoyOfferwallPendingOffersOverlay: Dialog,
  };
});

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Maya at home. What she has earned on the offerwall is told when she closes it. */
async function play() {
  const stores = await playInMemory();
  const [{ simulatedDevice }, { offerwallPage }, { adService }] = await Promise.all([
    import('@simulator/device/simulatedDevice'),
    import('@simulator/native/ads/offerwallPage'),
    import('@simulator/native/ads/adService'),
    // What loads when it is needed would do so outside the test's time.
    import('./offerwallDialogs'),
  ]);
  const { app, loginStore, setForeground, signIn, userStore } = stores;
  vi.spyOn(adService, 'report').mockImplementation(async (what, details) => {
    const body = { player: userStore.loggedInUser?.id, ...details };
    await handle({ method: 'POST', path: `adservice/${what}`, query: {}, headers: {}, body });
  });
  if (!loginStore.isLoggedInToHubix) signIn('Maya').catch(() => {});
  await pass(12_000);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const offerwall = app.get(ScreenStoreTypes.TapjoyOfferwall);
  const celebrations = vi.spyOn(dialogs, 'show');
  return {
    ...stores,
    dialogs,
    offerwall,
    economy: app.get(DomainStoreTypes.Economy),
    answer: (how: 'opens' | 'fails' | 'silent') => simulatedDevice.change({ offerwall: how }),
    /** How many dialogs an act puts up; all are closed again. */
    async dialogsOf(act: () => unknown, time = 3000): Promise<number> {
      celebrations.mockClear();
      void act();
      await pass(time);
      for (const dialog of dialogs.dialogsOnScreen) dialog.forceDismiss();
      return celebrations.mock.calls.length;
    },
    earn: (...coins: number[]) => vi.spyOn(offerwallPage, 'show').mockResolvedValue(coins),
    comeBack() {
      setForeground(false);
      setForeground(true);
    },
  };
}

const payLater = () => turn('Films and offers', 'Offerwall pays', 'In a minute');

/** Maya earns coins, and closes the app before they are paid. */
async function leaveBeforePayment(): Promise<void> {
  const { dialogsOf, earn, offerwall } = await play();
  await payLater();
  earn(40);
  await dialogsOf(() => offerwall.displayOfferwall());
  killApp();
  vi.setSystemTime(Date.now() + 2 * kMinuteInMillis);
}

it('celebrates what was paid at once, and never again', async () => {
  const { comeBack, dialogsOf, earn, economy, offerwall } = await play();
  const before = economy.coinBalance;
  earn(40, 120);
  // The loading screen, and the coins.
  expect(await dialogsOf(() => offerwall.displayOfferwall())).toBe(2);
  expect(economy.coinBalance - before).toBe(160);
  expect(await dialogsOf(comeBack)).toBe(0);
  killApp();
  const later = await play();
  expect(later.offerwall.shouldDisplayRewardsGrantedOnColdLaunch).toBe(false);
  expect(later.offerwall.lastGrantTimeSeen).toBeGreaterThan(0);
});

it('looks for later payments whenever the player returns, for a day', async () => {
  const { comeBack, dialogsOf, earn, offerwall } = await play();
  await payLater();
  earn(40);
  // The loading screen, and the news that some offers pay later.
  expect(await dialogsOf(() => offerwall.displayOfferwall())).toBe(2);
  expect(await dialogsOf(comeBack)).toBe(0);
  await pass(kMinuteInMillis);
  expect(await dialogsOf(comeBack)).toBe(1);
  expect(await dialogsOf(comeBack)).toBe(0);
  earn(120);
  await dialogsOf(() => offerwall.displayOfferwall());
  vi.setSystemTime(Date.now() + kDayInMillis);
  expect(await dialogsOf(comeBack)).toBe(0);
});

it('asks the other devices before it celebrates', async () => {
  const { app, comeBack, dialogsOf, earn, offerwall } = await play();
  await payLater();
  earn(40);
  await dialogsOf(() => offerwall.displayOfferwall());
  await pass(kMinuteInMillis);
  vi.spyOn(app.get(DomainStoreTypes.RemoteStorage), 'syncBlob').mockImplementation(async () =>
    offerwall.mergeStorageBlobWithLocal({ lastGrantTimeSeen: Date.now() }),
  );
  expect(await dialogsOf(comeBack)).toBe(0);
});

it('knows after a restart what it owes the player, and what another device has shown', async () => {
  await leaveBeforePayment();
  const { offerwall: later } = await play();
  expect(later.shouldDisplayRewardsGrantedOnColdLaunch).toBe(true);
  const seen = later.lastTapjoyGrantTimeFromStore as number;
  later.mergeStorageBlobWithLocal({ lastGrantTimeSeen: seen });
  expect(await later.shouldCelebrateAtLaunch()).toBe(false);
  // An older part, saved by a device that was offline.
  later.mergeStorageBlobWithLocal({ lastGrantTimeSeen: 1 });
  expect(later.lastGrantTimeSeen).toBe(seen);
});

it('celebrates at home once it is known what other devices have shown, however late', async () => {
  await leaveBeforePayment();
  disturb('GET storage/private_blobs/:name', 503);
  const later = await play();
  later.app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('GameList');
  expect(await later.dialogsOf(() => {}, kMinuteInMillis)).toBe(0);
  mend();
  expect(await later.dialogsOf(() => {}, 2 * kMinuteInMillis)).toBe(1);
  expect(later.offerwall.shouldDisplayRewardsGrantedOnColdLaunch).toBe(false);
});

it('tells of every payment at a launch, not only of the first', async () => {
  const { app, offerwall } = await play();
  const popups = app.get(ScreenStoreTypes.PopupEvents);
  const { OnColdLaunch } = PopupTriggerKey;
  popups.recordShowing(OnColdLaunch, PopupContentKey.TapjoyRewardGranted);
  expect(offerwall.isEnabled).toBe(true);
  const inAMinute = Date.now() + kMinuteInMillis;
  expect(popups.getPopupsReadyToShow(OnColdLaunch, inAMinute)).toContain(PopupContentKey.TapjoyRewardGranted);
});

it.each(['fails', 'silent'] as const)('leaves a way back from an offerwall that %s', async how => {
  const { answer, dialogs, dialogsOf, earn, offerwall } = await play();
  answer(how);
  await dialogsOf(() => offerwall.displayOfferwall());
  expect(dialogs.isShowingDialog).toBe(false);
  answer('opens');
  earn(40);
  expect(await dialogsOf(() => offerwall.displayOfferwall())).toBe(2);
});
