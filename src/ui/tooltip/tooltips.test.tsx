// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import type { Ref } from 'react';
import { Text, View } from 'react-native';
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { ConnectivityStore } from '@/core/life-cycle/ConnectivityStore';
import { LoggingService } from '@/core/logging/LoggingService';
import { DialogHost } from '../dialog/stack/DialogHost';
import { DialogUIStore } from '../dialog/stack/DialogUIStore';
import type { DynamicPopupRequest } from '../popups/IPopupStore';
import type { PopupStore } from '../popups/PopupStore';
import { WhiteTooltipWithShadow } from './bubbles/WhiteTooltipWithShadow';
import type { TooltipRequest } from './TooltipRequest';
import { TooltipUIStore } from './TooltipUIStore';
import { withTooltip } from './withTooltip';

/**
 * The async variant also lets promises settle between timers, and act applies the React updates
 * they cause. By default enough time passes for a tooltip to come or go.
 */
const pass = (milliseconds = 800) => act(() => vi.advanceTimersByTimeAsync(milliseconds));
/**
 * Receives what LoggingService reports; its calls are cleared before each test.
 */
const report = vi.fn();
const anchor = { pageX: 100, pageY: 100, width: 50, height: 20 };

/** Shows one after another, as the popup store does, once the test lets it begin. */
function createQueue() {
  const waiting: DynamicPopupRequest[] = [];
  // Waits for dismissPromise and not for show, so a request comes up only after the one before it
  // has ended. It returns once the list is empty, and later requests need another call.
  const process = async () => {
    for (let next = waiting.shift(); next; next = waiting.shift()) {
      void next.show();
      await next.dismissPromise;
    }
  };
  // Queueing only stores the request, so a test can look at the state while a tooltip is still
  // waiting.
  return { queueDynamicPopup: (request: DynamicPopupRequest) => void waiting.push(request), process };
}

let queue: ReturnType<typeof createQueue>;
let store: TooltipUIStore;

beforeEach(() => {
  // Date has to be faked along with the timers, because the least time on screen is measured with
  // Date.now. The frames are needed for presses, which are passed on inside requestAnimationFrame.
  vi.useFakeTimers({
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'requestAnimationFrame'],
  });
  report.mockClear();
  queue = createQueue();
  // The tooltip store and the container share this one instance, so that what the store opens
  // appears in the rendered DialogHost.
  const dialogUIStore = new DialogUIStore();
  const loggingService = new LoggingService({ report, leaveBreadcrumb() {}, setUser() {} } as never);
  store = new TooltipUIStore(queue as Partial<PopupStore> as PopupStore, loggingService, dialogUIStore);
  // The overrides have to be in place before render, since components take their services from the
  // container.
  DependencyContainer.override(ServiceTypes.Logging, loggingService)
    .override(ServiceTypes.EventEmitter, new EventEmitterService())
    .override(DomainStoreTypes.Connectivity, new ConnectivityStore())
    .override(ScreenStoreTypes.Dialog, dialogUIStore)
    .override(ScreenStoreTypes.Tooltip, store);
  render(<DialogHost />);
  // Vitest runs a function returned from beforeEach as the cleanup after the test.
  return () => vi.useRealTimers();
});

/**
 * The text given here is the tooltip's own; a text in the second argument is that of the event.
 */
const request = (tooltipText: string, tooltipEventProps: TooltipRequest['tooltipEventProps'] = {}): TooltipRequest => ({
  tooltipProps: { tooltipText },
  tooltipEventProps,
  debugName: 'test',
});
const tap = async (text: string) => {
  // getByText throws when the text is missing, so each tap also checks that the tooltip is up.
  fireEvent.click(screen.getByText(text));
  await pass();
};

it('ends one request at a time: closing the first tooltip leaves the second to come', async () => {
  const onDismiss = vi.fn();
  store.showTooltip(request('First'));
  store.showTooltip(request('Second', { onDismiss }));
  void queue.process();
  await pass();
  expect(screen.queryByText('Second')).toBeNull();
  await tap('First');
  // The first tooltip has closed, and the store must still count the second.
  expect(store.isShowingTooltip).toBe(true);
  await tap('Second');
  // True tells the caller that its tooltip was really shown; a refused one gets false.
  expect(onDismiss.mock.calls).toEqual([[true]]);
  expect(store.isShowingTooltip).toBe(false);
});

