import { inspect } from 'node:util';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { EventEmitterService } from '@/core/events/EventEmitterService';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { LoggingService } from '@/core/logging/LoggingService';
import { RetryPolicy } from '@/core/servers/RetryPolicy';
import { TimeUtils } from '@/core/time/TimeUtils';
import { NetworkCallsService } from './NetworkCallsService';
import type { PyxoRequest } from './PyxoRequest';
import { PyxoService } from './PyxoService';
import type { RequestFailure } from './RequestFailure';
import { RequestFreshnessService } from './RequestFreshnessService';
import { startTestNetwork } from './testNetwork';

const network = await startTestNetwork();
afterAll(network.close);

const games: PyxoRequest = { service: 'hubix', method: 'games' };

function start() {
  const reporter = {
    report: vi.fn(),
    leaveBreadcrumb: vi.fn(),
    setUser: vi.fn(),
    addMetadata: vi.fn(),
    addFeatureFlag: vi.fn(),
  };
  const loggingService = new LoggingService(reporter, false);
  const events = new EventEmitterService(loggingService);
  const networkCalls = new NetworkCallsService();
  const freshness = new RequestFreshnessService();
  const pyxo = new PyxoService(events, loggingService, networkCalls, freshness);
  const remoteLog = vi.fn(async () => {});
  pyxo.setBaseURL(network.url);
  pyxo.setLogServiceProxyMethod(remoteLog);
  const published: (readonly unknown[])[] = [];
  for (const key of Object.values(PyxoEvent)) {
    events.addListener(key, (...payload: unknown[]) => published.push([key, ...payload]));
  }
  return { pyxo, freshness, networkCalls, published, reporter, remoteLog };
}
let app: ReturnType<typeof start>;

beforeEach(() => {
  network.reset();
  // Only the date stands still: the network needs its timers.
  vi.useFakeTimers({ toFake: ['Date'] });
  TimeUtils.shouldRevalidateClientServerOffset = false;
  app = start();
});
afterEach(() => vi.useRealTimers());

const passSeconds = (seconds: number) => vi.setSystemTime(Date.now() + seconds * 1000);
const routes = () => network.received.map(({ route }) => route);
const failureOf = (request: Promise<unknown>) =>
  request.then(
    () => expect.fail('the request should have failed'),
    (error: RequestFailure) => error,
  );
/** What is logged of a failure follows on a later turn. */
const laterTurn = () => new Promise(resolve => setTimeout(resolve, 5));

