/*
 * Plays the clubs' store end to end against the simulated server: purchases, the first visit,
 * failures, a second device and a change of player. Each test calls start(), which launches the
 * game, waits for it to settle and hands back the stores with helpers that press, wait and read
 * the dialog in front. Balances carry on from step to step within a test, so the order of
 * purchases matters. The server is reset before each test, while killApp() followed by start()
 * keeps what the server and the phone remember.
 */
import { runInAction } from 'mobx';
import type { ReactElement } from 'react';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { clubById } from '@simulator/server/clubs/clubs';
import { kInkClub } from '@simulator/server/clubs/plannedClubs';
import { controls } from '@simulator/server/control';
import { playerCalled } from '@simulator/server/players';
import { purseOf } from '@simulator/server/purses';
import * as ids from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { CoinProductType } from '@/features/economy';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { phone } from '../../../../tools/test/player';
import { killApp, pass, turn } from '../../../../tools/test/playInMemory';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  controls['POST reset']!({ body: {} });
});

/**
 * Requests are named by method and path, the form in which countOf and disturb take them.
 */
const kPurchase = 'POST hubix/coin_products/purchase';
const kCoins = 'POST hubix/packages/grant';
const inAWhile = () => pass(5 * kSecondInMillis);

/**
 * The name chooses the player and may be left out. The ten seconds let the launch finish its
 * requests before a test reads any store.
 */
async function start(name?: string) {
  const game = await play(name);
  // Loaded when first needed, which no clock of a test can wait for.
  const [{ FirstVisit }] = await Promise.all([import('./first-visit/FirstVisit'), import('./dialogs/purchaseDialogs')]);
  await pass(10 * kSecondInMillis);
  const { app } = game;
  const league = app.get(DomainStoreTypes.GuildsLeaderboard);
  // Otherwise they are summed up when she comes.
  league.setCurrentMemberLastSeenGuildLeaderboardScore(league.currentMemberGuildLeaderboardScore);
  const goods = app.get(DomainStoreTypes.GuildsStore);
  const store = app.get(ScreenStoreTypes.GuildsStoreScreen);
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  runInAction(() => (app.get(ServiceTypes.Navigation).currentRoute = NavigationRouteName.Guilds));
  // Searches the leagues in their order on screen. An unknown key fails the test here, by name,
  // instead of handing undefined to the store.
  const itemOf = (key: string) => {
    const found = goods.guildItemsData.flatMap(({ data }) => data).find(({ itemKey }) => itemKey === key);
    return found ?? expect.fail(`Nobody sells ${key}`);
  };
  const top = () => dialogs.dialogsOnScreen.at(-1);
  /** What the dialog in front is told, without drawing it. */
  const shown = () => (top()?.render() as ReactElement<Record<string, unknown>> | undefined)?.props;
  return {
    ...game,
    goods,
    store,
    dialogs,
    economy: app.get(DomainStoreTypes.Economy),
    itemOf,
    // The promise settles only after the dialogs of the visit have been closed, so a test must not
    // await it before closing them.
    visit: () => new FirstVisit(() => true).run(),
    // Takes the same way as a press on the screen, including the check of the price. A thing that
    // is too dear therefore sends no request.
    async buy(key: string) {
      store.onGuildsItemPurchasePress(itemOf(key), 'test');
      await inAWhile();
    },
    shown,
    /** Goes on, as the player does. */
    async close() {
      // The dialogs name their main button differently, so the first handler found is called. With
      // no dialog in front this only lets time pass.
      const { onClick, onGo, onPress } = (shown() ?? {}) as Partial<Record<string, () => void>>;
      (onClick ?? onGo ?? onPress)?.();
      void top()?.dismiss();
      await inAWhile();
    },
  };
}