it('refuses to bypass the queue while another tooltip waits, and lets a tour go from one to the next', async () => {
  const refused = vi.fn();
  store.showTooltip(request('Waits'));
  store.showTooltip(request('Urgent', { bypassPopupStore: true, onDismiss: refused }));
  // The queue has not even begun, yet the waiting request is enough for a refusal, and the answer
  // comes at once.
  expect(refused.mock.calls).toEqual([[false]]);
  void queue.process();
  await pass();
  await tap('Waits');

  // Runs as the onDismiss of the first step. The store must be free again by then, or the second
  // step would be refused like the urgent one above.
  const next = () => store.showTooltip(request('Step 2', { bypassPopupStore: true }));
  store.showTooltip(request('Step 1', { bypassPopupStore: true, onDismiss: next }));
  await pass();
  await tap('Step 1');
  expect(screen.getByText('Step 2')).toBeTruthy();
});

it('shows the text of the event before its own, and nothing without either', async () => {
  const onDismiss = vi.fn();
  // Both texts are set each time, so that the three calls cover the event's text, the fallback for
  // an empty one, and neither.
  const show = (own: string, tooltipText: string) =>
    store.showTooltip(request(own, { bypassPopupStore: true, tooltipText, onDismiss }));
  show('Own', 'Of the event');
  await pass();
  await tap('Of the event');
  show('Own', '');
  await pass();
  await tap('Own');
  show('', '');
  await pass();
  // The third request had nothing to show: it ends with false and is reported instead of leaving
  // an empty bubble.
  expect(onDismiss.mock.calls).toEqual([[true], [true], [false]]);
  expect(report).toHaveBeenCalledWith(
    expect.objectContaining({ message: expect.stringContaining('specified for test') }),
  );
  expect(store.isShowingTooltip).toBe(false);
});

it('keeps a tooltip up for its least time, and passes on a press that came too early', async () => {
  const press = vi.fn();
  store.showTooltip({
    ...request('Read me', { bypassPopupStore: true }),
    tooltipProps: { tooltipText: 'Read me', minTimeOnScreenMS: 3000 },
    touchableComponentProps: { touchableComponentPosition: anchor, touchableComponentOnPress: press },
  });
  await pass(1000);
  // The full-screen touchable has the role none, so the only button is the area over the anchor.
  // This press comes after one second of three and is merely noted.
  fireEvent.click(screen.getByRole('button'));
  await pass(1000);
  expect(screen.getByText('Read me')).toBeTruthy();
  await pass(1000);
  // The tap that closes it lands on the text, not on the anchor. The earlier press on the anchor
  // still counts, and only once.
  await tap('Read me');
  expect(press).toHaveBeenCalledTimes(1);
});

it('lets the back button close a tooltip before its least time, and passes on no press then', async () => {
  // One mock serves both the anchor and presses elsewhere, so a single expectation at the end
  // rules out both.
  const press = vi.fn();
  store.showTooltip({
    ...request('Read me', { bypassPopupStore: true }),
    tooltipProps: { tooltipText: 'Read me', minTimeOnScreenMS: 3000, onPressElsewhere: press },
    touchableComponentProps: { touchableComponentPosition: anchor, touchableComponentOnPress: press },
  });
  await pass(1000);
  // Both sorts of press are made too early, so both refs are filled when back is pressed.
  await tap('Read me');
  fireEvent.click(screen.getByRole('button'));
  // Escape plays the back button in a browser. About 1.8 seconds have passed, well short of the
  // 3000 milliseconds.
  fireEvent.keyDown(document, { key: 'Escape' });
  await pass(1000);
  expect(screen.queryByText('Read me')).toBeNull();
  expect(press).not.toHaveBeenCalled();
});

// Both rows tap the text and not the anchor. With an action on the anchor that tap is ignored;
// without one it closes the tooltip.
it.each([
  ['stays until the anchor is pressed', vi.fn(), true],
  ['goes with any press where the anchor takes none', undefined, false],
])('a tooltip that leads on by its anchor alone %s', async (_what, touchableComponentOnPress, stays) => {
  store.showTooltip({
    ...request('This way', { bypassPopupStore: true }),
    tooltipProps: { tooltipText: 'This way', forceFlow: true },
    touchableComponentProps: { touchableComponentPosition: anchor, touchableComponentOnPress },
  });
  await pass();
  await tap('This way');
  expect(store.isShowingTooltip).toBe(stays);
});

