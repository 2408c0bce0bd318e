import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { launch, phone, quiet, signInWithPassword } from '../../../tools/test/player';
import type { TestApp } from '../../../tools/test/TestPhone';
import { DomainStoreTypes } from '../container/DomainStoreTypes';
import { ServiceTypes } from '../container/ServiceTypes';
import { RetryPolicy } from '../servers/RetryPolicy';
import { AppLifeCycleEvent } from '../events/AppLifeCycleEvent';
import { PyxoEvent } from '../events/PyxoEvent';
import { kDayInMillis } from '../time/TimeConstants';
import { TimeUtils } from '../time/TimeUtils';
import { localized } from './ConfigDefaults';
import { datedMap, numberMap } from './configMaps';
import { clamped } from './ConfigRule';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

const send = (name: string, Value: unknown) => phone.turn('Configuration', 'Key', { name, fields: { Value } });

describe('the server’s values', () => {
  it('are asked for at launch and on each return, and outlive the launch and the player', async () => {
    await send('TallyoCacheLength', 30);
    const app = await phone.launch();
    const configStore = app.get(DomainStoreTypes.Config);
    expect(configStore.getNumber('TallyoCacheLength')).toBe(15);
    await vi.waitFor(() => expect(configStore.updatedFromServer).toBe(true));
    expect(configStore.getNumber('TallyoCacheLength')).toBe(30);

    await send('TallyoCacheLength', 40);
    app.get(ServiceTypes.EventEmitter).emit(AppLifeCycleEvent.WarmLaunch);
    await vi.waitFor(() => expect(configStore.getNumber('TallyoCacheLength')).toBe(40));
    await app.get(ServiceTypes.LocalStorage).switchPlayer(101);
    await app.get(ServiceTypes.LocalStorage).switchPlayer(102);

    phone.server.world.faults = [{ route: '*', status: 400 }];
    const next = (await phone.launch()).get(DomainStoreTypes.Config);
    await next.whenInitialized;
    await next.fetch();
    expect(next.getNumber('TallyoCacheLength')).toBe(40);
    expect(next.updatedFromServer).toBe(false);
  });

  it('tune what stands below', async () => {
    await send('RNChallengeUseExponentialRetry', true);
    await send('RNChallengeExponentialRetryCount', 5);
    await send('TallyoQueueLength', 0);
    const app = await phone.launch();
    const setRetries = vi.spyOn(app.get(ServiceTypes.Pyxo), 'setExponentialRetryValues');
    await vi.waitFor(() => expect(app.get(DomainStoreTypes.Config).updatedFromServer).toBe(true));
    expect(app.get(DomainStoreTypes.Analytics).flavor).toMatchObject({ maxBatchSize: 15, maxQueueSize: 1 });
    expect(setRetries).toHaveBeenLastCalledWith(500, 5);

    const next = await phone.launch();
    await next.get(DomainStoreTypes.Config).whenInitialized;
    expect(next.get(ServiceTypes.User).challengeRetryPolicy).toBe(RetryPolicy.CustomExponential);
  });

  it('are asked for again at the sign-in when they did not come before', async () => {
    phone.server.world.faults = [{ route: 'GET hubix/jumps/config', status: 400 }];
    const stores = await launch();
    const configStore = stores.app.get(DomainStoreTypes.Config);
    await quiet();
    expect(configStore.updatedFromServer).toBe(false);
    phone.server.world.faults = [];
    await signInWithPassword(stores, 'maya@lorimo.test');
    await vi.waitFor(() => expect(configStore.updatedFromServer).toBe(true));
  });

  it('keep no store waiting', async () => {
    phone.server.world.faults = [{ route: '*', delay: 60_000 }];
    const app = await phone.launch();
    const { Config, Login, Optimization, User } = DomainStoreTypes;
    const stores = [app.get(Config), app.get(Login), app.get(Optimization), app.get(User)];
    await Promise.all(stores.map(store => store.whenInitialized));
    expect(app.get(Config).updatedFromServer).toBe(false);
  });
});