it('sells what the club’s league and those below it have, and counts what the player can buy', async () => {
  const { app, goods, itemOf, store } = await start();
  const { hasUnlockedLeague } = app.get(ScreenStoreTypes.GuildsLeaderboard);
  expect(goods.guildItemsData.map(({ data, title }) => [title, data.length, hasUnlockedLeague(title)])).toEqual([
    ['platinum', 4, false],
    ['gold', 8, true],
    ['silver', 6, true],
    // The app does not know one more.
    ['bronze', 5, true],
  ]);
  // gold-1 can be paid, gold-2 is owned already, and platinum-1 lies in a league that the club has
  // not reached.
  const { currentPurchasableItemKeys: keys } = store;
  expect([keys.includes('gold-1'), keys.includes('gold-2'), keys.includes('platinum-1')]).toEqual([true, false, false]);
  // Nothing was seen before, so all keys count as new, plus one for the introduction. Index 1 is
  // gold, the league of the first thing to buy.
  expect([store.badgeCount, store.initialScrollIndex]).toEqual([keys.length + 1, 1]);
  store.markGuildsStoreFTUESeen();
  store.setPreviousPurchasableItemsLength();
  expect([store.badgeCount, store.initialScrollIndex]).toEqual([0, 1]);
  // One product in two leagues belongs to the first one that the document names.
  expect(['sticker_team', 'sticker_nap'].map(id => store.getLeagueForProductId(id))).toEqual(['silver', undefined]);
  expect(store.hasProduct(itemOf('gold-2').itemData)).toBe(true);

  // Only the server knows of the new tier until the club is fetched again. The badge then counts
  // everything that can be bought, not just the difference, and the store opens at platinum, index
  // 0.
  clubById(kInkClub)!.tier = 'guilds-platinum-1';
  void app.get(DomainStoreTypes.Guilds).fetchGuildFull(String(kInkClub));
  await inAWhile();
  expect([store.badgeCount > keys.length, store.initialScrollIndex]).toEqual([true, 0]);
});

it('comes by itself once its document can be had', async () => {
  await start();
  killApp();
  disturb('GET documents/:name', 503);
  const { store } = await start();
  // Without the document there are no sections, and −1 says that no league is known to open at.
  expect([store.shouldShowStore, store.initialScrollIndex]).toEqual([false, -1]);
  mend();
  // Nothing asks for the document here: passing time alone has to bring it.
  await pass(60 * kSecondInMillis);
  expect(store.shouldShowStore).toBe(true);
});

it('takes the price once, and shows what it has brought', async () => {
  const { buy, close, economy, itemOf, shown, store } = await start();
  store.markGuildsStoreFTUESeen();
  // The first press is still running when buy() presses again, so the second is dropped and one
  // request is counted. The price is 120: 240 becomes 120.
  store.onGuildsItemPurchasePress(itemOf('gold-1'), 'test');
  await buy('gold-1');
  expect(countOf(kPurchase)).toBe(1);
  expect(shown()).toMatchObject({ itemData: { product_identifier: 'profile_frame_crest' }, isFirstUse: false });
  expect([store.coinBalance, economy.hasProduct('profile_frame_crest')]).toEqual([120, true]);
  await close();
  // Exactly the balance is enough; one coin more is not.
  turn('Club store', 'Club coins of', { name: 'Maya', fields: { 'Club coins': 40 } });
  await inAWhile();
  await buy('gold-3');
  expect([store.coinBalance, shown()?.itemData]).toMatchObject([0, { product_identifier: 'sticker_go' }]);
  await close();
  await buy('gold-5');
  // The count stays at two because the store compares price and balance before it asks the server.
  expect([countOf(kPurchase), shown()]).toEqual([2, { source: 'not_enough_club_currency' }]);
  await close();
  const finders = economy.inventoryItemMap.get(ids.kStoreWordFinderProductId)!.uses;
  // No club coins are left by now, so this one is paid from the other purse, which is read next.
  await buy('gold-7');
  expect([economy.coinBalance, economy.inventoryItemMap.get(ids.kStoreWordFinderProductId)!.uses]).toEqual([
    1070,
    finders + 5,
  ]);
});

