// @vitest-environment jsdom
import { act, fireEvent, render } from '@testing-library/react';
import { Profiler } from 'react';
import { Text } from 'react-native';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { LoggingService } from '@/core/logging/LoggingService';
import { BetterTouchableHighlightEvent } from '../controls/BetterTouchableHighlight';
import { CarouselWithoutNavigation } from './CarouselWithoutNavigation';

/**
 * `vi.mock` is moved above the imports, so the function it hands out has to be made with
 * `vi.hoisted` to exist by then.
 */
const reducedMotion = vi.hoisted(() => ({ isMotionReduced: vi.fn(() => false) }));
vi.mock('../animation/reducedMotion', () => reducedMotion);

const events = new EventEmitterService(new LoggingService());
DependencyContainer.override(ServiceTypes.EventEmitter, events);

/** Calls to go to a page. */
const scroll = vi.fn();
// jsdom does no scrolling of its own. Each call here stands for one move of the pages, and no
// scroll event follows unless a test fires it.
Element.prototype.scroll = scroll;

const wait = (seconds: number) => act(() => void vi.advanceTimersByTime(seconds * 1000));
const press = (pressed: boolean) =>
  act(() => events.emit(BetterTouchableHighlightEvent.ButtonPressStateChange, { pressed }));
const goTo = (route: string) => act(() => events.emit<string>(NavigationEvent.Navigate, route));
const turns = () => {
  const { length } = scroll.mock.calls;
  scroll.mockClear();
  return length;
};

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

it('goes on by itself, but not while a button is held or another screen is current', () => {
  const onIndexChanged = vi.fn();
  const onDrawn = vi.fn();
  const { unmount } = render(
    <Profiler id="carousel" onRender={onDrawn}>
      <CarouselWithoutNavigation width={300} autoplayTimeout={3} routeName="BadgeCase" onIndexChanged={onIndexChanged}>
        <Text>One</Text>
        <Text>Two</Text>
      </CarouselWithoutNavigation>
    </Profiler>,
  );
  expect(onIndexChanged).toHaveBeenCalledExactlyOnceWith(0);
  // Leaves out the first scroll, from the copy of the last page to the first page.
  turns();
  wait(3);
  expect(turns()).toBe(1);

  // The release takes away one reason only; the other screen remains, so 9 seconds pass without
  // any of their three turns.
  press(true);
  goTo('Store');
  press(false);
  wait(9);
  expect(turns()).toBe(0);
  goTo('BadgeCase');
  wait(3);
  expect(turns()).toBe(1);
  // The pages look the same all the while.
  expect(onDrawn).toHaveBeenCalledOnce();

  unmount();
  wait(9);
  expect(turns()).toBe(0);
});

it('goes on after the last page, which was on screen, has gone', () => {
  // As a browser does: nothing is heard of a place where the pages are already.
  scroll.mockImplementation(function (this: Element, { left }: ScrollToOptions) {
    // The furthest place is the last slot: three looping pages make five slots, so 4 * 300 = 1200.
    const place = Math.min(left!, (this.firstElementChild!.childElementCount - 1) * 300);
    if (place === this.scrollLeft) return;
    this.scrollLeft = place;
    fireEvent.scroll(this);
  });
  const onIndexChanged = vi.fn();
  const draw = (pages: string[]) => (
    <CarouselWithoutNavigation width={300} autoplayTimeout={3} onIndexChanged={onIndexChanged}>
      {pages.map(page => (
        <Text key={page}>{page}</Text>
      ))}
    </CarouselWithoutNavigation>
  );
  const { rerender } = render(draw(['One', 'Two', 'Three']));
  // One turn comes at 3 seconds; the next timer starts only when the new page is drawn, so each
  // wait of four seconds holds one turn.
  wait(4);
  wait(4);
  expect(onIndexChanged).toHaveBeenLastCalledWith(2);
  // The view stood at 900 for page 2. With two pages left `index` falls to 1, the view goes to 600
  // and its scroll event reports the change.
  rerender(draw(['One', 'Two']));
  expect(onIndexChanged).toHaveBeenLastCalledWith(1);
  wait(4);
  expect(onIndexChanged).toHaveBeenLastCalledWith(0);
});

it('goes from page to page also where it jumps, of which no event tells', () => {
  reducedMotion.isMotionReduced.mockReturnValue(true);
  // Takes away the scrolling of the test before, so no event can report a page.
  scroll.mockReset();
  const onIndexChanged = vi.fn();
  render(
    <CarouselWithoutNavigation width={300} autoplayTimeout={3} onIndexChanged={onIndexChanged}>
      <Text>One</Text>
      <Text>Two</Text>
    </CarouselWithoutNavigation>,
  );
  for (const _ of [1, 2, 3]) wait(3);
  // The first 0 comes from mounting; the second turn reaches the copy of the first page in slot 3,
  // which counts as page 0.
  expect(onIndexChanged.mock.calls).toEqual([[0], [1], [0], [1]]);
});
