/*
 * Measures two jobs on 5000 model records: making them from JSON, and saving a store of them while
 * they change. The second one runs the real storage service on a storage that keeps nothing, so
 * that only the app's own work is timed. Both draw on the same text, and its store is started
 * once, before the runs.
 */
import type { AsyncStorage } from '@react-native-async-storage/async-storage';
import { observable, runInAction } from 'mobx';
import { DependencyContainer, InjectableBase, token } from '@/core/container';
import { LoggingService } from '@/core/logging/LoggingService';
import { alias, identifier, lazyObservable, list, Model, object, serialisable } from '@/core/model';
import { LocalStorageService } from '@/core/storage/LocalStorageService';
import { SecureStorageService } from '@/core/storage/SecureStorageService';
import { compare, type Bench } from './Bench';

/**
 * An alias is the key in the JSON where it differs from the field: `opponent` is read into
 * `opponentName`. The keys must match those of the text below.
 */
class GameRecord extends Model {
  @serialisable(alias('game_id', identifier())) @lazyObservable accessor id = 0;
  @serialisable(alias('created_by')) @lazyObservable accessor creator = 0;
  @serialisable(alias('opponent')) @lazyObservable accessor opponentName = '';
  @serialisable(alias('created_at')) @lazyObservable accessor createdAt = '';
  @serialisable() @lazyObservable accessor language = 'en';
  @serialisable() @lazyObservable accessor score = 0;
  @serialisable(alias('opponent_score')) @lazyObservable accessor opponentScore = 0;
  @serialisable(alias('is_over')) @lazyObservable accessor isOver = false;
  @serialisable(alias('is_seen')) @lazyObservable accessor isSeen = false;
  @serialisable(alias('last_word')) @lazyObservable accessor lastWord: string | null = null;
  @serialisable(alias('tiles_left')) @lazyObservable accessor tilesLeft = 100;
  @serialisable() @lazyObservable accessor rack = '';
}

const kCount = 5000;
/**
 * Days run from 10 to 29, so each date is valid and has two digits. Every fifth record has no last
 * word, which brings in null as well.
 */
const text = JSON.stringify(
  Array.from({ length: kCount }, (_, index) => ({
    game_id: 7_000_000_000 + index,
    created_by: 1_000_000 + (index % 300),
    opponent: `Player ${index % 300}`,
    created_at: `2026-03-${10 + (index % 20)}T12:00:00+00:00`,
    language: 'en',
    score: index % 500,
    opponent_score: (index * 7) % 500,
    is_over: index % 3 === 0,
    is_seen: true,
    last_word: index % 5 ? 'QUIZ' : null,
    tiles_left: index % 100,
    rack: 'AEINRST',
  })),
);

const restoring: Bench = {
  name: `Restoring ${kCount.toLocaleString('en')} records of 12 fields`,
  baseline: 'JSON.parse of the same text',
  aim: 5,
  run: () =>
    compare(60, {
      ours: () => GameRecord.listFromJson(JSON.parse(text)),
      baseline: () => JSON.parse(text) as unknown,
    }),
};

class RecordStore extends InjectableBase {
  /**
   * Each new store parses the text into records of its own.
   */
  @serialisable(list(object(GameRecord))) @observable accessor games = GameRecord.listFromJson(JSON.parse(text));
}
const kRecords = token<RecordStore>('RecordStore');

/** On a device whose storage costs nothing. */
async function startStore() {
  const loggingService = new LoggingService(undefined, false);
  const storage = {
    // Answers null for each key, as if nothing had been saved, so the records made above are what
    // the store works with.
    getMany: async (keys: readonly string[]) => Object.fromEntries(keys.map(key => [key, null])),
    setItem: async () => {},
  } as unknown as AsyncStorage;
  const storageService = new LocalStorageService(loggingService, new SecureStorageService(loggingService), storage);
  const store = new RecordStore(kRecords);
  DependencyContainer.override(kRecords, store);
  await storageService.hydrate(kRecords, store);
  return { store, storageService };
}

const keeping: Bench = {
  name: `Keeping 50 changes, one after the other, in a store of ${kCount.toLocaleString('en')} records`,
  baseline: 'JSON.stringify of its records, once',
  aim: 3,
  isLimit: true,
  run: async () => {
    const { store, storageService } = await startStore();
    return compare(60, {
      ours: async () => {
        // The same 50 records in each run; their scores just go on rising.
        for (const game of store.games.slice(0, 50)) {
          runInAction(() => (game.score += 1));
          // Lets pending microtasks run between two changes, so that the 50 do not arrive as one
          // batch.
          await Promise.resolve();
        }
        // Waits for the saving, which would otherwise fall outside the measured time. At an aim of
        // 3, writing all records anew after each change would be far too slow: that is about 50
        // times the baseline.
        await storageService.flush();
      },
      baseline: () => JSON.stringify(store.games),
    });
  },
};

export default [restoring, keeping];
