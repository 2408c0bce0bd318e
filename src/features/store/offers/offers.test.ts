// @vitest-environment jsdom
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kDayInMillis, kHourInMillis } from '@/core/time/TimeConstants';
import { ScheduledPopup } from '@/ui/popups/ScheduledPopup';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, play as playGame } from '../../../../tools/test/players';
import { kAdsFreeForCoins } from './ads-free-for-coins/AdsFreeForCoinsStore';

/** What the player answers the platform's sheet. */
const pay = vi.fn<() => Promise<boolean>>();

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  pay.mockReset().mockResolvedValue(true);
});

async function play() {
  const stores = await playGame();
  const { paymentSheet } = await import('@simulator/device/paymentSheet');
  vi.spyOn(paymentSheet, 'ask').mockImplementation(() => pay());
  const { app } = stores;
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  return {
    ...stores,
    dialogs,
    economy: app.get(DomainStoreTypes.Economy),
    afterAds: app.get(ScreenStoreTypes.AfterAdOffers),
    /** How many dialogs come while this is done. */
    countDialogs: async (act: () => unknown) => {
      const before = dialogs.dialogsOnScreen.length;
      const acted = act();
      await pass(5000);
      await acted;
      return dialogs.dialogsOnScreen.filter(({ isDismissed }) => !isDismissed).length - before;
    },
  };
}
const bought = () => countOf('POST hubix/coin_transactions');
const assign = (name: string, Variables: object) =>
  turn('Experiments', 'Name', { name, fields: { Variant: 'b', Variables } });

/** At once, where the hours between do not matter. */
const moveClock = (hours: number) => vi.setSystemTime(Date.now() + hours * kHourInMillis);

describe('after an ad', () => {
  it('covers no points of the daily challenge', async () => {
    const { app } = await play();
    const { ScheduledPopupLocalConfig } = await import('@/ui/popups/ScheduledPopupLocalConfig');
    const popup = new ScheduledPopupLocalConfig().getConfigs().get(ScheduledPopup.AfterAdOffers)!;
    expect(await popup.shouldShow()).toBe(true);
    vi.spyOn(app.get(ScreenStoreTypes.Gameboard), 'isAttachedToDailyChallenge', 'get').mockReturnValue(true);
    expect(await popup.shouldShow()).toBe(false);
  });

  it('comes one offer an hour, each once a day, also after a restart', async () => {
    const { afterAds } = await play();
    // Early enough for the hours that pass below.
    vi.setSystemTime(new Date(Date.now() + kDayInMillis).setHours(9));
    const show = async (store = afterAds) => {
      const id = store.findNextOffer();
      const shown = store.showNextOfferDialog();
      await pass(100);
      return [id, await shown];
    };
    expect([await show(), await show()]).toEqual([
      ['adsFreeSeasonPassOffer', true],
      [undefined, false],
    ]);
    await pass(5000);
    killApp();
    const later = (await play()).afterAds;
    expect(await show(later)).toEqual([undefined, false]);
    moveClock(1);
    expect(await show(later)).toEqual(['coinPassOffer', true]);
    moveClock(1);
    // The others need a season pass and promotions, which are not there.
    expect(await show(later)).toEqual([undefined, false]);
    moveClock(24);
    expect(later.findNextOffer()).toBe('adsFreeSeasonPassOffer');
  });

  it('an offer that cannot show counts as none', async () => {
    const pass404 = { identifier: 'a', offer_type: 'iap', iapOfferConfig: { package_ids: ['gone'] } };
    assign('AfterAdOffers', {
      offers: [pass404, { identifier: 'b', offer_type: 'reward_pass' }],
      dd_prediction: ['c', 'a', 'b'],
    });
    const { afterAds } = await play();
    const shown = ['a', 'b', 'c'].map(id => afterAds.showOfferDialog(id, 3600));
    await pass(100);
    expect(await Promise.all(shown)).toEqual([false, false, false]);
    expect([afterAds.findNextOffer(), afterAds.nextDisplayableOfferTime, afterAds.lastDisplayed.size]).toEqual([
      undefined,
      null,
      0,
    ]);
  });
});

it.each([
  [true, { isBought: true, hasCross: false, dialogs: 1 }],
  [false, { isBought: false, hasCross: true, dialogs: 0 }],
])('the cross on the banner goes with the banner: paid is %s', async (isPaid, expected) => {
  const { app, countDialogs, economy } = await play();
  const upsell = app.get(ScreenStoreTypes.AdsXUpsell);
  expect([upsell.isEnabled, upsell.packageBannerAdFreeLengthInDays, economy.hasNoBannerAds]).toEqual([true, 30, false]);
  pay.mockResolvedValue(isPaid);
  let isBought: boolean | undefined;
  const dialogs = await countDialogs(async () => (isBought = await upsell.startPurchaseFlow()));
  expect({ isBought, hasCross: upsell.isEnabled, dialogs }).toEqual(expected);
  expect([economy.hasNoBannerAds, economy.hasNoAds]).toEqual([isPaid, false]);
});

it.each([true, false])('the offer for new players stands until it is bought: paid is %s', async isPaid => {
  assign('NewUserAdsFreePackage', { enabled: true, min_moves: 1, package_id: 'no_ads_new_players' });
  const { app, countDialogs } = await play();
  const offer = app.get(ScreenStoreTypes.NewUserAdsFreePackage);
  expect(offer.shouldShowDialog).toBe(true);
  pay.mockResolvedValue(isPaid);
  expect(await countDialogs(offer.purchaseItem)).toBe(isPaid ? 1 : 0);
  expect([offer.includeInFeatureCarousel, bought()]).toEqual([!isPaid, isPaid ? 1 : 0]);
  app.get(DomainStoreTypes.NewUserAdsFreePackage).setHasSeenAdsFreeDialog();
  expect(offer.shouldShowDialog).toBe(false);
});

describe('an hour without ads', () => {
  const buy = async (answer: boolean, coins?: number) => {
    const { app, dialogs, economy } = await play();
    const store = app.get(kAdsFreeForCoins);
    if (coins !== undefined) economy.updateCoinBalance(coins);
    const getCoins = vi.fn();
    const purchase = store.purchaseAdsFreePackage('Buy', 'test', '', 'classic_mode', '', getCoins);
    await pass(100);
    const question = dialogs.dialogsOnScreen.at(-1);
    question?.setResult(answer);
    void question?.dismiss();
    await pass(5000);
    return [await purchase, getCoins.mock.calls.length, economy.hasNoAds, bought()];
  };

  it('is offered once the player has moved, and not as the app opens', async () => {
    const { app } = await play();
    const store = app.get(kAdsFreeForCoins);
    expect(store.shouldOffer).toBe(false);
    app.get(ServiceTypes.EventEmitter).emit(PyxoEvent.PostHubixMoves, {});
    expect(store.shouldOffer).toBe(true);
  });
  it('is paid after a yes, and only then', async () => {
    expect(await buy(true)).toEqual([true, 0, true, 1]);
  });
  it('costs nothing after a no', async () => {
    expect(await buy(false)).toEqual([false, 0, false, 0]);
  });
  it('leads to coins without enough of them', async () => {
    expect(await buy(true, 49)).toEqual([false, 1, false, 0]);
  });
});
