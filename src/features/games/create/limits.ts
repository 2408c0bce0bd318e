import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';

/** Which of the two has too many games for another one. */
export type Limit = 'you' | 'opponent';

const limits: ReadonlyMap<unknown, Limit> = new Map([
  [HttpStatusCodes.PreconditionFailed412, 'you'],
  [HttpStatusCodes.Conflict409, 'opponent'],
]);

const statusOf = (failure: unknown) => (failure instanceof RequestFailure ? failure.status : undefined);

/** Nothing for any other failure. */
export const limitOf = (failure: unknown): Limit | undefined => limits.get(statusOf(failure));

/** The opponent has left the app, or one of the two has blocked the other. Another try would not help. */
export const isOutOfReach = (failure: unknown): boolean => statusOf(failure) === HttpStatusCodes.NotFound404;
