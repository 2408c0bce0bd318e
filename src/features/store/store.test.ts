import type { ReactElement } from 'react';
import { autorun, observable, runInAction } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { Images } from '@/assets/images';
import { kSeasonPassPremiumPrefix } from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { packages } from '@simulator/server/catalogue';
import { playerCalled } from '@simulator/server/players';
import { purseOf } from '@simulator/server/purses';
import { phone, requests } from '../../../tools/test/player';
import { pass, turn } from '../../../tools/test/playInMemory';
import { play as playGame } from '../../../tools/test/players';
import { PurchaseFailureReason } from './models/PurchaseFailureReason';

/** What the player answers the platform's sheet. */
const ask = vi.fn<() => Promise<boolean>>();

// Nobody draws it here, and what it is drawn with does not load without a screen.
vi.mock('../economy/dialogs/InsufficientCoinsDialog', () => ({ InsufficientCoinsDialog: () => null }));

phone.addFeatures('ads', 'web-shop');
afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  ask.mockReset().mockResolvedValue(true);
});

const kCoins = 'com.vantrel.lrm3.coin.pack_coins_small';

async function play(name = 'Maya') {
  const stores = await playGame(name);
  const { app } = stores;
  const { paymentSheet } = await import('@simulator/device/paymentSheet');
  vi.spyOn(paymentSheet, 'ask').mockImplementation(() => ask());
  const [store, economy, dialogs] = [
    app.get(ScreenStoreTypes.Store),
    app.get(DomainStoreTypes.Economy),
    app.get(ScreenStoreTypes.Dialog),
  ];
  /** Presses the price of a package. Nobody draws dialogs here, so that none is answered. */
  const press = (id: string) => store.onBuyButtonPressed(economy.getPackageModel(id)!, 'test', true);
  return { ...stores, store, economy, dialogs, press };
}
const sold = () => requests().filter(({ title }) => title === 'POST hubix/coin_transactions');

describe('on sale', () => {
  it('is what this app can deliver and has a price, in three tabs', async () => {
    const { store, economy } = await play();
    expect(store.visibleTabs).toEqual(['coins', 'powerups', 'premiums']);
    const ids = store.mainStorePackages.map(({ package_identifier }) => package_identifier);
    expect(ids).toContain(kCoins);
    for (const id of [
      'time_machine_1',
      'lrm2_hindsight_free',
      'lrm3_tile_boost_1',
      'com.vantrel.lorimo3.coin.pack_coins_small',
    ])
      expect(ids).not.toContain(id);
    expect(store.packageSectionsForTab('powerups').map(({ storeSubtabId }) => storeSubtabId)).toEqual(
      [0, 1, 2, 3].map(section => `tab_1_tab_sub_${section}`),
    );
    // What other features put first, bundles and offers, and last the web shop.
    expect(store.packageSectionsForTab('premiums').map(({ storeSubtabId, type }) => [storeSubtabId, type])).toEqual([
      ['tapjoy_offerwall', 'extra'],
      ['tab_2_tab_sub_0', 'bundle'],
      ['tab_2_tab_sub_300/00', 'offer'],
      ['tab_2_tab_sub_300/01', 'offer'],
      ['tab_2_tab_sub_1', 'default'],
      ['tab_2_tab_sub_2', 'default'],
      ['mercova', 'extra'],
    ]);
    expect(store.ministorePackagesForKey('coin_product').map(({ localizedCost }) => localizedCost)).toEqual([
      '$0.99',
      '$2.99',
      '$4.99',
    ]);
    const pictureOf = (thumbnail_image: string) =>
      store.uriForThumbnail(economy.updatePackage({ package_identifier: 'pictured', thumbnail_image })!);
    expect([pictureOf('chest_coins'), pictureOf('something_new')]).toEqual([
      Images.pack_coins_xlarge,
      Images.pack_coins_small,
    ]);
  });

  it('counts what is new until the player has seen it', async () => {
    const { store, economy, app } = await play();
    // Today's free reward is the greater news.
    expect(store.badging.value).toBe('Free');
    void app.get(DomainStoreTypes.DailyLoginBonus).claimDailyBonus();
    await pass(1000);
    expect([store.badging.value, store.unseenCountForTab('powerups')]).toEqual([1, 1]);
    economy.markPackagesAsSeen(store.packagesForTab('powerups').map(({ package_identifier }) => package_identifier));
    expect(store.badging.value).toBe(0);
  });
});

