import { vessikErrorDataOf } from './VessikError';

type Failure = {
  readonly config?: { readonly url?: string };
  readonly response?: { readonly status?: number; readonly headers?: Readonly<Record<string, unknown>> };
  readonly message?: string;
};

/** What developers see of a failed sign-in. It may reach a log, so bodies stay out of it. */
export function authErrorText(error: unknown): string {
  const { config, response, message } = (error ?? {}) as Failure;
  const lines = [config?.url, response?.status, response?.headers?.['request-id'], message];
  const told = lines.flatMap(line => (line ? [`${String(line)}\n`] : []));
  return [...told, vessikErrorDataOf(error)?.category ?? ''].join('');
}
