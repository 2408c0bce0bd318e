// @vitest-environment jsdom
import { NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { observable, runInAction } from 'mobx';
import { type Ref, useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeepLinkable, type DeepLinkableProps } from './DeepLinkable';
import { getDeepLinkProps } from './getDeepLinkProps';

const connectivityStore = observable({ isOnline: true });
const executed: string[] = [];

beforeEach(() => {
  vi.useFakeTimers();
  DependencyContainer.override(DomainStoreTypes.Connectivity, connectivityStore);
  executed.length = 0;
});
afterEach(() => {
  vi.useRealTimers();
  runInAction(() => (connectivityStore.isOnline = true));
});

interface CellProps {
  name: string;
  takes?: boolean;
  ref?: Ref<unknown>;
}

function Cell({ name, takes = true, ref }: CellProps) {
  useImperativeHandle(ref, () => ({
    canHandleDeepLink: () => takes,
    executeDeepLink: () => executed.push(name),
  }));
  return null;
}

/** A screen that a link has opened; it is drawn again with each call. */
function openScreen() {
  const route = { key: 'screen', name: 'screen', params: getDeepLinkProps({}) };
  const draw = (props: DeepLinkableProps) => (
    <NavigationRouteContext value={route}>
      <DeepLinkable {...props} />
    </NavigationRouteContext>
  );
  const { rerender } = render(<></>);
  return { info: route.params.deepLinkInfo, show: (props: DeepLinkableProps) => rerender(draw(props)) };
}

it('hands the link to the first child that takes it, once the screen has come to rest', () => {
  const { info, show } = openScreen();
  const ownRef = vi.fn();
  const cells = (takes: boolean) => [
    <Cell key="a" name="a" takes={false} />,
    null,
    <Cell key="b" name="b" takes={takes} ref={ownRef} />,
    <Cell key="c" name="c" takes={takes} />,
  ];
  show({ children: cells(false) });
  vi.advanceTimersByTime(1000);
  expect(info.canExecute()).toBe(true);

  show({ children: cells(true) });
  vi.advanceTimersByTime(299);
  show({ children: cells(true) });
  vi.advanceTimersByTime(299);
  expect(executed).toEqual([]);
  vi.advanceTimersByTime(1);
  show({ children: cells(true) });
  vi.advanceTimersByTime(1000);
  expect(executed).toEqual(['b']);
  expect(ownRef).toHaveBeenCalledWith(expect.objectContaining({ canHandleDeepLink: expect.any(Function) }));
});

it('asks nobody else where the screen names who executes its links', () => {
  const { show } = openScreen();
  const deepLinkableRef = { executeDeepLink: () => executed.push('the screen') };
  show({ deepLinkableRef, children: <Cell name="cell" /> });
  vi.advanceTimersByTime(300);
  expect(executed).toEqual(['the screen']);
});

it('drops a link for good when the device is offline', () => {
  const { show } = openScreen();
  runInAction(() => (connectivityStore.isOnline = false));
  show({ children: <Cell name="cell" /> });
  vi.advanceTimersByTime(300);
  runInAction(() => (connectivityStore.isOnline = true));
  show({ children: <Cell name="cell" /> });
  vi.advanceTimersByTime(1000);
  expect(executed).toEqual([]);
});