it('sells an offer once, also on a new phone', async () => {
  const id = 'lrm3_offer_tides';
  const { app, press } = await play();
  const isSold = (from = app) => from.get(DomainStoreTypes.Offers).isOfferAlreadyPurchased(id);
  expect([app.get(DomainStoreTypes.Offers).shouldShowOfferInStore(id), isSold()]).toEqual([true, false]);
  void press(id);
  await pass(20_000);
  expect(isSold()).toBe(true);
  await phone.reinstall();
  const next = await play();
  await pass(10_000);
  expect(isSold(next.app)).toBe(true);
});

it('calls goods by their names, and leaves out what only makes them rest', async () => {
  const { store, economy } = await play();
  const { PackageModel } = await import('@/features/economy');
  const nameOf = (contents: Readonly<Record<string, number>>) => {
    const goods = new PackageModel();
    goods.package_products = Object.entries(contents).map(([id, quantity]) => ({
      product: economy.getOrAddCoinProduct(id),
      quantity,
    }));
    return store.nameForPackage(goods);
  };
  expect(nameOf({ tileset_iris: 20 })).toBe('20 iris paint');
  expect(nameOf({ heat_map_product: 1, daily_pack_cooldown: 86_400 })).toBe('1 heat map');
  expect(nameOf({ profile_frame_bloom: 1, mystery_box_silver_05: 1 })).toBe('In bloom and 1 silver box');
});

it('sells a profile frame once', async () => {
  const { store, economy } = await play();
  const id = 'lrm3_frame_bloom';
  expect([store.nameForPackage(economy.getPackageModel(id)!), store.isPackagePurchasable(id)]).toEqual([
    'In bloom',
    true,
  ]);
  const buying = store.purchasePackageDirectly(economy.getPackageModel(id)!);
  await pass(5000);
  expect([await buying, store.isPackageInStore(id), store.isPackagePurchasable(id)]).toEqual([true, true, false]);
});

it('sells the pass of the running season to players who lack it', async () => {
  const { store, economy } = await play();
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  const pass = economy.updatePackage({
    package_identifier: 'season_pass',
    coin_cost: 900,
    store_tab: 'tab_2',
    store_subtab: 'tab_2_tab_sub_9',
    package_products: [{ product_identifier: `${kSeasonPassPremiumPrefix}1`, product_type: 'ivra', quantity: 1 }],
  })!;
  const sections = () => store.packageSectionsForTab('premiums').filter(({ type }) => type === 'season_pass').length;
  expect(sections()).toBe(0);
  const season = { isEnabled: true, isActivePremiumPackage: () => true, currentSeasonPassChallenge: {} as never };
  const seasonPass = observable({ ...season, hasVIPForCurrentSeason: false, isPremiumAdsFreeEnabled: false });
  DependencyContainer.override(DomainStoreTypes.SeasonPass, seasonPass);
  economy.updatePackageProperties(pass.package_identifier, { localizedCost: '$4.99' });
  expect([sections(), store.buyButtonTextForPackage(pass)]).toEqual([1, 'Get it for $4.99']);
  runInAction(() => (seasonPass.hasVIPForCurrentSeason = true));
  expect(sections()).toBe(0);
});

