import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { sendEvent } from '@simulator/native/sendEvent';
import { phone, signInAs } from '../../../../tools/test/player';
import { ScheduledPopup } from '../ScheduledPopup';
import { launchWithPopups, settled } from '../../../../tools/test/popups';
import { PopupGroup } from '../PopupGroup';
import { PopupContentKey } from './PopupContentKey';
import type { PopupContent } from './popupContents';
import { PopupTriggerKey } from './PopupTriggerKey';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

/** Each puts up a dialog of its own name, unless told otherwise. */
type Contents = Partial<Record<keyof typeof PopupContentKey, Partial<PopupContent>>>;

const greetings: Contents = { NuxStartGameDialog: {}, MoreGamesMoreFunDialog: {} };

async function launchWith(contents: Contents = greetings) {
  phone.beforeStart = async () => {
    const { popupContents } = await import('./popupContents');
    const { DependencyContainer } = await import('@/core/container/DependencyContainer');
    const show = (name: string) => () => DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => null, { name });
    const entries = Object.entries(contents).map(([key, content]) => [key, { show: show(key), ...content }]);
    popupContents.register(Object.fromEntries(entries));
  };
  const popups = await launchWithPopups();
  const store = popups.app.get(ScreenStoreTypes.PopupEvents);
  await store.whenInitialized;
  return { ...popups, store };
}

/** Signs in and comes to the games list, as players do. */
async function arriveAs(name: 'Hana' | 'Maya', contents?: Contents) {
  const popups = await launchWith(contents);
  await signInAs(popups, name, AuthenticationMethod.Facebook);
  await popups.arrive();
  await vi.waitFor(() => expect(popups.store.isStartingUp).toBe(false));
  await settled();
  return popups;
}

describe('a new player', () => {
  it('is greeted first, on every device only once; then the other popups go on', async () => {
    const popups = await arriveAs('Hana');
    popups.queue('A');
    const seen = [popups.shown(), await popups.close(), await popups.close(), await popups.close()];
    expect(seen).toEqual(['NuxStartGameDialog', 'MoreGamesMoreFunDialog', 'A', '']);
    await popups.loginStore.attemptLogout();
    await phone.reinstall();
    const { shown, queue } = await arriveAs('Hana');
    expect(shown()).toBe('');
    queue('A');
    expect(shown()).toBe('A');
  });

  it('goes on with the greetings where the last run has ended', async () => {
    await arriveAs('Hana');
    const { arrive, shown } = await launchWith();
    await arrive();
    await vi.waitFor(() => expect(shown()).toBe('MoreGamesMoreFunDialog'));
  });

  it('meets a greeting that is a tooltip, which comes through the queue as well', async () => {
    const askForTooltip = async () => {
      const { DependencyContainer: app } = await import('@/core/container/DependencyContainer');
      const show = () => app.get(ScreenStoreTypes.Dialog).show(() => null, { name: 'tooltip' });
      app.get(ScreenStoreTypes.Popup).queueDynamicPopup({ group: PopupGroup.Owed, uniqueKey: 'tooltip', show });
    };
    const { queue, shown, close } = await arriveAs('Hana', {
      ...greetings,
      NuxStartGameDialog: { show: askForTooltip },
    });
    await vi.waitFor(() => expect(shown()).toBe('tooltip'));
    queue('A');
    expect([await close(), await close()]).toEqual(['MoreGamesMoreFunDialog', 'A']);
  });

  it.each<[string, Partial<PopupContent>]>([
    ['is not to show now', { shouldShow: async () => false }],
    [
      'fails',
      {
        show: () => {
          throw new Error('broken');
        },
      },
    ],
  ])('does not wait for a greeting that %s', async (_how, content) => {
    const { queue, shown, close } = await arriveAs('Hana', {
      NuxStartGameDialog: content,
      MoreGamesMoreFunDialog: content,
    });
    queue('A');
    expect([shown(), await close()]).toEqual(['A', '']);
  });

  it('does not wait for ever for a greeting that puts nothing up', async () => {
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
    const { popupStore, shown } = await arriveAs('Hana', { ...greetings, NuxStartGameDialog: { show: () => {} } });
    expect(popupStore.currentDismissUniqueKey).toBe('NuxStartGameDialog');
    await vi.advanceTimersByTimeAsync(5000);
    vi.useRealTimers();
    await vi.waitFor(() => expect(shown()).toBe('MoreGamesMoreFunDialog'));
  });

  it('who follows another on the device is greeted too', async () => {
    const popups = await arriveAs('Maya');
    expect(popups.shown()).toBe('');
    await popups.loginStore.attemptLogout();
    await popups.goTo('PreAuthLogin');
    await signInAs(popups, 'Hana', AuthenticationMethod.Facebook);
    await popups.goTo('GameList');
    await vi.waitFor(() => expect(popups.shown()).toBe('NuxStartGameDialog'));
  });
});