it('opens a box, and counts what was in it once', async () => {
  const { buy, economy, shown, store } = await start();
  store.markGuildsStoreFTUESeen();
  const before = economy.coinBalance;
  await buy('gold-4');
  const { mysteryBoxAssetName, rewards } = shown() as {
    mysteryBoxAssetName: string;
    rewards: { package_products: { product_type: string; quantity: number }[] };
  };
  // The box costs 150 club coins: 240 − 150 = 90.
  expect([mysteryBoxAssetName, store.coinBalance]).toEqual(['mystery_box_club_gold_01', 90]);
  const coins = rewards.package_products.find(({ product_type }) => product_type === CoinProductType.Coin);
  // The coins from the box must show in the balance once, even if the sale and a fetched inventory
  // both tell of them.
  expect(economy.coinBalance).toBe(before + coins!.quantity);
});

// The last two columns are the failure, undefined where the goods did arrive, and the club coins
// left: 240 untouched, or 120 once paid.
it.each([
  ['the store refuses', () => turn('Club store', 'The next purchase is refused', true), 'refused', 240],
  ['the request never arrives', () => disturb(kPurchase, 503), 'unpaid', 240],
  ['only the answer gets lost', () => turn('Economy', 'Purchases', 'are paid, but never confirmed'), undefined, 120],
] as const)('says what has become of a purchase when %s', async (_, trouble, failure, left) => {
  const { buy, economy, shown, store } = await start();
  store.markGuildsStoreFTUESeen();
  trouble();
  await buy('gold-1');
  mend();
  // After a failed answer the flow fetches the inventory and may wait up to twelve seconds for it
  // before it decides what to say.
  await inAWhile();
  expect([store.coinBalance, economy.hasProduct('profile_frame_crest')]).toEqual([left, !failure]);
  // The failure is part of the text's key: 'refused' reads guilds_store_refused_title.
  if (failure) expect(shown()?.title).toBe((await import('./texts/en')).default[`guilds_store_${failure}_title`]);
  else expect(shown()).toMatchObject({ itemData: { product_identifier: 'profile_frame_crest' } });
});

it('shows as bought what another device has bought a moment before', async () => {
  const { buy, economy, shown, store } = await start();
  store.markGuildsStoreFTUESeen();
  // Goes straight into the server's purse, so the app still believes that the frame is not owned
  // and tries to buy it.
  purseOf(playerCalled('Maya')!).addAll({ profile_frame_crest: 1 });
  await buy('gold-1');
  await inAWhile();
  expect(shown()).toMatchObject({ itemData: { product_identifier: 'profile_frame_crest' } });
  // The full 240 shows that the frame was not paid for a second time.
  expect([store.coinBalance, economy.hasProduct('profile_frame_crest')]).toEqual([240, true]);
});

it('brings free coins that got lost also to who has bought something without them', async () => {
  const { buy, close, dialogs, shown, store, visit } = await start();
  disturb(kCoins, 503);
  void visit();
  await inAWhile();
  await close();
  await close();
  // Nothing leads the player any more: what they have bought leads on by itself.
  await buy('gold-1');
  // isFirstUse needs both an unseen introduction and a visit in progress. The visit is over, so
  // the purchase only marks the introduction as seen.
  expect([store.shouldShowFTUE, shown()?.isFirstUse]).toEqual([false, false]);
  await close();
  void visit();
  await inAWhile();
  expect(dialogs.isShowingDialog).toBe(false);
  mend();
  void visit();
  await inAWhile();
  // 240 − 120 for the frame + 100 free coins = 220.
  expect([store.hasBeenGrantedFreeCoins, store.coinBalance]).toEqual([true, 220]);
  await close();
  expect(dialogs.isShowingDialog).toBe(false);
});

