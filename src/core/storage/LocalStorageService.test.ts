import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import { observable, reaction, runInAction } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { simulatedDevice } from '@simulator/device/simulatedDevice';
import secureStorage from '@simulator/native/RNSecureStorage';
import { DependencyContainer } from '../container/DependencyContainer';
import { InjectableBase } from '../container/InjectableBase';
import { ServiceTypes } from '../container/ServiceTypes';
import { token } from '../container/Token';
import { LoggingService } from '../logging/LoggingService';
import { deviceOwned, identifier, lazyObservable, list, map, Model, object, reference, serialisable } from '../model';
import { LocalStorageService } from './LocalStorageService';
import { SecureStorageService } from './SecureStorageService';

const storage = createAsyncStorage('lorimo');
const reporter = { report: vi.fn(), leaveBreadcrumb: vi.fn(), setUser() {}, addMetadata() {}, addFeatureFlag() {} };
const loggingService = new LoggingService(reporter, false);
const reported = () => reporter.report.mock.calls.map(([report]) => report.name as string);

class Game extends Model {
  @serialisable(identifier()) @lazyObservable accessor id = 0;
  @serialisable() @lazyObservable accessor score = 0;
}

class GameStore extends InjectableBase {
  @serialisable(list(object(Game))) @observable accessor games: Game[] = [];
  @serialisable(map(object(Game), Number)) @observable accessor byOpponent = new Map<number, Game>();
  @serialisable(object(Game), { serverCopy: true }) @observable accessor best = new Game();
  @serialisable() @observable accessor notice: string | undefined = undefined;
  @serialisable(undefined, { secret: true }) @observable accessor ticket: string | null = null;
  @serialisable(undefined, { deviceOwned: true }) @observable accessor isMuted = false;
  selected: Game | null = null;

  constructor(private readonly localStorageService = DependencyContainer.get(ServiceTypes.LocalStorage)) {
    super(kGames);
    this.awaitDependenciesAndInit([]);
  }

  override async init(): Promise<void> {
    await this.localStorageService.hydrate(this.name, this);
  }

  override forgetPlayer(): void {
    this.selected = null;
  }
}

class RatedGameStore extends GameStore {
  @serialisable() @observable accessor rating = 1200;
}

@deviceOwned
class InstallStore extends InjectableBase {
  @serialisable() @observable accessor source = '';
}

const kGames = token<RatedGameStore>('GameStore');
const kInstall = token<InstallStore>('InstallStore');

/** The app starts on the same device, after whatever earlier launches left there. */
const launch = async () => {
  const localStorageService = new LocalStorageService(loggingService, new SecureStorageService(loggingService));
  DependencyContainer.override(ServiceTypes.LocalStorage, localStorageService);
  const games = new RatedGameStore();
  const install = new InstallStore(kInstall);
  DependencyContainer.override(kGames, games).override(kInstall, install);
  for (const key of DependencyContainer.tokens) DependencyContainer.get(key);
  await Promise.all([games.whenInitialized, localStorageService.hydrate(kInstall, install)]);
  return { localStorageService, games, install };
};

const gameOf = (id: number, score = 0) => Game.fromJson({ id, score });
const stored = async (key: string) => JSON.parse((await storage.getItem(key)) ?? 'null') as unknown;
const written = () => DependencyContainer.get(ServiceTypes.LocalStorage).flush();

beforeEach(async () => {
  await Promise.all([storage.clear(), secureStorage.clear()]);
});

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
  reporter.report.mockClear();
  reporter.leaveBreadcrumb.mockClear();
});

