import type { AppEvents } from '@/core/events/AppEvents';
import { isAxiosError } from 'axios';
import type { PyxoResponse } from './PyxoRequest';

type ErrorBody = {
  readonly error_data?: { readonly category?: unknown; readonly message?: unknown } | null;
  readonly error_category?: unknown;
  readonly message?: unknown;
};

/**
 * A request that failed. `response` holds what the server answered, if it did. Of what was sent only the address is
 * kept, without its query: headers and bodies hold credentials, and failures end up in logs.
 */
export class RequestFailure extends Error {
  override readonly name = 'RequestFailure';
  /** What kind of refusal the server calls it. */
  readonly category?: string;
  readonly config: { readonly url: string };
  /** An earlier try of the same request got no answer: the server may have carried it out, whatever it says to this one. */
  mayBeDone = false;
  /** Private at run time, so that nothing that prints a failure prints a body. */
  readonly #response?: PyxoResponse;

  constructor(
    message: string,
    url: string,
    response?: PyxoResponse,
    /** The client's own word for what went wrong. */
    readonly code?: string,
  ) {
    const { category, explanation } = reasonGiven(response);
    super([category, explanation].filter(Boolean).join(': ') || message);
    if (category) this.category = category;
    this.config = { url };
    this.#response = response;
  }

  static from(error: unknown, url: string): RequestFailure {
    if (!isAxiosError(error)) return new RequestFailure(String(error), url);
    const { response } = error;
    return new RequestFailure(error.message, url, response && toPyxoResponse(response), error.code);
  }

  get response(): PyxoResponse | undefined {
    return this.#response;
  }

  get status(): number | undefined {
    return this.#response?.status;
  }

  toJSON() {
    const { status, category, message, config } = this;
    return { status, category, message, path: config.url };
  }
}

/** The client's answers also carry the request, with its headers. */
export const toPyxoResponse = <Data>({ status, headers, data }: PyxoResponse<Data>): PyxoResponse<Data> => ({
  status,
  headers,
  data,
});

/** An explanation may name the player, and logs must not. */
const address = /[^\s@<>"'(]+@[^\s@<>"'),;]+/g;

/** The servers say why in the body, or in headers where the body is something else. */
const reasonGiven = (response?: PyxoResponse): { category?: string; explanation?: string } => {
  const body = (typeof response?.data === 'object' && response.data) || ({} as ErrorBody);
  const { error_data: detail, error_category, message } = body as ErrorBody;
  return {
    category: firstText(detail?.category, error_category, response?.headers['error-category']),
    explanation: firstText(detail?.message, message, response?.headers['error-message'])?.replaceAll(address, '•••'),
  };
};

const firstText = (...values: readonly unknown[]): string | undefined =>
  values.find((value): value is string => typeof value === 'string' && value !== '');

declare module '@/core/events/EventPayloads' {
  interface EventPayloads {
    [AppEvents.AccountDeleted]: [failure: RequestFailure];
  }
}
