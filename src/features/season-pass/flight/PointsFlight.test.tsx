// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { useRef } from 'react';
import { Animated, type HostInstance, View } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import type { LoggingService } from '@/core/logging/LoggingService';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { PointsFlight } from './PointsFlight';

// Motion counts as allowed by default; a test that needs it reduced overrides a single call.
vi.mock('@/ui/animation/reducedMotion', () => ({ isMotionReduced: vi.fn(() => false) }));

const heard: string[] = [];
/**
 * One function for each started stagger, in order of creation; calling it lets that flight land.
 */
const landings: (() => void)[] = [];
let events: EventEmitterService;

beforeEach(() => {
  const log = { info() {}, warn() {}, error() {} } as Partial<LoggingService> as LoggingService;
  DependencyContainer.override(ServiceTypes.Logging, log);
  events = new EventEmitterService(log);
  DependencyContainer.override(ServiceTypes.EventEmitter, events);
  for (const event of ['first', 'second', AppEvents.PglStartClaimKeyEvent, AppEvents.PglDooberFinishedEvent]) {
    // Names are noted in the order they arrive, so the tests check sequence as well as presence.
    events.addListener(event, () => heard.push(event));
  }
  // Takes time out of the flights: the callback given to `start` is kept, and runs only when a
  // test calls the landing or the animation is stopped.
  vi.spyOn(Animated, 'stagger').mockImplementation(() => {
    let end: ((result: { finished: boolean }) => void) | undefined;
    const finish = (finished: boolean) => end?.({ finished });
    landings.push(() => finish(true));
    return { start: callback => void (end = callback), stop: () => finish(false), reset: () => {} };
  });
});
afterEach(() => {
  // Emptied in place, because the listeners and the mock hold on to these same arrays.
  heard.length = landings.length = 0;
  vi.restoreAllMocks();
});

/**
 * Without the icon the ref stays null, so the flight has no target to measure.
 */
const Header = ({ hasIcon = true }) => {
  const icon = useRef<HostInstance>(null);
  return (
    <View>
      {hasIcon && <View ref={icon} />}
      <PointsFlight target={icon} />
    </View>
  );
};

const claim = (finishedEventName: string) =>
  act(async () => {
    events.emitWithType(AppEvents.PglDooberEvent, { finishedEventName, x: 20, y: 300 });
    // Measuring is asynchronous; the short wait inside `act` lets it settle and the flight render
    // before the test goes on.
    await new Promise(resolve => setTimeout(resolve, 20));
  });

const { PglStartClaimKeyEvent: start, PglDooberFinishedEvent: finished } = AppEvents;

it('tells each row when its own keys have landed', async () => {
  const { unmount } = render(<Header />);
  await claim('first');
  await claim('second');
  // Both have set off and neither has ended, so no finished event may be heard yet.
  expect(heard).toEqual([start, start]);
  act(() => landings[0]!());
  expect(heard.splice(0)).toEqual([start, start, 'first', finished]);
  unmount();
  // `splice(0)` emptied the list above, so this holds only what unmounting caused: the second
  // flight is ended, and the first is not told again.
  expect(heard).toEqual(['second', finished]);
});

it('keeps no row waiting where nothing flies', async () => {
  const { rerender } = render(<Header hasIcon={false} />);
  await claim('first');
  expect(heard.splice(0)).toEqual([start, 'first', finished]);
  rerender(<Header />);
  // Applies to the next check only, which is the claim below.
  vi.mocked(isMotionReduced).mockReturnValueOnce(true);
  // The request names the general finished event itself, so both names are one and it must be
  // heard once, not twice.
  await claim(finished);
  expect(heard).toEqual([start, finished]);
  expect(landings).toEqual([]);
});

it('lets a row go on whose header goes while it measures', () => {
  const { unmount } = render(<Header />);
  // Emitted without a wait, so the unmount comes while the measuring is still pending. The row
  // must be told by the clean-up, at once and a single time.
  events.emitWithType(AppEvents.PglDooberEvent, { finishedEventName: 'first', x: 20, y: 300 });
  unmount();
  expect(heard).toEqual([start, 'first', finished]);
});
