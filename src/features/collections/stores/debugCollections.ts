import { action } from 'mobx';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kDayInSeconds, kSecondInMillis } from '@/core/time/TimeConstants';
import type { CollectionModel } from '../models/CollectionModel';
import type { CollectionPayload } from '../models/CollectionRecord';

const kLength = 30 * kDayInSeconds;

/** What developers do to collections. */
export const debugCollections = {
  /** All stores take it for an answer of the server. */
  addMockCollectionFromDebug: (payload: CollectionPayload): void =>
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(PyxoEvent.GetCollectionData, payload),

  debugSetAllItemStatus: action((collection: CollectionModel, unlocked: boolean): void => {
    const { capstone, items } = collection;
    collection.isDebugged = true;
    for (const item of capstone ? [...items, capstone] : items) item.unlocked = unlocked;
  }),

  debugSetCollectionActive: action((collection: CollectionModel, active: boolean): void => {
    collection.debugSetStartSeconds(0);
    collection.debugSetEndSeconds(active ? Math.round(Date.now() / kSecondInMillis) + kLength : 1);
  }),
};
