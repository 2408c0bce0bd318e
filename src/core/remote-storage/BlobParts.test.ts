import { observable, runInAction } from 'mobx';
import { beforeEach, describe, expect, it, vi } from 'vitest';
import { DependencyContainer } from '../container/DependencyContainer';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import type { Token } from '../container/Token';
import { LoggingService } from '../logging/LoggingService';
import type { Json } from '../model/mapping';
import type { LocalStorageService } from '../storage/LocalStorageService';
import { BlobParts } from './BlobParts';
import { RemoteStorageBlobModel } from './RemoteStorageBlobModel';
import { withLocalChanges } from './withLocalChanges';

describe('a document from the server, with the changes of this device', () => {
  type Case = { remote: unknown; local: unknown; known: unknown[]; merged: unknown };
  const cases: Record<string, Case> = {
    'changed here only': { remote: { a: 1 }, local: { a: 2 }, known: [{ a: 1 }], merged: { a: 2 } },
    'changed there only': { remote: { a: 2 }, local: { a: 1 }, known: [{ a: 1 }], merged: { a: 2 } },
    'changed in both places': { remote: { a: 2 }, local: { a: 3 }, known: [{ a: 1 }], merged: { a: 2 } },
    'different fields': {
      remote: { a: 2, b: 1 },
      local: { a: 1, b: 2 },
      known: [{ a: 1, b: 1 }],
      merged: { a: 2, b: 2 },
    },
    'fields of fields': {
      remote: { by: { ios: true, android: false } },
      local: { by: { ios: false } },
      known: [{ by: { ios: true } }],
      merged: { by: { ios: false, android: false } },
    },
    'added and removed': { remote: { a: 1, c: 3 }, local: { b: 2 }, known: [{ a: 1 }], merged: { b: 2, c: 3 } },
    'removed there': { remote: {}, local: { a: 1 }, known: [{ a: 1 }], merged: {} },
    'a list is one value': { remote: { a: [1] }, local: { a: [1, 2] }, known: [{ a: [1] }], merged: { a: [1, 2] } },
    'sent before, without an answer': {
      remote: { a: 2 },
      local: { a: 3 },
      known: [{ a: 1 }, { a: 2 }],
      merged: { a: 3 },
    },
    'never exchanged': { remote: { a: 1 }, local: { a: 2, b: 2 }, known: [], merged: { a: 1 } },
  };
  it.each(Object.entries(cases))('%s', (_title, { remote, local, known, merged }) => {
    expect(withLocalChanges(remote, local, known)).toEqual(merged);
  });
});

describe('the parts of stores', () => {
  const { Achievements, Stickers, Vision } = DomainStoreTypes;
  const restored = observable.set<string>();
  const damaged = new Set<string>();
  const logged: string[] = [];
  let blob: RemoteStorageBlobModel;
  let parts: BlobParts;

  /** A store that takes whatever comes. */
  const addStore = (token: Token<unknown>, state: Json) => {
    const store = {
      name: token,
      state: observable.box(state, { deep: false }),
      buildLocalData: () => store.state.get(),
      mergeStorageBlobWithLocal: (part: Json): unknown => store.state.set(part),
    };
    DependencyContainer.override(token, store);
    return store;
  };
  const restore = (key: string) => runInAction(() => restored.add(key));

  beforeEach(() => {
    restored.clear();
    logged.length = 0;
    blob = new RemoteStorageBlobModel();
    const loggingService = new LoggingService(undefined, false);
    vi.spyOn(loggingService, 'error').mockImplementation(tag => void logged.push(tag));
    damaged.clear();
    const localStorageService = {
      isRestored: (key: string) => restored.has(key),
      isDamaged: (key: string) => damaged.has(key),
    } as LocalStorageService;
    parts = new BlobParts(() => blob, localStorageService, loggingService);
  });

  it('join once they are restored, and get what has come for them meanwhile', () => {
    const stickers = addStore(Stickers, { seen: 0 });
    parts.gather();
    parts.begin();
    const remote = { [Stickers]: { seen: 5 } };
    parts.merge(remote);
    expect([stickers.state.get(), parts.document, parts.hasChanges]).toEqual([{ seen: 0 }, remote, false]);
    restore(Stickers);
    expect([stickers.state.get(), parts.document, parts.hasChanges]).toEqual([{ seen: 5 }, remote, false]);
    runInAction(() => stickers.state.set({ seen: 6 }));
    expect([parts.document, parts.hasChanges]).toEqual([{ [Stickers]: { seen: 6 } }, true]);
  });

  it('come back to a store whose own row is gone, instead of its defaults going to the server', () => {
    const stickers = addStore(Stickers, { seen: 0 });
    const remote = { [Stickers]: { seen: 5 } };
    blob.agree(remote);
    damaged.add(Stickers);
    restore(Stickers);
    parts.gather();
    parts.begin();
    expect([stickers.state.get(), parts.document, parts.hasChanges]).toEqual([{ seen: 5 }, remote, false]);
  });

  it('go back as they came where this version of the app has no such store, or one that only reads', () => {
    const vision = addStore(Vision, {});
    restore(Vision);
    parts.gather();
    parts.begin();
    const remote = { Novelty: { a: 1 }, [Vision]: { b: 1 } };
    parts.merge(remote);
    expect(vision.state.get()).toEqual({ b: 1 });
    runInAction(() => vision.state.set({ b: 2 }));
    expect([parts.document, parts.hasChanges]).toEqual([remote, false]);
  });

  it('are not written over while their store still takes them', async () => {
    const stickers = addStore(Stickers, { seen: 0 });
    let resolve!: () => void;
    const promise = new Promise<void>(done => (resolve = done));
    stickers.mergeStorageBlobWithLocal = part => promise.then(() => runInAction(() => stickers.state.set(part)));
    restore(Stickers);
    parts.gather();
    parts.begin();
    const remote = { [Stickers]: { seen: 5 } };
    parts.merge(remote);
    expect([parts.document, parts.hasChanges]).toEqual([remote, false]);
    resolve();
    await vi.waitFor(() => expect(blob.waiting).toEqual({}));
    expect([parts.document, parts.hasChanges]).toEqual([remote, false]);
  });

  it('do not suffer from a store that fails', () => {
    const stickers = addStore(Stickers, { seen: 0 });
    const achievements = addStore(Achievements, { shown: false });
    const fail = () => {
      throw new Error('broken');
    };
    achievements.mergeStorageBlobWithLocal = fail;
    for (const key of [Achievements, Stickers]) restore(key);
    parts.gather();
    parts.begin();
    parts.merge({ [Achievements]: { shown: true }, [Stickers]: { seen: 5 } });
    expect(stickers.state.get()).toEqual({ seen: 5 });
    expect(parts.document).toEqual({ [Achievements]: { shown: false }, [Stickers]: { seen: 5 } });
    achievements.buildLocalData = fail;
    runInAction(() => achievements.state.set({ shown: false }));
    expect(parts.document).toEqual({ [Achievements]: { shown: true }, [Stickers]: { seen: 5 } });
    const tag = 'RemoteStorageStore';
    expect(logged).toEqual([
      `${tag} mergeStorageBlobWithLocal(${Achievements})`,
      `${tag} buildLocalData(${Achievements})`,
    ]);
  });
});