it('tells of a press that was meant for something else, once it has gone', async () => {
  // The expectation sits inside the callback because the order matters: the store must already be
  // free when the press is told.
  const onPressElsewhere = vi.fn(() => expect(store.isShowingTooltip).toBe(false));
  store.showTooltip({
    ...request('Read me', { bypassPopupStore: true }),
    tooltipProps: { tooltipText: 'Read me', onPressElsewhere },
  });
  await pass();
  await tap('Read me');
  expect(onPressElsewhere).toHaveBeenCalledOnce();
});

it('shows the next player nothing of what waited for the last one', async () => {
  store.showTooltip(request('For Maya'));
  // The test's queue still holds the old request and will call its show, which must then bring up
  // nothing. The new one bypasses the queue, so the forgotten request must not block it either.
  store.forgetPlayer();
  void queue.process();
  store.showTooltip(request('For Greta', { bypassPopupStore: true }));
  await pass();
  expect(screen.queryByText('For Maya')).toBeNull();
  expect(screen.getByText('For Greta')).toBeTruthy();
});

it('opens at any component when its event comes, and presses it in its own way', async () => {
  const pressed: string[] = [];
  // Offers its own way of being pressed through the ref, whereas the other component has only an
  // onPress property.
  const Knowing = ({ ref }: { ref?: Ref<object> }) => {
    if (typeof ref === 'function') ref({ executeTooltip: () => pressed.push('handle') });
    return <View />;
  };
  const Plain = (_props: { onPress: () => unknown }) => <Text>Plain</Text>;
  const [KnowingWithTooltip, PlainWithTooltip] = [withTooltip(Knowing), withTooltip(Plain)];
  render(
    <>
      <KnowingWithTooltip event="A" tooltipText="At A" />
      <PlainWithTooltip event="B" hideEvent="Not B" tooltipText="At B" onPress={() => pressed.push('property')} />
    </>,
  );
  // With a payload the event bypasses the queue. Without one it is sent bare, which serves for
  // hiding and for a tooltip that has to wait.
  const emit = async (event: string, payload?: object) => {
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType(
      event,
      payload && { bypassPopupStore: true, ...payload },
    );
    await pass();
  };
  for (const event of ['A', 'B']) {
    await emit(event, {});
    fireEvent.click(screen.getByRole('button'));
    await pass();
  }
  // The handle is used where the component offers one, otherwise the property.
  expect(pressed).toEqual(['handle', 'property']);

  await emit('B', { ignoreExecuteTooltip: true });
  // The tooltip is up but has no button, because ignoreExecuteTooltip leaves its anchor without an
  // action.
  expect(screen.queryByRole('button')).toBeNull();
  await emit('Not B');
  expect(screen.queryByText('At B')).toBeNull();

  // Hidden while it still waits, so it must not appear when the queue reaches it.
  await emit('B');
  await emit('Not B');
  void queue.process();
  await pass();
  expect(screen.queryByText('At B')).toBeNull();
});

it('stays away while its anchor lies below the window, and leaves with it', async () => {
  const Low = withTooltip(() => <View />);
  render(<Low event="C" tooltipText="At C" />);
  const emit = async (bypassPopupStore = true) => {
    DependencyContainer.get(ServiceTypes.EventEmitter).emitWithType<string>('C', { bypassPopupStore });
    await pass();
  };
  // Replaces the measurement for all elements, hence the restore at the end. A top of 5000 lies
  // far below jsdom's window.
  const place = vi
    .spyOn(Element.prototype, 'getBoundingClientRect')
    .mockReturnValue({ left: 0, top: 5000, width: 10, height: 10 } as DOMRect);
  await emit();
  expect([screen.queryByText('At C'), store.isShowingTooltip]).toEqual([null, false]);
  // In the queue it would refuse those that the player asks for.
  await emit(false);
  expect(store.isShowingTooltip).toBe(false);
  place.mockReturnValue({ left: 0, top: 0, width: 10, height: 10 } as DOMRect);
  await emit();
  expect(screen.getByText('At C')).toBeTruthy();
  // Nobody taps here: the open tooltip has to notice by itself that its anchor has moved out of
  // the window.
  place.mockReturnValue({ left: 0, top: 5000, width: 10, height: 10 } as DOMRect);
  await pass();
  expect(screen.queryByText('At C')).toBeNull();
  place.mockRestore();
});

it('casts one shadow of a bubble and its tail, not that of a box around both', () => {
  render(<WhiteTooltipWithShadow message="Look here" />);
  // Two levels above the text is the view that holds both bubble and tail. A box shadow there
  // would be cast by its rectangle.
  const around = screen.getByText('Look here').parentElement?.parentElement;
  expect(getComputedStyle(around!).boxShadow).toContain('none');
});
