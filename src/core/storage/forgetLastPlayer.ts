import { runInAction } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { InjectableBase } from '../container/InjectableBase';
import type { PersistedStore } from './PersistedStore';

interface Handover {
  readonly persisted: readonly PersistedStore[];
  /** Stores that hold the next player's state already. */
  readonly newcomers: readonly object[];
  /** Begins to remove what the device holds; whatever is saved afterwards stays. */
  readonly emptyStorage: () => Promise<void>;
  readonly onError: (error: unknown) => void;
}

/**
 * Makes the app forget its player in one step. Once the storage is being emptied, only what was set since, what newcomers
 * hold and what belongs to the device is written back.
 */
export function forgetLastPlayer({ persisted, newcomers, emptyStorage, onError }: Handover): Promise<void> {
  const attempt = (reset: () => void) => {
    try {
      reset();
    } catch (error) {
      onError(error);
    }
  };
  const leaving = persisted.filter(({ store }) => !newcomers.includes(store));
  runInAction(() => {
    for (const each of leaving) attempt(() => each.reset());
    for (const each of DependencyContainer.instances) {
      if (each instanceof InjectableBase && !newcomers.includes(each)) attempt(() => each.forgetPlayer());
    }
    for (const part of leaving.flatMap(each => each.parts)) part.markEmpty();
  });
  const emptied = emptyStorage();
  for (const each of persisted) each.save();
  return emptied;
}