describe('a request', () => {
  it('carries its query, its body and who asks', async () => {
    app.pyxo.setAuthToken('token');
    app.pyxo.setRuvid('ruvid');
    app.pyxo.setFacebookToken('social');
    app.pyxo.setFacebookToken(null);
    await app.pyxo.post({ ...games, params: { a: 'x y', none: null }, data: { text: 'ä' } });
    expect(network.received[0]).toMatchObject({
      route: 'POST /hubix/games?a=x+y',
      body: '{"text":"ä"}',
      headers: {
        accept: 'application/json',
        'accept-language': 'en',
        authorization: 'token',
        'client-id': '2',
        'content-type': 'application/json',
        ruvid: 'ruvid',
      },
    });
    expect(network.received[0]?.headers).not.toHaveProperty('x-access-token');

    const additionalHeaders = { 'Accept-Language': 'fr', 'auth-code': 'code' };
    await app.pyxo.get({ method: 'issuetoken', usePublicAuthentication: true, additionalHeaders });
    expect(network.received[1]?.route).toBe('GET /issuetoken');
    expect(network.received[1]?.headers).toMatchObject({ 'accept-language': 'fr', 'auth-code': 'code' });
    expect(network.received[1]?.headers).not.toHaveProperty('authorization');
  });

  it('is published under its key before the caller has the answer', async () => {
    network.replies.push({ body: '{"games":[]}' }, { body: '[]' }, { body: '{"move":1}' });
    const answer = app.pyxo.get({ ...games, params: { since: 3 } }).then(response => {
      expect(app.published).toEqual([[PyxoEvent.GetHubixGames, { games: [] }]]);
      return response;
    });
    expect(await answer).toMatchObject({ status: 200, data: { games: [] } });
    await app.pyxo.delete({ ...games, method: 'guild/remove' }, PyxoEvent.PostHubixGuildsLeave);
    await app.pyxo.post({ ...games, method: 'moves' }, PyxoEvent.PostHubixMoves);
    expect(app.published.slice(1)).toEqual([
      [PyxoEvent.PostHubixGuildsLeave, []],
      [PyxoEvent.PostHubixMoves, { move: 1 }],
    ]);
  });

  it.each([
    ['get', 'null', {}, 0],
    ['get', 'null', { allowNullResponse: true }, 1],
    ['get', '0', { allowNullResponse: true }, 0],
    ['post', 'null', { allowNullResponse: true }, 0],
    ['post', '', {}, 0],
    ['put', 'text', {}, 1],
  ] as const)('by %s answered with "%s" and %j is published %i times', async (verb, body, record, times) => {
    network.replies.push({ body });
    expect(await app.pyxo[verb]({ ...games, ...record }, PyxoEvent.PostHubixMoves)).toMatchObject({ status: 200 });
    expect(app.published).toHaveLength(times);
  });

  it('that is overtaken by a later one ends with that one’s answer, whatever its own would have been', async () => {
    const overtaken = Promise.withResolvers<void>();
    const after = overtaken.promise;
    network.replies.push(
      { after, body: '"old"' },
      { after, status: 503 },
      { after, body: '"other"' },
      { body: '"new"' },
    );
    const early = [app.pyxo.get(games), app.pyxo.get(games), app.pyxo.get({ ...games, params: { since: 3 } })];
    await vi.waitFor(() => expect(routes()).toHaveLength(3));
    await app.pyxo.get(games);
    overtaken.resolve();
    const answers = await Promise.all(early);
    expect(answers.map(answer => answer && answer.data)).toEqual(['new', 'new', 'other']);
    expect(app.published.map(([, body]) => body)).toEqual(['new', 'other']);
  });

  it('teaches the clock the server’s time, once, also with a refusal', async () => {
    TimeUtils.shouldRevalidateClientServerOffset = true;
    const at = (date: string) => ({ headers: { Date: date } });
    const refusal = { status: 400, ...at('Wed, 01 Jan 2025 10:00:00 GMT') };
    network.replies.push(at('nonsense'), refusal, at('Wed, 01 Jan 2025 12:00:00 GMT'));
    for (let count = 0; count < 3; count++) await app.pyxo.get(games).catch(() => {});
    expect(TimeUtils.serverDateString).toBe('2025-01-01T10:00:00.000Z');
    TimeUtils.serverDateReceived(new Date());
  });

  it('takes no time from an answer that a sleeping phone reads hours later', async () => {
    TimeUtils.shouldRevalidateClientServerOffset = true;
    const woken = Promise.withResolvers<void>();
    const headers = { Date: new Date().toUTCString() };
    network.replies.push({ after: woken.promise, headers });
    const answer = app.pyxo.get(games);
    await vi.waitFor(() => expect(routes()).toHaveLength(1));
    passSeconds(9 * 60 * 60);
    woken.resolve();
    await answer;
    expect(Math.abs(TimeUtils.clientServerOffset)).toBeLessThan(1000);
    expect(TimeUtils.shouldRevalidateClientServerOffset).toBe(true);
  });

  it('reports how long a GET took', async () => {
    const recordNetworkResponse = vi.fn();
    app.pyxo.setPerformanceMetricsService({ recordNetworkResponse });
    network.replies.push({ headers: { 'Content-Length': '2' } });
    await app.pyxo.get(games);
    await app.pyxo.post(games);
    expect(recordNetworkResponse.mock.calls).toEqual([
      [
        {
          appVersion: '5.12',
          reqHost: network.url.slice('http://'.length),
          reqMethod: 'get',
          reqProtocol: 'https',
          reqSendTime: '0',
          reqUri: 'hubix/games',
          resContLength: '2',
          resStatus: 200,
        },
      ],
    ]);
  });

  it('goes to a new address only if that is secure', () => {
    vi.spyOn(console, 'warn').mockImplementationOnce(() => {});
    app.pyxo.setBaseURL('http://elsewhere.test');
    expect(app.pyxo.getBaseURL()).toBe(network.url);
    app.pyxo.setBaseURL('https://elsewhere.test');
    expect(app.pyxo.getBaseURL()).toBe('https://elsewhere.test/');
  });
});

