import { createHash } from 'node:crypto';
import { refuseDeleted } from './outcasts';
import { playerById, type Player } from './players';
import { refuse, type Handler, type Request } from './service';

/** What only the servers can make of an id. */
export const sign = (id: string | number): string =>
  createHash('sha256').update(`player ${id}`).digest('hex').slice(0, 20);

/** The token with which a player's device speaks to the servers: the value of its `Authorization` header. */
export const tokenOf = ({ id }: Pick<Player, 'id'>): string => `${id}.${sign(id)}`;

export function playerOf({ headers }: Pick<Request, 'headers'>): Player | undefined {
  const [id = '', signature] = headers.authorization?.split('.') ?? [];
  return signature === sign(id) ? playerById(id) : undefined;
}

/** A route for signed-in players only. */
export const signedIn =
  (handler: (player: Player, request: Request) => unknown): Handler =>
  request => {
    const player = playerOf(request);
    if (!player) return refuse(403, { error_category: 'NOT_SIGNED_IN', message: 'The token belongs to no player' });
    return refuseDeleted(player) ?? handler(player, request);
  };
