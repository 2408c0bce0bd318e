// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { Animated } from 'react-native';
import { expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { LoggingService } from '@/core/logging/LoggingService';
import { PulseAnimationWrapper, type PulseRequest } from './PulseAnimationWrapper';

it('tells once that its pulse has ended: by itself, on request or with the screen', () => {
  DependencyContainer.override(ServiceTypes.Logging, new LoggingService());
  const events = new EventEmitterService();
  DependencyContainer.override(ServiceTypes.EventEmitter, events);
  // Holds the callback of the latest start, so that the test decides when a pulse has run out.
  let end: (result: { finished: boolean }) => void = () => {};
  // Stopping does nothing here and reports no end, so what the test records after a request or an
  // unmount comes from the component's own cleanup.
  const animation = { start: (onEnd = end) => void (end = onEnd), stop() {}, reset() {} };
  vi.spyOn(Animated, 'loop').mockReturnValue(animation as Animated.CompositeAnimation);
  const { unmount } = render(<PulseAnimationWrapper eventKey="pulse" pulseColor="gold" />);
  const ended: string[] = [];
  const ask = (request: PulseRequest) => act(() => events.emit<string>('pulse', request));
  const start = (name: string) => ask({ shouldStartAnimation: true, onAnimationStopped: () => void ended.push(name) });

  start('by itself');
  act(() => end({ finished: true }));
  start('on request');
  // The second pulse is already running, yet its name must not appear before it ends.
  expect(ended).toEqual(['by itself']);
  ask({ shouldStartAnimation: false });
  // The repeated stop finds no pulse running. It must not tell the same listener again, which the
  // final list would show as a duplicate.
  ask({ shouldStartAnimation: false });
  start('with the screen');
  unmount();
  expect(ended).toEqual(['by itself', 'on request', 'with the screen']);
});