describe('freshness', () => {
  const fresh = { ...games, freshnessInterval: 60 };

  it('skips an identical request within its interval, and does nothing else for it', async () => {
    await app.pyxo.get(games);
    passSeconds(59);
    expect(await app.pyxo.get(fresh)).toBe('');
    expect(app.networkCalls.getServiceDetails('hubix')?.totalCallCount).toBe(1);
    expect(app.published).toHaveLength(1);
    await app.pyxo.get({ ...fresh, params: null });
    passSeconds(1);
    await app.pyxo.get(fresh);
    await app.pyxo.get({ ...fresh, freshnessInterval: 0 });
    expect(routes()).toHaveLength(4);
  });

  it('does not last for a day because the player has turned the clock back by one', async () => {
    await app.pyxo.get(games);
    passSeconds(-24 * 3600);
    expect(await app.pyxo.get(fresh)).not.toBe('');
    expect(await app.pyxo.get(fresh)).toBe('');
  });

  it('looks at the body of a POST, and skips while the first is under way', async () => {
    const answers = [{ a: 1 }, { a: 2 }, { a: 1 }].map(data => app.pyxo.post({ ...fresh, data }));
    expect(await Promise.all(answers)).toEqual([expect.anything(), expect.anything(), '']);
  });

  it('goes back to the last success when overlapping requests fail', async () => {
    network.replies.push({ status: 400 }, { status: 400 });
    await Promise.allSettled([app.pyxo.get(games), app.pyxo.get(games)]);
    expect(await app.pyxo.get(fresh)).not.toBe('');

    passSeconds(30);
    network.replies.push({ status: 400 }, { status: 400 });
    await Promise.allSettled([app.pyxo.get(games), app.pyxo.get(games)]);
    passSeconds(29);
    expect(await app.pyxo.get(fresh)).toBe('');
    passSeconds(1);
    expect(await app.pyxo.get(fresh)).not.toBe('');
  });

  it('can count an expected refusal as an answer, but no missing one', async () => {
    const request = { ...fresh, acceptedErrorCodes: [404], keepFreshnessForAcceptedErrors: true };
    network.replies.push({ status: 0 }, { status: 404 });
    await failureOf(app.pyxo.get(request));
    expect((await failureOf(app.pyxo.get(request))).response?.status).toBe(404);
    expect(await app.pyxo.get(request)).toBe('');
  });
});

describe('a failure', () => {
  it('is retried as its policy says, and reported once', async () => {
    network.replies.push({ status: 503 }, { status: 0 });
    await app.pyxo.get({ ...games, retryPolicy: RetryPolicy.Exponential });
    expect(routes()).toHaveLength(3);

    app.pyxo.setExponentialRetryValues(1, 3);
    network.replies.push(...Array.from({ length: 4 }, () => ({ status: 503, body: '{"message":"Down"}' })));
    await failureOf(app.pyxo.get({ ...games, retryPolicy: RetryPolicy.CustomExponential }));
    expect(routes()).toHaveLength(7);
    await laterTurn();
    const message = 'PyxoService GET hubix/games 503';
    expect(app.remoteLog).toHaveBeenCalledOnce();
    expect(JSON.parse(JSON.stringify(app.remoteLog.mock.calls))).toEqual([
      [
        [
          {
            error: { status: 503, message: 'Down', path: 'hubix/games' },
            level: 'error',
            message,
            source: 'Service5xxErrors',
          },
        ],
      ],
    ]);
    expect(app.reporter.leaveBreadcrumb.mock.calls).toEqual([
      ['Pyxo Error 503', { eventKey: 'GET hubix/games', tag: message }],
    ]);
    expect(app.reporter.report).not.toHaveBeenCalled();
  });

  it.each([
    ['none for a refusal', 429, RetryPolicy.Exponential, 1],
    ['one', 500, RetryPolicy.Once, 2],
    ['none without a policy', 500, undefined, 1],
  ])('gets %s', async (_retries, status, retryPolicy, requests) => {
    network.replies.push(...Array.from({ length: 6 }, () => ({ status })));
    await failureOf(app.pyxo.put({ ...games, retryPolicy }));
    expect(routes()).toHaveLength(requests);
  });

  it('of the log service or switched off is never sent to the log service', async () => {
    const fail = async (service: string) => {
      network.replies.push({ status: 500 });
      await failureOf(app.pyxo.post({ service, method: 'x' }));
      await laterTurn();
      return app.remoteLog.mock.calls.length;
    };
    expect(await fail('log')).toBe(0);
    app.pyxo.set5xxErrorCaptureServiceEnabledPerSession(true, false);
    expect(await fail('track')).toBe(0);
    expect(await fail('hubix')).toBe(1);
  });

  it('with 403 marks the token invalid and is logged once until a request succeeds', async () => {
    const refuse = async () => {
      network.replies.push({ status: 403 });
      await failureOf(app.pyxo.get(games));
      await laterTurn();
      return app.reporter.report.mock.calls.length;
    };
    await app.pyxo.get(games);
    expect(app.pyxo.isNetworkTokenValid).toBe(true);
    expect([await refuse(), await refuse()]).toEqual([1, 1]);
    expect(app.pyxo.isNetworkTokenValid).toBe(false);
    await app.pyxo.delete(games);
    expect(app.pyxo.isNetworkTokenValid).toBe(true);
    expect(await refuse()).toBe(2);
  });

  it('is not logged when it was expected or no answer came', async () => {
    network.replies.push({ status: 409 }, { status: 0 });
    await failureOf(app.pyxo.post({ ...games, acceptedErrorCodes: [409] }));
    expect((await failureOf(app.pyxo.post(games))).response).toBeUndefined();
    await laterTurn();
    expect(app.reporter.report).not.toHaveBeenCalled();
    expect(app.reporter.leaveBreadcrumb).not.toHaveBeenCalled();
  });

  it('is the page with which the network of a hotel answers everything', async () => {
    network.replies.push({ body: '<!doctype html><title>Welcome</title>' });
    expect((await failureOf(app.pyxo.post(games))).status).toBeUndefined();
    expect(app.published).toEqual([]);
  });

  it('tells status, category and message, and keeps headers and bodies out of every log', async () => {
    const detail = { category: 'vessik.auth.codeInvalid', message: 'Wrong code for "SECRET@lorimo.test"' };
    network.replies.push({ status: 400, body: JSON.stringify({ error_data: detail, echo: 'SECRET' }) });
    app.pyxo.setAuthToken('SECRET');
    const failure = await failureOf(app.pyxo.post({ ...games, params: { code: 'SECRET' }, data: { code: 'SECRET' } }));
    expect(failure.response?.data).toMatchObject({ error_data: detail });
    await laterTurn();
    expect(app.reporter.report.mock.calls[0]?.[0]).toMatchObject({
      name: 'PyxoService POST hubix/games 400',
      message: '400 vessik.auth.codeInvalid: Wrong code for "•••" hubix/games',
    });
    expect(inspect(failure, { depth: 9, showHidden: true })).not.toContain('SECRET');
  });
});