describe('a store on the device', () => {
  it('finds all its fields at the next launch, written once an action and first at a change', async () => {
    const setItem = vi.spyOn(storage, 'setItem');
    const { games } = await launch();
    await written();
    expect(setItem).not.toHaveBeenCalled();
    runInAction(() => {
      games.games.push(gameOf(1, 10));
      games.byOpponent.set(7, gameOf(2));
      games.rating = 1300;
    });
    await written();
    expect(setItem).toHaveBeenCalledTimes(1);
    runInAction(() => void (games.games[0]!.score = 20));
    await written();

    const { games: restored } = await launch();
    expect(restored.games).toEqual([gameOf(1, 20)]);
    expect(restored.byOpponent.get(7)).toEqual(gameOf(2));
    expect(restored.rating).toBe(1300);
  });

  it('is written once for many changes, soon enough for an app that is killed a second later', async () => {
    vi.useFakeTimers();
    const { games } = await launch();
    const setItem = vi.spyOn(storage, 'setItem');
    for (let change = 0; change < 50; change += 1) {
      runInAction(() => void (games.rating += 1));
      await vi.advanceTimersByTimeAsync(5);
    }
    await vi.advanceTimersByTimeAsync(750);
    expect(await stored(kGames)).toMatchObject({ rating: 1250 });
    expect(setItem).toHaveBeenCalledOnce();
  });

  it('is written at once when the player leaves the app, and while they are away', async () => {
    vi.useFakeTimers();
    const { games } = await launch();
    const change = async (rating: number) => {
      runInAction(() => void (games.rating = rating));
      await vi.advanceTimersByTimeAsync(0);
      return stored(kGames);
    };
    expect(await change(1300)).toBeNull();
    simulatedDevice.change({ foreground: false });
    await vi.advanceTimersByTimeAsync(0);
    expect(await stored(kGames)).toMatchObject({ rating: 1300 });
    expect(await change(1400)).toMatchObject({ rating: 1400 });
    simulatedDevice.change({ foreground: true });
  });

  it('keeps secrets in the keychain only', async () => {
    const { games } = await launch();
    runInAction(() => {
      games.ticket = 'TICKET';
      games.rating = 1300;
    });
    await written();
    expect(JSON.stringify(await storage.getMany(await storage.getAllKeys()))).not.toContain('TICKET');
    expect((await launch()).games.ticket).toBe('TICKET');
  });

  it('starts from its defaults when its blob is no JSON, and replaces it', async () => {
    await storage.setItem(kGames, '{"rating":13');
    const { games } = await launch();
    expect(games.rating).toBe(1200);
    expect(reported()).toEqual(['LocalStorageService deserialize GameStore']);
    runInAction(() => void (games.rating = 1201));
    await written();
    expect(await stored(kGames)).toMatchObject({ rating: 1201 });
  });

  it('keeps all but the values that do not fit, whether they are read or written', async () => {
    await storage.setItem(kGames, '{"rating":"high","games":[{"id":1,"score":{}},7,{"id":2,"score":5}],"isMuted":1}');
    const { games } = await launch();
    expect([games.rating, games.games, games.isMuted]).toEqual([1200, [gameOf(1), gameOf(2, 5)], true]);
    expect(reported()).toHaveLength(3);
    reporter.report.mockClear();
    for (const rating of [1300, 1301]) {
      runInAction(() => {
        games.rating = rating;
        games.notice = {} as string;
      });
      await written();
    }
    expect(await stored(kGames)).toMatchObject({ rating: 1301, isMuted: true });
    expect(reported()).toEqual([`LocalStorageService serialize ${kGames}`]);
  });

  it('does without a record that has gone, and reports no error', async () => {
    const findGame = reference(Game, (id, found) => found(new Error(`No game ${id}`), undefined));
    class PlanStore extends InjectableBase {
      @serialisable(findGame) @observable accessor next: Game | null = null;
      @serialisable() @observable accessor day = 'Monday';
    }
    const kPlan = token<PlanStore>('PlanStore');
    const store = new PlanStore(kPlan);
    DependencyContainer.override(kPlan, store);
    await storage.setItem(kPlan, '{"next":5,"day":"Friday"}');
    const { localStorageService } = await launch();
    expect(await localStorageService.hydrate(kPlan, store)).toBe(false);
    expect([store.next, store.day]).toEqual([null, 'Friday']);
    expect(reporter.leaveBreadcrumb).toHaveBeenCalledWith('hydration failed', {
      error: 'Error: No game 5',
      key: kPlan,
    });
    expect(reported()).toEqual([]);
  });

  it('that starts late finds what was written since the start', async () => {
    await storage.setItem(kInstall, '{"source":"poster"}');
    const { localStorageService } = await launch();
    const lateStore = () => new InstallStore(kInstall);
    const restored = async (write: (service: LocalStorageService) => Promise<void>) => {
      const service = new LocalStorageService(loggingService, new SecureStorageService(loggingService));
      await service.whenInitialized;
      await write(service);
      const store = lateStore();
      await service.hydrate(kInstall, store);
      return store.source;
    };
    expect(await restored(service => service.set(kInstall, { source: 'friend' }))).toBe('friend');
    expect(await restored(service => service.merge(kInstall, { other: 1 }))).toBe('friend');
    expect(await localStorageService.get(kInstall)).toEqual({ source: 'friend', other: 1 });
    expect(await restored(service => service.remove(kInstall))).toBe('');
  });

  it('is refused when it is bound to no token', async () => {
    const { localStorageService } = await launch();
    expect(await localStorageService.hydrate('Unbound', new InstallStore(token('Unbound')))).toBe(false);
    expect(reported()).toEqual(['LocalStorageService invalid key Unbound']);
  });
});

