import { runInAction } from 'mobx';
import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { pass, playInMemory } from '../../../../../tools/test/playInMemory';
import { phone } from '../../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

it('tells the board from where the player has come', async () => {
  const { app } = await playInMemory();
  const events = app.get(ServiceTypes.EventEmitter);
  const model = app.get(UtilTypes.GameboardNavigationModel);
  const go = (...routes: readonly string[]) => {
    events.emit<string>(NavigationEvent.Navigate, ...routes);
    return JSON.stringify(model.serializedModel);
  };
  expect([
    go('Gameboard', 'GameList'),
    go('Gameboard', 'Gameboard'),
    go('GameboardDictionary', 'Gameboard'),
    go('Gameboard', 'GameboardDictionary'),
    // As tablets do.
    go('Gameboard'),
  ]).toEqual([
    '{"fromRoute":"GameList"}',
    '{"fromRoute":"GameList"}',
    '{"fromRoute":null}',
    '{"fromRoute":"GameboardDictionary"}',
    '{}',
  ]);
});

it('tells the board of coins and power-ups before a game is open, and then only what is new', async () => {
  const stores = await playInMemory();
  const { default: bridge } = await import('@simulator/native/RNGameboardBridge');
  const told: Record<string, unknown>[] = [];
  vi.spyOn(bridge, 'call').mockImplementation((_, json) => void told.push(JSON.parse(json) as never));
  void stores.signIn('Maya');
  await pass(10_000);
  expect(told.findLast(values => values.GameboardInventoryModel)).toMatchObject({
    GameboardInventoryModel: { coinBalance: 1250, heatMapUses: 3, hindsightUses: 4 },
  });
  told.length = 0;
  const economyStore = stores.app.get(DomainStoreTypes.Economy);
  runInAction(() => economyStore.updateCoinBalance(7));
  runInAction(() => economyStore.updateCoinBalance(8));
  await pass(300);
  expect(told.map(values => Object.keys(values))).toEqual([['GameboardInventoryModel']]);
  expect(told[0]!.GameboardInventoryModel).toMatchObject({ coinBalance: 8 });
});