describe('coins', () => {
  it('that are missing open the small store, and nothing is sent', async () => {
    const { economy, dialogs, press } = await play();
    economy.updateCoinBalance(479);
    const before = dialogs.dialogsOnScreen.length;
    expect(await press('lrm3_word_finder_15')).toBe(false);
    expect([dialogs.dialogsOnScreen.length - before, sold().length]).toEqual([1, 0]);
  });

  const kFinder = 'lrm3_word_finder_1';
  it('of which nobody has told yet are waited for, and not called missing', async () => {
    const { store, economy } = await play();
    vi.spyOn(store, 'confirmPurchaseWithCoins').mockResolvedValue(true);
    runInAction(() => Object.assign(economy, { coinBalance: 0, isBalanceKnown: false }));
    economy.inventory.forget();
    const purchase = store.purchasePackage(economy.getPackageModel(kFinder)!, vi.fn());
    await pass(5000);
    expect(await purchase).toBe(true);
  });

  it('are asked for again when the price has changed since it was shown', async () => {
    const { store, economy } = await play();
    const question = vi.spyOn(store, 'confirmPurchaseWithCoins').mockResolvedValue(true);
    turn('Economy', 'Package', { name: kFinder, fields: { Coins: 400 } });
    const buy = async () => {
      const purchase = store.purchasePackage(economy.getPackageModel(kFinder)!, vi.fn(), 'test', false, null, true);
      await pass(5000);
      return [await purchase, economy.coinBalance];
    };
    expect(await buy()).toEqual([true, 850]);
    expect(question.mock.calls.map(([, texts]) => texts?.message)).toEqual([
      undefined,
      'It costs 400 coins now. Do you still want it?',
    ]);
    turn('Economy', 'Package', { name: kFinder, fields: { Coins: 500 } });
    question.mockResolvedValueOnce(true).mockResolvedValueOnce(false);
    expect(await buy()).toEqual([false, 850]);
  });

  it('that another device has spent since the question are missing, and the player reads so', async () => {
    const { store, economy } = await play();
    vi.spyOn(store, 'confirmPurchaseWithCoins').mockImplementation(async () => {
      turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 20 } });
      return true;
    });
    const purchase = store.purchasePackageWithFailureReason(economy.getPackageModel(kFinder)!, vi.fn());
    await pass(5000);
    expect(await purchase).toMatchObject({ value: false, explanation: PurchaseFailureReason.OutOfCoins });
  });

  it('of the next player are not spent by the answer of the last', async () => {
    const { store, economy, loginStore, signIn } = await play();
    let answer = (_isYes: boolean) => {};
    vi.spyOn(store, 'confirmPurchaseWithCoins').mockReturnValue(new Promise(resolve => (answer = resolve)));
    const purchase = store.purchasePackage(economy.getPackageModel(kFinder)!, vi.fn());
    void loginStore.attemptLogout();
    await pass(5000);
    signIn('Greta').catch(() => {});
    await pass(10_000);
    answer(true);
    await pass(5000);
    expect([await purchase, economy.coinBalance, sold().length]).toEqual([false, 1250, 0]);
  });

  it('that are just enough buy without a question where the board has asked', async () => {
    const { store, economy } = await play();
    economy.updateCoinBalance(40);
    turn('Economy', 'Coins of', { name: 'Maya', fields: { Coins: 40 } });
    const purchase = store.purchasePackageDirectly(economy.getPackageModel('lrm3_word_finder_1')!);
    await pass(5000);
    expect([await purchase, economy.coinBalance]).toEqual([true, 0]);
  });
});

describe('an offer', () => {
  const kTides = 'lrm3_offer_tides';

  it('leaves the store when it ends, also while the player looks', async () => {
    turn('Economy', 'End an offer soon', null);
    const { store } = await play();
    expect(store.isPackageInStore(kTides)).toBe(true);
    const shown = vi.fn();
    autorun(() => shown(store.isPackageInStore(kTides)));
    await pass(40_000);
    expect(shown.mock.calls).toEqual([[true], [false]]);
  });

  it('is sold once, and is there for the next player', async () => {
    const { store, press, loginStore, signIn } = await play();
    const purchase = press(kTides);
    await pass(5000);
    expect([await purchase, store.isPackageInStore(kTides)]).toEqual([true, false]);
    void loginStore.attemptLogout();
    await pass(5000);
    signIn('Greta').catch(() => {});
    await pass(10_000);
    expect(store.isPackageInStore(kTides)).toBe(true);
  });
});

