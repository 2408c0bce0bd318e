// @vitest-environment jsdom
import { act, cleanup, render, screen } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { NavigationService } from '@/shell/navigation/NavigationService';
import ArrivalCurtain from './ArrivalCurtain';

const navigation = observable({ isHomeReady: false });
DependencyContainer.override(ServiceTypes.Navigation, navigation as NavigationService);

const seeHome = (isHomeReady: boolean) =>
  act(() => {
    runInAction(() => void (navigation.isHomeReady = isHomeReady));
    vi.runAllTimers();
  });
const isUp = () => screen.queryByRole('progressbar') !== null;

beforeEach(() => void vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] }));
afterEach(() => {
  cleanup();
  vi.useRealTimers();
});

it('hangs from each sign-in until home is ready, and never over a player who is there', () => {
  const { rerender } = render(<ArrivalCurtain isSignedIn={false} />);
  for (const _ of ['one player', 'the next']) {
    seeHome(false);
    rerender(<ArrivalCurtain isSignedIn={false} />);
    expect(isUp()).toBe(false);
    rerender(<ArrivalCurtain isSignedIn />);
    expect(isUp()).toBe(true);
    seeHome(true);
    expect(isUp()).toBe(false);
    seeHome(false);
    expect(isUp()).toBe(false);
  }
});
