import { action } from 'mobx';
import { identifier, lazyObservable, Model, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';

/** How often the player has passed over a game that waits for them. */
export class AfterTurnGameIgnoreModel extends Model {
  @serialisable(identifier()) @lazyObservable accessor gameId = 0;
  @serialisable() @lazyObservable accessor ignoreCount = 0;
  /** The last time, in milliseconds of the server's clock. */
  @serialisable() @lazyObservable accessor ignoreDate: number | undefined;

  @action incrementIgnoreCount(): void {
    this.ignoreCount += 1;
    this.ignoreDate = TimeUtils.serverTime;
  }
}
