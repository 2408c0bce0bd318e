import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';

/** Which of the two has too many games for another one. */
export type Limit = 'you' | 'opponent';

const limits: ReadonlyMap<unknown, Limit> = new Map([
  [HttpStatusCodes.PreconditionFailed412, 'you'],
  [HttpStatusCodes.Conflict409, 'opponent'],
]);

/** Nothing for any other failure. */
export const limitOf = (failure: unknown): Limit | undefined =>
  limits.get(failure instanceof RequestFailure ? failure.status : undefined);
