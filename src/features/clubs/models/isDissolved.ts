import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { GuildRefusal } from './guildAnswers';

/** Whether the server has refused because it knows no such club any more. */
export function isDissolved(error: unknown): boolean {
  const status = error instanceof GuildRefusal ? error.httpStatus : error instanceof RequestFailure && error.status;
  return status === HttpStatusCodes.NotFound404;
}
