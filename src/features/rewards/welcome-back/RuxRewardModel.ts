import { action, observable } from 'mobx';
import { Model, serialisable } from '@/core/model';

/** What became of the gift for players who come back. */
export class RuxRewardModel extends Model {
  /** The last attempt has failed. */
  @serialisable() @observable accessor grantFailed = false;
  /** The player has come back, and not got it yet. */
  @serialisable() @observable accessor isOwed = false;
  /** In milliseconds of the server's clock; 0 for never. */
  @serialisable() @observable accessor lastSuccessfulGrantTime = 0;

  @action markOwed(): void {
    this.isOwed = true;
  }

  @action markGrantFailed(): void {
    this.grantFailed = true;
  }

  @action updateSuccessfulGrantTime(time: number): void {
    this.lastSuccessfulGrantTime = time;
    this.grantFailed = false;
    this.isOwed = false;
  }
}
