import { afterAll, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes, UtilTypes } from '@/core/container';
import { kDayInMillis, kHourInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { disturb, phone } from '../../../../tools/test/player';
import { playAs } from '../../../../tools/test/players';
import { pass, readSwitch, turn } from '../../../../tools/test/playInMemory';
import { kGameboardWordStrengthMeter } from './GameboardWordStrengthMeterStore';
import { WordStrengthActivationType } from './WordStrengthActivationType';

interface SavedParts {
  readonly WordStrengthMeterStore: { readonly lastActivationTime: number | null };
}

afterAll(phone.server.close);

async function play() {
  const played = await playAs('Maya');
  const { app } = played;
  return {
    ...played,
    meter: app.get(DomainStoreTypes.WordStrengthMeter),
    dialogs: app.get(ScreenStoreTypes.Dialog),
    ask: (request: object) =>
      app.get(ServiceTypes.EventEmitter).emit<string>('WordStrengthMeterGameboardRequest', request),
  };
}

it('is on for an hour, and reminds of itself after ever more moves without it', async () => {
  const { app, meter } = await play();
  const move = (times: number) => Array.from({ length: times }, () => meter.countMoveMade(true));
  expect([meter.activationType, meter.isActive, meter.shouldShowFtue]).toEqual(['ftue', false, true]);
  meter.updateLastActivationTime();
  move(2);
  expect([meter.activationType, meter.timeRemainingSeconds, meter.shouldShowFtue]).toEqual(['w2e', 3600, false]);
  await pass(kHourInMillis - 1000);
  expect([meter.isActive, meter.numWordsWithMaxScorePlayedInSession]).toEqual([true, 2]);
  await pass(2000);
  expect(meter.isActive).toBe(false);

  const moves: number[] = [];
  for (let reminders = 0; reminders < 4; reminders += 1) {
    vi.setSystemTime(Date.now() + kDayInMillis);
    let count = 0;
    for (; !meter.shouldShowReminder; count += 1) move(1);
    moves.push(count);
    meter.updateLastSeenReminderTime();
  }
  expect(moves).toEqual([3, 5, 10, 10]);
  move(10);
  expect(meter.shouldShowReminder).toBe(false);

  const told = () => app.get(UtilTypes.GameboardWordStrengthMeterConfig).serializedModel;
  expect(told()).toMatchObject({ isActive: false, soundThresholdMid: 0.45, numberOfMovesBeforeFtue: 0 });
  meter.mergeStorageBlobWithLocal({ lastActivationTime: null, lastSeenReminderTime: null, hasSeenFreeTrial: true });
  expect([meter.isActive, meter.buildLocalData().lastActivationTime]).toEqual([false, null]);
});

it('counts for each player when it goes on and off, but not that they leave', async () => {
  const { loginStore, meter, signIn } = await play();
  const { WordStrengthTaxonomy } = await import('./WordStrengthTaxonomy');
  const on = vi.spyOn(WordStrengthTaxonomy, 'trackWordStrengthHasBecomeActive');
  const off = vi.spyOn(WordStrengthTaxonomy, 'trackWordStrengthHasBecomeInactive');
  const counted = () => [on.mock.calls.length, off.mock.calls.length];
  const change = async (name: string) => {
    void loginStore.attemptLogout();
    await pass(10 * kSecondInMillis);
    signIn(name).catch(() => {});
    await pass(20 * kSecondInMillis);
  };
  await change('Greta');
  meter.updateLastActivationTime();
  expect(counted()).toEqual([1, 0]);
  await change('Maya');
  expect([meter.isActive, ...counted()]).toEqual([false, 1, 0]);
  meter.updateLastActivationTime();
  await pass(kHourInMillis + kSecondInMillis);
  expect(counted()).toEqual([2, 1]);
});

it('counts what was paid, also when its dialog went before the answer came, and offers coins where there is no film', async () => {
  const { app, meter, dialogs, ask } = await play();
  meter.setHasSeenTrial(true);
  const films = app.get(ScreenStoreTypes.WatchToEarn);
  let endFilm!: (isEarned: boolean) => void;
  vi.spyOn(films, 'showWatchToEarn').mockImplementation(() => new Promise(resolve => (endFilm = resolve)));
  const offered = async () => {
    await pass(1000);
    const offer = dialogs.dialogsOnScreen.at(-1)!.render() as React.ReactElement<{ onActivate(): Promise<boolean> }>;
    return offer.props;
  };
  ask({ action: 'activate' });
  ask({ action: 'activate' });
  const paid = (await offered()).onActivate();
  expect(dialogs.dialogsOnScreen).toHaveLength(1);
  void dialogs.dismissAll();
  await pass(1000);
  endFilm(true);
  expect([await paid, meter.isActive]).toEqual([true, true]);

  meter.mergeStorageBlobWithLocal({ hasSeenFreeTrial: true });
  await pass(1000);
  ask({ action: 'activate' });
  const refused = (await offered()).onActivate();
  films.temporarilyBlockFeatureSpecificW2E = true;
  void dialogs.dismissAll();
  endFilm(false);
  expect(await refused).toBe(false);
  const { coinBalance } = app.get(DomainStoreTypes.Economy);
  void (await offered()).onActivate();
  await pass(2000);
  expect(meter.isActive).toBe(true);
  expect(coinBalance - app.get(DomainStoreTypes.Economy).coinBalance).toBe(40);
});

it('is still on for players who sign out before it is paid, and come back', async () => {
  const { app, meter, dialogs, ask } = await play();
  meter.setHasSeenTrial(true);
  vi.spyOn(app.get(ScreenStoreTypes.WatchToEarn), 'validSurfacingPoints', 'get').mockReturnValue(new Set());
  ask({ action: 'activate' });
  await pass(5000);
  const offer = dialogs.dialogsOnScreen.at(-1)!.render() as React.ReactElement<{ onActivate(): Promise<boolean> }>;
  disturb({ route: 'POST hubix/coin_transactions', delay: 1500, times: 1 });
  void offer.props.onActivate();
  await pass(200);
  void app.get(DomainStoreTypes.Login).attemptLogout();
  await pass(10_000);
  expect(app.get(DomainStoreTypes.Login).isLoggedInToHubix).toBe(false);
  const saved = readSwitch('Storage', 'Player') as readonly { name: string; fields: { Document: SavedParts } }[];
  const { lastActivationTime } = saved.find(({ name }) => name === 'Maya')!.fields.Document.WordStrengthMeterStore;
  expect(lastActivationTime).toBeGreaterThan(0);
});

it('costs nothing where another device has turned it on while this one slept', async () => {
  const { app, meter, dialogs, network, setForeground } = await play();
  const { coinBalance } = app.get(DomainStoreTypes.Economy);
  const board = app.get(kGameboardWordStrengthMeter);
  void board.showActivationDialog(WordStrengthActivationType.Coins);
  await pass(kSecondInMillis);
  setForeground(false);
  await pass(kSecondInMillis);
  const Document = { WordStrengthMeterStore: { lastActivationTime: Date.now() } };
  turn('Storage', 'Player', { name: 'Maya', fields: { Document } });
  network.delay = kSecondInMillis;
  setForeground(true);
  const offer = dialogs.dialogsOnScreen.at(-1)!.render() as React.ReactElement<{ onActivate(): Promise<boolean> }>;
  const activation = offer.props.onActivate();
  await pass(5 * kSecondInMillis);
  expect([await activation, meter.isActive, app.get(DomainStoreTypes.Economy).coinBalance]).toEqual([
    true,
    true,
    coinBalance,
  ]);
});

it('does only what it knows', async () => {
  const { app, ask } = await play();
  const count = vi.spyOn(app.get(DomainStoreTypes.Analytics), 'count');
  const error = vi.spyOn(app.get(ServiceTypes.Logging), 'error').mockReturnValue();
  ask({ action: 'makeTaxonomyCall', call: 'trackWordStrengthButtonTapped', values: ['classic'] });
  expect(count.mock.lastCall?.[0]).toMatchObject({ kingdom: 'button_click', phylum: 'classic' });
  for (const call of ['constructor', 'prototype', 'length']) ask({ action: 'makeTaxonomyCall', call });
  ask({ action: 'toString' });
  expect(error).toHaveBeenCalledTimes(4);
});