describe('a storage that cannot be read at start', () => {
  const failure = new Error('locked');

  it('is asked again for five seconds', async () => {
    await storage.setItem(kGames, '{"rating":1300}');
    vi.useFakeTimers();
    vi.spyOn(storage, 'getMany').mockRejectedValueOnce(failure).mockRejectedValueOnce(failure);
    const getItem = vi.spyOn(storage, 'getItem').mockRejectedValue(failure);
    setTimeout(() => getItem.mockRestore(), 1500);
    const launched = launch();
    await vi.advanceTimersByTimeAsync(2000);
    expect((await launched).games.rating).toBe(1300);
  });

  it('is then left as it is', async () => {
    await storage.setItem(kGames, '{"rating":1300}');
    vi.useFakeTimers();
    vi.spyOn(storage, 'getMany').mockRejectedValue(failure);
    const getItem = vi.spyOn(storage, 'getItem').mockRejectedValue(failure);
    const launched = launch();
    await vi.advanceTimersByTimeAsync(5000);
    const { games } = await launched;
    runInAction(() => void (games.rating = 1201));
    await vi.runAllTimersAsync();
    getItem.mockRestore();
    expect(await stored(kGames)).toEqual({ rating: 1300 });
  });

  /** A store that is bound later, after storage has begun to fail or to work. */
  const bindLate = async (name: string, { localStorageService }: Awaited<ReturnType<typeof launch>>) => {
    const kLate = token<RatedGameStore>(name);
    const store = new RatedGameStore();
    DependencyContainer.override(kLate, store);
    const isWhole = localStorageService.hydrate(kLate, store);
    await vi.advanceTimersByTimeAsync(5000);
    return { isWhole: await isWhole, store };
  };
  const fail = () => {
    const calls = [vi.spyOn(storage, 'getMany'), vi.spyOn(storage, 'getItem')];
    for (const call of calls) call.mockRejectedValue(failure);
    return () => calls.forEach(call => call.mockRestore());
  };

  it('costs only the stores that start then what they are about to keep', async () => {
    await storage.setItem('LateStore', '{"rating":1300}');
    vi.useFakeTimers();
    const app = await launch();
    const mend = fail();
    const { isWhole, store } = await bindLate('LateStore', app);
    mend();
    expect([isWhole, store.rating]).toEqual([false, 1200]);
    runInAction(() => (store.rating = app.games.rating = 1201));
    await written();
    expect([await stored('LateStore'), await stored(kGames)]).toMatchObject([{ rating: 1300 }, { rating: 1201 }]);
  });

  it.each([
    ['1', 1300],
    ['2', 1200],
  ])('gives later stores nothing of another player (%s)', async (id, rating) => {
    await storage.setMany({ [ServiceTypes.LocalStorage]: '{"playerId":"1"}', [`LateStore${id}`]: '{"rating":1300}' });
    vi.useFakeTimers();
    const mend = fail();
    const launched = launch();
    await vi.advanceTimersByTimeAsync(5000);
    mend();
    const app = await launched;
    await app.localStorageService.switchPlayer(id);
    const { store } = await bindLate(`LateStore${id}`, app);
    expect(store.rating).toBe(rating);
    await written();
    expect(await stored(ServiceTypes.LocalStorage)).toMatchObject({ playerId: '1' });
  });

  it('gives secrets the same time', async () => {
    const { games } = await launch();
    runInAction(() => (games.ticket = 'TICKET'));
    await written();
    vi.useFakeTimers();
    vi.spyOn(secureStorage, 'get').mockRejectedValueOnce(failure).mockRejectedValueOnce(failure);
    const launched = launch();
    await vi.advanceTimersByTimeAsync(2000);
    expect((await launched).games.ticket).toBe('TICKET');
  });
});

