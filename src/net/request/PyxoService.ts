import axios, { AxiosError } from 'axios';
import { AppInfoService } from '@/core/build/AppInfoService';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { inject, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { PyxoEvent } from '@/core/events/PyxoEvent';
import { kMinuteInMillis, kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { isObject } from '@/core/utils/isObject';
import { AnswerOrder, type Question } from './AnswerOrder';
import { determineEventKey, pathForServiceAndMethod } from './eventKeys';
import { HttpStatusCodes } from './HttpStatusCodes';
import type { NetworkResponseRecorder } from './NetworkResponseRecord';
import type { HttpVerb, PyxoRequest, PyxoResponse, PyxoResult } from './PyxoRequest';
import { RequestFailure, toPyxoResponse } from './RequestFailure';
import { RequestFailureLog, type RemoteLog } from './RequestFailureLog';
import { RequestHeaders } from './RequestHeaders';
import { RetrySettingsTable } from './RetrySettings';
import { withRetries } from './withRetries';

/** One request on its way. */
type Call = {
  readonly verb: HttpVerb;
  readonly request: PyxoRequest;
  readonly eventKey: string;
  readonly path: string;
  /** The name under which its freshness is kept, if it is. */
  readonly freshnessId?: string;
  /** What an identical GET of a later moment makes superfluous. */
  readonly question?: Question | undefined;
  /** Whether the player for whom it was sent has signed out since. */
  readonly isOrphaned: () => boolean;
};

/** What is the same for every player, and so outlives a sign-out on its way. */
const kForEverybody: ReadonlySet<string> = new Set([PyxoEvent.GetHubixJumpsConfig]);

/**
 * The one gateway to the maker's servers. An answer is published on the event bus under its `PyxoEvent` before the
 * caller has it; a failure always reaches the caller, as a `RequestFailure`.
 */
export class PyxoService {
  readonly timeoutInMs = 30 * kSecondInMillis;
  /** Whether the servers accept the player: false from a 403 until the next success. */
  isNetworkTokenValid = false;

  private readonly client = axios.create({
    timeout: this.timeoutInMs,
    // Bodies get here as text, and no server of ours sets the cookie that the client would look for.
    transformRequest: [],
    withXSRFToken: false,
  });
  private readonly headers = new RequestHeaders();
  private readonly answerOrder = new AnswerOrder();
  private readonly retrySettings = new RetrySettingsTable();
  private readonly failureLog: RequestFailureLog;
  private performanceMetricsService?: NetworkResponseRecorder;
  private baseURL = withSlash(AppInfoService.serverAddress());
  private signOuts = 0;
  /** Each fails a request that still waits for its answer. */
  private readonly onTheirWay = new Set<() => void>();
  /** When the request was sent whose answer is being published. */
  askedAt = 0;

  constructor(
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly networkCallsService = inject(ServiceTypes.NetworkCalls),
    private readonly requestFreshnessService = inject(ServiceTypes.RequestFreshness),
  ) {
    this.failureLog = new RequestFailureLog(loggingService);
  }

  async get<Data = unknown>(request: PyxoRequest, eventKey?: string): Promise<PyxoResult<Data>> {
    const id = this.requestFreshnessService.requestId(request.method + JSON.stringify(request.params));
    if (this.requestFreshnessService.isFreshEnough(id, request.freshnessInterval)) return '';
    return this.send(this.begin('GET', request, eventKey, id));
  }

  async post<Data = unknown>(request: PyxoRequest, eventKey?: string): Promise<PyxoResult<Data>> {
    const body = JSON.stringify(request.data);
    // Digesting a body takes a phone longer than sending it: only requests that speak of freshness pay for it.
    if (request.freshnessInterval === undefined) return this.send(this.begin('POST', request, eventKey), body);
    const id = this.requestFreshnessService.requestId(request.method + JSON.stringify(request.params) + body);
    if (this.requestFreshnessService.isFreshEnough(id, request.freshnessInterval)) return '';
    return this.send(this.begin('POST', request, eventKey, id), body);
  }

  async put<Data = unknown>(request: PyxoRequest, eventKey?: string): Promise<PyxoResult<Data>> {
    return this.send(this.begin('PUT', request, eventKey), JSON.stringify(request.data));
  }

  async delete<Data = unknown>(request: PyxoRequest, eventKey?: string): Promise<PyxoResult<Data>> {
    return this.send(this.begin('DELETE', request, eventKey));
  }

  /** Taking the token away signs the player out here. */
  setAuthToken(token: string | null): void {
    if (!token && this.headers.authorizationHeader) this.dropRequestsOnTheirWay();
    this.headers.authorizationHeader = token || undefined;
  }

  /** What is still on its way for the player ends as if skipped. A sign-out begins with it: the token goes later. */
  dropRequestsOnTheirWay(): void {
    this.signOuts++;
    this.onTheirWay.clear();
  }

  /**
   * The servers have ended the session. Whoever still waits for an answer learns at once that it is lost, and keeps what they
   * have sent: the player may come back.
   */
  failRequestsOnTheirWay(): void {
    for (const fail of this.onTheirWay) fail();
    this.dropRequestsOnTheirWay();
  }

  setFacebookToken(token: string | null): void {
    this.headers.setDefault('X-Access-Token', token);
  }

  setRuvid(ruvid: string | null): void {
    this.headers.setDefault('ruvid', ruvid);
  }

  setAppLoadId(id: string | null): void {
    this.headers.setDefault('Vq-App-Load-Id', id);
  }

  setBaseURL(url: string): void {
    if (isSecureAddress(url)) this.baseURL = withSlash(url);
    else this.loggingService.warn('PyxoService setBaseURL', 'The address is not secure');
  }

  /** Ends in a slash. */
  getBaseURL(): string {
    return this.baseURL;
  }

  setPerformanceMetricsService(service: NetworkResponseRecorder): void {
    this.performanceMetricsService = service;
  }

  /** Whether server errors go to the remote log: those of the game server, and those of all others. */
  set5xxErrorCaptureServiceEnabledPerSession(hubix: boolean, others: boolean): void {
    this.failureLog.error5xxHubixLoggingEnabled = hubix;
    this.failureLog.error5xxLoggingEnabled = others;
  }

  setLogServiceProxyMethod(method: RemoteLog): void {
    this.failureLog.logServiceLogMethod = method;
  }

  setExponentialRetryValues(initialDurationInMs: number, retryCount: number): void {
    this.retrySettings.exponentialBackoffInitialDurationInMs = initialDurationInMs;
    this.retrySettings.exponentialRetryCount = retryCount;
  }

  private begin(verb: HttpVerb, request: PyxoRequest, explicitKey?: string, freshnessId?: string): Call {
    const eventKey = explicitKey || determineEventKey(verb, request);
    const path = pathForServiceAndMethod(request.service, request.method);
    const { signOuts } = this;
    const isOrphaned = () => signOuts !== this.signOuts && !kForEverybody.has(eventKey);
    // Marked before it is sent, so that an identical one meanwhile is skipped.
    if (freshnessId) this.requestFreshnessService.store(freshnessId);
    this.networkCallsService.registerServiceNetworkCall(request.service ?? '', verb, eventKey);
    return {
      verb,
      request,
      eventKey,
      path,
      freshnessId,
      isOrphaned,
      question: this.beginQuestion(verb, request, eventKey),
    };
  }

  /** Headers of their own may ask for something else. */
  private beginQuestion(verb: HttpVerb, request: PyxoRequest, eventKey: string): Question | undefined {
    if (verb !== 'GET' || request.additionalHeaders) return undefined;
    const { method, params, service } = request;
    return this.answerOrder.begin(JSON.stringify([eventKey, service, method, params]));
  }

  private send<Data>(call: Call, body?: string): Promise<PyxoResult<Data>> {
    return new Promise((resolve, reject) => {
      const fail = () => reject(this.handleFailure(call, new RequestFailure('The session has ended', call.path), 0));
      if (!kForEverybody.has(call.eventKey)) this.onTheirWay.add(fail);
      void this.ask<Data>(call, body)
        .then(resolve, reject)
        .finally(() => this.onTheirWay.delete(fail));
    });
  }

  private async ask<Data>(call: Call, body?: string): Promise<PyxoResult<Data>> {
    const startTime = Date.now();
    const outcome = await this.exchange<Data>(call, body);
    const hasFailed = outcome instanceof RequestFailure;
    const later = call.question && this.answerOrder.end(call.question, hasFailed ? undefined : outcome);
    if (call.isOrphaned()) return '';
    // It was published when it came.
    if (later) return later as PyxoResponse<Data>;
    const duration = Date.now() - startTime;
    if (hasFailed) throw this.handleFailure(call, outcome, duration);
    this.askedAt = startTime;
    this.handleSuccess(call, outcome, duration);
    return outcome;
  }

  private async exchange<Data>(call: Call, body?: string): Promise<PyxoResponse<Data> | RequestFailure> {
    const { verb, request, path, isOrphaned, question } = call;
    const config = { method: verb, url: this.baseURL + path, params: request.params, data: body };
    // A later try carries the credentials of that moment.
    let tries = 0;
    const attempt = async () => {
      tries += 1;
      if (question) this.answerOrder.noteTry(question);
      const response = await this.client.request<Data>({ ...config, headers: this.headers.buildHeaders(request) });
      if (isPage(response.data)) throw new AxiosError('No server has answered', AxiosError.ERR_NETWORK);
      return response;
    };
    const settings = this.retrySettings.retrySettingsForPolicy(request.retryPolicy);
    try {
      return toPyxoResponse(await withRetries(attempt, settings, () => !isOrphaned()));
    } catch (error) {
      const failure = RequestFailure.from(error, path);
      // A refusal ends the tries: all before the last one failed without.
      failure.mayBeDone = verb !== 'GET' && tries > 1;
      return failure;
    }
  }

  private handleSuccess(call: Call, response: PyxoResponse, duration: number): void {
    this.isNetworkTokenValid = true;
    this.failureLog.enable403Logs = true;
    if (call.freshnessId) this.requestFreshnessService.confirm(call.freshnessId);
    if (call.verb !== 'DELETE') parseServerDate(response, duration);
    if (call.verb === 'GET') this.recordPerformance(call.path, response, duration);
    this.publish(call, response.data);
  }

  private handleFailure(call: Call, failure: RequestFailure, duration: number): RequestFailure {
    const { request, eventKey, freshnessId } = call;
    const { response, status } = failure;
    if (response) parseServerDate(response, duration);
    if (status === HttpStatusCodes.Forbidden403) {
      this.isNetworkTokenValid = false;
      this.eventEmitterService.emit(AppEvents.AccessRefused);
    }
    if (isOfDeletedAccount(failure)) this.eventEmitterService.emit(AppEvents.AccountDeleted, failure);
    if (freshnessId) this.requestFreshnessService.rollback(freshnessId);
    if (this.failureLog.canLogErrorCode(status, request.acceptedErrorCodes)) {
      this.failureLog.logError(failure, status, eventKey, request.service);
    } else if (freshnessId && call.verb === 'GET' && request.keepFreshnessForAcceptedErrors && status !== undefined) {
      this.requestFreshnessService.store(freshnessId);
      this.requestFreshnessService.confirm(freshnessId);
    }
    return failure;
  }

  private publish({ verb, request, eventKey }: Call, body: unknown): void {
    const isWantedNull = body === null && verb === 'GET' && request.allowNullResponse;
    if (body || isWantedNull) this.eventEmitterService.emitWithType(eventKey, body);
  }

  private recordPerformance(path: string, { status, headers }: PyxoResponse, duration: number): void {
    this.performanceMetricsService?.recordNetworkResponse({
      appVersion: AppInfoService.appVersion(),
      reqHost: this.baseURL.replace(/^\w+:\/\//, ''),
      reqMethod: 'get',
      reqProtocol: 'https',
      reqSendTime: String(duration),
      reqUri: path,
      resContLength: headers['content-length'] as string | undefined,
      resStatus: status,
    });
  }
}

/** Other things can be gone, too: only this refusal names the account. */
const isOfDeletedAccount = ({ status, response }: RequestFailure): boolean =>
  status === HttpStatusCodes.Gone410 && isObject(response?.data) && 'vantrel_account_id' in response.data;

/** The network of a hotel answers everything with success and its sign-in page, and our servers hear of nothing. */
const isPage = (body: unknown): boolean => typeof body === 'string' && /^\s*<(!doctype )?html\b/i.test(body);

const withSlash = (url: string): string => (url.endsWith('/') ? url : `${url}/`);

/**
 * The clock is set by the first answer after the launch, and after each return to the app, also by a refusal. One that a
 * sleeping phone reads hours later tells a time that has passed.
 */
const parseServerDate = ({ headers }: PyxoResponse, duration: number): void => {
  const isFresh = duration >= 0 && duration < kMinuteInMillis;
  if (!isFresh || !TimeUtils.shouldRevalidateClientServerOffset) return;
  const date = new Date(String(headers.date));
  if (Number.isNaN(date.getTime())) return;
  TimeUtils.serverDateReceived(date);
  TimeUtils.shouldRevalidateClientServerOffset = false;
};

declare module '@/core/container/Token' {
  interface Bound {
    PyxoService: PyxoService;
  }
}
