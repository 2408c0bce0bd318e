import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { MemoryNetwork } from '../../../../tools/test/MemoryNetwork';
import { killApp, pass, skip, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { countOf, disturb, mend, play } from '../../../../tools/test/players';

phone.addFeatures('stickers', 'profile-frames', 'tile-sets');

const kOrbit = '901';
const kCoin = 'collection_coin_orbit';
const kAurora = 'tileset_aurora';

beforeEach(() => phone.reset());

async function begin(name = 'Maya') {
  const { app, ...rest } = await play(name);
  const store = app.get(DomainStoreTypes.Collections);
  const screens = app.get(ScreenStoreTypes.Collections);
  const economy = app.get(DomainStoreTypes.Economy);
  const orbit = () => store.getCollectionById(kOrbit)!;
  return {
    ...rest,
    app,
    store,
    screens,
    coins: () => economy.inventoryItemMap.get(kCoin)?.uses ?? 0,
    orbit,
    item: (id: string) => orbit().items.find(({ product_identifier }) => product_identifier === id)!,
    /** Answers how many there were. */
    closeDialogs: async () => {
      const { dialogsOnScreen } = app.get(ScreenStoreTypes.Dialog);
      for (const dialog of dialogsOnScreen) dialog.forceDismiss();
      await pass(kSecondInMillis);
      return dialogsOnScreen.length;
    },
    shown: () => store.collectionsToDisplay.map(({ localizedCollectionName }) => localizedCollectionName),
  };
}

describe('what the server says', () => {
  it('shows what runs, then what is over; nothing broken, early or for a newer app', async () => {
    turn('Collections', 'One lacks its prize', true);
    const { coins, orbit, screens, shown, store } = await begin();
    expect(shown()).toEqual(['Orbit', 'Picnic', 'Harbour', 'Snow day']);
    expect(store.validationResults.map(({ id, validationErrors }) => [id, validationErrors])).toEqual([
      ['906', ['It has no prize']],
    ]);
    expect([coins(), orbit().capstoneUnlockProgress, orbit().status]).toEqual([34, 3, 'in_progress']);
    const states = orbit().sortedItems.map(screens.itemStateFromItem);
    expect(states.slice(-4)).toEqual(['unlockable', 'unlockable', 'locked', 'locked']);
    // The letter on its tiles comes with the very first answer, also where the settings are text.
    expect(store.getCollectionById('902')!.capstone).toMatchObject({ tilesetPreviewLetter: 'P' });
    await skip(8 * kDayInMillis);
    await pass(kMinuteInMillis);
    expect(shown()).toEqual(['Snow season', 'Orbit', 'Picnic', 'Harbour', 'Snow day']);
  });

  it('tells developers all that is wrong with one', async () => {
    const { store } = await begin();
    const { mockFailedValidationItemsCollection } = await import('../debug/sampleCollections');
    mockFailedValidationItemsCollection({ collectionsStore: store } as never);
    expect(store.validationResults.at(-1)?.validationErrors).toEqual(
      expect.arrayContaining(['It has no prize', 'It has no coins', 'A thing is of no known kind']),
    );
  });

  it('opens the one that a link names, but for one that has yet to begin', async () => {
    const { screens } = await begin();
    const display = vi.spyOn(screens, 'displayCollection').mockResolvedValue();
    for (const qv_collection_id of ['905', '902', undefined])
      void screens.executeDeepLink({ info: { qv_collection_id } });
    await pass(kSecondInMillis);
    expect(display.mock.calls.map(([{ id }]) => id)).toEqual(['902', kOrbit]);
  });

  it('sends nobody elsewhere by a link while it is not known, and says so', async () => {
    disturb('GET hubix/users/collections', 503);
    const { app, screens, closeDialogs } = await begin();
    await closeDialogs();
    const follow = vi.spyOn(app.get(ScreenStoreTypes.DeepLink), 'handleParameters');
    void screens.executeDeepLink({ info: {} });
    await pass(15 * kSecondInMillis);
    expect([follow.mock.calls, await closeDialogs()]).toEqual([[], 1]);
  });

  it('is there after a restart without a network, with prices and coins', async () => {
    await begin();
    killApp();
    disturb('*', 0);
    const { coins, item, screens, shown } = await begin();
    expect([shown()[0], coins()]).toEqual(['Orbit', 34]);
    expect(item(kAurora).cost).toMatchObject({ cost: 30, collectionCoin: { product_identifier: kCoin } });
    expect(item(kAurora).collectionCoinImageSource).toContain('icon_collection_coin');
    expect(screens.itemStateFromItem(item(kAurora))).toBe('unlockable');
  });

  it('is asked for once an hour, and until all data has come', async () => {
    disturb('GET hubix/users/collections', 500);
    const { shown, store } = await begin();
    await pass(kMinuteInMillis);
    expect([shown(), store.collectionsLastUpdatedInSecs]).toEqual([[], null]);
    // They come by themselves, and are then asked for once an hour.
    mend();
    await pass(kMinuteInMillis);
    const asked = countOf('GET hubix/collections/ids');
    void store.fetchCollectionIds();
    await pass(kSecondInMillis);
    expect([shown().length, countOf('GET hubix/collections/ids')]).toEqual([4, asked]);
    await skip(kHourInMillis);
    const before = store.collectionsLastUpdatedInSecs;
    disturb('GET hubix/users/collections', 500);
    turn('Collections', 'Orbit ends in ten seconds', null);
    void store.fetchCollectionIds();
    await pass(kMinuteInMillis);
    expect([store.collectionsLastUpdatedInSecs, store.hasActiveCollection]).toEqual([before, true]);
    mend();
    await pass(kMinuteInMillis);
    expect([store.getCollectionById(kOrbit)?.isActive, store.collectionsLastUpdatedInSecs! > before!]).toEqual([
      false,
      true,
    ]);
    const latest = store.collectionsLastUpdatedInSecs;
    void store.fetchCollectionDataForIds([902]);
    await pass(kSecondInMillis);
    expect(store.collectionsLastUpdatedInSecs).toBe(latest);
  });

  it('that makes no sense of one of them has that one asked for again, once an hour', async () => {
    turn('Collections', 'One lacks its prize', true);
    const { store } = await begin();
    const asked = () => [countOf('GET hubix/collections/ids'), countOf('GET hubix/users/collections')];
    const [ids = 0, data = 0] = asked();
    for (const _return of [1, 2, 3]) {
      void store.fetchCollectionIds();
      await pass(kSecondInMillis);
    }
    expect(asked()).toEqual([ids, data + 1]);
    turn('Collections', 'One lacks its prize', false);
    await skip(kHourInMillis);
    void store.fetchCollectionIds();
    await pass(kSecondInMillis);
    expect(asked()[1]).toBe(data + 2);
  });

  it('comes later where the first answer has left it out', async () => {
    MemoryNetwork.between = (source, content) =>
      source === 'GET hubix/users/collections' ? { ...(content as object), [kOrbit]: undefined } : content;
    const { shown, store } = await begin();
    expect(shown()).not.toContain('Orbit');
    MemoryNetwork.between = (_source, content) => content;
    void store.fetchCollectionIds();
    await pass(kSecondInMillis);
    expect(shown()).toContain('Orbit');
  });

  it('takes an update whole or not at all, and only known fields', async () => {
    const { app, orbit, shown, store } = await begin();
    const record = {
      collection_coins: { [kCoin]: { product_type: 'consumable' } },
      items: { sticker_zoom: { product_type: 'sticker', unlocked: false, cost: { [kCoin]: 5 } } },
      capstone: { tileset_comet: { product_type: 'tileset' } },
      started_at: 1,
      expiry_at: 4e9,
      isActive: false,
    };
    const say = (payload: object) => app.get(DomainStoreTypes.Collections).addMockCollectionFromDebug(payload as never);
    const zoom = orbit().items[0];
    say({ [kOrbit]: record });
    // An old answer takes nothing back, and whoever holds a thing goes on with it.
    expect([orbit().items.length, orbit().items[0] === zoom, zoom?.unlocked, zoom?.cost?.cost]).toEqual([
      1,
      true,
      true,
      5,
    ]);
    say({ mock: { ...record, client_configs: '{' }, [kOrbit]: { ...record, items: { odd: {} } } });
    expect(store.getCollectionById(kOrbit)).toBeUndefined();
    expect(shown()).toEqual(['Picnic', 'Harbour', 'Snow day']);
  });
});

describe('unlocking', () => {
  const unlocks = () => countOf('POST hubix/collections/unlock');

  it('is paid once, however often it is pressed', async () => {
    const { app, coins, item, screens, store } = await begin();
    const both = [1, 2].map(() => store.unlockItem(kAurora, kOrbit));
    await pass(2 * kSecondInMillis);
    expect((await Promise.all(both))[1]).toMatchObject({ items_unlocked: [kAurora] });
    expect([unlocks(), coins(), item(kAurora).unlocked]).toEqual([1, 4, true]);
    expect(screens.itemStateFromItem(item(kAurora))).toBe('unlocked_unequipped');
    screens.equipCollectionItem(item(kAurora));
    await pass(kSecondInMillis);
    expect(app.get(DomainStoreTypes.CustomTiles).equippedTilesetId).toBe(kAurora);
  });

  it('brings what was paid for, though the answer got lost', async () => {
    const { coins, item, store } = await begin();
    turn('Collections', 'What is unlocked', 'is given, but never confirmed');
    const unlock = store.unlockItem(kAurora, kOrbit);
    await pass(kMinuteInMillis);
    expect(await unlock).toMatchObject({ items_unlocked: [kAurora] });
    expect([coins(), item(kAurora).unlocked]).toEqual([4, true]);
  });

  it('finds what was paid for once the line is back', async () => {
    const { coins, item, store } = await begin();
    turn('Collections', 'What is unlocked', 'is given, but never confirmed');
    disturb('GET hubix/users/collections', 0);
    const failure = vi.fn();
    store.unlockItem(kAurora, kOrbit).catch(failure);
    await pass(kMinuteInMillis);
    expect([failure.mock.calls.length, item(kAurora).unlocked]).toEqual([1, false]);
    mend();
    await pass(kMinuteInMillis);
    expect([coins(), item(kAurora).unlocked]).toEqual([4, true]);
  });

  it('is refused without coins, and after the end; what another device has unlocked is simply there', async () => {
    const { coins, item, orbit, store } = await begin();
    const unlock = async (id: string) => {
      const answer = store.unlockItem(id, kOrbit);
      await pass(kMinuteInMillis);
      return answer;
    };
    expect([await unlock('sticker_ooh'), item('sticker_ooh').unlocked]).toEqual([null, false]);
    // The server gives again what the player has.
    item('sticker_zoom').unlocked = false;
    expect([await unlock('sticker_zoom'), coins()]).toMatchObject([{ items_unlocked: ['sticker_zoom'] }, 34]);
    turn('Collections', 'Orbit ends in ten seconds', null);
    await pass(10 * kSecondInMillis);
    expect([await unlock(kAurora), coins(), orbit().isActive]).toEqual([null, 34, false]);
  });

  it('counts how it ended also where the player no longer waits', async () => {
    const { closeDialogs, item, network, screens } = await begin();
    const { InventoryTaxonomy } = await import('@/features/economy');
    const { CollectionsTaxonomy } = await import('../taxonomy/CollectionsTaxonomy');
    const obtained = vi.spyOn(InventoryTaxonomy, 'trackCosmeticObtained');
    const refused = vi.spyOn(CollectionsTaxonomy, 'trackUnlockItemError');
    network.delay = 5 * kSecondInMillis;
    for (const id of [kAurora, 'sticker_ooh']) {
      void screens.onUnlockConfirmPress(kOrbit, item(id));
      await pass(kSecondInMillis);
      expect(await closeDialogs()).toBe(1);
      await pass(kMinuteInMillis);
    }
    expect([obtained, refused].map(({ mock }) => mock.calls.map(call => call.includes(kAurora)))).toEqual([
      [true],
      [false],
    ]);
  });

  it('hears of tile styles, too, that another device has unlocked', async () => {
    const { app, coins, item } = await begin();
    void app.get(ServiceTypes.Collection).unlockItem(kAurora, kOrbit);
    await pass(10 * kSecondInMillis);
    expect([coins(), item(kAurora).unlocked]).toEqual([4, true]);
  });

  it('leads to the prize with the last thing, before the eyes of whoever is there', async () => {
    const { closeDialogs, orbit, screens, store, app } = await begin();
    turn('Collections', 'Give all of Orbit but one', null);
    // What was given elsewhere is heard of by the goods.
    await pass(5 * kSecondInMillis);
    const { moments } = screens;
    moments.visit(orbit());
    const [last] = orbit().items.filter(({ unlocked }) => !unlocked);
    moments.hold(last!);
    const unlock = store.unlockItem(last!.product_identifier, kOrbit);
    await pass(2 * kSecondInMillis);
    expect((await unlock)?.items_unlocked).toEqual([last!.product_identifier, 'tileset_comet']);
    expect([moments.shownProgress(orbit()), orbit().isCapstoneUnlocked, screens.capstoneAnimationState]).toEqual([
      6,
      true,
      'locked',
    ]);
    screens.onItemUnlockConfirmed(orbit(), last!);
    await pass(kSecondInMillis);
    expect([moments.shownProgress(orbit()), screens.shouldBlockCollectionScreenInteractions]).toEqual([7, true]);
    // Whoever plays by then is not disturbed.
    app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('Gameboard');
    await pass(kMinuteInMillis);
    expect([screens.shouldBlockCollectionScreenInteractions, await closeDialogs()]).toEqual([false, 0]);
    app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('Collections');
    await pass(3 * kSecondInMillis);
    // The party, and then what further coins are good for.
    expect([await closeDialogs(), await closeDialogs(), screens.capstoneAnimationState]).toEqual([1, 1, 'animating']);
    // The reveal ends by itself, whatever becomes of the collection meanwhile.
    await pass(2 * kSecondInMillis);
    expect(screens.capstoneAnimationState).toBe('unlocked');
    expect(app.get(DomainStoreTypes.CustomTiles).isTilesetOwned('tileset_comet')).toBe(true);
  });
});

it('leaves nothing of the first player to the next', async () => {
  const { app, orbit, shown, store } = await begin();
  orbit().markViewed();
  void app.get(ScreenStoreTypes.Login).signOut();
  await pass(5 * kSecondInMillis);
  expect([shown(), store.collectionsLastUpdatedInSecs]).toEqual([[], null]);
  const next = await begin('Greta');
  expect(next.shown()).toEqual(['Orbit', 'Picnic']);
  expect([next.orbit().capstoneUnlockProgress, next.orbit().hasBeenViewed, next.coins()]).toEqual([1, false, 0]);
});

it('answers with rates that suit the balance', async () => {
  const { store } = await begin();
  const entries = [100, 10, 50].map(most => ({ excess_tokens_upper_threshold: most, quantity: most / 10 }));
  const picked = [0, 50, 51, 500].map(balance => store.selectRewardThreshold(entries, balance)?.quantity);
  expect([picked, entries[0]?.quantity]).toEqual([[1, 5, 10, 10], 10]);
});