it('writes a change again that could not be written', async () => {
  vi.useFakeTimers();
  const { games } = await launch();
  const failure = new Error('full');
  vi.spyOn(storage, 'setItem').mockRejectedValueOnce(failure).mockRejectedValueOnce(failure);
  vi.spyOn(secureStorage, 'set').mockRejectedValueOnce(failure);
  runInAction(() => {
    games.rating = 1300;
    games.ticket = 'TICKET';
  });
  await vi.advanceTimersByTimeAsync(5000);
  expect(await stored(kGames)).toMatchObject({ rating: 1300 });
  expect((await launch()).games.ticket).toBe('TICKET');
});

it('keeps doubted records until the server has told of others, or their player leaves', async () => {
  const keep = () =>
    storage.setMany({
      [ServiceTypes.LocalStorage]: JSON.stringify({ playerId: '1', doubtedRows: [kGames] }),
      [kGames]: '{"rating":1300,"best":{"id":1,"score":99}}',
    });
  const change = async (work: () => unknown) => {
    runInAction(work);
    await written();
    return stored(kGames);
  };
  await keep();
  const { games, localStorageService } = await launch();
  expect([games.rating, games.best.score]).toEqual([1300, 0]);
  expect(await change(() => (games.rating = 1301))).toMatchObject({ rating: 1301, best: { score: 99 } });
  expect(await change(() => (games.best = gameOf(1, 50)))).toMatchObject({ rating: 1301, best: { score: 50 } });
  expect(localStorageService.doubtedRows).toEqual([]);

  await keep();
  const next = await launch();
  await next.localStorageService.switchPlayer('2');
  expect(await change(() => (next.games.rating = 1302))).toMatchObject({ rating: 1302, best: { score: 0 } });
});

