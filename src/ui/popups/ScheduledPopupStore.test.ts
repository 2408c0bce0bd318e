import { runInAction } from 'mobx';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { launch, phone, quiet, signInAs } from '../../../tools/test/player';
import { scheduledPopupsInOrder } from './PopupGroup';
import { PopupSurfacingEvent } from './PopupSurfacingEvent';
import { ScheduledPopup } from './ScheduledPopup';
import { PopupFrequency, type ScheduledPopupCapConfig, type ScheduledPopupConfig } from './ScheduledPopupConfig';

afterAll(phone.server.close);
beforeEach(async () => {
  await phone.reset();
  vi.useFakeTimers({ toFake: ['Date'] });
  setTime('1 12:00');
});
afterEach(() => void vi.useRealTimers());

/** A day of one month and an hour of the device's clock. */
const setTime = (time: string) => {
  const [day = 1, hour = 0, minute = 0] = time.split(/[ :]/).map(Number);
  vi.setSystemTime(new Date(2030, 0, day, hour, minute));
};

async function start() {
  const stores = await launch();
  const { scheduledPopups, ScheduledPopupLocalConfig } = await import('./ScheduledPopupLocalConfig');
  const store = stores.app.get(ScreenStoreTypes.ScheduledPopup);
  await store.whenInitialized;
  const experiment = stores.app.get(DomainStoreTypes.Optimization).getOptimization('ScheduledPopup');
  experiment.updateVariables({ calm_enabled: false });
  const add = (key: ScheduledPopup, entry: Partial<ScheduledPopupConfig> & { config?: ScheduledPopupCapConfig } = {}) =>
    scheduledPopups.register({
      ...ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
        key,
        config: { CanShowNextPopUp: true },
        show: () => {},
      }),
      ...entry,
    });
  const dueAt = async (event = PopupSurfacingEvent.ColdLaunch, route: 'GameList' | 'Settings' = 'GameList') =>
    (await store.getPopupsForEvent(event, route)).map(({ uniqueKey }) => uniqueKey);
  return { ...stores, experiment, store, add, dueAt };
}

describe('a popup rests', () => {
  const { Day, LifeTime, Session, Week } = PopupFrequency;
  it.each<[string, ScheduledPopupCapConfig, showings: string, resting: string, free: string]>([
    ['for 24 hours', { Frequency: Day }, '10 23:59', '11 23:58', '11 23:59'],
    ['until midnight', { Frequency: Day, MidnightReset: true }, '10 23:59', '10 23:59', '11 0:00'],
    ['for a week, its last moment included', { Frequency: Week }, '10 12:00', '17 12:00', '17 12:01'],
    [
      'once it has shown so often',
      { Frequency: Day, ViewCap: 3, Cooldown: 2 },
      '10 12:00, 11 12:00, 12 12:00',
      '14 11:59',
      '14 12:00',
    ],
    [
      'by a count that a long pause begins anew',
      { ViewCap: 2, Cooldown: 5 },
      '1 12:00, 6 12:00, 7 12:00',
      '12 11:59',
      '12 12:00',
    ],
    ['for good', { Frequency: LifeTime, ViewCap: 2 }, '10 12:00, 11 12:00', '31 12:00', ''],
    ['until the app starts again', { Frequency: Session, ViewCap: 2 }, '10 12:00, 10 12:01', '31 12:00', 'restart'],
  ])('%s', async (_how, config, showings, resting, free) => {
    const { store, add } = await start();
    add(ScheduledPopup.DailyGoals, { config });
    for (const time of showings.split(', ')) {
      setTime(time);
      expect(store.isOnCooldown(ScheduledPopup.DailyGoals)).toBe(false);
      store.updatePopupShown(ScheduledPopup.DailyGoals);
    }
    setTime(resting);
    expect(store.isOnCooldown(ScheduledPopup.DailyGoals)).toBe(true);
    const restarted = await start();
    restarted.add(ScheduledPopup.DailyGoals, { config });
    expect(restarted.store.isOnCooldown(ScheduledPopup.DailyGoals)).toBe(free !== 'restart');
    if (free !== 'restart') setTime(free);
    expect(restarted.store.isOnCooldown(ScheduledPopup.DailyGoals)).toBe(free === '');
    restarted.store.resetCooldowns();
    expect(restarted.store.isOnCooldown(ScheduledPopup.DailyGoals)).toBe(false);
  });
});

it('no feature introduces itself without a network', async () => {
  const { app, add, dueAt } = await start();
  add(ScheduledPopup.FlashEvent, { isIntroduction: true });
  add(ScheduledPopup.RateMePrompt);
  runInAction(() => (app.get(DomainStoreTypes.Connectivity).isOnline = false));
  await expect(dueAt()).resolves.toEqual(['RateMePrompt']);
  runInAction(() => (app.get(DomainStoreTypes.Connectivity).isOnline = true));
  await expect(dueAt()).resolves.toEqual(['FlashEvent', 'RateMePrompt']);
});

