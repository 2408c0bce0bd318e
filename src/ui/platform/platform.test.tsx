// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { BetterTouchableOpacity } from '../controls/BetterTouchableOpacity';
import { BackButtonInterceptor, BackLayerContext } from './BackButtonInterceptor';
import { fitLater, watchBox } from './boxesOfTexts.web';
import { BackLayer, openBackLayer } from './hardwareBack';
import { InteractionManager } from './InteractionManager';
import { Reachable as ReachableOnDevices } from './Reachable.tsx';
import { Reachable } from './Reachable.web';

it('holds tasks back while anything moves, and lets one task hold up the next', () => {
  vi.useFakeTimers();
  const done: string[] = [];
  const first = InteractionManager.createInteractionHandle();
  const second = InteractionManager.createInteractionHandle();
  let third: symbol | undefined;
  InteractionManager.runAfterInteractions(() => {
    done.push('opens a dialog');
    third = InteractionManager.createInteractionHandle();
  });
  InteractionManager.runAfterInteractions(() => done.push('taken back'))();
  InteractionManager.runAfterInteractions(() => done.push('scrolls'));
  InteractionManager.clearInteractionHandle(first);
  vi.runAllTimers();
  expect(done).toEqual([]);
  InteractionManager.clearInteractionHandle(second);
  expect(done).toEqual([]);
  vi.runAllTimers();
  expect(done).toEqual(['opens a dialog']);
  InteractionManager.clearInteractionHandle(third);
  vi.runAllTimers();
  expect(done).toEqual(['opens a dialog', 'scrolls']);
  vi.useRealTimers();
});

it('gives the back button to the top layer first, and below it only what a layer lets through', () => {
  const asked: string[] = [];
  const listener = (name: string, takes: boolean) => () => {
    asked.push(name);
    return takes;
  };
  const press = () => {
    asked.length = 0;
    fireEvent.keyDown(document, { key: 'Escape' });
    return asked;
  };
  const dialog = new BackLayer(true);
  const tooltip = new BackLayer(false);

  const closeDialog = openBackLayer(dialog);
  const closeTooltip = openBackLayer(tooltip);
  const { unmount } = render(
    <>
      <BackLayerContext value={tooltip}>
        <BackButtonInterceptor handler={listener('tooltip', false)} />
      </BackLayerContext>
      <BackLayerContext value={dialog}>
        <BackButtonInterceptor handler={listener('dialog', false)} />
      </BackLayerContext>
      <BackButtonInterceptor handler={listener('lower screen', true)} />
      <BackButtonInterceptor handler={listener('upper screen', false)} />
    </>,
  );

  expect(press()).toEqual(['tooltip', 'dialog']);
  closeTooltip();
  expect(press()).toEqual(['dialog']);
  closeDialog();
  expect(press()).toEqual(['upper screen', 'lower screen']);
  unmount();
  expect(press()).toEqual([]);
});

it('fits texts again when their box has another size, and not because their screen was hidden for a while', () => {
  let tell: (entries: unknown[]) => void = () => {};
  vi.stubGlobal(
    'ResizeObserver',
    class {
      observe = () => {};
      unobserve = () => {};
      constructor(callback: typeof tell) {
        tell = callback;
      }
    },
  );
  const fonts = new EventTarget();
  Object.defineProperty(document, 'fonts', { value: fonts, configurable: true });
  const target = document.createElement('div');
  const fit = vi.fn();
  const stop = watchBox(target, fit);
  const resize = (width: number) => {
    tell([{ target, contentRect: { width, height: width / 2 } }]);
    return fit.mock.calls.length;
  };
  expect([resize(100), resize(0), resize(100), resize(80)]).toEqual([1, 1, 1, 2]);
  resize(0);
  fitLater(target);
  expect(resize(80)).toBe(3);
  resize(0);
  // Hidden, it would seem to fit at its full size.
  fonts.dispatchEvent(new Event('loadingdone'));
  expect(fit).toHaveBeenCalledTimes(3);
  expect(resize(80)).toBe(4);
  stop();
  expect(resize(60)).toBe(4);
  vi.unstubAllGlobals();
  Reflect.deleteProperty(document, 'fonts');
});

it.each([
  ['a browser', Reachable],
  ['devices', ReachableOnDevices],
])('in %s readers go on where they were once nothing covers that any more, if it is still there', (_where, Part) => {
  const draw = (isCovered: boolean, hasButton = true) => (
    <>
      <Part isCovered={isCovered}>
        {hasButton && (
          <BetterTouchableOpacity onPress={() => {}}>
            <Text>Shuffle</Text>
          </BetterTouchableOpacity>
        )}
      </Part>
      {isCovered && (
        <BetterTouchableOpacity onPress={() => {}}>
          <Text>OK</Text>
        </BetterTouchableOpacity>
      )}
      <input aria-label="in the dialog" />
    </>
  );
  const press = (button: HTMLElement) => {
    act(() => button.focus());
    fireEvent.click(button);
  };
  const { rerender } = render(draw(false));
  const button = screen.getByRole('button');
  const dialog = screen.getByLabelText('in the dialog');
  press(button);
  for (const _dialog of ['a reward', 'the next popup']) {
    rerender(draw(true));
    press(screen.getByText('OK').parentElement!);
    rerender(draw(false));
    expect(document.activeElement).toBe(button);
  }
  rerender(draw(true));
  dialog.focus();
  rerender(draw(false, false));
  expect(document.activeElement).toBe(dialog);
});
