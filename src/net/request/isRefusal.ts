import { RequestFailure } from './RequestFailure';

/** Whether the server has said no. After any other failure it may have done what it was asked for. */
export function isRefusal(error: unknown): boolean {
  const status = error instanceof RequestFailure ? (error.status ?? 0) : 0;
  return status >= 400 && status < 500;
}
