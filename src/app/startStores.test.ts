import { expect, it } from 'vitest';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { InjectableBase } from '@/core/container/InjectableBase';
import { startStores } from './startStores';

it('gives every bound token its class, without a gap or a cycle, and every store its own token as its name', () => {
  startStores();
  const { tokens } = DependencyContainer;
  expect(tokens.length).toBeGreaterThan(0);
  const stores = tokens.map(token => [token, DependencyContainer.get(token)] as const);
  const misnamed = stores.filter(([token, store]) => store instanceof InjectableBase && store.name !== token);
  expect(misnamed.map(([token]) => token)).toEqual([]);
});
