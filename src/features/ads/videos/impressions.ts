import { observable } from 'mobx';
import { date, Model, serialisable } from '@/core/model';
import { TimeUtils } from '@/core/time/TimeUtils';
import type { WatchToEarnSurfacingPoint } from './WatchToEarnSurfacingPoint';

/** A film that this device has shown. */
export class WatchToEarnLocalImpression extends Model {
  @serialisable(date()) @observable accessor date: Date;
  @serialisable() @observable accessor surfacingPoint: WatchToEarnSurfacingPoint;

  constructor(when = TimeUtils.serverDate, surfacingPoint: WatchToEarnSurfacingPoint = 'Universal') {
    super();
    this.date = when;
    this.surfacingPoint = surfacingPoint;
  }
}

/** A film that the server has paid for. */
export class WatchToEarnTavoImpression {
  constructor(
    readonly date: Date,
    readonly impressionId: string,
  ) {}
}
