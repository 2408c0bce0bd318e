import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { CustomTilesCompletedEvent } from '@/features/economy';
import { killApp, pass, playInMemory, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

vi.mock('../dialogs/CustomTilesCompletionDialog', () => ({ CustomTilesCompletionDialog: () => null }));

const [iris, leaf] = ['tileset_iris', 'tileset_leaf'] as const;

/** The app, and the keys of the celebrations that it hands to the popups. */
async function play() {
  const stores = await playInMemory();
  const popups = stores.app.get(ScreenStoreTypes.Popup);
  const queue = vi.spyOn(popups, 'queueDynamicPopup');
  const celebrated = () =>
    queue.mock.calls.flatMap(([{ uniqueKey }]) =>
      uniqueKey.startsWith('tileCompletionDialog:') ? uniqueKey.slice(21) : [],
    );
  if (!stores.loginStore.isLoggedInToHubix) void stores.signIn('Maya');
  await pass(5000);
  const goTo = (route: string) => {
    const navigation = stores.app.get(ServiceTypes.Navigation);
    runInAction(() => (navigation.currentRoute = route as never));
    return pass(2000);
  };
  return { ...stores, celebrated, goTo, store: stores.app.get(ScreenStoreTypes.CustomTiles) };
}

async function fill(set: string) {
  turn('Tile styles', 'Style', set);
  turn('Tile styles', 'Fill it', null);
  await pass(2000);
}

it('celebrates what was completed once the player is at home, in order, and each set once', async () => {
  const { app, celebrated, goTo, store } = await play();
  await goTo('Gameboard');
  await fill(leaf);
  await fill(iris);
  app.get(ServiceTypes.EventEmitter).emit(CustomTilesCompletedEvent, leaf);
  expect([[...store.queuedTileCompletionDialogs.values()], celebrated()]).toEqual([[leaf, iris], []]);
  await goTo('GameList');
  expect([store.queuedTileCompletionDialogs.size, celebrated()]).toEqual([0, [leaf, iris]]);
  // Another device that has earned it would have celebrated it by now.
  await pass(4000);
  expect(app.get(ScreenStoreTypes.Dialog).isShowingDialog).toBe(true);
});

it.each([
  ['that waits', 'Gameboard'],
  ['whose dialog is on its way', 'GameList'],
])('keeps a celebration %s for the next start', async (_, place) => {
  const first = await play();
  vi.spyOn(first.store, 'showCompletion').mockReturnValue(new Promise(() => {}));
  await first.goTo(place);
  await fill(iris);
  await pass(1000);
  killApp();
  const second = await play();
  await second.goTo('GameList');
  expect(second.celebrated()).toEqual([iris]);
});

it('leaves out what another device has celebrated, and tells the others what it has', async () => {
  const { celebrated, goTo, store } = await play();
  store.mergeStorageBlobWithLocal({ celebrated: [leaf] });
  await fill(leaf);
  await fill(iris);
  await goTo('GameList');
  expect(celebrated()).toEqual([iris]);
  await pass(4000);
  expect(store.buildLocalData()).toEqual({ celebrated: [iris, leaf] });
});
