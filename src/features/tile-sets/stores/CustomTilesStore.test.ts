import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { CustomTilesCompletedEvent } from '@/features/economy';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { countOf } from '../../../../tools/test/players';
import { disturb, phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const [coral, honeycomb, iris, frost] = [
  'tileset_coral',
  'tileset_honeycomb',
  'tileset_iris',
  'tileset_frost',
] as const;
const kSave = 'PUT hubix/custom_tiles/user';

/** The app with the player's tiles, and a list of the sets that they hear to be complete. */
async function play(name = 'Maya') {
  const stores = await playInMemory();
  const events = stores.app.get(ServiceTypes.EventEmitter);
  const completed: unknown[] = [];
  events.addListener(CustomTilesCompletedEvent, (id: unknown) => completed.push(id));
  await pass(1000);
  if (!stores.loginStore.isLoggedInToHubix) void stores.signIn(name);
  await pass(5000);
  const store = stores.app.get(DomainStoreTypes.CustomTiles);
  const emit = (event: string, payload: unknown) => events.emit(event, payload);
  return { ...stores, completed, emit, store };
}

async function fill(set: string, how = 'Fill it') {
  turn('Tile styles', 'Style', set);
  turn('Tile styles', how, null);
  await pass(2000);
}

it('plays with what the player chooses at once, and with the last tiles again when the server refuses, and says so', async () => {
  const { app, emit, store } = await play();
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const equip = (tileset_id: string) => emit(HybridAppEvents.SetActiveTileset, { tileset_id });
  equip(coral);
  expect(store.equippedTilesetId).toBe(coral);
  await pass(1000);
  equip(frost);
  expect(store.equippedTilesetId).toBe(frost);
  await pass(1000);
  expect([store.equippedTilesetId, dialogs.dialogsOnScreen.length]).toEqual([coral, 1]);

  disturb({ route: kSave, status: 503 });
  void store.setDisplayToggle(false);
  expect(store.isDisplayEnabled).toBe(false);
  await pass(1000);
  expect([store.isDisplayEnabled, dialogs.dialogsOnScreen.length]).toEqual([true, 2]);

  // A refusal says nothing of what was chosen after it.
  disturb({ route: kSave, status: 503, delay: 500 });
  equip('default');
  equip('tileset_night');
  await pass(3000);
  expect([store.equippedTilesetId, dialogs.dialogsOnScreen.length]).toEqual(['tileset_night', 2]);
});

it('plays with the tiles that the server has when its answer got lost', async () => {
  const { app, store } = await play();
  const service = app.get(ServiceTypes.CustomTiles);
  const save = service.saveChoices.bind(service);
  vi.spyOn(service, 'saveChoices').mockImplementationOnce(async choices => {
    await save(choices);
    throw new Error('The answer got lost');
  });
  void store.equipTileset({ tileset_id: coral });
  await pass(3000);
  expect([store.equippedTilesetId, app.get(ScreenStoreTypes.Dialog).isShowingDialog]).toEqual([coral, false]);
});

it('knows the last tiles after a start without an answer', async () => {
  const first = await play();
  void first.store.equipTileset({ tileset_id: coral });
  await pass(2000);
  killApp();
  disturb({ route: 'GET hubix/custom_tiles/user', status: 503, times: 9 });
  const { store } = await play();
  disturb({ route: kSave, status: 503 });
  void store.equipTileset({ tileset_id: 'tileset_night' });
  await pass(2000);
  expect(store.equippedTilesetId).toBe(coral);
});

it('asks until it is told what the player has, and again whenever something has changed hands', async () => {
  const kUser = 'GET hubix/custom_tiles/user';
  disturb({ route: kUser, status: 503, times: 4 });
  const { app, store } = await play();
  expect(store.ownedTilesets).toHaveLength(1);
  await pass(30_000);
  expect(store.ownedTilesets).toHaveLength(7);
  const asked = countOf(kUser);
  app.get(DomainStoreTypes.Economy).refreshInventory();
  await pass(1000);
  expect(countOf(kUser)).toBe(asked + 1);
});

it('keeps a choice that is younger than the answer', async () => {
  const { store } = await play();
  disturb({ route: 'GET hubix/custom_tiles/user', delay: 1000 });
  void store.fetchUserData();
  await pass(100);
  disturb({ route: kSave, delay: 2000 });
  void store.equipTileset({ tileset_id: coral });
  await pass(1500);
  expect(store.equippedTilesetId).toBe(coral);
  await pass(5000);
  expect(store.equippedTilesetId).toBe(coral);
});

it('tells of a completed set once, also after a new start, and never of those that were complete before', async () => {
  const first = await play();
  expect(first.completed).toEqual([]);
  expect(first.store.ownedTilesets).toHaveLength(7);
  await fill(honeycomb, 'Give some paint');
  expect(first.completed).toEqual([honeycomb]);
  expect(first.store.isTilesetOwned(honeycomb)).toBe(true);
  await pass(1000);
  killApp();
  turn('Tile styles', 'Style', iris);
  turn('Tile styles', 'Fill it', null);
  const second = await play();
  expect(second.completed).toEqual([iris]);
});

it('adds what players receive, and asks the server what it has completed', async () => {
  const { emit, store } = await play();
  const paint = (product_identifier: string, quantity: number) => ({
    product_identifier,
    quantity,
    product_type: 'tileset',
  });
  const progressOf = (id: string) => store.getUserDataForTileset(id)?.collection_progress;
  emit(PyxoEvent.PostHubixLeaderboardReward, { package_products: [paint(iris, 3)], coin_products: [paint(iris, 4)] });
  expect(progressOf(iris)).toBe(41);
  const asked = () => countOf('GET hubix/custom_tiles/user');
  const before = asked();
  emit(PyxoEvent.PostHubixPackagesGrant, { package_products: [paint(frost, 150)] });
  expect([progressOf(frost), store.isTilesetOwned(frost)]).toEqual([150, true]);
  emit(PyxoEvent.PostHubixCoinProductPurchase, null);
  await pass(1000);
  expect(asked()).toBeGreaterThan(before);
});

it('counts the paint that a claim brings for a set that is begun, once', async () => {
  const earned = vi.fn();
  phone.beforeStart = async () => {
    const { TilesTaxonomy } = await import('../TilesTaxonomy');
    vi.spyOn(TilesTaxonomy, 'trackTilesetPaintEarned').mockImplementation(earned);
  };
  const { emit } = await play();
  emit(PyxoEvent.PostHubixInventoryItemsClaim, { 5: [{ data: { coin_products: { [iris]: 3 } } }] });
  await pass(2000);
  expect(earned.mock.calls).toEqual([[iris, expect.any(String), 37, 100, 3]]);
});

it('takes nothing from the server but what it knows', async () => {
  const { emit, store } = await play();
  const record = { tileset_id: 'tileset_odd', completed: true, isExpired: true, name: 7, rarity: 'deluxe' };
  const odd = JSON.parse(
    `[null, 7, ${JSON.stringify(record)}, {"tileset_id": "__proto__", "__proto__": {"x": 1}}]`,
  ) as unknown;
  emit(PyxoEvent.GetHubixCustomTiles, odd);
  expect(store.getStaticDataForTileset('tileset_odd')).toMatchObject({ name: '', rarity: 'deluxe', isExpired: true });
  expect('x' in {}).toBe(false);
  expect(store.getTilesetImageURL('../../secrets')).toBe('');
  expect(store.getTilesetImageURL('tileset_odd')).toMatch(/\/tileset_odd\.webp$/);
});

it('leaves the next player with the usual tiles', async () => {
  const { loginStore, signIn, store } = await play();
  void store.equipTileset({ tileset_id: coral });
  await pass(1000);
  void loginStore.attemptLogout();
  await pass(5000);
  expect([store.equippedTilesetId, store.ownedTilesets.length, store.staticData.size]).toEqual(['default', 1, 0]);
  void signIn('Hana');
  await pass(5000);
  expect([store.equippedTilesetId, store.ownedTilesets.length]).toEqual(['default', 1]);
  expect(store.staticData.size).toBe(19);
});

it('counts at each start what can be filled up with coins, and what is new later', async () => {
  const first = await play();
  expect(first.store.numTilesetsToBadgeForTopOffability).toBeGreaterThan(0);
  await pass(5000);
  killApp();
  const counted: string[] = [];
  phone.beforeStart = async () => {
    const { TilesTaxonomy } = await import('../TilesTaxonomy');
    vi.spyOn(TilesTaxonomy, 'trackTopOffBadging').mockImplementation((all, fresh) => {
      counted.push(`${all} at the start, ${fresh} new`);
    });
    vi.spyOn(TilesTaxonomy, 'trackNewTopOffAvailable').mockImplementation(() => {
      counted.push('another');
    });
  };
  await play();
  expect(counted).toEqual(['3 at the start, 3 new']);
  turn('Tile styles', 'Style', frost);
  turn('Tile styles', 'Give some paint', null);
  await pass(2000);
  expect(counted.slice(1)).toEqual(['another']);
});