it('gives the free coins once, whatever becomes of the answer, and ends its introduction with any purchase', async () => {
  const first = await start();
  disturb(kCoins, 503);
  const visit = first.visit();
  await inAWhile();
  expect(first.store.shouldShowEOWOnStoreScreen).toBe(false);
  await first.close();
  // What she has already is enough for something.
  expect(first.shown()).toMatchObject({ lowestTierModel: { title: 'bronze', data: [{ itemKey: 'bronze-1' }] } });
  await first.close();
  await visit;
  // The failed grant leaves all as it was, so the next launch can try again.
  expect([first.store.hasBeenGrantedFreeCoins, first.store.shouldShowFTUE, first.store.coinBalance]).toEqual([
    false,
    true,
    240,
  ]);
  mend();
  killApp();

  const { buy, close, dialogs, shown, store, visit: visitAgain } = await start();
  void visitAgain();
  await inAWhile();
  await close();
  // 240 + 100: the free coins have come exactly once.
  expect([store.hasBeenGrantedFreeCoins, store.coinBalance]).toEqual([true, 340]);
  await buy('bronze-4');
  expect([store.shouldShowFTUE, shown()?.mysteryBoxAssetName]).toEqual([false, 'mystery_box_club_bronze_01']);
  await close();
  // A first purchase during the introduction leads on to how coins are earned, once the box is
  // closed.
  expect(shown()).toEqual({ source: 'store_ftue' });
  await close();
  expect([dialogs.isShowingDialog, store.shouldShowEOWOnStoreScreen]).toEqual([false, true]);
});

it('keeps what older versions have counted, and takes over what other devices say', async () => {
  const { store } = await start();
  store.mergeStorageBlobWithLocal({ hasSeenGuildsStoreFTUE: true, previousPurchasableItems: [1, 2, 3, 4] });
  // Null is no boolean, so it is skipped and the value merged before stays true.
  store.mergeStorageBlobWithLocal({ hasSeenGuildsStoreFTUE: null, hasBeenGrantedFreeCoins: true });
  expect([store.hasSeenGuildsStoreFTUE, store.hasBeenGrantedFreeCoins]).toEqual([true, true]);
  expect(store.buildLocalData().previousPurchasableItems).toEqual([]);
  // The next launch reads the old list from local storage, so it has to be there before the app is
  // killed. Its four entries then become the length 4.
  await pass(kSecondInMillis);
  killApp();
  const later = await start();
  expect(later.store.previousPurchasableItemsLength).toBe(4);

  void later.loginStore.attemptLogout();
  await inAWhile();
  later.signIn('Greta').catch(() => {});
  await pass(15 * kSecondInMillis);
  // The next player starts with an introduction unseen and nothing counted.
  expect([later.store.shouldShowFTUE, later.store.previousPurchasableItemsLength]).toEqual([true, 0]);
  expect(later.store.shouldShowStore).toBe(true);
});

it('tells the inventory what can be earned here, and leads back to its league', async () => {
  const { app, shown, store } = await start();
  const { findEarnable } = await import('@/features/inventory');
  const { hasProduct } = app.get(DomainStoreTypes.Economy);
  // Taken off its store, the method has lost its `this`, which call() gives back.
  const isOwned = (id: string) => hasProduct.call(app.get(DomainStoreTypes.Economy), id);
  // Other features offer goods here as well; the prefix keeps those of the clubs.
  const namesOf = (type: CoinProductType) =>
    findEarnable(type, 'permanent', isOwned)
      .filter(({ key }) => key.startsWith('clubs:'))
      .map(({ goods }) => goods.product.product_identifier);
  expect(namesOf(CoinProductType.ProfileFrame)).toEqual(['profile_frame_banner', 'profile_frame_crest']);
  expect(namesOf(CoinProductType.Sticker)).toHaveLength(7);
  expect(namesOf(CoinProductType.Tileset)).toContain('tileset_leaf');
  expect(shown()).toBeUndefined();
  const navigate = vi.spyOn(app.get(ServiceTypes.Navigation), 'navigate').mockResolvedValue();
  // Silver is third among platinum, gold, silver and bronze, hence index 2.
  store.navigateToGuildsStoreScreen('silver');
  expect(navigate).toHaveBeenCalledWith({
    routeName: NavigationRouteName.Guilds,
    params: { initialTab: 'store', storeInitialIndex: 2 },
  });
});
