import { afterAll, expect, it, vi } from 'vitest';
import { GameType } from '@/core/bridge/GameType';
import {
  kStoreHeatMapProductId as heatMap,
  kStoreHindsightProductId as hindsight,
  kStoreSwapPlusProductId as swapPlus,
  kStoreWordFinderProductId as wordFinder,
} from '@/core/catalogue/productIds';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';
import { pass } from '../../../../tools/test/playInMemory';

afterAll(phone.server.close);

const { Classic } = GameType;

it('offers what has run out in its turn, once a visit, and again after five moves', async () => {
  const { app } = await playAs('Maya');
  const store = app.get(ScreenStoreTypes.OutOfPowerUps);
  const economyStore = app.get(DomainStoreTypes.Economy);
  const games = app
    .get(DomainStoreTypes.Game)
    .getActiveGames(each => each.gameType === Classic && each.moves_count > 4);
  const [game, other] = games as [(typeof games)[number], (typeof games)[number]];
  const navigation = app.get(ServiceTypes.Navigation);
  vi.spyOn(navigation, 'isOnGameboard', 'get').mockReturnValue(true);
  const events = app.get(ServiceTypes.EventEmitter);
  const open = (gameId: number) =>
    events.emit('GameboardChanged', { gameId, isShowingAd: false, canShowPopups: true, isReady: true });
  const leave = (...productIds: readonly string[]) => {
    for (const id of [hindsight, wordFinder, swapPlus, heatMap]) {
      economyStore.inventoryItemMap.get(id)!.uses = productIds.includes(id) ? 2 : 0;
    }
  };
  open(game.id);
  expect([store.shouldShowDialog, store.shouldShowDialogWithCooldown]).toEqual([false, false]);

  leave(wordFinder);
  for (let moves = 0; moves < 5; moves += 1) store.debugIncreaseMoveCount(Classic);
  expect(store.shouldShowDialogWithCooldown).toBe(true);
  const offered: (string | null | undefined)[] = [];
  for (let offers = 0; offers < 4; offers += 1) {
    await store.showDialogForGameTypeProductId(Classic, store.productIdToSurfaceForGameType(Classic)!);
    offered.push(store.stateOf(Classic)?.lastSurfacedPowerUpId);
  }
  expect(offered).toEqual([hindsight, swapPlus, heatMap, hindsight]);
  leave(wordFinder, hindsight, swapPlus, heatMap);
  expect(store.productIdToSurfaceForGameType(Classic)).toBeNull();
  leave();

  const isDue = () => store.shouldShowDialogWithCooldown;
  const move = { ...game.moves.at(0)!.toJSON(), user_id: app.get(DomainStoreTypes.User).currentUserId };
  for (let moves = 0; moves < 5; moves += 1) events.emit<string>(PyxoEvent.PostHubixMoves, { move });
  await pass(0);
  expect([store.stateOf(Classic)?.moveSurfaceCooldown, isDue()]).toEqual([5, false]);
  open(other.id);
  expect(isDue()).toBe(true);
  open(game.id);
  expect(isDue()).toBe(true);
});
