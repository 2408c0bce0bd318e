// @vitest-environment jsdom
import { act, cleanup, fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import type { EventEmitterService } from '@/core/events/EventEmitterService';
import { HighlightText } from './HighlightText';
import { SearchBar, type SearchBarHandle } from './SearchBar';
import { TextInputWithClearButton } from './TextInputWithClearButton';

const silent = { emit: () => {} } as Partial<EventEmitterService> as EventEmitterService;
DependencyContainer.override(ServiceTypes.EventEmitter, silent);
afterEach(cleanup);

/**
 * Looks the input up anew each time and throws unless exactly one is on screen.
 */
const field = () => screen.getByRole<HTMLInputElement>('textbox');
/**
 * Sends the whole value as one change, so `onChangeText` hears 'Maya' once and not letter by
 * letter. Focusing sits in `act` so that the updates it causes are rendered before the change.
 */
const type = (value: string) => {
  act(() => field().focus());
  fireEvent.change(field(), { target: { value } });
};
/**
 * A query gives null instead of throwing, which lets the tests assert that the button is absent.
 */
const clearButton = () => screen.queryByRole('button');

it('gives each part of a text that can be tapped its own handler, and shows no marks', () => {
  const handlers = [vi.fn(), vi.fn()];
  const { container } = render(
    <HighlightText onPressArray={handlers}>
      {'Read our <a>terms</a> and <a>policy</a>, <b>Maya</b>. 1 <b 2'}
    </HighlightText>,
  );
  // The `<b>` pair vanishes without using up a handler, while the unclosed `<b` is ordinary text
  // and stays.
  expect(container.textContent).toBe('Read our terms and policy, Maya. 1 <b 2');
  fireEvent.click(screen.getByText('policy'));
  // Handlers go to the `<a>` parts by position: 'policy' is the second, so only the second handler
  // runs.
  expect(handlers.map(({ mock }) => mock.calls.length)).toEqual([0, 1]);
});

it('empties a text input, tells its owner and keeps the focus', () => {
  const onChangeText = vi.fn();
  const { rerender } = render(<TextInputWithClearButton editable onChangeText={onChangeText} />);
  type('Maya');
  // The browser takes the focus away before the click arrives.
  fireEvent.mouseDown(clearButton()!, { button: 0, buttons: 1 });
  // `fireEvent` moves no focus by itself, so the loss is played by hand. The button has to outlive
  // it, or the click below would find nothing to hit.
  act(() => field().blur());
  fireEvent.mouseUp(clearButton()!, { button: 0 });
  fireEvent.click(clearButton()!);
  expect(field().value).toBe('');
  expect(document.activeElement).toBe(field());
  // Clearing reaches the owner through the same callback as typing, once, with an empty string.
  expect(onChangeText.mock.calls).toEqual([['Maya'], ['']]);
  expect(clearButton()).toBeNull();

  type('Greta');
  expect(clearButton()).not.toBeNull();
  // Leaving out `editable` takes the button away even though 'Greta' was just typed.
  rerender(<TextInputWithClearButton onChangeText={onChangeText} />);
  expect(clearButton()).toBeNull();
});

it('searches, clears, and lets its owner clear', () => {
  const onChangeText = vi.fn();
  const onEnter = vi.fn();
  const bar = createRef<SearchBarHandle>();
  render(<SearchBar ref={bar} onChangeText={onChangeText} onEnter={onEnter} />);
  expect(clearButton()).toBeNull();
  type('quartz');
  fireEvent.keyDown(field(), { key: 'Enter' });
  expect(onEnter.mock.calls).toEqual([['quartz']]);
  // Unlike the clear button of `TextInputWithClearButton`, this one leaves the field without
  // focus.
  fireEvent.click(clearButton()!);
  expect([field().value, document.activeElement === field()]).toEqual(['', false]);

  type('vibe');
  // Focus is given up first, so finding it on the field afterwards proves that the handle's method
  // brought it back.
  act(() => field().blur());
  act(() => bar.current!.clearTextFieldAndFocus());
  expect([field().value, document.activeElement === field()]).toEqual(['', true]);
  // Both ways of clearing report one empty string each; Enter and the loss of focus add no entry.
  expect(onChangeText.mock.calls).toEqual([['quartz'], [''], ['vibe'], ['']]);
});
