import { HttpStatusCodes } from './HttpStatusCodes';
import { RequestFailure } from './RequestFailure';

/** Whether the server has said no. After any other failure it may have done what it was asked for. */
export function isRefusal(error: unknown): boolean {
  const status = error instanceof RequestFailure ? (error.status ?? 0) : 0;
  return status >= 400 && status < 500;
}

/** The session has ended, too much was asked, or the request came at a bad moment or to the wrong machine. */
const passing: readonly number[] = [
  HttpStatusCodes.Unauthorized401,
  HttpStatusCodes.Forbidden403,
  HttpStatusCodes.RequestTimeout408,
  HttpStatusCodes.MisdirectedRequest421,
  HttpStatusCodes.TooEarly425,
  HttpStatusCodes.TooManyRequests429,
];

/** Whether an earlier try of what was refused may have been carried out. */
export const mayBeDone = (error: unknown): boolean => error instanceof RequestFailure && error.mayBeDone;

/** Whether the server will never take this request. */
export const isLastingRefusal = (error: unknown): boolean =>
  isRefusal(error) && !passing.includes((error as RequestFailure).status ?? 0);

/** Whether it has not taken it before either: only then nothing was paid. */
export const isCertainRefusal = (error: unknown): boolean => isLastingRefusal(error) && !mayBeDone(error);