it('who has long been playing is not greeted, and finds the popups of the start', async () => {
  const popups = await launchWith();
  const { scheduledPopups, ScheduledPopupLocalConfig } = await import('../ScheduledPopupLocalConfig');
  scheduledPopups.register(
    ScheduledPopupLocalConfig.createDialogPopupConfigWithCustomShow({
      key: ScheduledPopup.DailyGoals,
      config: {},
      show: () => popups.show('DailyGoals'),
    }),
  );
  await signInAs(popups, 'Maya', AuthenticationMethod.Facebook);
  await popups.arrive();
  await vi.waitFor(() => expect(popups.shown()).toBe('DailyGoals'));
  expect(popups.store.migratedNonNewUser).toBe(true);
  await expect(popups.close()).resolves.toBe('');
});

it('keeps nobody waiting for experiments that do not come', async () => {
  await arriveAs('Maya');
  phone.server.world.faults = [{ route: 'POST hubix/assignments', status: 503 }];
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'], shouldAdvanceTime: true });
  const { arrive, queue, shown, store } = await launchWith();
  await arrive();
  queue('A');
  expect(shown()).toBe('');
  await vi.advanceTimersByTimeAsync(60_000);
  vi.useRealTimers();
  await vi.waitFor(() => expect(shown()).toBe('A'));
  expect(store.isStartingUp).toBe(false);
});

it('without both greetings everything is as if there were no first-use popups', async () => {
  const { shown, queue, store } = await arriveAs('Hana', { NuxStartGameDialog: {}, TapjoyRewardGranted: {} });
  expect([shown(), store.isReadyToHandleTrigger]).toEqual(['', false]);
  queue('A');
  expect(shown()).toBe('A');
});

describe('on the board', () => {
  type Request = { requestKey: string; popups: string[] };
  const answer = ({ requestKey }: Request, popupsToShow: string[]) =>
    sendEvent('SendShouldShowPopups', { requestKey, popupsToShow });

  /** Plays the native board, and answers what it was asked to show. */
  async function enterBoard(decide: (request: Request) => unknown) {
    const ofBoard = () => Object.assign(() => {}, { debugIsGameboardPopup: true });
    const popups = await arriveAs('Maya', { ...greetings, SpellAWordFtue: { show: ofBoard() }, VisionFtue: {} });
    const calls: string[] = [];
    popups.app.native.RNGameboardBridge = {
      call(name: string, json: string) {
        calls.push(name);
        setTimeout(decide, 1, JSON.parse(json));
      },
    };
    await popups.goTo('Gameboard');
    return { ...popups, calls };
  }

  it('shows the board’s own popup when the board would', async () => {
    const { calls, store } = await enterBoard(request => answer(request, request.popups));
    await vi.waitFor(() => expect(store.popupOrder).toBe(1));
    expect(calls).toEqual(['PopupEvent.ShouldShowPopups']);
    expect(store.getShownPopupForKey('SpellAWordFtue' as PopupContentKey).shownCount).toBe(1);
  });

  it('ignores answers to others, and takes the next popup when the board does not want its own', async () => {
    const { shown } = await enterBoard(request => {
      answer({ ...request, requestKey: 'of somebody else' }, request.popups);
      answer(request, []);
    });
    await vi.waitFor(() => expect(shown()).toBe('VisionFtue'));
  });
});

it('keeps a tip for another move where the last one is celebrated', async () => {
  const { app, goTo, shown, store } = await arriveAs('Maya', { ...greetings, AfterTurnUX: {} });
  await goTo('Gameboard');
  vi.spyOn(store, 'getPopupsReadyToShow').mockReturnValue([PopupContentKey.AfterTurnUX]);
  const { celebrations } = await import('../celebrations');
  let isCelebrated = true;
  celebrations.register(() => isCelebrated);
  const move = async () => {
    app.get(ServiceTypes.EventEmitter).emit(AppEvents.TriggerPopup, { trigger: PopupTriggerKey.OnAfterTurn });
    await settled();
    return shown();
  };
  await expect(move()).resolves.toBe('');
  isCelebrated = false;
  await move();
  await vi.waitFor(() => expect(shown()).toBe('AfterTurnUX'));
});
