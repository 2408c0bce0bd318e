import { describeFailure, isHttpFailure } from '../logging/describeFailure';
import { tryStringify } from './tryStringify';

/** The response headers that tell what went wrong. Request clients write their names in small letters. */
export const errorHeaderKeys = ['error-category', 'Error-Category', 'Error-Message', 'error-message'] as const;

type Answer = { readonly data?: unknown; readonly headers?: Readonly<Record<string, unknown>> | null };

const isEmpty = (body: unknown): boolean =>
  !body || (typeof body === 'object' ? Object.keys(body).length === 0 : typeof body !== 'string');

const bodyText = (body: unknown): string => {
  try {
    return isEmpty(body) ? '' : JSON.stringify(body);
  } catch {
    return '';
  }
};

/**
 * What the server said of a failed request, else the error after `prefix`. Not for a log: it holds the answer's body,
 * and `describeFailure` does not.
 */
export function getNetworkError(error: unknown, prefix = ''): string {
  const { data, headers } = (error as { response?: Answer } | null | undefined)?.response ?? {};
  const told = errorHeaderKeys.filter(name => headers?.[name]).map(name => ` ${name}: ${String(headers?.[name])}`);
  const text = bodyText(data) + told.join('');
  return text || `${prefix} ${errorText(error)}`;
}

const errorText = (error: unknown) =>
  isHttpFailure(error) && !(error instanceof Error) ? describeFailure(error) : tryStringify(error, '');
