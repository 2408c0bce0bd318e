import { observable } from 'mobx';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';
import { LoggingService } from '../logging/LoggingService';
import { containsUrl, getUrlParam } from './addresses';
import { sanitizeColor } from './colours';
import { measureAsync, measureInWindowAsync } from './measureAsync';
import { nullSafeKeyExtractor } from './nullSafeKeyExtractor';
import { promiseWithTimeout } from './promiseWithTimeout';
import { replaceString } from './texts';
import { tryStringify } from './tryStringify';
import { Utils } from './Utils';

const loggingService = new LoggingService();
const error = vi.spyOn(loggingService, 'error').mockReturnValue();
vi.spyOn(loggingService, 'warn').mockReturnValue();
const leaveBreadcrumb = vi.spyOn(loggingService, 'leaveBreadcrumb').mockReturnValue();

beforeEach(() => {
  DependencyContainer.override(ServiceTypes.Logging, loggingService);
});

afterEach(() => {
  vi.useRealTimers();
  vi.clearAllMocks();
});

describe('texts', () => {
  it.each([
    ['ann.b+c@mail.example.com', true],
    ['"ann b"@example.com', true],
    ['ann@[127.0.0.1]', true],
    ['ann@example.c', false],
    ['ann@example', false],
    ['ann@b@example.com', false],
    [' ann@example.com', false],
  ])('takes %s for an e-mail address: %s', (text, expected) => {
    expect(Utils.validateEmail(text)).toBe(expected);
  });

  it('tells lists and texts that hold something', () => {
    expect([[1], observable([1]), [], 'text', null].map(Utils.isArrayNonEmpty)).toEqual([
      true,
      true,
      false,
      false,
      false,
    ]);
    expect(['a', ' ', '', 0, null].map(Utils.isStringNonEmpty)).toEqual([true, false, false, false, false]);
  });

  it.each([
    ['see https://a.example.com/b?c=1', true],
    ['EXAMPLE.COM', true],
    ['wait... what', false],
    ['3.5', false],
    ['', false],
  ])('finds an address in "%s": %s', (text, expected) => {
    expect(containsUrl(text)).toBe(expected);
  });

  it('reads parameters whatever their values hold', () => {
    const url = 'app://open?a=b%20c+d&token=x==&odd=%E0&empty=&&a=later#a=hash';
    const read = (name: string) => getUrlParam(name, url);
    expect(['a', 'token', 'odd', 'empty', 'none'].map(read)).toEqual(['b c d', 'x==', '%E0', '', undefined]);
    expect(getUrlParam('a', 'https://www.lorimo.example/#part?a=b')).toBeUndefined();
  });

  it('puts elements in place of markers', () => {
    const element = { drawn: true };
    expect(replaceString('a<i>b<i>', '<i>', () => element)).toEqual(['a', element, 'b', element, '']);
  });

  it('writes values in their own form, records as JSON', () => {
    const broken = {
      toString() {
        throw new Error('broken');
      },
    };
    const values = [{ a: 1 }, [1, 2], new Error('odd'), null, 0, broken];
    expect(values.map(value => tryStringify(value, 'none'))).toEqual(['{"a":1}', '1,2', 'Error: odd', '', '0', 'none']);
  });
});

describe('getNetworkError', () => {
  it.each([
    [{ data: { code: 7 }, headers: { 'error-category': 'auth' } }, '{"code":7} error-category: auth'],
    [{ data: {}, headers: { 'Error-Message': 'gone' } }, ' Error-Message: gone'],
    [{ data: {}, headers: { 'error-message': 'gone' } }, ' error-message: gone'],
    [{ data: '' }, 'prefix Error: odd'],
    [undefined, 'prefix Error: odd'],
  ])('tells what the answer %j says', (response, text) => {
    expect(Utils.getNetworkError(Object.assign(new Error('odd'), { response }), 'prefix')).toBe(text);
  });
});

