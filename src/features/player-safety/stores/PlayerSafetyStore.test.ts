import type { ReactElement } from 'react';
import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { blockedBy } from '@simulator/server/acquaintances';
import { playerByAccount } from '@simulator/server/players';
import { phone } from '../../../../tools/test/player';
import { killApp, pass } from '../../../../tools/test/playInMemory';
import { changePlayer, disturb, loseAnswer, mend, play, playAs } from '../../../../tools/test/players';

afterAll(phone.server.close);

it('blocks nobody whom the server has not blocked', async () => {
  const { app, userStore } = await playAs('Maya');
  const leo = userStore.getUserByPlid(9103)!;
  const block = () => app.get(DomainStoreTypes.PlayerSafety).blockUser(leo.id);
  disturb('POST networkaccount/block', 503);
  const refused = expect(block()).rejects.toThrow();
  await pass(1000);
  await refused;
  expect(leo.isBlockedUser).toBe(false);
  mend();
  void block();
  await pass(1000);
  expect(leo.isBlockedUser).toBe(true);
});

it.each([
  { what: 'is done though its answer got lost', isDone: true, isListed: true, titles: [] },
  { what: 'has failed', isDone: false, isListed: true, titles: ['Leo isn’t blocked'] },
  { what: 'nobody can tell of yet', isDone: true, isListed: false, titles: [undefined] },
])('says what has come of a block that $what', async ({ isDone, isListed, titles }) => {
  const { app, userStore } = await playAs('Maya');
  const { blockPlayer } = await import('../dialogs/blockPlayer');
  const leo = userStore.getUserByPlid(9103)!;
  const show = vi.spyOn(app.get(ScreenStoreTypes.Dialog), 'show');
  if (isDone) loseAnswer('POST networkaccount/block');
  else disturb('POST networkaccount/block', 503);
  if (!isListed) disturb('GET networkaccount/blocked_list', 503);
  void blockPlayer(leo, undefined, false);
  await pass(kMinuteInMillis);
  const shown = show.mock.calls.map(([draw]) => (draw() as ReactElement<{ title?: string }>).props.title);
  expect(shown).toEqual(titles);
  // Their game then goes without a notice.
  expect(app.get(DomainStoreTypes.PlayerSafety).hasBlockedHere(leo.id)).toBe(isDone && isListed);
  mend();
  await pass(kMinuteInMillis);
  expect(leo.isBlockedUser).toBe(isDone);
});

it('learns on each return whom another device has blocked, and keeps whom this one has blocked meanwhile', async () => {
  const { app, network, setForeground, userStore } = await playAs('Maya');
  const [greta, leo] = [9102, 9103].map(plid => userStore.getUserByPlid(plid)!);
  blockedBy(playerByAccount(9101)!).add(greta!.id);
  setForeground(false);
  await pass(1000);
  network.delay = 2000;
  setForeground(true);
  await pass(1000);
  network.delay = 0;
  void app.get(DomainStoreTypes.PlayerSafety).blockUser(leo!.id);
  await pass(5000);
  expect([greta, leo].map(user => user!.isBlockedUser)).toEqual([true, true]);
});

it('tells once of banned opponents, also after a restart, and writes nothing while their list stays the same', async () => {
  await playAs('Maya');
  killApp();
  changePlayer('Greta', { Banned: true });
  const { app } = await play();
  const gameStore = app.get(DomainStoreTypes.Game);
  const store = app.get(DomainStoreTypes.PlayerSafety);
  expect([store.hasBannedNewOpponents, store.bannedOpponents]).toEqual([true, [102]]);
  expect(gameStore.games.some(({ opponent }) => opponent?.id === 102)).toBe(false);
  store.informOnBannedOpponentsDialogShown();
  const { bannedOpponents } = store;
  void gameStore.fetchGames({ forceRefresh: true });
  await pass(2000);
  expect(store.bannedOpponents).toBe(bannedOpponents);
  killApp();
  const { app: next } = await play();
  expect(next.get(DomainStoreTypes.PlayerSafety).hasBannedNewOpponents).toBe(false);
});
