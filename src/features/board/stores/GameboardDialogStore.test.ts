import { afterAll, beforeEach, expect, it, vi } from 'vitest';
import type { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { SurfacingStatus } from '@/ui/dialog/stack/ContentSurfacingController';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import type { PopupStore } from '@/ui/popups/PopupStore';
import { PopupType } from '@/ui/popups/PopupType';
import { kTourStep } from '../tour/openTourStep';
import { pass, playInMemory } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';

afterAll(phone.server.close);
beforeEach(() => phone.reset());

async function start() {
  const { app } = await playInMemory();
  const { default: bridge } = await import('@simulator/native/RNGameboardBridge');
  const heard: string[] = [];
  vi.spyOn(bridge, 'callback').mockImplementation((id, text) => void heard.push(`${id}: ${text}`));
  vi.spyOn(bridge, 'call').mockImplementation(name => {
    if (name === 'DialogCoordination.ReenableInteractions') heard.push('free');
  });
  const dialogs = app.get(ScreenStoreTypes.Dialog);
  const events = app.get(ServiceTypes.EventEmitter);
  return {
    app,
    dialogs,
    store: app.get(ScreenStoreTypes.GameboardDialogs),
    raise: (name: keyof typeof HybridAppEvents, payload: object) => events.emit(name, payload),
    /** What the board has heard by then. */
    news: async (after = 0) => {
      await pass(after);
      return heard.splice(0);
    },
    top: () => dialogs.dialogsOnScreen.at(-1)!,
  };
}

const { None } = BlockerType;
const { AfterTurnUX, NewUserAdsFree, IncentivizedFbConnnect, OutOfPowerUpsDialog, ShareableMomentsStreak } = {
  AfterTurnUX: 'after_turn_ux',
  NewUserAdsFree: 'new_user_ads_free',
  IncentivizedFbConnnect: 'incentivized_fb_connect',
  OutOfPowerUpsDialog: 'out_of_power_ups',
  ShareableMomentsStreak: 'shareable_moments_streak',
} as const;

it('offers what is due in its order, and waits two seconds for all features together', async () => {
  const { store, raise, news } = await start();
  const { dueDialogs } = await import('../slots');
  const never = new Promise<boolean>(() => {});
  const add = (key: string, place: number, isDue: () => never) =>
    dueDialogs.register({ group: PopupGroup.Owed, afterMove: { place, isDue }, show: { [key]: () => {} } });
  add(NewUserAdsFree, 5, (() => true) as never);
  add(AfterTurnUX, 1, (() => never) as never);
  add(IncentivizedFbConnnect, 3, (() => {
    throw new Error('broken');
  }) as never);
  add(ShareableMomentsStreak, 6, (async () => [{ key: ShareableMomentsStreak, metaData: '{"streak":3}' }]) as never);
  dueDialogs.register({
    group: PopupGroup.Owed,
    otherwise: { place: 2, isDue: () => true },
    show: { [OutOfPowerUpsDialog]: () => {} },
  });

  raise('RequestNotificationDialogs', { isAfterMove: false, callbackId: 'rest' });
  expect(await news()).toEqual(['rest: [{"key":"out_of_power_ups"}]']);
  store.pushDebugDialogKey(AfterTurnUX as never);
  store.pushDebugDialogKey(NewUserAdsFree as never);
  raise('RequestNotificationDialogs', { isAfterMove: true, callbackId: 'move' });
  expect(await news(1900)).toEqual([]);
  const [answer] = await news(200);
  expect(JSON.parse(answer!.slice('move: '.length))).toEqual([
    { key: AfterTurnUX },
    { key: NewUserAdsFree },
    { key: NewUserAdsFree },
    { key: ShareableMomentsStreak, metaData: '{"streak":3}' },
  ]);
  expect([store.popDebugDialogKey(), store.getDebugDialogKeys()]).toEqual([NewUserAdsFree, [AfterTurnUX]]);
});

it('offers only the way to the next game after a move that has brought another popup', async () => {
  const { app, raise, news } = await start();
  const { dueDialogs } = await import('../slots');
  dueDialogs.register({
    group: PopupGroup.Owed,
    afterMove: { place: 5, isDue: () => true },
    show: { [NewUserAdsFree]: () => {} },
  });
  const drawer = { place: 6, isDue: () => true, isNoInterruption: true };
  dueDialogs.register({ group: PopupGroup.Owed, afterMove: drawer, show: { [AfterTurnUX]: () => {} } });
  const ask = async () => {
    raise('RequestNotificationDialogs', { isAfterMove: true, callbackId: 'move' });
    return (await news(2500)).join();
  };
  let close = () => {};
  const show = () => new Promise<void>(resolve => (close = resolve));
  const offer = {
    group: PopupGroup.Owed,
    uniqueKey: 'offer',
    type: PopupType.Scheduled,
    canShowNext: false,
    config: null,
    show,
  };
  (app.get(ScreenStoreTypes.Popup) as PopupStore).queuePopups([offer], true, true);
  const onlyDrawer = `move: [{"key":"${AfterTurnUX}"}]`;
  expect(await ask()).toBe(onlyDrawer);
  close();
  await pass(1);
  expect(await ask()).toBe(onlyDrawer);
  await pass(1000);
  expect(await ask()).toContain(NewUserAdsFree);
});

it('shows nothing more after a move that has brought a step of the tour', async () => {
  const { dialogs, raise } = await start();
  const { dueDialogs } = await import('../slots');
  const showDue = vi.fn();
  // One that no feature brings.
  const key = 'shown_in_tests' as typeof NewUserAdsFree;
  dueDialogs.register({ group: PopupGroup.Owed, afterMove: { place: 5, isDue: () => true }, show: { [key]: showDue } });
  const step = dialogs.show(() => null, { name: kTourStep });
  raise('ShowNotificationDialog', { key });
  step.forceDismiss();
  await pass(6000);
  expect(showDue).not.toHaveBeenCalled();
  raise('ShowNotificationDialog', { key });
  await pass(1);
  expect(showDue).toHaveBeenCalledOnce();
});

it('lets other popups go on at once when the moment for the due dialog has passed', async () => {
  const { app, raise } = await start();
  const { dueDialogs } = await import('../slots');
  const key = 'late_in_tests' as typeof NewUserAdsFree;
  dueDialogs.register({
    group: PopupGroup.Owed,
    afterMove: { place: 5, isDue: () => true },
    show: { [key]: async () => false },
  });
  raise('ShowNotificationDialog', { key });
  await pass(1);
  expect((app.get(ScreenStoreTypes.Popup) as PopupStore).currentPopup).toBeUndefined();
});

it('lets the board go on without an introduction on a full day, and holds other popups behind one that comes', async () => {
  const { app, dialogs, news, raise, top } = await start();
  const popupStore = app.get(ScreenStoreTypes.Popup);
  const mayInterrupt = vi.spyOn(popupStore, 'mayInterrupt').mockReturnValue(false);
  const { boardDialogs } = await import('../slots');
  const name = 'introduction_in_tests' as never;
  boardDialogs.register({ name, group: PopupGroup.News, load: async () => ({ default: () => null }) });
  const ask = () => raise('ShowDialog', { name, key: 'closed', callbackId: 'first' });
  ask();
  await vi.waitFor(async () => expect(await news()).toEqual(['first: closed', 'free']));
  expect(dialogs.isShowingDialog).toBe(false);
  mayInterrupt.mockReturnValue(true);
  ask();
  await vi.waitFor(() => expect(dialogs.isShowingDialog).toBe(true));
  expect(popupStore.currentDismissUniqueKey).toBe(name);
  top().forceDismiss();
  await pass(1);
  expect([popupStore.currentDismissUniqueKey, popupStore.hasJustInterrupted]).toEqual([undefined, true]);
});

it('answers the board once, whatever becomes of the dialog that it has asked for', async () => {
  const { raise, news, top, dialogs } = await start();
  const ask = async (callbackId: string, more: object = {}) => {
    raise('ShowDialog', { name: 'ConfirmationDialog', key: 'closed', props: { title: 'Sure?' }, callbackId, ...more });
    await vi.waitFor(() => expect(dialogs.isShowingDialog).toBe(true));
  };
  const stand = () => {
    top().changeStatus(SurfacingStatus.AnimatingIn);
    top().changeStatus(SurfacingStatus.Active);
  };

  await ask('yes');
  stand();
  expect(await news()).toEqual(['free']);
  top().setResult(true);
  expect(await news()).toEqual([]);
  top().forceDismiss();
  expect(await news()).toEqual(['yes: true']);

  await ask('early', { sendResultImmediately: true });
  stand();
  top().setResult({});
  top().setResult('later');
  top().forceDismiss();
  expect(await news()).toEqual(['early: {}', 'free']);

  await ask('gone');
  raise('DismissDialog', { name: 'ConfirmationDialog' });
  expect(await news()).toEqual(['gone: closed', 'free']);

  for (const name of ['NobodyKnowsIt', 'constructor']) {
    raise('ShowDialog', { name, key: 'closed', callbackId: name });
    expect(await news()).toEqual([`${name}: closed`, 'free']);
  }
});

it('tells the board at once what the player has answered elsewhere', async () => {
  const { raise, news, dialogs } = await start();
  const { boardDialogs } = await import('../slots');
  const load = async () => ({ default: () => null });
  boardDialogs.register({ name: 'TestQuestion' as never, load, knownAnswer: () => 'accept' });
  raise('ShowDialog', { name: 'TestQuestion', key: 'closed', callbackId: 'known' });
  expect(await news()).toEqual(['known: accept', 'free']);
  expect(dialogs.isShowingDialog).toBe(false);
});

it('passes on what a dialog takes and nothing else, and opens none that the board has dismissed meanwhile', async () => {
  const { raise, news, dialogs, top } = await start();
  const { boardDialogs } = await import('../slots');
  let arrive = () => {};
  const Drawn = () => null;
  boardDialogs.register<{ word: string }>({
    name: 'TestDrawer' as never,
    load: () => new Promise(resolve => (arrive = () => resolve({ default: Drawn }))),
    takes: ['word'],
  });
  const props = JSON.stringify({ word: 'OTTER', ref: 'x', dangerouslySetInnerHTML: {} });
  raise('ShowDialog', { name: 'TestDrawer', props, blockerType: 'everything' });
  arrive();
  await pass(0);
  const element = top().render() as { type: unknown; props: object };
  expect([element.type, element.props, top().requestParams]).toEqual([
    Drawn,
    { word: 'OTTER' },
    { name: 'TestDrawer', blockerType: 'standard' },
  ]);
  top().forceDismiss();
  await news();

  raise('ShowDialog', { name: 'TestDrawer', callbackId: 1, key: 'closed' });
  raise('DismissDialog', { name: 'TestDrawer' });
  arrive();
  expect(await news()).toEqual(['1: closed', 'free']);
  expect(dialogs.isShowingDialog).toBe(false);
});

it('keeps the back button from the board below until the last dialog has gone', async () => {
  const { store, dialogs } = await start();
  const { BackHandler } = await import('react-native');
  const listeners = new Set<(event: never) => unknown>();
  vi.spyOn(BackHandler, 'addEventListener').mockImplementation((_, listener) => {
    listeners.add(listener);
    return { remove: () => void listeners.delete(listener) };
  });
  const isTaken = () => [...listeners].some(listener => listener(undefined as never));
  const show = () => void store.showDialog(() => null, { componentProps: {}, dialogParams: { blockerType: None } });
  show();
  show();
  const [first, second] = dialogs.dialogsOnScreen;
  first!.forceDismiss();
  await pass(0);
  expect(isTaken()).toBe(true);
  second!.forceDismiss();
  await pass(0);
  expect(isTaken()).toBe(false);
});