describe('a document', () => {
  let app: TestApp;
  const value = (key: string): unknown => app.get(DomainStoreTypes.Config).getValue(key as never);
  const values = (document: object) => Object.fromEntries(Object.keys(document).map(key => [key, value(key)]));

  async function launchWith(defaults: object): Promise<void> {
    app = await phone.launch();
    const { configRegistry } = await import('./ConfigDefaults');
    configRegistry.register(defaults);
    await vi.waitFor(() => expect(app.get(DomainStoreTypes.Config).updatedFromServer).toBe(true));
  }

  async function receive(document: unknown): Promise<void> {
    app.get(ServiceTypes.EventEmitter).emitWithType(PyxoEvent.GetHubixJumpsConfig, document);
    await TimeUtils.sleep(0);
  }

  it('is read by the types of the defaults; what makes no sense leaves them in force', async () => {
    const cases: Record<string, [initial: unknown, received: unknown, read: unknown]> = {
      numberAsText: [5, '12', 12],
      numberAsNull: [5, null, 0],
      noNumber: [5, 'soon', 5],
      emptyNumber: [5, '', 5],
      number: [5, 0.5, 0.5],
      tooFast: [clamped(30, 5, 60), '0', 5],
      tooSlow: [clamped(30, 5, 60), 3600, 60],
      neverAgain: [clamped(30, 5, 60), 'never', 30],
      switchOff: [true, 'FALSE', false],
      switchOn: [false, 'True', true],
      noSwitch: [true, 1, false],
      text: ['a', 7, '7'],
      emptyText: ['a', '', ''],
      noText: ['a', null, 'a'],
      list: [['a'], ['b'], ['b']],
      noList: [['a'], 'b', ['a']],
      object: [{ a: 1 }, { b: 2 }, { b: 2 }],
      numbers: [numberMap({ a: 1 }), { b: '2', c: 'x' }, new Map([['b', 2]])],
      noNumbers: [numberMap({ a: 1 }), 'x', new Map([['a', 1]])],
    };
    const column = (index: number) => Object.fromEntries(Object.entries(cases).map(([key, row]) => [key, row[index]]));
    await launchWith(column(0));
    const warn = vi.spyOn(app.get(ServiceTypes.Logging), 'warn');
    await receive({ ...column(1), unknown: 1 });
    expect(values(cases)).toEqual(column(2));
    expect(value('unknown')).toBeUndefined();
    const ignored = ['noNumber', 'emptyNumber', 'neverAgain', 'noList', 'noNumbers'];
    expect(warn.mock.calls).toEqual(ignored.map(key => ['ConfigModel', `${key} is ignored`, undefined]));
  });

  it('takes back what it no longer holds, unless it is no document at all', async () => {
    const sizes = numberMap({ 1: 20, 2: 30 }, { keepsMissing: true });
    await launchWith({ limit: 5, rates: numberMap({ all: 1 }), sizes });
    const first = { limit: 6, rates: { a: 10, b: 20 }, sizes: { 2: 35 } };
    await receive(first);
    await receive('<html>Welcome to the hotel</html>');
    expect(values(first)).toEqual({
      limit: 6,
      rates: new Map(Object.entries(first.rates)),
      sizes: new Map([
        ['1', 20],
        ['2', 35],
      ]),
    });
    await receive({ rates: { b: 30 }, sizes: { 3: 40 } });
    expect(value('limit')).toBe(5);
    expect(value('rates')).toEqual(new Map([['b', 30]]));
    expect(value('sizes')).toEqual(new Map(Object.entries({ 1: 20, 2: 35, 3: 40 })));
    await receive({});
    expect(value('rates')).toEqual(new Map([['all', 1]]));
  });

  it('fills a calendar, of which the days nearest to today stay', async () => {
    const day = (offset: number) => new Date(Date.now() + offset * kDayInMillis).toISOString().slice(0, 10);
    const words = datedMap({
      title: 'Word of the Day',
      maxEntries: 3,
      isValidDateKey: key => !Number.isNaN(Date.parse(key)),
      getDateForStringKey: key => new Date(key),
      readEntry: entry => (entry as { word: string }).word,
    });
    await launchWith({ words });
    const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
    await receive({ words: { [day(-1)]: { word: 'old' }, [day(1)]: { word: 'new' }, someday: { word: 'never' } } });
    expect(error).toHaveBeenCalledExactlyOnceWith('ConfigModel', 'Invalid Word of the Day date key: someday');
    await receive({ words: { [day(-9)]: { word: 'past' }, [day(0)]: { word: 'now' }, [day(1)]: { word: 'newer' } } });
    expect(value('words')).toEqual(
      new Map([
        [day(-1), 'old'],
        [day(1), 'newer'],
        [day(0), 'now'],
      ]),
    );
  });

  it('may hold a text in the player’s language', async () => {
    await launchWith({ ...localized('terms', 'https://a.example'), plain: 'https://b.example' });
    const { setupi18n } = await import('../text/translations');
    const read = (key: string) => app.get(DomainStoreTypes.Config).getLocalizedValue(key as never);
    const document = { terms: 'en', terms_de: 'de', terms_fr: '', plain: 'en', plain_de: 'de' };
    await receive(document);
    expect([read('terms'), read('plain')]).toEqual(['en', 'en']);
    await setupi18n('de-DE');
    expect([read('terms'), read('plain')]).toEqual(['de', 'en']);
    await setupi18n('fr-FR');
    expect(read('terms')).toBe('en');
  });
});
