// @vitest-environment jsdom
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EmailAuthPincodeInput } from './EmailAuthPincodeInput';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const fields = () => screen.getAllByRole<HTMLInputElement>('textbox');
/** The digits, with a point behind the field that has the focus. */
const look = () =>
  fields()
    .map(field => (field.value || '_') + (field === document.activeElement ? '.' : ''))
    .join('');

/** What a browser does with a key: whoever has the focus after `keydown` gets the letter. */
function press(key: string): void {
  const isGoing = fireEvent.keyDown(document.activeElement!, { key: key === '<' ? 'Backspace' : key });
  const field = document.activeElement as HTMLInputElement;
  if (!isGoing || field === document.body) return;
  const value = key === '<' ? field.value.slice(0, -1) : field.value + key;
  if (value !== field.value) fireEvent.change(field, { target: { value } });
}
const type = (keys: string) => Array.from(keys).forEach(press);
const paste = (value: string) => fireEvent.change(document.activeElement!, { target: { value } });
const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

function show(onConfirmAuthCode = vi.fn(async (_code: string) => {})) {
  render(<EmailAuthPincodeInput onConfirmAuthCode={onConfirmAuthCode} />);
  return onConfirmAuthCode;
}

describe('digits', () => {
  it.each([
    ['123', '123_.__'],
    ['1a2', '12_.___'],
    ['123<', '123.___'],
    ['123<<', '12_.___'],
    ['123<4', '1234_._'],
    ['<', '_._____'],
    ['12<<<<3', '3_.____'],
  ])('%s', (keys, expected) => {
    show();
    type(keys);
    expect(look()).toBe(expected);
  });

  it('can be pasted, a few at a time or the whole code with blanks in it', () => {
    const confirm = show();
    type('1');
    paste('2 3');
    expect(look()).toBe('123_.__');
    paste(' 654 321 ');
    expect(look()).toBe('654321');
    expect(confirm.mock.calls).toEqual([['654321']]);
  });

  it('come and go at the end, wherever the player taps', () => {
    show();
    type('123');
    act(() => fields()[5]!.focus());
    expect(look()).toBe('123_.__');
    act(() => fields()[0]!.focus());
    expect(look()).toBe('123_.__');
  });
});

describe('a whole code', () => {
  it('is submitted once, and cleared a while after the answer', async () => {
    const confirm = show(vi.fn(() => new Promise<void>(resolve => void setTimeout(resolve, 1000))));
    type('123456');
    expect(confirm.mock.calls).toEqual([['123456']]);
    await pass(2700);
    expect(look()).toBe('123456');
    await pass(100);
    expect(look()).toBe('_._____');
  });

  it('makes room at once for a player who is quicker, whose digits then stay', async () => {
    const confirm = show();
    type('123456');
    await pass(600);
    act(() => fields()[2]!.focus());
    expect(look()).toBe('_._____');
    type('65');
    await pass(5000);
    expect(look()).toBe('65_.___');
    type('4321');
    expect(confirm.mock.calls).toEqual([['123456'], ['654321']]);
  });
});
