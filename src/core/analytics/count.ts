import { DependencyContainer, DomainStoreTypes } from '../container';
import type { CountRecord, CountWords } from './CountRecord';
import { Taxonomy } from './Taxonomy';

/** Counts something that players do. Each feature's taxonomy is made of static methods that call this. */
export const count = (record: CountRecord): void => DependencyContainer.find(DomainStoreTypes.Analytics)?.count(record);

/** The same under the counter that most of the players' ways through the app share. */
export const countFlow = (words: CountWords): void => count({ counter: Taxonomy.flows, ...words });
