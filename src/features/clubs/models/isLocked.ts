import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';

/** Whether the server has refused because the makers have closed the club. */
export const isLocked = (error: unknown): boolean =>
  error instanceof RequestFailure && error.status === HttpStatusCodes.Locked423;
