import { identifier, lazyObservable, Model, serialisable } from '@/core/model';

/** When a player was last seen online. */
export class PresenceModel extends Model {
  /** On the game server. */
  @serialisable(identifier()) @lazyObservable accessor userId = 0;
  /** In milliseconds of the server's clock. */
  @serialisable() @lazyObservable accessor lastOnlineTime: number | undefined;
}