describe('on a calm day', () => {
  const { AchievementLevelUp, PhoneCollection, RateMePrompt, SeasonPassSeasonStart, TOS, WeeklyChallenge } =
    ScheduledPopup;

  async function startCalmly(...keys: ScheduledPopup[]) {
    const stores = await start();
    await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
    await quiet();
    stores.experiment.updateVariables({ calm_enabled: true });
    for (const key of keys) stores.add(key);
    /** Shows all that is due, as the queue does, and answers what that was. */
    const see = async () => {
      const popups = await stores.store.getPopupsForEvent(PopupSurfacingEvent.ColdLaunch, 'GameList');
      for (const { group } of popups) stores.store.recordInterruption(group);
      return popups.map(({ uniqueKey }) => uniqueKey);
    };
    return { ...stores, see };
  }

  it('all that is owed comes, and one piece of news', async () => {
    const owed = [TOS, AchievementLevelUp];
    const { see } = await startCalmly(WeeklyChallenge, RateMePrompt, SeasonPassSeasonStart, ...owed);
    await expect(see()).resolves.toEqual([...owed, SeasonPassSeasonStart]);
    await expect(see()).resolves.toEqual(owed);
  });

  it('the day counts also after a new start, and a week lies between two requests', async () => {
    const { see } = await startCalmly(RateMePrompt, PhoneCollection);
    await expect(see()).resolves.toEqual([PhoneCollection]);
    const later = await startCalmly(RateMePrompt, WeeklyChallenge);
    await expect(later.see()).resolves.toEqual([]);
    setTime('2 12:00');
    await expect(later.see()).resolves.toEqual([WeeklyChallenge]);
    const { see: seeAgain } = await startCalmly(RateMePrompt);
    setTime('8 11:59');
    await expect(seeAgain()).resolves.toEqual([]);
    setTime('8 12:00');
    await expect(seeAgain()).resolves.toEqual([RateMePrompt]);
  });
});

describe('the popups of an event', () => {
  it('are none before features have filled the catalogue', async () => {
    const { store, dueAt } = await start();
    expect([...store.getConfigs().keys()]).toEqual(scheduledPopupsInOrder);
    for (const event of Object.values(PopupSurfacingEvent)) await expect(dueAt(event)).resolves.toEqual([]);
  });

  it('come in the order for the kind of player, then in that of the catalogue', async () => {
    const stores = await start();
    const { app, add, dueAt } = stores;
    const { RateMePrompt, TOS, WeeklyChallenge, StreaksFTUE } = ScheduledPopup;
    for (const key of [RateMePrompt, StreaksFTUE, TOS, WeeklyChallenge]) add(key);
    const experiment = app.get(DomainStoreTypes.Optimization).getOptimization('ScheduledPopup');
    const assign = () =>
      experiment.updateVariables({
        new_user_priority: 'WeeklyChallenge, NoSuchPopup,\n TOS,WeeklyChallenge',
        current_user_priority: 'RateMePrompt',
        calm_enabled: false,
      });
    assign();
    await expect(dueAt()).resolves.toEqual([WeeklyChallenge, TOS, StreaksFTUE, RateMePrompt]);
    await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
    await quiet();
    assign();
    await expect(dueAt()).resolves.toEqual([RateMePrompt, TOS, WeeklyChallenge, StreaksFTUE]);
  });

  it('leave out those that their feature, the screen or the experiment does not want', async () => {
    const { app, add, dueAt } = await start();
    const fail = () => {
      throw new Error('broken');
    };
    add(ScheduledPopup.DailyGoals, { shouldShow: async () => false });
    add(ScheduledPopup.TOS, { shouldShow: fail });
    add(ScheduledPopup.LocLSD, { surfacingRequirements: { ColdLaunch: { screens: [] } } });
    add(ScheduledPopup.StreaksFTUE);
    add(ScheduledPopup.WeeklyChallenge, { config: undefined });
    add(ScheduledPopup.CasualGame);
    await expect(dueAt()).resolves.toEqual(['CasualGame', 'StreaksFTUE', 'LocLSD']);
    await expect(dueAt(PopupSurfacingEvent.ColdLaunch, 'Settings')).resolves.toEqual(['LocLSD']);
    await expect(dueAt(PopupSurfacingEvent.EOG)).resolves.toEqual([]);
    app
      .get(DomainStoreTypes.Optimization)
      .getOptimization('ScheduledPopup')
      .updateVariables({ WeeklyChallenge: { CanShowNextPopUp: true }, StreaksFTUE: { CanShowNextPopUp: false } });
    await expect(dueAt()).resolves.toEqual(['CasualGame', 'WeeklyChallenge', 'StreaksFTUE']);
  });
});

it('the reward drawer opens by itself and is over when it has been closed', async () => {
  const { app, store } = await start();
  const { scheduledPopups, ScheduledPopupLocalConfig } = await import('./ScheduledPopupLocalConfig');
  const { promise: closed, resolve: close } = Promise.withResolvers<void>();
  const { DependencyContainer } = await import('@/core/container/DependencyContainer');
  DependencyContainer.override(ScreenStoreTypes.RewardDrawer, { getDrawerAutopoppedAndClosedPromise: () => closed });
  const entry = { key: ScheduledPopup.DailyDripDaily, shouldShow: () => true };
  scheduledPopups.register(ScheduledPopupLocalConfig.createDrawerAutoPopupConfig(entry));
  expect(store.isOnCooldown(entry.key)).toBe(true);
  app
    .get(DomainStoreTypes.Optimization)
    .getOptimization('ScheduledPopup')
    .updateVariables({ DailyDripDaily: { Frequency: PopupFrequency.Session, ViewCap: 1 } });
  const [popup] = await store.getPopupsForEvent(PopupSurfacingEvent.ColdLaunch, 'GameList');
  const isOver = vi.fn();
  void popup!.show().then(isOver);
  await Promise.resolve();
  expect(isOver).not.toHaveBeenCalled();
  close();
  await vi.waitFor(() => expect(isOver).toHaveBeenCalled());
});
