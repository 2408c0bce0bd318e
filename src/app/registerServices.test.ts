import { expect, it, vi } from 'vitest';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { InjectableBase } from '@/core/container/InjectableBase';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { registerDefaults } from './registerDefaults';
import { registerFeatures } from './registerFeatures';
import { registerServices } from './registerServices';
import { registerStores } from './registerStores';
import { registerUtils } from './registerUtils';

it('gives every bound token its class, without a gap or a cycle, and every store its own token as its name', () => {
  registerDefaults();
  registerUtils();
  registerServices();
  registerStores();
  registerFeatures();
  const { tokens } = DependencyContainer;
  expect(tokens.length).toBeGreaterThan(0);
  const stores = tokens.map(token => [token, DependencyContainer.get(token)] as const);
  const misnamed = stores.filter(([token, store]) => store instanceof InjectableBase && store.name !== token);
  expect(misnamed.map(([token]) => token)).toEqual([]);
});

it('reports a store that fails to start', async () => {
  const error = vi.spyOn(DependencyContainer.get(ServiceTypes.Logging), 'error').mockReturnValue();
  class Broken extends InjectableBase {
    constructor() {
      super('Broken' as InjectableBase['name']);
      this.awaitDependenciesAndInit([]);
    }
    override async init() {
      throw new Error('no luck');
    }
  }
  await new Broken().whenInitialized;
  expect(error).toHaveBeenCalledExactlyOnceWith('Broken init', new Error('no luck'));
});
