// @vitest-environment jsdom
import { act, renderHook } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { useDebugForceUpdate } from './useDebugForceUpdate';
import { useMountEffect } from './useMountEffect';

it('runs a mount effect and its clean-up once each, however often the component draws', () => {
  const cleanUp = vi.fn();
  const effect = vi.fn(() => cleanUp);
  const { rerender, unmount } = renderHook(() => useMountEffect(effect));
  rerender();
  rerender();
  expect(effect).toHaveBeenCalledTimes(1);
  expect(cleanUp).not.toHaveBeenCalled();
  unmount();
  expect(cleanUp).toHaveBeenCalledTimes(1);
});

it('ignores what a mount effect returns unless it is a function', () => {
  const { unmount } = renderHook(() => useMountEffect(() => 'tracked'));
  expect(unmount).not.toThrow();
});

it('draws again on demand', () => {
  let unobserved = 1;
  const { result } = renderHook(() => ({ shown: unobserved, redraw: useDebugForceUpdate() }));
  unobserved = 2;
  act(() => result.current.redraw());
  expect(result.current.shown).toBe(2);
});
