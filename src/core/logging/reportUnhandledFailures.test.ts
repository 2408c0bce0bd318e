// @vitest-environment jsdom
import { autorun } from 'mobx';
import { expect, it, vi } from 'vitest';
import { crashReporter } from './CrashReporter';
import { reportUnhandledFailures } from './reportUnhandledFailures';

it('reports what nobody caught, with the name of the reaction that threw', () => {
  vi.spyOn(console, 'error').mockReturnValue();
  const report = vi.fn();
  reportUnhandledFailures({ ...crashReporter, report });
  const failure = new Error('odd');
  autorun(
    () => {
      throw failure;
    },
    { name: 'Store.reaction' },
  );
  dispatchEvent(new ErrorEvent('error', { error: failure }));
  dispatchEvent(Object.assign(new Event('unhandledrejection'), { reason: 'late' }));
  expect(report.mock.calls.map(([{ name, message, handled }]) => [name, message, handled])).toEqual([
    ['Unhandled in Store.reaction', 'Error: odd', false],
    ['Unhandled', 'Error: odd', false],
    ['Unhandled', 'late', false],
  ]);
});