describe('a sign-out', () => {
  const config: PyxoRequest = { service: 'hubix', method: 'jumps/config' };

  it('drops the answers and failures still on their way, but not the configuration', async () => {
    app.pyxo.setAuthToken('first player');
    const signedOut = Promise.withResolvers<void>();
    const after = signedOut.promise;
    network.replies.push({ after }, { after, status: 403 }, { after, status: 503 }, { after, body: '{"key":1}' });
    const pending = [
      app.pyxo.get(games),
      app.pyxo.post(games),
      app.pyxo.get({ ...games, method: 'user_data', retryPolicy: RetryPolicy.Exponential }),
      app.pyxo.get(config),
    ];
    await vi.waitFor(() => expect(routes()).toHaveLength(4));
    app.pyxo.setAuthToken(null);
    app.freshness.reset();
    app.pyxo.setAuthToken('second player');
    await app.pyxo.get(games);
    app.published.length = 0;

    signedOut.resolve();
    expect(await Promise.all(pending)).toEqual(['', '', '', expect.objectContaining({ data: { key: 1 } })]);
    expect(app.published).toEqual([[PyxoEvent.GetHubixJumpsConfig, { key: 1 }]]);
    expect(app.pyxo.isNetworkTokenValid).toBe(true);
    expect(routes()).toHaveLength(5);
    expect(await app.pyxo.get({ ...games, freshnessInterval: 60 })).toBe('');
  });

  it('that the servers force is a lost answer to all that is on its way, but the configuration', async () => {
    const answered = Promise.withResolvers<void>();
    const after = answered.promise;
    network.replies.push({ after }, { after, body: '{"key":1}' });
    const lost = failureOf(app.pyxo.get(games));
    const configured = app.pyxo.get(config);
    await vi.waitFor(() => expect(routes()).toHaveLength(2));
    app.pyxo.failRequestsOnTheirWay();
    expect((await lost).status).toBeUndefined();
    expect(await app.pyxo.get({ ...games, freshnessInterval: 60 })).not.toBe('');
    answered.resolve();
    expect(await configured).toMatchObject({ data: { key: 1 } });
    expect(app.published.map(([key]) => key)).toEqual([PyxoEvent.GetHubixGames, PyxoEvent.GetHubixJumpsConfig]);
  });

  it('leaves nothing of the last player to a later try', async () => {
    app.pyxo.setAuthToken('last player');
    const signedOut = Promise.withResolvers<void>();
    network.replies.push({ after: signedOut.promise, status: 503 });
    const pending = app.pyxo.get({ ...config, retryPolicy: RetryPolicy.Once });
    await vi.waitFor(() => expect(routes()).toHaveLength(1));
    app.pyxo.setAuthToken(null);
    signedOut.resolve();
    await pending;
    expect(network.received.map(({ headers }) => headers.authorization)).toEqual(['last player', undefined]);
  });

  it('is not what a start without a player or a new token of the same player is', async () => {
    const pending = app.pyxo.get(games);
    app.pyxo.setAuthToken(null);
    app.pyxo.setAuthToken('token');
    app.pyxo.setAuthToken('renewed');
    expect(await pending).not.toBe('');
  });
});
