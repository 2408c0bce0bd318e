// @vitest-environment jsdom
import { act, render, screen } from '@testing-library/react';
import { autorun, runInAction } from 'mobx';
import { useContext, useState } from 'react';
import { Animated, Text } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { LoggingService } from '@/core/logging/LoggingService';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { readAloud } from '../../../../tools/test/reader';
import { DialogFadingAnimation } from '../animations/dialogAnimations';
import { InteractionManager } from '../../platform/InteractionManager';
import { ContentSurfacingController } from './ContentSurfacingController';
import { DialogContext } from './DialogContext';
import { DialogDismissWhenOffline } from './DialogDismissWhenOffline';
import { DialogHost } from './DialogHost';
import { DialogUIStore } from './DialogUIStore';
import { SurfacingStatus } from './ContentSurfacingController';
import { BlockerType } from './DialogRequestParams';

const { Pending, AnimatingIn, Active, AnimatingOut, Dismissed } = SurfacingStatus;

/**
 * Moves the fake clock inside `act`, so React has applied its updates before the next expectation.
 * The async variant also lets promise callbacks run between timers; `pass(0)` fires just what is
 * already due.
 */
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

/** An animation that ends when the test says so. */
const controlled = () => {
  // `start` swaps `end` for the callback it gets, so `end()` before a start does nothing, and a
  // test must reach it through the object rather than keep a copy. `stop` reports no end.
  const animation = {
    end: () => {},
    start: vi.fn((onEnd = () => {}) => void (animation.end = onEnd)),
    stop() {},
  };
  return animation;
};

/**
 * An autorun runs at once, so the first entry is the status at the time of the call. Call this
 * before time passes, or early statuses are missed.
 */
const statusesOf = (controller: ContentSurfacingController) => {
  const statuses: SurfacingStatus[] = [];
  autorun(() => statuses.push(controller.status));
  return statuses;
};

let store: DialogUIStore;
beforeEach(() => {
  // The clock is replaced before the store exists, so timers made from here on are fake. The
  // option lets a timer started on the real clock still be cleared.
  vi.useFakeTimers({ shouldClearNativeTimers: true });
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService());
  store = new DialogUIStore();
  DependencyContainer.override(ScreenStoreTypes.Dialog, store);
  return () => {
    vi.useRealTimers();
    vi.restoreAllMocks();
  };
});

it('leads a dialog forward through its statuses and keeps its first result unless another is given', async () => {
  render(<DialogHost />);
  const controller = store.show<string>(() => <Text>Hello</Text>);
  const statuses = statusesOf(controller);
  expect(store.isShowingDialog).toBe(true);
  await pass(0);
  expect(screen.getByText('Hello')).toBeTruthy();
  // A step back from a later status is ignored: the list of statuses below holds `Pending` once.
  controller.changeStatus(Pending);
  await pass(100);
  expect(controller.isActive).toBe(true);
  const gone = controller.dismiss('yes');
  // A second call joins the closing under way: it gets the same promise, and its missing result
  // does not wipe out 'yes'.
  expect(controller.dismiss()).toBe(gone);
  await pass(100);
  await gone;
  expect(statuses).toEqual([Pending, AnimatingIn, Active, AnimatingOut, Dismissed]);
  expect(controller.result).toBe('yes');
  expect(store.isShowingDialog).toBe(false);
  expect(screen.queryByText('Hello')).toBeNull();
});

it('waits for every animation, late ones too', async () => {
  const controller = new ContentSurfacingController(() => null);
  const [early, late, tooLate, exit, lateExit] = [controlled(), controlled(), controlled(), controlled(), controlled()];
  controller.registerEntryAnimation(early);
  controller.registerExitAnimation(exit);
  controller.changeStatus(AnimatingIn);
  controller.registerEntryAnimation(late);
  // Both entry animations must have started by now: until then `end` is a no-op, and `early.end()`
  // would tell the controller nothing.
  await pass(100);
  early.end();
  expect(controller.isAnimatingIn).toBe(true);
  late.end();
  expect(controller.isActive).toBe(true);
  // Registered once the dialog is up, an entry animation is still started, but the status does not
  // fall back to `AnimatingIn`.
  controller.registerEntryAnimation(tooLate);
  expect(tooLate.start).toHaveBeenCalled();
  expect(controller.isActive).toBe(true);

  void controller.dismiss();
  controller.registerExitAnimation(lateExit);
  await pass(100);
  exit.end();
  expect(controller.isAnimatingOut).toBe(true);
  lateExit.end();
  expect(controller.isDismissed).toBe(true);
});

it('leaves during its entry without ever being up', async () => {
  const controller = new ContentSurfacingController(() => null);
  const statuses = statusesOf(controller);
  const entry = controlled();
  controller.registerEntryAnimation(entry);
  controller.changeStatus(AnimatingIn);
  void controller.dismiss();
  // The entry reports its end after the dismissal; that late callback must not make the dialog
  // `Active`.
  entry.end();
  await pass(100);
  expect(statuses).toEqual([Pending, AnimatingIn, AnimatingOut, Dismissed]);
});

