import { expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import type { CreateGameItem, FabActionModel } from '@/features/games';
import { playAs } from '../../../../tools/test/players';

async function openFab() {
  const { app, ...played } = await playAs('Maya');
  return { ...played, app, fabStore: app.get(ScreenStoreTypes.Fab), games: await import('@/features/games') };
}

it('counts what the player chooses by its name', async () => {
  const { app, fabStore, games } = await openFab();
  const onPress = vi.fn();
  const way = { key: 'tea_party', optionType: -1, primaryLabel: 'Tea party', onPress } as unknown as FabActionModel;
  games.fabActions.register(() => way);
  const count = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
  fabStore.actions[0]!.onPress();
  expect(onPress).toHaveBeenCalledOnce();
  expect(count).toHaveBeenCalledWith(expect.objectContaining({ kingdom: 'fab', class: 'tea_party' }));
});

it('leads to the list of cards only when there are some, in the order of the servers', async () => {
  const { app, fabStore, games } = await openFab();
  const configStore = app.get(DomainStoreTypes.Config);
  const { getValue } = configStore;
  const sent: Record<string, unknown> = { CreateGameListEnabled: true, CreateGameListOrdering: ['tvt', 'discover'] };
  vi.spyOn(configStore, 'getValue').mockImplementation(key => (sent[key] ?? getValue.call(configStore, key)) as never);
  const offers = vi.spyOn(games.createGameCards, 'all').mockReturnValue([]);
  expect(fabStore.newFlowEnabled).toBe(false);
  const card = (item: `${CreateGameItem}`) => () => ({ item: item as CreateGameItem, Content: () => null });
  offers.mockReturnValue([card('playFriends'), card('discover'), () => undefined, card('tvt')]);
  expect(fabStore.newFlowEnabled).toBe(true);
  expect(fabStore.createGameCardOrdering).toEqual(['tvt', 'discover', 'playFriends']);
});
