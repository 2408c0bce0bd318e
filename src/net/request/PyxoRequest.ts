import type { RetryPolicy } from '@/core/servers/RetryPolicy';

export type HttpVerb = 'GET' | 'POST' | 'PUT' | 'DELETE';

/** One call of a server, as a service describes it to `PyxoService`. */
export interface PyxoRequest {
  /** The first part of the path: a server's name. Nothing for the token issuer, which stands at the root. */
  readonly service?: string;
  /** The rest of the path. Ids are joined into it with `requestPath`. */
  readonly method: string;
  /** The query. What is null or missing is not sent. */
  readonly params?: Readonly<Record<string, unknown>> | null;
  /** The body of a POST or PUT. */
  readonly data?: unknown;
  readonly retryPolicy?: RetryPolicy;
  /** GET and POST: not sent when an identical request went out less than so many seconds ago. */
  readonly freshnessInterval?: number;
  /** Statuses of expected failures. The caller gets them like any other; the log does not. */
  readonly acceptedErrorCodes?: readonly number[];
  /** These override all others. */
  readonly additionalHeaders?: Readonly<Record<string, string>>;
  /** Leaves the player's authorisation out. */
  readonly usePublicAuthentication?: boolean;
  /** GET: publishes an answer that is exactly null, too. */
  readonly allowNullResponse?: boolean;
  /** GET: a failure that is not logged counts as a fresh answer. */
  readonly keepFreshnessForAcceptedErrors?: boolean;
}

export interface PyxoResponse<Data = unknown> {
  readonly status: number;
  /** By name in lower case. */
  readonly headers: Readonly<Record<string, unknown>>;
  readonly data: Data;
}

/** The empty text stands for a request that was skipped as fresh, or whose player has signed out meanwhile. */
export type PyxoResult<Data = unknown> = PyxoResponse<Data> | '';
