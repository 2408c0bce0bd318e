/*
 * Checks when the celebration of a completed tile style is shown: after the box has closed while
 * the app runs, or at the next start if the app was killed before. goHome puts a spy on the
 * celebration and waits at the game list, so a restart can be checked with the same helper.
 */
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { phone } from '../../../../tools/test/player';
import { killApp, pass } from '../../../../tools/test/playInMemory';
import { play, playAs } from '../../../../tools/test/players';

phone.addFeatures('tile-sets');
afterAll(phone.server.close);

/** At home, and the sets whose celebration the player has been shown there. */
async function goHome({ app }: Awaited<ReturnType<typeof play>>) {
  const celebrated = vi.spyOn(app.get(ScreenStoreTypes.CustomTiles), 'showCompletion');
  app.get(ServiceTypes.Navigation).setCurrentNavigationRoute('GameList');
  await pass(kMinuteInMillis);
  // Returns a function, so that each call reads the sets celebrated up to that moment.
  return () => celebrated.mock.calls.map(([tilesetId]) => tilesetId);
}

it('celebrates the tile style when the box has closed, each time, or once at the next start', async () => {
  const first = await playAs();
  // The last owned set, the same one that completeTileStyle picks.
  const own = first.app.get(DomainStoreTypes.CustomTiles).ownedTilesets.at(-1)!.tileset_id;
  const celebrated = await goHome(first);
  const { completeTileStyle } = await import('./completeTileStyle');
  const dialogs = first.app.get(ScreenStoreTypes.Dialog);
  const closeAll = async () => {
    void dialogs.dismissAll();
    // Where nothing was won, a device that did win has the first go.
    await pass(4 * kSecondInMillis);
  };
  // In round one the count is 0 while the box is open and 1 once it has closed; in round two it
  // goes from 1 to 2. The second closeAll removes the celebration itself.
  for (const times of [1, 2]) {
    void completeTileStyle();
    await pass(kSecondInMillis);
    expect(celebrated()).toHaveLength(times - 1);
    await closeAll();
    expect(celebrated()).toHaveLength(times);
    await closeAll();
  }
  // This box stays open until the app is killed. The first start then celebrates the set, and the
  // second has nothing left to show.
  void completeTileStyle();
  await pass(kMinuteInMillis);
  for (const expected of [[own], []]) {
    killApp();
    expect((await goHome(await play()))()).toEqual(expected);
  }
});
