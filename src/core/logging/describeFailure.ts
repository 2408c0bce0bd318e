import { isObject } from '../utils/isObject';
import type { ErrorReport } from './CrashReporter';

type HttpFailure = {
  readonly message?: unknown;
  readonly status?: unknown;
  readonly response?: { readonly status?: unknown } | null;
  readonly config?: { readonly url?: unknown } | null;
};

/** An error of the request layer, or a whole response: either carries headers and bodies. */
export const isHttpFailure = (value: unknown): boolean =>
  isObject(value) &&
  (value instanceof Error
    ? 'response' in value || 'config' in value
    : isObject(value.config) && ('headers' in value.config || 'url' in value.config));

/** The path of an address, without its host and its query. */
const pathOf = (url: unknown): string =>
  typeof url === 'string' ? url.replace(/^[a-z][a-z\d+.-]*:\/\/[^/?#]*/i, '').replace(/[?#].*$/s, '') : '';

/**
 * What may be written of a failure. One of HTTP is told as status, message and path and nothing else, since its
 * headers and bodies hold credentials; any other error as its name and message.
 */
export const describeFailure = (failure: unknown): string => {
  if (isHttpFailure(failure)) return describeHttpFailure(failure as HttpFailure);
  return typeof failure === 'object' && failure ? describeObject(failure) : String(failure);
};

const describeHttpFailure = ({ response, status, message, config }: HttpFailure): string =>
  [response?.status ?? status, message, pathOf(config?.url)].filter(Boolean).join(' ');

const describeObject = (value: object): string => {
  if (value instanceof Error)
    return value.cause === undefined ? String(value) : `${value} (${describeFailure(value.cause)})`;
  try {
    return JSON.stringify(value, describeNested) ?? '';
  } catch {
    return Object.prototype.toString.call(value);
  }
};

/** `JSON.stringify` hands over what `toJSON` made of an error; the error itself still stands in its parent. */
function describeNested(this: unknown, key: string, value: unknown): unknown {
  const original = (this as Record<string, unknown>)[key];
  return key !== '' && (original instanceof Error || isHttpFailure(original)) ? describeFailure(original) : value;
}

/** What a crash report may hold of a failure: no headers or bodies, and a stack only where it tells where the fault is. */
export function errorReport(name: string, failure: unknown, handled = true): ErrorReport {
  const message = failure === undefined ? name : describeFailure(failure);
  const stack = failure instanceof Error && !isHttpFailure(failure) ? failure.stack : undefined;
  return { name, message, ...(stack && { stack }), handled };
}
