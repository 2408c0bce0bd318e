import { HttpStatusCodes } from '@/net/request/HttpStatusCodes';
import { RequestFailure } from '@/net/request/RequestFailure';
import { GuildRefusal } from './guildAnswers';
import { GuildResponseError } from './guildNames';

/** Whether the server has refused because it knows no such club any more. */
export function isDissolved(error: unknown): boolean {
  // The same status may be about a member who has gone.
  if (error instanceof GuildRefusal && error.code === GuildResponseError.PLAYER_NOT_FOUND) return false;
  const status = error instanceof GuildRefusal ? error.httpStatus : error instanceof RequestFailure && error.status;
  return status === HttpStatusCodes.NotFound404;
}