describe('colours', () => {
  it('shifts a colour and keeps its opacity', () => {
    expect(Utils.modifyColorHSL('#336699')).toBe('#336699');
    expect(Utils.modifyColorHSL('#ff000080', 1 / 3)).toBe('#00ff0080');
    expect(Utils.modifyColorHSL('#0000ff8', 1 / 3)).toBe('#ff0000');
    expect(Utils.modifyColorHSL('#808080', 0, 0, 1)).toBe('#ffffff');
    const unusable = ['#fff', 'sunflower', null].map(colour => Utils.modifyColorHSL(colour));
    expect([...unusable, Utils.modifyColorHSL('#336699', null)]).toEqual([null, null, null, null]);
  });

  it('falls back and reports what the server sent instead of a colour', () => {
    expect([sanitizeColor('#123abc', 'none', 'Tag'), sanitizeColor('', 'none', 'Tag')]).toEqual(['#123abc', 'none']);
    expect(error).not.toHaveBeenCalled();
    expect(sanitizeColor('red', 'none', 'Tag')).toBe('none');
    expect(error).toHaveBeenCalledWith('Tag', 'Expected a hexadecimal color, but got: red, fallback: none');
  });
});

describe('promiseWithTimeout', () => {
  it('answers in time, falls back at once after a failure, and leaves no timer', async () => {
    vi.useFakeTimers();
    await expect(promiseWithTimeout(Promise.resolve(1), 100, 2)).resolves.toBe(1);
    await expect(promiseWithTimeout(Promise.reject(new Error('no')), 100, 2)).resolves.toBe(2);
    expect(vi.getTimerCount()).toBe(0);
    const late = promiseWithTimeout(new Promise(() => {}), 100);
    vi.advanceTimersByTime(100);
    await expect(late).resolves.toBeUndefined();
  });
});

describe('measuring', () => {
  const viewAt = (...pageX: number[]) => {
    const measure = vi.fn((answer: (...position: [number, number, number, number, number, number]) => void) =>
      answer(0, -5, 10, 10, pageX.shift() ?? -1, 3),
    );
    return { measure, measureInWindow: vi.fn() };
  };

  it('gives a view that is not laid out one more chance', async () => {
    vi.useFakeTimers();
    const measured = measureAsync(viewAt(-1, 7), true);
    await vi.advanceTimersByTimeAsync(1000);
    await expect(measured).resolves.toEqual({ x: 0, y: -5, width: 10, height: 10, pageX: 7, pageY: 3 });
    const hopeless = viewAt();
    const failed = expect(measureAsync(hopeless, true)).rejects.toThrow('Position validation failed for {"x":0');
    await vi.advanceTimersByTimeAsync(5000);
    await failed;
    expect(hopeless.measure).toHaveBeenCalledTimes(2);
  });

  it('fails for a view that has gone, which the platform never answers for', async () => {
    const gone = { measure: vi.fn(), measureInWindow: vi.fn(), isConnected: false };
    await expect(measureAsync(gone)).rejects.toThrow('Position validation failed');
    await expect(measureInWindowAsync(null)).rejects.toThrow('Tried to call measureInWindowAsync with null node');
  });
});

describe('nullSafeKeyExtractor', () => {
  it('takes the key, the id or the place, also from getters of a class', () => {
    class Row {
      get id() {
        return 7;
      }
    }
    const keys = [
      nullSafeKeyExtractor({ key: 'k', id: 1 }, 2),
      nullSafeKeyExtractor(new Row(), 2),
      nullSafeKeyExtractor({}, 0),
    ];
    expect(keys).toEqual(['k', '7', '0']);
  });

  it('names a section by its first element and reports a row without anything', () => {
    expect(nullSafeKeyExtractor({ data: [{ id: 3, type: 'game' }] })).toBe('3-game');
    expect(error).not.toHaveBeenCalled();
    expect(nullSafeKeyExtractor(null)).toMatch(/\d{13}$/);
    expect(error).toHaveBeenCalledOnce();
    expect(leaveBreadcrumb).toHaveBeenCalledTimes(2);
  });
});
