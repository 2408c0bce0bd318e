// @vitest-environment jsdom
import { act, fireEvent, render } from '@testing-library/react';
import { expect, test, vi } from 'vitest';
import { Console } from './Console';
import { addLine } from './server';

const kLineHeight = 20;

test('the console shows the newest line, however many come at once, unless somebody reads further up', () => {
  vi.useFakeTimers();
  const list = render(<Console />).container.querySelector('ol')!;
  // jsdom lays nothing out, so the height is counted from the rows: 100 lines are 2000 high.
  Object.defineProperty(list, 'scrollHeight', { get: () => list.children.length * kLineHeight });
  const receive = (count: number) => {
    act(() => Array.from({ length: count }).forEach((_, line) => addLine({ title: `Line ${line}` })));
    // The list scrolls in a timeout, which has to run before the check.
    vi.runAllTimers();
  };

  receive(100);
  expect(list.scrollTop).toBe(100 * kLineHeight);

  // That leaves 1700 to the end, far more than the 200 that count as near.
  list.scrollTop = 300;
  fireEvent.scroll(list);
  receive(1);
  expect(list.scrollTop).toBe(300);
});
