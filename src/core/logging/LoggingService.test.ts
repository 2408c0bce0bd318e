import { AxiosError, AxiosHeaders } from 'axios';
import { NativeModules } from 'react-native';
import { afterEach, describe, expect, it, vi } from 'vitest';
import type { CrashReporter } from './CrashReporter';
import { describeFailure } from './describeFailure';
import { LoggingService } from './LoggingService';

const reporterOf = (fault?: Error) => {
  const method = () =>
    vi.fn(() => {
      if (fault) throw fault;
    });
  return {
    report: method(),
    leaveBreadcrumb: method(),
    setUser: method(),
    addMetadata: method(),
    addFeatureFlag: method(),
  } satisfies CrashReporter;
};

const httpFailure = () => {
  const config = {
    url: 'https://api.test/users/7?token=SECRET#x',
    headers: new AxiosHeaders({ auth: 'SECRET' }),
    data: 'SECRET',
  };
  const response = { status: 404, statusText: '', data: { token: 'SECRET' }, headers: {}, config };
  return new AxiosError('Request failed', 'ERR_BAD_REQUEST', config, { secret: 'SECRET' }, response);
};

afterEach(() => vi.restoreAllMocks());

describe('describeFailure', () => {
  it.each([
    ['an HTTP failure', httpFailure(), '404 Request failed /users/7'],
    ['a whole response', httpFailure().response, '404 /users/7'],
    ['a failure within an object', { id: 1, error: httpFailure() }, '{"id":1,"error":"404 Request failed /users/7"}'],
    [
      'a failure as a cause',
      new Error('No user', { cause: httpFailure() }),
      'Error: No user (404 Request failed /users/7)',
    ],
    ['an error', new TypeError('odd'), 'TypeError: odd'],
    ['a status', 500, '500'],
    ['nothing', null, 'null'],
  ])('tells %s', (_what, failure, text) => {
    expect(describeFailure(failure)).toBe(text);
  });

  it('survives an object that refers to itself', () => {
    const circular: { self?: object } = {};
    circular.self = circular;
    expect(describeFailure(circular)).toBe('[object Object]');
  });
});

describe('LoggingService', () => {
  it('files errors under the tag, with the stack of an exception', () => {
    const reporter = reporterOf();
    const loggingService = new LoggingService(reporter);
    const error = new Error('odd');
    loggingService.error('GameStore fetchGames');
    loggingService.error('GameStore fetchGames', 500);
    loggingService.error('GameStore fetchGames', error);
    loggingService.error('GameStore fetchGames', httpFailure());
    const report = { name: 'GameStore fetchGames', handled: true };
    expect(reporter.report.mock.calls).toEqual([
      [{ ...report, message: 'GameStore fetchGames' }],
      [{ ...report, message: '500' }],
      [{ ...report, message: 'Error: odd', stack: error.stack }],
      [{ ...report, message: '404 Request failed /users/7' }],
    ]);
  });

  it('never throws, whatever the outlets do', () => {
    const fault = new Error('outlet');
    vi.spyOn(console, 'warn').mockImplementation(() => {
      throw fault;
    });
    Object.assign(NativeModules, { RNCrashReporter: reporterOf(fault) });
    const loggingService = new LoggingService();
    const poisoned = {
      toJSON: () => {
        throw fault;
      },
      toString: () => {
        throw fault;
      },
    };
    loggingService.error('Tag', poisoned);
    loggingService.warn('Tag', poisoned);
    loggingService.leaveBreadcrumb('Tag');
    loggingService.setPlayerId(7);
  });

  it('traces in development builds only and writes no headers or bodies', () => {
    const written: unknown[] = [];
    for (const level of ['warn', 'info', 'debug'] as const) {
      vi.spyOn(console, level).mockImplementation((...line: unknown[]) => void written.push(line));
    }
    const silent = new LoggingService(reporterOf(), false);
    silent.info('Tag', 'message', {});
    silent.log('Tag');
    silent.debug('Tag');
    expect(written).toEqual([]);
    const tracing = new LoggingService(reporterOf(), true);
    tracing.warn('Tag', httpFailure(), { error: httpFailure() });
    tracing.info('Tag', 'message', httpFailure().response);
    expect(written).toHaveLength(2);
    expect(JSON.stringify(written)).not.toContain('SECRET');
  });
});