describe('the next player', () => {
  const playAs = async (id: string) => {
    const app = await launch();
    await app.localStorageService.switchPlayer(id);
    runInAction(() => {
      app.games.games.push(gameOf(1));
      app.games.byOpponent.set(7, gameOf(2));
      app.games.best.score = 99;
      app.games.notice = 'You won';
      app.games.ticket = 'TICKET';
      app.games.isMuted = true;
      app.games.selected = gameOf(1);
      app.install.source = 'poster';
    });
    await written();
    return app;
  };

  const expectNobody = ({ games, install }: Awaited<ReturnType<typeof launch>>) => {
    expect(games.games).toEqual([]);
    expect(games.byOpponent.size).toBe(0);
    expect(games.best.score).toBe(0);
    expect([games.notice, games.ticket, games.selected]).toEqual([undefined, null, null]);
    expect([games.isMuted, install.source]).toEqual([true, 'poster']);
  };

  it('finds nothing of the last one after a sign-out, neither now nor at the next launch', async () => {
    const app = await playAs('1');
    const saveSecrets = vi.spyOn(secureStorage, 'set');
    await app.localStorageService.clear();
    await app.localStorageService.switchPlayer(null);
    expectNobody(app);
    expect(saveSecrets).not.toHaveBeenCalled();
    expectNobody(await launch());
  });

  it('is told from the last one by the id, also by stores that start later', async () => {
    await playAs('1');
    const same = await launch();
    await same.localStorageService.switchPlayer(1);
    expect(same.games.best.score).toBe(99);

    const launched = launch();
    await DependencyContainer.get(ServiceTypes.LocalStorage).switchPlayer('2');
    expectNobody(await launched);
  });

  it('keeps what is set from then on and what newcomers hold', async () => {
    const { localStorageService, games } = await playAs('1');
    reaction(
      () => games.games.length,
      () => void (games.notice = 'Welcome'),
    );
    await localStorageService.switchPlayer('2');
    expect((await launch()).games.notice).toBe('Welcome');

    runInAction(() => void (games.ticket = 'NEXT'));
    await localStorageService.switchPlayer('3', [games]);
    expect(games.ticket).toBe('NEXT');
    await written();
    expect((await launch()).games.ticket).toBe('NEXT');
  });

  it('does not find what was set before the stores were restored', async () => {
    const launched = launch();
    const games = DependencyContainer.get(kGames);
    await Promise.resolve();
    runInAction(() => void (games.notice = 'For the first player'));
    const { localStorageService } = await launched;
    await localStorageService.switchPlayer('1');
    expect(games.notice).toBe('For the first player');
    await localStorageService.switchPlayer('2');
    expect(games.notice).toBeUndefined();
  });

  it('is told from the last one when the app ends in the middle of a sign-out', async () => {
    const { localStorageService, games } = await playAs('1');
    await localStorageService.clear();
    runInAction(() => void (games.rating = 1300));
    await written();
    const app = await launch();
    await app.localStorageService.switchPlayer('2');
    expect(app.games.best.score).toBe(0);
  });

  it.each(['clear', 'switchPlayer'] as const)(
    'finds in a store that is bound after a %s what belongs to the device, and nothing else',
    async leave => {
      const kLate = token<RatedGameStore>(`StoreAfter-${leave}`);
      const { localStorageService } = await playAs('1');
      await storage.setItem(kLate, '{"isMuted":true,"rating":1300}');
      if (leave === 'clear') await localStorageService.clear();
      await localStorageService.switchPlayer('2');
      const late = new RatedGameStore();
      DependencyContainer.override(kLate, late);
      expect(await localStorageService.hydrate(kLate, late)).toBe(true);
      expect([late.isMuted, late.rating]).toEqual([true, 1200]);
      await written();
      expect(await stored(kLate)).toEqual({ isMuted: true });
    },
  );

  it('finds there also what they have changed since, though the storage has failed meanwhile', async () => {
    const kLate = token<RatedGameStore>('StoreAfterFailure');
    const { localStorageService } = await playAs('1');
    await storage.setItem(kLate, '{"isMuted":true}');
    await localStorageService.switchPlayer('2');
    vi.useFakeTimers();
    vi.spyOn(storage, 'setItem').mockRejectedValueOnce(new Error('busy'));
    const late = new RatedGameStore();
    DependencyContainer.override(kLate, late);
    const restored = localStorageService.hydrate(kLate, late);
    await vi.advanceTimersByTimeAsync(0);
    await restored;
    runInAction(() => (late.isMuted = false));
    await vi.advanceTimersByTimeAsync(5000);
    expect(await stored(kLate)).toMatchObject({ isMuted: false });
  });

  it('gets another try when the storage refuses', async () => {
    const app = await playAs('1');
    vi.useFakeTimers();
    const removeMany = vi.spyOn(storage, 'removeMany').mockRejectedValue(new Error('full'));
    const signedOut = app.localStorageService.switchPlayer(null);
    await vi.advanceTimersByTimeAsync(5000);
    await signedOut;
    removeMany.mockRestore();
    expectNobody(app);
    await app.localStorageService.switchPlayer('2');
    await written();
    expectNobody(await launch());
    expect(await stored(ServiceTypes.LocalStorage)).toMatchObject({ playerId: '2' });
  });
});

describe('the size report', () => {
  it.each([
    ['nothing stored', '', '0.00 KB', false],
    ['a blob of 100 KB', 'x'.repeat(102_400), '100.00 KB', false],
    ['five megabytes', 'x'.repeat(5_242_880), '5120.00 KB', true],
  ])('tells %s', async (_what, text, size, isTooLarge) => {
    if (text) await storage.setItem(kGames, text);
    const { localStorageService } = await launch();
    reporter.leaveBreadcrumb.mockClear();
    localStorageService.logInitialBlobSizes();
    const biggest = isTooLarge ? `GameStore: ${size}` : '';
    expect(reporter.leaveBreadcrumb).toHaveBeenCalledWith(`LocalStorage size: ${size}`, { biggest });
    expect(localStorageService.isBlobTooLarge).toBe(isTooLarge);
    expect(reported().includes('LocalStorageService blob size over 5 MB')).toBe(isTooLarge);
  });
});