it('drops dialogs dismissed in the turn that showed them', async () => {
  render(<DialogHost />);
  const [a, b, c] = ['A', 'B', 'C'].map(name => store.show(() => <Text>{name}</Text>));
  // The clock stands still from here to the end, so these promises must resolve without a timer,
  // or the test hangs.
  const gone = [c!.dismiss(), b!.dismiss(), a!.dismiss()];
  expect(store.dialogsOnScreen).toEqual([]);
  await Promise.all(gone);
});

it('leaves readers of the screen the top dialog alone, and a tooltip over it', async () => {
  render(<DialogHost />);
  const show = (name: string, blockerType?: BlockerType) => store.show(() => <Text>{name}</Text>, { blockerType });
  show('Profile');
  const question = show('Sure?');
  show('Press here', BlockerType.None);
  await pass(0);
  // 'Profile' is hidden by the question above it, while the third dialog, with `BlockerType.None`,
  // hides nothing below it.
  expect(readAloud()).toEqual(['Sure?', 'Press here']);
  void question.dismiss();
  await pass(100);
  expect(readAloud()).toEqual(['Profile', 'Press here']);
});

it('keeps the state of a dialog whose lower neighbour leaves, and moves it down', async () => {
  render(<DialogHost />);
  let mounts = 0;
  const Upper = () => {
    // The initialiser runs once per mount, so 'mount 2' would show that the dialog was rebuilt and
    // had lost its state.
    const [mount] = useState(() => ++mounts);
    return <Text>{`mount ${mount} at ${useContext(DialogContext).index}`}</Text>;
  };
  const lower = store.show(() => <Text>lower</Text>);
  const upper = store.show(() => <Upper />);
  await pass(100);
  expect(screen.getByText('mount 1 at 1')).toBeTruthy();
  void lower.dismiss();
  await pass(100);
  expect(screen.getByText('mount 1 at 0')).toBeTruthy();
  expect(upper.isActive).toBe(true);

  // The promise is kept and awaited after the clock has moved: awaited first, it would wait for
  // timers that nothing advances.
  const everythingGone = store.dismissAll();
  await pass(100);
  await everythingGone;
  expect(store.isShowingDialog).toBe(false);
});

it('leaves although an animated part of it has unmounted before', async () => {
  // An animation whose view is gone never ends on some devices.
  vi.spyOn(Animated, 'timing').mockReturnValue(controlled() as unknown as Animated.CompositeAnimation);
  render(<DialogHost />);
  let removePart = () => {};
  const Content = () => {
    const [hasPart, setHasPart] = useState(true);
    removePart = () => setHasPart(false);
    return hasPart && <DialogFadingAnimation />;
  };
  const controller = store.show(() => <Content />);
  await pass(200);
  expect(controller.isAnimatingIn).toBe(true);
  // Unmounting the part has to count as the end of its animation, and the status moves on without
  // any more time passing.
  act(removePart);
  expect(controller.isActive).toBe(true);
  void controller.dismiss();
  await pass(100);
  expect(controller.isDismissed).toBe(true);
});

it('holds deferred work back while it comes and goes, not while it stands', async () => {
  render(<DialogHost />);
  const work = vi.fn();
  const controller = store.show(() => null);
  await pass(50);
  // Queued 50 ms into the entry: at 90 ms the work is still held back, at 110 ms it has run once.
  // The exit behaves alike, holding the second call at 90 ms and letting it go by 110 ms.
  InteractionManager.runAfterInteractions(work);
  await pass(40);
  expect(work).not.toHaveBeenCalled();
  await pass(20);
  expect(work).toHaveBeenCalledTimes(1);
  void controller.dismiss();
  InteractionManager.runAfterInteractions(work);
  await pass(90);
  expect(work).toHaveBeenCalledTimes(1);
  await pass(20);
  expect(work).toHaveBeenCalledTimes(2);
});

it('closes when the device goes offline, not because it is', async () => {
  const connectivityStore = new ConnectivityStore();
  DependencyContainer.override(DomainStoreTypes.Connectivity, connectivityStore);
  await connectivityStore.whenInitialized;
  const setOnline = (isOnline: boolean) => act(async () => runInAction(() => (connectivityStore.isOnline = isOnline)));
  // The dialog opens while offline and must stay; what closes it is the change from online to
  // offline further down.
  await setOnline(false);
  render(<DialogHost />);
  const onDismissed = vi.fn();
  const controller = store.show(() => <DialogDismissWhenOffline onDismissed={onDismissed} />);
  await pass(200);
  await setOnline(true);
  expect(controller.isActive).toBe(true);
  await setOnline(false);
  expect(controller.isAnimatingOut).toBe(true);
  // A second drop during the exit must not report another dismissal.
  await setOnline(true);
  await setOnline(false);
  expect(onDismissed).toHaveBeenCalledTimes(1);
});