describe('what there is once', () => {
  async function returnTo(line: number, goesOnElsewhere = () => {}) {
    const played = await play();
    vi.spyOn(played.store, 'confirmPurchaseWithCoins').mockResolvedValue(true);
    played.setForeground(false);
    await pass(60_000);
    goesOnElsewhere();
    played.network.delay = line;
    played.setForeground(true);
    return played;
  }

  it.each(['no_ads_for_ever', 'lrm3_bundle_ads_free', 'lrm3_offer_tides', 'lrm3_frame_bloom', 'daily_pack'])(
    'is not paid for again after another device has bought it while this one slept: %s',
    async id => {
      const { dialogs, press } = await returnTo(1000, () => {
        purseOf(playerCalled('Maya')!).addAll(packages.now.get(id)!.contents);
        const Document = { OffersStore: { bought: { lrm3_offer_tides: 99 } } };
        turn('Storage', 'Player', { name: 'Maya', fields: { Document } });
      });
      const purchase = press(id);
      await pass(5000);
      expect([await purchase, ask.mock.calls.length, sold().length]).toEqual([false, 0, 0]);
      const { OfferOverDialog } = await import('./dialogs/OfferOverDialog');
      expect(dialogs.dialogsOnScreen.map(dialog => (dialog.render() as ReactElement).type)).toEqual([OfferOverDialog]);
    },
  );

  it('is not sold to players who have it for ever, though a dialog has stayed open', async () => {
    const { press } = await returnTo(0, () => purseOf(playerCalled('Maya')!).add('no_ads', 1));
    await pass(10_000);
    const purchase = press('no_ads_for_ever');
    await pass(1000);
    expect([await purchase, ask.mock.calls.length]).toEqual([false, 0]);
  });

  it.each(['lrm3_bundle_ads_free', 'lrm3_offer_tides'])(
    'is sold without a question to players who have been back for some seconds: %s',
    async id => {
      const { network, press } = await returnTo(0);
      await pass(10_000);
      network.delay = 60_000;
      void press(id);
      await pass(100);
      expect(ask).toHaveBeenCalledOnce();
    },
  );

  it('is sold twice in a row where its time adds up, though the device is not sure yet when it ends', async () => {
    const { store, economy } = await play();
    const { TimeUtils } = await import('@/core/time/TimeUtils');
    TimeUtils.serverDateReceived(new Date(Date.now() - 5000));
    vi.spyOn(store, 'confirmPurchaseWithCoins').mockImplementation(() => TimeUtils.sleep(1000).then(() => true));
    const buy = () => store.purchasePackage(economy.getPackageModel('no_ads_hour')!, vi.fn());
    const purchases = buy().then(buy);
    await pass(10_000);
    expect([await purchases, sold().length]).toEqual([true, 2]);
  });

  it('is sold to players who have just signed in, though they have some of it', async () => {
    const { economy, press } = await play();
    purseOf(playerCalled('Maya')!).addAll(packages.now.get('no_ads_month')!.contents);
    runInAction(() => (economy.isBalanceKnown = false));
    economy.catchUp.forget();
    const purchase = press('no_ads_month');
    await pass(5000);
    expect([await purchase, ask.mock.calls.length]).toEqual([true, 1]);
  });

  it('is sold within seconds where nobody tells whether it is still to be had', async () => {
    const { press } = await returnTo(60_000);
    void press('no_ads_for_ever');
    await pass(9000);
    expect(ask).not.toHaveBeenCalled();
    await pass(2000);
    expect(ask).toHaveBeenCalledOnce();
  });
});

it('one bundle is on sale, and the other comes when the player does', async () => {
  const { store, press, setForeground } = await play();
  const bundles = () => ['lrm3_bundle_ads_free', 'lrm3_bundle_powerup'].map(id => store.isPackageInStore(id));
  expect(bundles()).toEqual([true, false]);
  void press('lrm3_bundle_ads_free');
  await pass(5000);
  expect(bundles()).toEqual([false, false]);
  setForeground(false);
  await pass(60_000);
  setForeground(true);
  await pass(5000);
  expect(bundles()).toEqual([false, true]);
});

it('sells single power-ups to the board at the price that it shows', async () => {
  const { app, store, economy, dialogs } = await play();
  const callback = vi.spyOn(app.native.RNGameboardBridge as { callback: (...answer: unknown[]) => void }, 'callback');
  const buy = async (productKey: string) => {
    const buying = store.handleInstantBuy({ productKey, callbackId: productKey });
    await pass(5000);
    await buying;
    return callback.mock.lastCall;
  };
  expect(app.get(UtilTypes.GameboardStoreConfig).serializedModel).toMatchObject({
    heatMapPrice: 20,
    tileBoostPrice: 30,
  });
  expect([await buy('heat_map_product'), economy.coinBalance]).toEqual([['heat_map_product', 'true'], 1230]);
  expect(await buy('nothing')).toEqual(['nothing', 'false']);
  economy.updateCoinBalance(19);
  const before = dialogs.dialogsOnScreen.length;
  expect([await buy('heat_map_product'), dialogs.dialogsOnScreen.length - before]).toEqual([
    ['heat_map_product', 'false'],
    1,
  ]);
});
