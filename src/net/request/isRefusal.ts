import { HttpStatusCodes } from './HttpStatusCodes';
import { RequestFailure } from './RequestFailure';

/** Whether the server has said no. After any other failure it may have done what it was asked for. */
export function isRefusal(error: unknown): boolean {
  const status = error instanceof RequestFailure ? (error.status ?? 0) : 0;
  return status >= 400 && status < 500;
}

const { Forbidden403, TooManyRequests429, Unauthorized401 } = HttpStatusCodes;
const passing: readonly number[] = [Forbidden403, TooManyRequests429, Unauthorized401];

/** Whether the server will never take this request: not where only the session has ended or too much was asked. */
export const isLastingRefusal = (error: unknown): boolean =>
  isRefusal(error) && !passing.includes((error as RequestFailure).status ?? 0);
