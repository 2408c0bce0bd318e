// @vitest-environment jsdom
import { act, render } from '@testing-library/react';
import { createRef } from 'react';
import type { HostInstance } from 'react-native';
import { expect, it, vi } from 'vitest';
import { PositionObserver, type PositionObserverHandle } from './PositionObserver';

type Answer = (x: number, y: number, width: number, height: number, pageX: number, pageY: number) => void;

it('tells where its child is, one measurement at a time, and nothing once it is gone', async () => {
  vi.useFakeTimers();
  const answers: Answer[] = [];
  const element = { measure: (answer: Answer) => answers.push(answer) } as unknown as HostInstance;
  // Calls its ref while rendering, since it draws no native view that could be attached.
  const Child = ({ ref }: { ref?: React.Ref<HostInstance> }) => {
    if (typeof ref === 'function') ref(element);
    return null;
  };
  const onPositionUpdated = vi.fn();
  const handle = createRef<PositionObserverHandle>();
  const { unmount } = render(
    <PositionObserver ref={handle} onPositionUpdated={onPositionUpdated}>
      <Child />
    </PositionObserver>,
  );
  const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

  handle.current!.startObserving();
  // Ten ticks of 50 milliseconds pass, but the first measurement is still unanswered, so the later
  // ticks ask nothing.
  await pass(500);
  expect(answers).toHaveLength(1);
  answers[0]!(0, 0, 20, 10, 5, 7);
  await pass(0);
  expect(onPositionUpdated).toHaveBeenLastCalledWith(expect.objectContaining({ pageX: 5, pageY: 7 }));

  await pass(50);
  // Left of the page's edge. This answer alone reports nothing; after another like it the listener
  // is told null, which the final total of two calls confirms.
  answers[1]!(0, 0, 20, 10, -5, 7);
  await pass(1000);
  answers[2]!(0, 0, 20, 10, -5, 7);
  await pass(0);
  expect(onPositionUpdated).toHaveBeenLastCalledWith(null);

  await pass(50);
  unmount();
  // This measurement began before the unmount, which cleared the timer that it is checked against,
  // so its late answer is dropped.
  answers[3]!(0, 0, 20, 10, 5, 9);
  await pass(500);
  expect(onPositionUpdated).toHaveBeenCalledTimes(2);
  vi.useRealTimers();
});
