import { runInAction } from 'mobx';
import { DependencyContainer } from '../container/DependencyContainer';
import { InjectableBase } from '../container/InjectableBase';
import type { PersistedStore } from './PersistedStore';

interface Handover {
  readonly persisted: readonly PersistedStore[];
  /** Stores that hold the next player's state already. */
  readonly newcomers: readonly object[];
  /** Removes from the device what is the last player's. */
  readonly emptyStorage: () => Promise<void>;
  readonly onError: (error: unknown) => void;
}

/**
 * All that the app knows of a player goes in one step, in memory and on the device. Meanwhile no store is written
 * back; afterwards those are that changed since, that hold the next player's state or a part of the device's.
 */
export async function forgetLastPlayer({ persisted, newcomers, emptyStorage, onError }: Handover): Promise<void> {
  const attempt = (reset: () => void) => {
    try {
      reset();
    } catch (error) {
      onError(error);
    }
  };
  const isLeaving = (store: object) => !newcomers.includes(store);
  for (const each of persisted) each.hold();
  runInAction(() => {
    for (const each of persisted) if (isLeaving(each.store)) attempt(() => each.reset());
    for (const each of DependencyContainer.instances) {
      if (each instanceof InjectableBase && isLeaving(each)) attempt(() => each.forgetPlayer());
    }
  });
  for (const each of persisted) each.settle(!isLeaving(each.store));
  try {
    await emptyStorage();
  } finally {
    for (const each of persisted) each.release();
  }
}
